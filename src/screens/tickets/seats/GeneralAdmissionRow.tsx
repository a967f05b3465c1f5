import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { FEATURES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { useSelector } from '@/core/store/hooks';
import { RADIUS, TYPE } from '@/core/theme/design.tokens';
import { usePurchase } from '@/screens/tickets/purchase';
import { selectGAAndContinue } from '@/shop/buying/selectGAAndContinue';
import { Text } from '@/ui';
import { AsyncImage } from '@/ui/AsyncImage';
import { useTheme } from '@/ui/theme';
import { SeatListRow } from './SeatListRow';
import { seatColor } from './seatMap.selectors';

/** Tickets without seats: a press buys them in the chosen number. */
export const GeneralAdmissionRow = memo(function GeneralAdmissionRow({
  sku,
  isActive,
}: {
  sku: OrderItem;
  isActive: boolean;
}) {
  const { colors } = useTheme();
  const buy = usePurchase();
  const hasCart = useSelector((state) => getFeature(state)(FEATURES.NATIVE_CART));
  const { '@SkuName': name = '', TheaterMap } = sku;
  const map = TheaterMap?.[0]?.Path;

  const press = () => {
    const { '@EquivalencyKey': key = '', '@ItemId': itemId } = sku;
    void buy({
      flow: ({ dispatch }) => dispatch(selectGAAndContinue({ key, itemId, keepsCart: hasCart })),
      opensCart: hasCart,
    });
  };
  return (
    <SeatListRow
      label={`General Admission, ${name}`}
      price={sku.Price}
      color={seatColor()}
      isActive={isActive}
      onPress={press}
    >
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.title}>
          General Admission
        </Text>
        <Text numberOfLines={2} style={[TYPE.small, { color: colors.quiet }]}>
          {name}
        </Text>
      </View>
      {map && <AsyncImage source={{ uri: map }} style={styles.map} />}
    </SeatListRow>
  );
});

const styles = StyleSheet.create({
  words: { flex: 1 },
  title: { ...TYPE.row, fontWeight: '700' },
  map: { width: 70, height: 58, borderRadius: RADIUS.control },
});
