import { StyleSheet, View } from 'react-native';
import type { ProductType } from '@/core/config/productTypes';
import { type OrbelDate, printServerDateTime } from '@/core/dates';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { alpha, COLOR } from '@/core/theme/palette';
import { counted } from '@/core/util/text';
import { getDateRange } from '@/shop/search/searchWidget/dateRange';
import { getRoomCount } from '@/shop/search/searchWidget/roomPicker.selectors';
import { DatePickerManager } from '../dates/datePicker';
import { dimensions } from '../dimensions';
import { Ripple } from '../pressables/Ripple';
import { Text } from '../widgets/Text';

interface SearchListHeaderProps {
  productType: ProductType;
  /** Runs when other dates have been picked. */
  onConfirm?: Parameters<typeof DatePickerManager.show>[0]['onConfirm'];
}

/** The dates of a search, and of hotels the rooms. A press leads to other ones. */
export const SearchListHeader = ({ productType, onConfirm }: SearchListHeaderProps) => {
  const { startDate, endDate } = useSelector((state) => getDateRange(state, { productType }));
  const rooms = useSelector(getRoomCount);
  const [from, to] = [dayText(startDate), dayText(endDate)];
  if (!from || !to) return null;
  return (
    <Ripple
      hitSlop={SPACE.xs}
      rippleColor={COLOR.white}
      focusColor={COLOR.white}
      onPress={() => DatePickerManager.show({ productType, onConfirm })}
      style={styles.strip}
    >
      <Text numberOfLines={1} style={styles.words}>
        {from}
        <Text style={styles.to}>{'\u00a0\u00a0to\u00a0\u00a0'}</Text>
        {to}
      </Text>
      {productType === 'HOTEL' && (
        <>
          <View style={styles.line} />
          <Text style={styles.words}>{counted(rooms, 'Room')}</Text>
        </>
      )}
    </Ripple>
  );
};

const dayText = (date: OrbelDate | undefined): string | undefined =>
  date && printServerDateTime(date.toApi(), { excludeTime: true, useShortNames: true });

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 36,
    paddingHorizontal: SPACE.md,
    backgroundColor: COLOR.grey900,
  },
  // Dates of a stay and rooms just fit on a narrow phone.
  words: { ...TYPE.small, ...(dimensions.width < 360 && { fontSize: 12 }), fontWeight: '500', color: COLOR.white },
  to: { fontSize: 12, fontWeight: '400' },
  line: { width: 1, height: SPACE.lg, marginHorizontal: 10, backgroundColor: alpha(COLOR.white, 0.4) },
});
