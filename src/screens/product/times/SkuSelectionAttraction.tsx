import { StyleSheet, View } from 'react-native';
import { RADIUS, SPACE } from '@/core/theme/design.tokens';
import { Divider, Price, Ripple, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { Discount, type SkuProps } from './SkuSelectionShow';

/** One time, as a card in the strip of its day. */
export const SkuSelectionAttraction = ({ time, discount, price, former, about, ...press }: SkuProps) => {
  const { colors } = useTheme();
  return (
    <Ripple {...press} aria-label={`${time}, ${about}`} style={[styles.card, { borderColor: colors.line }]}>
      <View style={styles.line}>
        <Text style={styles.time}>{time}</Text>
        {price !== undefined && <Price stacked price={price} former={former} formerSize={13} />}
      </View>
      {discount > 0 && (
        <>
          <Divider style={styles.divider} />
          <Discount percent={discount} />
        </>
      )}
    </Ripple>
  );
};

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 145,
    height: 85,
    paddingHorizontal: SPACE.sm,
    borderWidth: 1,
    borderRadius: RADIUS.control,
  },
  line: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', columnGap: SPACE.md },
  time: { flexGrow: 1, fontSize: 20, lineHeight: 26, fontWeight: '500' },
  divider: { alignSelf: 'stretch', marginVertical: SPACE.xs },
});
