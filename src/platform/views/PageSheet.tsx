import { type ReactNode, useEffect } from 'react';
import { Modal } from 'react-native';
import { onBackPress } from '../backButton';
import { keepFocus } from '../focus';
import { GestureRoot } from '../gestureRoot';
import { fingerWatch, useChangeUnderFinger } from '../patience';
import { SafeAreaHost } from '../safeArea';

interface PageSheetProps {
  /** Its name for screen readers in a browser, unless something in it is named. */
  'aria-label'?: string;
  visible: boolean;
  /** The phone's back button, or on iPhones a swipe: whoever shows the sheet then hides it. */
  onClose: () => void;
  /** A page on which the screen below can be seen at the top, the full screen, or a dialog over the screen. */
  form?: 'page' | 'full' | 'dialog';
  children: ReactNode;
}

/** A page over everything, messages included. */
export const PageSheet = ({ visible, onClose, form = 'page', children, ...named }: PageSheetProps) => {
  // In a browser what lies below would hear of the key, too.
  useEffect(() => (visible ? onBackPress(() => true) : undefined), [visible]);
  useChangeUnderFinger(visible);
  return (
    <Modal
      {...named}
      visible={visible}
      transparent={form === 'dialog'}
      animationType={form === 'dialog' ? 'fade' : 'slide'}
      presentationStyle={form === 'page' ? 'pageSheet' : 'overFullScreen'}
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      {/* A window of its own on phones, with its own insets and touches. */}
      <GestureRoot {...fingerWatch} style={{ flex: 1 }}>
        <SafeAreaHost>{children}</SafeAreaHost>
      </GestureRoot>
      <FocusReturn />
    </Modal>
  );
};

/** What the sheet was opened by may be covered when it has gone, and the focus would be lost. */
const FocusReturn = () => {
  useEffect(keepFocus, []);
  return null;
};
