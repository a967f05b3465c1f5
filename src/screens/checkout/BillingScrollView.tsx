import { type ReactNode, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView, StyleSheet, View } from 'react-native';
import { eventBus } from '@/core/eventBus';
import { COLUMN } from '@/core/theme/design.tokens';
import { KeyboardScroll } from '@/platform/keyboard';
import { dimensions } from '@/ui/dimensions';

interface BillingScrollViewProps {
  innerRef?: (scroll: ScrollView | null) => void;
  children: ReactNode;
}

/** The page of each step. */
export const BillingScrollView = ({ innerRef, children }: BillingScrollViewProps) => {
  const page = useRef({ offset: 0, visible: 0, height: 0 });

  const note = (change: Partial<typeof page.current>) => {
    Object.assign(page.current, change);
    const { offset, visible, height } = page.current;
    eventBus.emit('billingReachedBottom', offset + visible >= height - 5);
  };
  const noteOffset = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    note({ offset: nativeEvent.contentOffset.y });

  return (
    <KeyboardScroll
      ref={innerRef}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onLayout={({ nativeEvent }) => note({ visible: nativeEvent.layout.height })}
      onContentSizeChange={(_, height) => note({ height })}
      scrollEventThrottle={750}
      onScroll={noteOffset}
      // The last event of a scroll can fall into the pause.
      onMomentumScrollEnd={noteOffset}
      onScrollEndDrag={noteOffset}
    >
      <View style={styles.page}>{children}</View>
    </KeyboardScroll>
  );
};

const styles = StyleSheet.create({
  // Together with the bar below it at least 100. On a narrow phone the last field can be brought above a long message.
  page: { ...COLUMN, paddingBottom: dimensions.width < 360 ? 72 : 26 },
});
