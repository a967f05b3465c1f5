import { StyleSheet, Text, View } from 'react-native';
import type { MapPaneProps } from './MapPane';

/** Stands in where there is no map: it names the place. */
export const PlainMap = ({ region, marker, interactive = true, style }: MapPaneProps) => (
  <View style={[styles.ground, { pointerEvents: interactive ? 'auto' : 'none' }, style]}>
    {marker?.title ? <Text>{marker.title}</Text> : null}
    <Text>{`${region.latitude}, ${region.longitude}`}</Text>
  </View>
);

const styles = StyleSheet.create({
  ground: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#e5e3df' },
});
