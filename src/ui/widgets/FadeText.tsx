import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, type EasingFunction, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { timing } from '@/platform/animation';
import { Text } from './Text';

interface FadeTextProps {
  /** What is no text is shown as it is, without fading. */
  title?: ReactNode;
  textStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
  /** Milliseconds, once out and once in. */
  duration?: number;
  easing?: EasingFunction;
}

const easeInOut = Easing.inOut(Easing.ease);

/** Words that fade out and in again when they change: one line, unless more are allowed. */
export const FadeText = ({ title, ...rest }: FadeTextProps) =>
  typeof title === 'string' ? <FadingLine {...rest} title={title} /> : <View>{title}</View>;

const FadingLine = ({
  title,
  textStyle,
  numberOfLines = 1,
  duration = 180,
  easing = easeInOut,
}: FadeTextProps & { title: string }) => {
  const [shown, setShown] = useState(title);
  const [opacity] = useState(() => new Animated.Value(1));

  const last = useRef(title);

  useEffect(() => {
    if (title === last.current) return;
    last.current = title;
    const fade = (toValue: number) => timing(opacity, { toValue, duration, easing });
    // A title that comes meanwhile ends this fade unfinished, and fades on from there.
    fade(0).start(({ finished }) => {
      if (!finished) return;
      setShown(title);
      fade(1).start();
    });
  }, [title, opacity, duration, easing]);
  useEffect(() => () => opacity.stopAnimation(), [opacity]);

  return (
    <Animated.View style={[styles.box, { opacity }]}>
      <Text numberOfLines={numberOfLines} style={[styles.title, textStyle]}>
        {shown}
      </Text>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  // Beside an icon in a row it gives way, and ends with its room.
  box: { flexShrink: 1, maxWidth: '100%' },
  title: { fontSize: 18, fontWeight: '400' },
});
