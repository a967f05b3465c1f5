import { StyleSheet, View } from 'react-native';
import { productSpecificKeys } from '@/core/config/productTypeConfig.readers';
import type { ProductType } from '@/core/config/productTypes';
import { printServerDateTime, shorthandDate } from '@/core/dates';
import { useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { getQuantityByIdWithMin } from '@/core/uiSlices/quantitySelect.selectors';
import { counted } from '@/core/util/text';
import { getDateRange } from '@/shop/search/searchWidget/dateRange';
import { COLOR, Text } from '@/ui';

/** In the bar: the dates of the search, and of hotels the rooms. */
export const RoomSelectionHeaderText = ({ productType }: { productType: ProductType }) => {
  const { startDate, endDate } = useSelector((state) => getDateRange(state, { productType }));
  const category = productSpecificKeys(productType)?.widgetCategory;
  const rooms = useSelector((state) => (category ? getQuantityByIdWithMin(state)(category, 1) : undefined));
  if (!startDate || !endDate) return null;
  const text = startDate.isSameDate(endDate)
    ? printServerDateTime(startDate.toApi(), { excludeTime: true, excludeDayName: true })
    : `${shorthandDate(startDate.toApi())} to ${shorthandDate(endDate.toApi())}`;
  return (
    <View>
      <Text numberOfLines={1} style={styles.words}>
        {text}
      </Text>
      {rooms !== undefined && (
        <Text numberOfLines={1} style={styles.words}>
          {counted(rooms, 'Room')}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  words: { ...TYPE.caption, color: COLOR.white },
});
