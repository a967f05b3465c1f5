import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { TYPE } from '@/core/theme/design.tokens';
import { Text } from '@/ui';
import { useTellTicketsExpired } from '@/ui/overlays/useTellTicketsExpired';
import { CountdownTimer } from '@/ui/widgets/CountdownTimer';

interface CartCountdownTimerProps {
  text?: string;
  seconds?: number;
  /** Runs after the message that the time is over. */
  onTimerOut?: () => void;
  style?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
}

/** A countdown with its label. */
export const CartCountdownTimer = ({ text, seconds = 600, onTimerOut, style }: CartCountdownTimerProps) => {
  const tellTicketsExpired = useTellTicketsExpired();
  return (
    <Animated.View style={[styles.row, style]}>
      <Text style={styles.text}>{text ? `${text}: ` : ''}</Text>
      <CountdownTimer
        until={seconds}
        onFinish={() => {
          tellTicketsExpired();
          onTimerOut?.();
        }}
        style={styles.text}
      />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  text: TYPE.row,
});
