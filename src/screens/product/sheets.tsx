import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ContentDetail } from '@/api/types/products';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { Divider, Modal, SheetHeader, Text } from '@/ui';

/*
 * What the page of a product has no room for.
 */

export const showTextSheet = (name: string | undefined, text: string | undefined): void =>
  show(name, undefined, <Text style={styles.text}>{text}</Text>);

export const showDetailsSheet = (name: string | undefined, subject: string, details: readonly ContentDetail[]): void =>
  show(
    name,
    subject,
    <View style={styles.details}>
      {details.map(({ Name, Value }, index) => (
        <Fragment key={index}>
          {index > 0 && <Divider />}
          <Text style={styles.name}>{Name}</Text>
          <Text style={TYPE.small}>{Value === 'N/A' ? 'None' : Value}</Text>
        </Fragment>
      ))}
    </View>,
  );

const show = (title = '', detail: string | undefined, children: React.JSX.Element) =>
  Modal.show({
    'aria-label': title,
    adjustToContentHeight: true,
    HeaderComponent: <SheetHeader title={title} detail={detail} />,
    children,
  });

const styles = StyleSheet.create({
  text: { ...TYPE.body, padding: SPACE.lg },
  details: { padding: SPACE.lg, paddingBottom: 25 },
  name: { ...TYPE.row, fontWeight: 'bold', textTransform: 'uppercase' },
});
