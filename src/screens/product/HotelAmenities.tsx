import { ScrollView, StyleSheet, View } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import type { ContentDetail } from '@/api/types/products';
import { getConfig } from '@/core/config/app.config';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { Icon, Ripple, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { showDetailsSheet } from './sheets';

/** What a hotel offers, as icons. A press tells all of it in words. */
export const HotelAmenities = ({ name, details }: { name?: string; details: readonly ContentDetail[] }) => {
  const { colors } = useTheme();
  const amenities = amenityToIconList(details);
  if (amenities.length === 0) return null;
  return (
    <ScrollView
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      <Ripple
        i13nModel={{
          type: TYPES.HOTEL_AMENITIES,
          category: 'Hotel Amenities',
          action: ACTIONS.CLICK,
          label: 'Open hotel amenities',
        }}
        onPress={() => showDetailsSheet(name, 'Hotel Amenities', details)}
        style={styles.row}
      >
        {amenities.map(({ icon, title }) => (
          <View key={icon} style={styles.amenity}>
            <Icon name={icon} size={22} color={colors.text} />
            <Text style={styles.title}>{title}</Text>
          </View>
        ))}
      </Ripple>
    </ScrollView>
  );
};

export const amenityToIconList = (details: readonly ContentDetail[]) =>
  details.filter(amenityBoolCheck).flatMap(({ Name = '' }) => amenityTable[Name] ?? []);

/** The service also lists what a hotel does not have, with a value that says so. */
export const amenityBoolCheck = ({ Value = '' }: ContentDetail): boolean => !/N\/A|No\./.test(Value);

const amenityTable: Readonly<Record<string, { icon: string; title: string } | undefined>> = getConfig('amenities');

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  content: { flexGrow: 1 },
  row: { flexGrow: 1, flexDirection: 'row', justifyContent: 'space-evenly', padding: SPACE.sm },
  amenity: { alignItems: 'center', minWidth: 55, paddingHorizontal: SPACE.xs },
  title: { ...TYPE.caption, textAlign: 'center' },
});
