import { ScrollView, StyleSheet, View } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import { tripPictureUrls } from '@/core/settings';
import { useStore } from '@/core/store/hooks';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { useNavigator } from '@/navigation/toolkit';
import { pickStay } from '@/screens/shared/pickStay';
import { Card, COLOR, Icon, Ripple, Text } from '@/ui';
import { AsyncImage } from '@/ui/AsyncImage';

const entries = [
  { key: 'SHOW', text: 'ADD A SHOW' },
  { key: 'HOTEL', text: 'ADD A HOTEL' },
  { key: 'TOUR', text: 'ADD A TOUR' },
  { key: 'ATTRACTION', text: 'ADD AN ATTRACTION' },
] as const;

/** Leads on to what else belongs to a trip. */
export const UpsellPanel = () => {
  const store = useStore();
  const { navigate } = useNavigator();

  const open = (productType: (typeof entries)[number]['key']) => {
    if (productType === 'HOTEL') pickStay(store, (stay) => navigate('HotelSearchResults', stay));
    else navigate(`${productType}_SearchResults`, { productType, sortId: 'popular' });
  };

  return (
    <View style={styles.panel}>
      <Text role="heading" style={styles.title}>
        Buy Your Entire Ardenza Trip at Once
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {entries.map(({ key, text }) => (
          <Card key={key}>
            <Ripple
              role="button"
              aria-label={text}
              i13nModel={{ type: TYPES.LINK, category: 'CartNavigation', action: ACTIONS.CLICK, label: 'Cart' }}
              onPress={() => open(key)}
              style={styles.entry}
            >
              <AsyncImage source={{ uri: tripPictureUrls[key] }} style={styles.picture} />
              <Text style={styles.text}>{text}</Text>
              <Icon name="add" size={32} color={COLOR.ardenza.colorArdenzaOrange} />
            </Ripple>
          </Card>
        ))}
      </ScrollView>
    </View>
  );
};

const WIDTH = 164;

const styles = StyleSheet.create({
  panel: { paddingVertical: SPACE.lg },
  title: { ...TYPE.heading, marginHorizontal: SPACE.md },
  strip: { flexGrow: 1, justifyContent: 'center', columnGap: SPACE.sm, padding: SPACE.md },
  entry: { width: WIDTH, alignItems: 'center', paddingBottom: SPACE.md, borderRadius: RADIUS.card, overflow: 'hidden' },
  picture: { width: WIDTH, height: WIDTH },
  text: { ...TYPE.small, marginVertical: SPACE.sm, fontWeight: '700', textAlign: 'center' },
});
