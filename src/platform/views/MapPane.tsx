import { requestForegroundPermissionsAsync } from 'expo-location';
import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import { buildConfig } from '../buildConfig';
import { os } from '../os';
import { PlainMap } from './PlainMap';

export interface MapPaneProps {
  region: { latitude: number; longitude: number; latitudeDelta: number; longitudeDelta: number };
  /** What stands in the middle. */
  marker?: { title?: string; description?: string };
  /** False for a picture of the map, through which touches pass. */
  interactive?: boolean;
  /** Asks the shopper for it first. */
  showsUserLocation?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Without a key in the build, Android's map ends the app. */
const hasMaps = os === 'ios' || Boolean(buildConfig.ANDROID_MAPS_KEY);

export const MapPane = (props: MapPaneProps) => {
  const { region, marker = {}, interactive = true, showsUserLocation = false, style } = props;
  const isLocated = useLocationPermission(showsUserLocation && hasMaps);
  if (!hasMaps) return <PlainMap {...props} />;
  return (
    <MapView
      initialRegion={region}
      showsUserLocation={isLocated}
      showsIndoors
      loadingEnabled
      pointerEvents={interactive ? 'auto' : 'none'}
      scrollEnabled={interactive}
      zoomEnabled={interactive}
      style={style}
    >
      <Marker coordinate={region} {...marker} />
    </MapView>
  );
};

/** The map never asks for the permission itself. */
const useLocationPermission = (isWanted: boolean): boolean => {
  const [isGranted, setGranted] = useState(false);
  useEffect(() => {
    if (!isWanted) return;
    requestForegroundPermissionsAsync().then(
      ({ granted }) => setGranted(granted),
      () => undefined,
    );
  }, [isWanted]);
  return isGranted;
};
