import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { ACTIONS, AnalyticsTracker } from '@/analytics';
import type { Id } from '@/api/types/values';
import type { I13nModel } from '@/core/instrumentation';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { SPACE } from '@/core/theme/design.tokens';
import { alpha, COLOR } from '@/core/theme/palette';
import { changeQuantity } from '@/core/uiSlices/quantitySelect.actions';
import { getQuantityComponents } from '@/core/uiSlices/quantitySelect.selectors';
import { announce } from '@/platform/announce';
import { haptic } from '@/platform/haptics';
import { IconToggle } from '../pressables/IconToggle';
import { useTheme } from '../theme';
import { Text } from '../widgets/Text';

interface QuantitySelectProps {
  /** The count is in the store under this id, where every screen can read it. */
  id: string;
  /** Counts while the store has none, or 0. */
  initialQty?: number;
  /** The least that can be had, besides none. The service sends limits as texts, too. */
  minSelectable?: Id;
  maxSelectable?: Id;
  /** How many one press adds or takes away. */
  countBy?: Id;
  canNotBeZero?: boolean;
  /** What is counted: "Ticket". */
  one: string;
  /** Of more than one: "Tickets". */
  other?: string;
  /** Tells screen readers this one from others on the same page. */
  of?: string;
  textStyle?: StyleProp<TextStyle>;
  i13nModel?: I13nModel;
  /** Called before the change reaches the store. */
  onBeforeDecrement?: (count: number, next: number) => void;
  onBeforeIncrement?: (count: number, next: number) => void;
}

/** "− 2 Tickets +" */
export const QuantitySelect = ({
  id,
  initialQty = 0,
  minSelectable = 0,
  maxSelectable = Infinity,
  countBy = 1,
  canNotBeZero = false,
  one,
  other = one,
  of,
  textStyle,
  i13nModel,
  onBeforeDecrement,
  onBeforeIncrement,
}: QuantitySelectProps) => {
  const { colors, dark } = useTheme();
  const dispatch = useDispatch();
  const count = useSelector((state) => getQuantityComponents(state)?.[id]) || initialQty;
  const [min, max, step] = [Number(minSelectable), Number(maxSelectable), Number(countBy)];

  // Nothing lies between none and the minimum, nor above what has been left meanwhile.
  const fewer = count - step < min ? 0 : Math.min(count - step, max);
  const more = Math.max(min, count + step > max ? count : count + step);
  const ofWhat = of ? `, ${of}` : '';
  const words = (quantity: number) => `${quantity} ${quantity > 1 ? other : one}`;

  const change = (next: number, onBefore?: (count: number, next: number) => void) => {
    haptic('impactMedium');
    AnalyticsTracker.trackEvent({ action: ACTIONS.CHANGE, label: next, ...i13nModel });
    onBefore?.(count, next);
    dispatch(changeQuantity({ id, newCount: next }));
    announce(words(next));
  };

  const sign = {
    size: 28,
    color: colors.primary,
    disabledColor: dark ? alpha(COLOR.grey300, 0.4) : COLOR.grey300,
  };
  return (
    <View style={styles.row}>
      <IconToggle
        {...sign}
        name="remove"
        aria-label={`Fewer ${other}${ofWhat}`}
        disabled={count === 0 || count < min || (canNotBeZero && fewer === 0)}
        onPress={() => change(fewer, onBeforeDecrement)}
      />
      <View role="status">
        <Text style={[styles.count, { color: count > 0 ? colors.text : colors.disabled }, textStyle]}>
          {words(count)}
        </Text>
      </View>
      <IconToggle
        {...sign}
        name="add"
        aria-label={`More ${other}${ofWhat}`}
        disabled={count >= max || more > max}
        onPress={() => change(more, onBeforeIncrement)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  count: { marginHorizontal: SPACE.sm - 2, fontSize: 18, fontWeight: 'bold' },
});
