import { Animated, Pressable, StyleSheet } from 'react-native';
import { easeInOutCubic } from '@/platform/animation';
import { COLOR, Text } from '@/ui';
import { useFollowing } from '@/ui/useFollowing';

interface EmptyListMessageProps {
  isShown: boolean;
  message: string;
  onPress: () => void;
}

/** Stands where suggestions will be. A press on it ends the search. */
export const EmptyListMessage = ({ isShown, message, onPress }: EmptyListMessageProps) => {
  const opacity = useFollowing(isShown, 300, easeInOutCubic);
  return (
    <Animated.View aria-hidden={!isShown} style={[styles.layer, !isShown && styles.untouchable, { opacity }]}>
      <Pressable tabIndex={-1} disabled={!isShown} onPress={onPress} style={styles.area}>
        <Text aria-live="polite" style={styles.words}>
          {message}
        </Text>
      </Pressable>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  layer: StyleSheet.absoluteFill,
  untouchable: { pointerEvents: 'none' },
  area: { flex: 1, paddingTop: '35%' },
  words: { color: COLOR.white, fontSize: 18, fontWeight: '500', textAlign: 'center', opacity: 0.8 },
});
