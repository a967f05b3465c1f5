import { StyleSheet, View } from 'react-native';
import type { ProductType } from '@/core/config/productTypes';
import { printServerDateTime, shorthandDate } from '@/core/dates';
import { useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { counted } from '@/core/util/text';
import { getDateRange } from '@/shop/search/searchWidget/dateRange';
import { getRoomCount } from '@/shop/search/searchWidget/roomPicker.selectors';
import { COLOR, Text } from '@/ui';

/** In the bar: the dates of the search, and of hotels the rooms. */
export const RoomSelectionHeaderText = ({ productType }: { productType: ProductType }) => {
  const { startDate, endDate } = useSelector((state) => getDateRange(state, { productType }));
  const rooms = useSelector(getRoomCount);
  if (!startDate || !endDate) return null;
  const text = startDate.isSameDate(endDate)
    ? printServerDateTime(startDate.toApi(), { excludeTime: true, excludeDayName: true })
    : `${shorthandDate(startDate.toApi())} to ${shorthandDate(endDate.toApi())}`;
  return (
    <View>
      <Text numberOfLines={1} style={styles.words}>
        {text}
      </Text>
      {productType === 'HOTEL' && (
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
