import { StyleSheet, View } from 'react-native';
import { ACTIONS, AnalyticsTracker, TYPES } from '@/analytics';
import type { ProductType } from '@/core/config/productTypes';
import { mapsWebHost } from '@/core/settings';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { useIsInFront } from '@/navigation/toolkit';
import { openMapApp } from '@/platform/mapApp';
import { useInsets } from '@/platform/safeArea';
import { MapPane } from '@/platform/views/MapPane';
import { PageSheet } from '@/platform/views/PageSheet';
import { getProductInfo } from '@/shop/product/productState.selectors';
import { COLOR, IconToggle, Ripple, Text } from '@/ui';
import { removeHTMLEntities } from '@/ui/htmlText';
import { useModalState } from '@/ui/useModalState';

/** Where the open product is. A press shows a map to move about in. */
export const ProductDetailsMap = ({ productType }: { productType: ProductType }) => {
  const { ProductName, Latitude, Longitude, Content } = useSelector(getProductInfo);
  const isInFront = useIsInFront();
  const [isOpen, setOpen] = useModalState(false);
  if (!Latitude || !Longitude) return null;

  const name = removeHTMLEntities(ProductName);
  const point = { latitude: Number(Latitude), longitude: Number(Longitude) };
  const report = (verb: string) =>
    AnalyticsTracker.trackEvent({
      type: TYPES.MAP,
      category: `${productType} Map`,
      action: ACTIONS.CLICK,
      label: `${verb} ${productType} map`,
    });
  const close = () => {
    report('Close');
    setOpen(false);
  };

  return (
    <>
      <Ripple
        aria-label={`Map of ${name}`}
        rippleColor={COLOR.black}
        onPress={() => {
          report('Open');
          setOpen(true);
        }}
      >
        <MapPane
          interactive={false}
          region={{ ...point, latitudeDelta: 0.0051, longitudeDelta: 0.0001 }}
          style={styles.inline}
        />
      </Ripple>
      <PageSheet visible={isInFront && isOpen} onClose={close}>
        <MapBar name={name} onClose={close} onLocate={() => void openMapApp({ name, ...point }, mapsWebHost)} />
        <MapPane
          showsUserLocation
          region={{ ...point, latitudeDelta: 0.0922, longitudeDelta: 0.0421 }}
          marker={{ title: name, description: removeHTMLEntities(Content?.ShortDescription) }}
          style={styles.page}
        />
      </PageSheet>
    </>
  );
};

const MapBar = ({ name, onClose, onLocate }: { name: string; onClose: () => void; onLocate: () => void }) => {
  const { top } = useInsets();
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <IconToggle name="close" aria-label="Close" color={COLOR.white} onPress={onClose} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <IconToggle name="location-on" aria-label="Open in your map app" color={COLOR.white} onPress={onLocate} />
    </View>
  );
};

const styles = StyleSheet.create({
  inline: { height: 175 },
  page: { flex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: SPACE.sm,
    minHeight: 55,
    paddingHorizontal: SPACE.sm,
    backgroundColor: COLOR.grey900,
  },
  name: { ...TYPE.bar, flexShrink: 1, maxWidth: 275, color: COLOR.white },
});
