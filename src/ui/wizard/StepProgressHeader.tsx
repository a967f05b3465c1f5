import { StyleSheet, View } from 'react-native';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR, deep } from '@/core/theme/palette';
import { Ripple } from '../pressables/Ripple';
import { useTheme } from '../theme';
import { Icon } from '../widgets/Icon';
import { LitFill } from '../widgets/LitFill';
import { Text } from '../widgets/Text';

export const STEP_STATUS = Object.freeze({ DONE: 'done', CURRENT: 'current', LATER: 'to come' } as const);

interface StepProgressHeaderProps {
  stepCount: number;
  currentStep: number;
  labels: readonly string[];
  indicators: readonly { icon: string; iconColor?: string; disabled?: boolean }[];
  hideLabels?: boolean;
  onPress: (index: number) => void;
}

/** The steps of a wizard in a row: what is done, the current one, and what is to come. */
export const StepProgressHeader = ({
  stepCount,
  currentStep,
  labels,
  indicators,
  hideLabels = false,
  onPress,
}: StepProgressHeaderProps) => {
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      {indicators.map(({ icon, iconColor = COLOR.white, disabled = false }, index) => {
        const label = labels[index] ?? '';
        const status = statusOf(index, currentStep);
        const isReached = status !== STEP_STATUS.LATER;
        const name = `${label}, step ${index + 1} of ${stepCount}, ${status}`;
        const indicator = (
          <>
            <View style={[styles.circle, { backgroundColor: fills[status] }]}>
              {status === STEP_STATUS.CURRENT && <LitFill color={light} radius={RADIUS.round} />}
              <Icon name={status === STEP_STATUS.DONE ? 'check' : icon} size={20} color={iconColor} />
            </View>
            {!hideLabels && <Text style={[styles.label, !isReached && { color: colors.quiet }]}>{label}</Text>}
          </>
        );
        return (
          <View key={index} style={styles.step}>
            {index > 0 && <View style={[styles.line, { backgroundColor: isReached ? colors.primary : colors.line }]} />}
            {disabled || status === STEP_STATUS.CURRENT ? (
              <View accessible role="img" aria-label={name} style={styles.indicator}>
                {indicator}
              </View>
            ) : (
              <Ripple
                aria-label={name}
                rippleCentered
                hitSlop={SPACE.xs}
                onPress={() => onPress(index)}
                style={styles.indicator}
              >
                {indicator}
              </Ripple>
            )}
          </View>
        );
      })}
    </View>
  );
};

const statusOf = (index: number, current: number) => {
  if (index === current) return STEP_STATUS.CURRENT;
  return index < current ? STEP_STATUS.DONE : STEP_STATUS.LATER;
};

const light = COLOR.ardenza.colorArdenzaOrange;
const fills = {
  [STEP_STATUS.DONE]: deep(light),
  [STEP_STATUS.CURRENT]: light,
  [STEP_STATUS.LATER]: COLOR.grey600,
};

const SIDE = 36;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  step: { flex: 1, alignItems: 'center' },
  line: { position: 'absolute', top: SIDE / 2 - 1, left: '-50%', right: '50%', height: 2, marginHorizontal: SIDE / 2 },
  indicator: { alignItems: 'center', borderRadius: RADIUS.round },
  circle: { width: SIDE, height: SIDE, borderRadius: SIDE / 2, alignItems: 'center', justifyContent: 'center' },
  label: { ...TYPE.caption, marginTop: SPACE.xs, paddingHorizontal: SPACE.xs, textAlign: 'center' },
});
