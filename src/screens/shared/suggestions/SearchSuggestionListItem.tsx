import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { Id } from '@/api/types/values';
import { SIZE, SPACE } from '@/core/theme/design.tokens';
import { alpha } from '@/core/theme/palette';
import { ProductTypeBadge } from '@/screens/shared/card/ProductTypeBadge';
import { COLOR, Ripple, Text } from '@/ui';

/** A product that can be opened. */
export interface Suggestion {
  key: string;
  productId: Id;
  name: string;
  /** As the service words it. */
  type: string;
  productType: 'HOTEL' | 'SHOW' | 'ATTRACTION' | 'TOUR';
}

interface SearchSuggestionListItemProps {
  item: Suggestion;
  onPress: (item: Suggestion) => void;
}

export const SearchSuggestionListItem = memo(function SearchSuggestionListItem({
  item,
  onPress,
}: SearchSuggestionListItemProps) {
  return (
    <Ripple
      aria-label={`${item.name}, ${item.type}`}
      rippleColor={COLOR.white}
      shadeColor={COLOR.white}
      focusColor={COLOR.white}
      onPress={() => onPress(item)}
      style={styles.row}
    >
      <Text style={styles.title}>{item.name.toUpperCase()}</Text>
      <ProductTypeBadge productType={item.type.toUpperCase()} />
    </Ripple>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: SPACE.sm,
    minHeight: SIZE.row,
    marginHorizontal: SPACE.sm,
    padding: SPACE.sm,
    borderBottomWidth: 1,
    borderBottomColor: alpha(COLOR.white, 0.15),
  },
  title: { flex: 1, color: COLOR.white, fontSize: 15, fontWeight: 'bold' },
});
