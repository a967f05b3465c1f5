import { StyleSheet, View } from 'react-native';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { alpha, COLOR, deep } from '@/core/theme/palette';
import { ContentColor } from '../contentColor';
import { Icon } from '../widgets/Icon';
import { LitFill } from '../widgets/LitFill';
import { Text } from '../widgets/Text';
import { Ripple, type RippleProps } from './Ripple';

interface ChipProps extends Omit<RippleProps, 'children' | 'role'> {
  label: string;
  chosen: boolean;
  /** A checkbox shows by a sign whether it is chosen. Of radio chips only one is: there the colour is enough. */
  role?: 'checkbox' | 'radio';
}

/** One choice of several, in rows that wrap: filters, sorts, genres. */
export const Chip = ({ label, chosen, role = 'checkbox', disabled = false, style, ...rest }: ChipProps) => {
  const words = chosen ? COLOR.white : disabled ? deep(COLOR.grey300) : COLOR.grey900;
  return (
    <Ripple
      hitSlop={SPACE.xs}
      rippleColor={words}
      shadeColor={words}
      {...rest}
      role={role}
      aria-checked={chosen}
      disabled={disabled}
      style={[styles.chip, style, { backgroundColor: chosen ? orange : COLOR.ardenza.colorCougar }]}
    >
      {chosen && <LitFill color={orange} radius={RADIUS.round} />}
      <ContentColor value={words}>
        {role === 'checkbox' && (
          <View style={styles.sign}>
            <Icon name={chosen ? 'check' : 'remove'} size={16} color={chosen ? COLOR.white : alpha(words, 0.38)} />
          </View>
        )}
        <Text style={styles.label}>{label}</Text>
      </ContentColor>
    </Ripple>
  );
};

const orange = COLOR.ardenza.colorArdenzaOrange;

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    minHeight: 36,
    paddingVertical: SPACE.xs,
    paddingHorizontal: 14,
    borderRadius: RADIUS.round,
  },
  sign: { marginLeft: -SPACE.xs, marginRight: SPACE.xs },
  label: { ...TYPE.small, flexShrink: 1, fontSize: 15 },
});
