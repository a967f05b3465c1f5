import { useEffect, useEffectEvent, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { formatTime } from '@/core/dates';
import { Text } from './Text';

/** From when on it is told that time runs out. */
export const WARNING_SECONDS = 120;

interface CountdownTimerProps {
  /** Seconds. Another number starts the countdown anew. */
  until?: number;
  /** Called every second while fewer than `WARNING_SECONDS` are left. */
  onWarning?: () => void;
  /** Called once, when nothing is left. */
  onFinish?: () => void;
  style?: StyleProp<TextStyle>;
}

/** "9:59". It keeps the moment at which it ends, so time that the app spends in the background counts too. */
export const CountdownTimer = ({ until = 0, ...rest }: CountdownTimerProps) => (
  <Countdown key={until} start={Math.max(0, Math.round(until))} {...rest} />
);

const Countdown = ({ start, onWarning, onFinish, style }: Omit<CountdownTimerProps, 'until'> & { start: number }) => {
  const [left, setLeft] = useState(start);
  const tell = useEffectEvent((seconds: number) => {
    if (seconds === 0) onFinish?.();
    else if (seconds < WARNING_SECONDS) onWarning?.();
  });

  useEffect(() => {
    const end = Date.now() + start * 1000;
    const timer = setInterval(() => {
      const seconds = Math.max(0, Math.round((end - Date.now()) / 1000));
      setLeft(seconds);
      if (seconds === 0) clearInterval(timer);
      tell(seconds);
    }, 1000);
    return () => clearInterval(timer);
  }, [start]);

  return (
    <Text allowFontScaling maxFontSizeMultiplier={1.3} style={[{ fontVariant: ['tabular-nums'] }, style]}>
      {formatTime(left < 3600 ? 'm:ss' : 'h:mm:ss', left)}
    </Text>
  );
};
