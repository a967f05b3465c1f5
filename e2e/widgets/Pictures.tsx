import { StyleSheet, View } from 'react-native';
import { networkUrl } from '@/core/fetch';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { BlurBackground, COLOR, Text } from '@/ui';
import { AsyncImage } from '@/ui/AsyncImage';
import { urlWithDomain } from '@/ui/htmlText';
import { Row } from './Row';

export const Pictures = () => (
  <>
    <Row title="Loaded, without an address, failed">
      <AsyncImage source={{ uri: '/media/show-01.jpg' }} aria-label="Dancer on silk" style={styles.small} />
      <AsyncImage style={styles.small} />
      <AsyncImage source={{ uri: 'data:image/png;base64,none' }} style={styles.small} />
    </Row>
    <AsyncImage source={{ uri: '/media/hotel-01.jpg' }} aria-label="A hotel at dusk" style={styles.wide} />
    <AsyncImage style={styles.wide} />
    <View style={styles.wide}>
      <BlurBackground source={{ uri: networkUrl(urlWithDomain('/media/show-02.jpg')) }} blurAmount={8} />
      <Text style={[TYPE.heading, styles.words]}>Words on a blurred picture</Text>
    </View>
  </>
);

const styles = StyleSheet.create({
  small: { width: 94, height: 100, borderRadius: RADIUS.control },
  wide: { width: '100%', aspectRatio: 1.5, borderRadius: RADIUS.card, overflow: 'hidden' },
  words: { padding: SPACE.lg, color: COLOR.white },
});
