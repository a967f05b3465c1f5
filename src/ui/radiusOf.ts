import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

/** The corners that a style gives, as far as they are all alike. */
export const radiusOf = (style: StyleProp<ViewStyle>): number | undefined => {
  const { borderRadius } = StyleSheet.flatten(style) ?? {};
  return typeof borderRadius === 'number' ? borderRadius : undefined;
};
