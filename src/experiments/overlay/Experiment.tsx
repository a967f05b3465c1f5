import { StyleSheet, View } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { links } from '@/platform/links';
import { Button, Card, COLOR, Ripple, Text } from '@/ui';
import { Dropdown } from '@/ui/forms';
import { useTheme } from '@/ui/theme';
import { logger } from '../forkline';
import { createRequestUnassignExperiment, createRequestVariantActivate } from './actions';
import type { ExperimentRecord } from './api';
import { getVariantById, getVariantGroupById } from './selectors';
import { useOverlayDispatch, useOverlaySelector } from './store';

const webAddress = /(https?:\/\/\S+)/;

type ExperimentProps = Pick<ExperimentRecord, 'id' | 'name' | 'active' | 'description' | 'variantGroups'>;

/** One experiment: what it is about, and the variants among which a tester chooses. */
export const Experiment = ({ id, name, active, description = '', variantGroups }: ExperimentProps) => {
  const { colors } = useTheme();
  const dispatch = useOverlayDispatch();
  const parts = description.split(webAddress);
  const link = parts[1];
  const words = (
    <>
      <Text style={TYPE.row}>{name}</Text>
      <Text style={[TYPE.caption, { color: colors.quiet }]}>
        {parts.map((part, index) => (
          <Text key={index} style={index % 2 ? { fontWeight: 'bold', color: colors.link } : undefined}>
            {part}
          </Text>
        ))}
      </Text>
    </>
  );
  return (
    <Card style={styles.card}>
      {link ? (
        <Ripple role="link" onPress={() => void open(link)}>
          {words}
        </Ripple>
      ) : (
        words
      )}
      {active && (
        <Button
          title="Unassign"
          titleColor={COLOR.white}
          color={COLOR.red500}
          onPress={() => dispatch(createRequestUnassignExperiment(id))}
          style={styles.button}
        />
      )}
      <VariantGroupList groupIds={variantGroups} />
    </Card>
  );
};

const open = async (address: string) => {
  if (!(await links.openWeb(address))) logger.log(`Cannot open URL, ${address}`);
};

const VariantGroupList = ({ groupIds }: { groupIds: readonly string[] }) => (
  <View>
    {groupIds.map((id) => (
      <Variant key={id} groupId={id} />
    ))}
  </View>
);

const Variant = ({ groupId }: { groupId: string }) => {
  const dispatch = useOverlayDispatch();
  const group = useOverlaySelector((state) => getVariantGroupById(state, groupId));
  const variantOf = useOverlaySelector(getVariantById);
  const variants = (group?.variants ?? []).flatMap((id) => variantOf(id) ?? []);
  return (
    <Dropdown
      independent
      label="Select Variant"
      options={variants.map(({ id, name }) => ({ value: id, label: name }))}
      defaultValue={variants.find(({ active }) => active)?.id}
      onChange={(_, id) => id && dispatch(createRequestVariantActivate(id))}
    />
  );
};

const styles = StyleSheet.create({
  card: { marginHorizontal: SPACE.lg, padding: SPACE.lg },
  button: { marginTop: SPACE.md },
});
