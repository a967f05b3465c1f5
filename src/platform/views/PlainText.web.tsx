import { type KeyboardEvent, useRef } from 'react';
import { type GestureResponderEvent, Text, type TextProps } from 'react-native';

/** What react-native-web leaves out: it never reports the lines of a text, and a pressable text ignores the Enter key. */
export const PlainText = ({ onTextLayout, onLayout, ...rest }: TextProps) => {
  const node = useRef<Text>(null);

  const measure: TextProps['onLayout'] = (event) => {
    onLayout?.(event);
    const range = document.createRange();
    range.selectNodeContents(node.current as unknown as Node);
    const tops = new Set(Array.from(range.getClientRects(), ({ top }) => Math.round(top)));
    const lines = Array.from(tops, (y) => ({ y })) as never;
    onTextLayout?.({ nativeEvent: { lines } } as unknown as Parameters<NonNullable<TextProps['onTextLayout']>>[0]);
  };

  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Enter') rest.onPress?.(event as unknown as GestureResponderEvent);
  };

  return (
    <Text {...rest} {...(rest.onPress && { onKeyDown })} ref={node} onLayout={onTextLayout ? measure : onLayout} />
  );
};
