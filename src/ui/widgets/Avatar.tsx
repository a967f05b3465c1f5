import { StyleSheet, View } from 'react-native';
import { fontFace, RADIUS } from '@/core/theme/design.tokens';
import { COLOR, deep } from '@/core/theme/palette';
import { AsyncImage } from '../AsyncImage';
import { Text } from './Text';

interface AvatarProps {
  name: string;
  /** The address of a picture. Without one, the initials stand for it. */
  picture?: string;
  /** Its width, by default as the side menu shows it. */
  size?: number;
}

/** A person. Their name or address stands beside it, so screen readers pass it over. */
export const Avatar = ({ name, picture, size }: AvatarProps) =>
  picture ? (
    <AsyncImage
      source={{ uri: picture }}
      style={[styles.picture, size !== undefined && { width: size, height: size }]}
    />
  ) : (
    <View aria-hidden style={[styles.circle, size !== undefined && { width: size, height: size }]}>
      <Text style={[styles.initials, size !== undefined && { fontSize: size * 0.4 }]}>{initialsOf(name)}</Text>
    </View>
  );

/** Those of the first and the last word, in any script. */
export const initialsOf = (name: string): string => {
  const initials = (name.match(/[\p{L}\p{M}\p{N}_]+/gu) ?? []).map(([first]) => first);
  return [...initials.slice(0, 1), ...initials.slice(1).slice(-1)].join('').toUpperCase();
};

const styles = StyleSheet.create({
  picture: { width: 50, height: 50, borderRadius: RADIUS.round, overflow: 'hidden' },
  circle: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: deep(COLOR.ardenza.colorCougar),
  },
  initials: { fontFamily: fontFace(600), fontSize: 22, lineHeight: 30, color: COLOR.white },
});
