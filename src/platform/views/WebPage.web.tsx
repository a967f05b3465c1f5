import { View } from 'react-native';
import type { WebPageProps } from './WebPage';

// As in a browser's window, whatever the theme of the app.
const frame = { width: '100%', height: '100%', border: 0, backgroundColor: 'white' };

/** Browsers let no script into the page of another server. */
export const WebPage = ({ uri, title, onLoadEnd, style }: WebPageProps) => (
  <View style={style}>
    <iframe src={uri} title={title} sandbox="allow-scripts" onLoad={onLoadEnd} style={frame} />
  </View>
);
