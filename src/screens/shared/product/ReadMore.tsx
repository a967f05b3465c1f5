import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { TYPE } from '@/core/theme/design.tokens';
import { animateNextLayout } from '@/platform/animation';
import { Ripple, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

/** A text of which only the first lines show until it is pressed. */
export const ReadMore = ({ children, numberOfLines }: { children: string; numberOfLines: number }) => {
  const { colors } = useTheme();
  // Unknown until the whole text has been laid out once.
  const [isLong, setLong] = useState<boolean>();
  const [isOpen, setOpen] = useState(false);
  if (isLong === false) return <Text style={TYPE.body}>{children}</Text>;
  return (
    <Ripple
      disabled={!isLong}
      aria-expanded={isOpen}
      onPress={() => {
        animateNextLayout();
        setOpen(!isOpen);
      }}
    >
      <Text
        numberOfLines={isLong && !isOpen ? numberOfLines : undefined}
        onTextLayout={
          isLong === undefined ? ({ nativeEvent }) => setLong(nativeEvent.lines.length > numberOfLines) : undefined
        }
        style={TYPE.body}
      >
        {children}
      </Text>
      {isLong && <Text style={[styles.label, { color: colors.emberWord }]}>{isOpen ? 'Hide' : 'Read more'}</Text>}
    </Ripple>
  );
};

const styles = StyleSheet.create({ label: { ...TYPE.body, marginTop: 5 } });
