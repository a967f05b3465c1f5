import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ProductType } from '@/core/config/productTypes';
import type { OrbelDate } from '@/core/dates';
import { useSelector } from '@/core/store/hooks';
import { SPACE } from '@/core/theme/design.tokens';
import { getEventItems } from '@/shop/product/eventItems.selectors';
import { Card } from '@/ui';
import { runAfterInteractions } from '@/ui/interactions';
import { useTheme } from '@/ui/theme';
import { WhileInFront } from '@/ui/WhileInFront';
import { buildDateList } from './buildDateList';
import { ProductDetailsDateHeader } from './ProductDetailsDateHeader';
import { ProductDetailsNoSkus } from './ProductDetailsNoSkus';
import { ProductDetailsSkuSlice } from './ProductDetailsSkuSlice';

interface ProductDetailsSkuSelectionProps {
  startDate: OrbelDate;
  endDate: OrbelDate;
  productType: ProductType;
}

/** Day by day, the times that can be booked. */
export const ProductDetailsSkuSelection = ({ startDate, endDate, productType }: ProductDetailsSkuSelectionProps) => {
  const { colors } = useTheme();
  const items = useSelector(getEventItems);
  const days = useMemo(() => buildDateList(items, { startDate, endDate }), [items, startDate, endDate]);

  // A month of days takes a while to render: those below the screen wait until the page has come in.
  const [isWhole, setWhole] = useState(false);
  useEffect(() => runAfterInteractions(() => setWhole(true)), []);

  if (days.length === 0) return <ProductDetailsNoSkus />;
  return (
    <WhileInFront>
      <View style={styles.days}>
        {(isWhole ? days : days.slice(0, FIRST_DAYS)).map(({ date, skus }) => (
          <Card key={date.toApi()} style={[styles.day, { borderColor: colors.line }]}>
            <ProductDetailsDateHeader date={date} />
            <ProductDetailsSkuSlice skus={skus} productType={productType} />
          </Card>
        ))}
      </View>
    </WhileInFront>
  );
};

const FIRST_DAYS = 5;

const styles = StyleSheet.create({
  // Below the last day there is room for the round button.
  days: { gap: SPACE.sm, paddingHorizontal: SPACE.md, paddingTop: SPACE.sm, paddingBottom: 75 },
  day: { flexDirection: 'row', minHeight: 76, borderWidth: 1, boxShadow: 'none' },
});
