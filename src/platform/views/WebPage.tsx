import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

export interface WebPageProps {
  uri: string;
  /** Tells screen readers what the page is about. */
  title: string;
  /** Runs in the page once it has loaded, on phones. */
  script?: string;
  /** Covers the page when it does not load, on phones. */
  failure?: ReactElement;
  /** Runs when the page has loaded, or failed to. */
  onLoadEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A page of the web inside a screen. Links to anything but secure pages and its own server open outside the app. */
export const WebPage = ({ uri, title, script, failure, onLoadEnd, style }: WebPageProps) => (
  <WebView
    source={{ uri }}
    aria-label={title}
    injectedJavaScript={script}
    // Nobody writes. Without it, iPhones leave the script out.
    onMessage={() => undefined}
    originWhitelist={['https://*', uri.split('/', 3).join('/')]}
    allowFileAccess={false}
    onLoadEnd={onLoadEnd}
    renderError={() => <View style={StyleSheet.absoluteFill}>{failure}</View>}
    style={style}
  />
);
