import type { ReactNode } from 'react';
import { StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView } from 'react-native';
import { SIZE } from '@/core/theme/design.tokens';
import { eventBus } from '@/platform/eventBus';
import { KeyboardScroll } from '@/platform/keyboard';

/** Tells whether the shopper has reached the end of the page. */
export const BILLING_REACHED_BOTTOM = 'billingReachedBottom';

interface BillingScrollViewProps {
  innerRef?: (scroll: ScrollView | null) => void;
  children: ReactNode;
}

/** The page of each step. */
export const BillingScrollView = ({ innerRef, children }: BillingScrollViewProps) => (
  <KeyboardScroll
    ref={innerRef}
    showsVerticalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    scrollEventThrottle={750}
    onScroll={tell}
    // The last one of a scroll can fall into the pause.
    onMomentumScrollEnd={tell}
    onScrollEndDrag={tell}
  >
    <View style={styles.page}>{children}</View>
  </KeyboardScroll>
);

const tell = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
  const { layoutMeasurement, contentOffset, contentSize } = nativeEvent;
  eventBus.emit(BILLING_REACHED_BOTTOM, layoutMeasurement.height + contentOffset.y >= contentSize.height - 5);
};

const styles = StyleSheet.create({
  // Above the bar, which is as high as the rest of 100.
  page: { width: '100%', maxWidth: SIZE.column, alignSelf: 'center', paddingBottom: 26 },
});
