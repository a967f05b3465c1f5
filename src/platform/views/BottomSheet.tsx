import GestureSheet, {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  BottomSheetFlatList,
  BottomSheetFooter,
  type BottomSheetFooterProps,
  BottomSheetScrollView,
} from '@gorhom/bottom-sheet';
import {
  createContext,
  type ReactElement,
  type ReactNode,
  type Ref,
  type RefObject,
  useCallback,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { type FlatList, type FlatListProps, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { Easing } from 'react-native-reanimated';
import { onBackPress } from '../backButton';
import { dismissKeyboard, KeyboardAvoidingBox } from '../keyboard';
import { useCovering } from '../overlayHost';
import { useInsets } from '../safeArea';

export interface BottomSheetHandle {
  open(): void;
  close(): void;
}

export interface BottomSheetProps<Item = unknown> {
  children?: ReactNode;
  /** Stays at the top. A pull on it moves the sheet, however far the content is scrolled. */
  HeaderComponent?: ReactElement | null;
  /** Stays at the bottom. */
  FooterComponent?: ReactElement | null;
  /** As high as its content, instead of nearly as high as the screen. */
  adjustToContentHeight?: boolean;
  /** Shows a list instead of children. */
  flatListProps?: FlatListProps<Item>;
  /** The children scroll by themselves, in a `SheetList`. */
  ownList?: boolean;
  /** Runs when it has come up. */
  onOpened?: () => void;
  /** Runs once after each opening, whatever closed the sheet. */
  onClosed?: () => void;
  /** Told how high it stands each time that this changes, before it moves there: 0 when it closes. */
  onMove?: (height: number) => void;
  /** What the sheet is, for screen readers. */
  'aria-label'?: string;
  /** Ground, corners and edge. */
  style?: ViewStyle;
  ref?: Ref<BottomSheetHandle>;
}

/** A list inside a sheet: at its top, a pull down moves the sheet. */
export const SheetList = BottomSheetFlatList as unknown as typeof FlatList;

/** Comes up from below over everything when it is told to open. Belongs into an element of the overlay host. */
export const BottomSheet = <Item,>({
  children,
  HeaderComponent,
  FooterComponent,
  adjustToContentHeight = false,
  flatListProps,
  ownList,
  onOpened,
  onClosed,
  onMove,
  'aria-label': label,
  style,
  ref,
}: BottomSheetProps<Item>) => {
  const { height } = useWindowDimensions();
  /** What the keyboard leaves of the screen. */
  const [room, setRoom] = useState(height);
  const { bottom } = useInsets();
  const [footerHeight, setFooterHeight] = useState(0);
  const [headerHeight, setHeaderHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const box = useRef<View>(null);
  const sheet = useRef<GestureSheet>(null);
  const { isOpen, isUp, attempt, open, close, moveTo, finish } = useOpening(sheet, onClosed);

  // The library does not report that the sheet grows with its content, or gives way to the keyboard.
  const highest = room * SHARE;
  const standing = adjustToContentHeight ? Math.min(headerHeight + contentHeight, highest) : highest;
  const tellHeight = useEffectEvent((height: number) => onMove?.(height));
  useEffect(() => tellHeight(isUp ? standing : 0), [isUp, standing]);

  useImperativeHandle(ref, () => ({ open, close }), [open, close]);
  useCovering(isOpen, box);

  if (!isOpen) return null;
  // The library's own margin for the footer throws the sheet off the screen in a browser, now and then.
  const footer = (
    <View
      onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
      style={{ paddingBottom: bottom, backgroundColor: style?.backgroundColor }}
    >
      {FooterComponent}
    </View>
  );
  return (
    <Slots value={{ header: HeaderComponent, footer, setHeaderHeight }}>
      <KeyboardAvoidingBox behavior="padding" style={styles.box}>
        <View
          ref={box}
          collapsable={false} // Else a phone has no such view, and a screen reader stays outside.
          role="dialog"
          aria-modal
          aria-label={label}
          tabIndex={-1}
          onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
          style={styles.room}
        >
          <GestureSheet
            key={attempt}
            ref={sheet}
            index={0}
            accessible={false} // Else a screen reader takes the sheet for one slider and reaches nothing in it.
            accessibilityRole={null}
            accessibilityLabel={null}
            enablePanDownToClose
            // A finger that moves sideways is on a slider: the sheet stands still.
            activeOffsetY={[-10, 10]}
            failOffsetX={[-5, 5]}
            enableDynamicSizing={adjustToContentHeight}
            snapPoints={adjustToContentHeight ? undefined : [`${SHARE * 100}%`]}
            maxDynamicContentSize={highest}
            animationConfigs={motion}
            backdropComponent={Shade}
            backgroundComponent={null}
            handleComponent={Header}
            footerComponent={FooterComponent ? Footer : undefined}
            containerStyle={staysPut}
            style={[styles.sheet, style, readsDownwards]}
            onAnimate={(_from, to) => moveTo(to)}
            // Under "reduce motion" the library animates nothing, and tells only where it has arrived.
            onChange={(place) => {
              moveTo(place);
              if (place !== -1) onOpened?.();
            }}
            onClose={finish}
          >
            <Content
              flatListProps={flatListProps}
              ownList={ownList}
              marginBelow={FooterComponent ? footerHeight : bottom}
              onMeasure={(size) => adjustToContentHeight && setContentHeight(size)}
            >
              {children}
            </Content>
          </GestureSheet>
        </View>
      </KeyboardAvoidingBox>
    </Slots>
  );
};

interface Latest {
  isOpen: boolean;
  /** It has begun to come up, so from now on it can go down again. */
  isMoving: boolean;
  late?: ReturnType<typeof setTimeout>;
  onClosed: BottomSheetProps['onClosed'];
}

/** Whether the sheet is there, and whether it is up or on its way there. The library loses some requests, so it is watched. */
const useOpening = (sheet: RefObject<GestureSheet | null>, onClosed: BottomSheetProps['onClosed']) => {
  // One to open that comes before the first layout is lost, so the sheet is mounted open.
  const [isOpen, setOpen] = useState(false);
  const [isUp, setUp] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const latest = useRef<Latest>({ isOpen: false, isMoving: false, onClosed });
  useEffect(() => {
    latest.current.onClosed = onClosed;
  });

  const open = useCallback(() => {
    latest.current.isOpen = true;
    setAttempt(0);
    setOpen(true);
  }, []);

  // On a busy phone a sheet can lose all that would bring it up. Unseen, it would take every touch, so another one is mounted.
  // Each gets twice the time of the last, in frames: a phone may just be slow.
  useEffect(() => {
    if (!isOpen) return undefined;
    let framesLeft = 30 * 2 ** attempt;
    const watch = () => {
      framesLeft -= 1;
      if (latest.current.isMoving) return;
      if (framesLeft > 0) frame = requestAnimationFrame(watch);
      else setAttempt(attempt + 1);
    };
    let frame = requestAnimationFrame(watch);
    return () => cancelAnimationFrame(frame);
  }, [isOpen, attempt]);

  const finish = useCallback(() => {
    const { isOpen: wasOpen, late } = latest.current;
    if (!wasOpen) return;
    clearTimeout(late);
    Object.assign(latest.current, { isOpen: false, isMoving: false });
    setOpen(false);
    setUp(false);
    latest.current.onClosed?.();
  }, []);

  const close = useCallback(() => {
    if (!latest.current.isOpen) return;
    // A field that goes while it is typed into never tells what it holds.
    dismissKeyboard();
    if (!latest.current.isMoving) {
      finish();
      return;
    }
    sheet.current?.close();
    // One to close can be lost too, as in the first frame of the opening.
    clearTimeout(latest.current.late);
    latest.current.late = setTimeout(finish, motion.duration * 2);
  }, [sheet, finish]);

  useEffect(
    () =>
      onBackPress(() => {
        const wasOpen = latest.current.isOpen;
        close();
        return wasOpen;
      }),
    [close],
  );

  const moveTo = (place: number) => {
    latest.current.isMoving = true;
    if (place === -1) dismissKeyboard();
    setUp(place !== -1);
  };

  return { isOpen, isUp, attempt, open, close, moveTo, finish };
};

interface ContentProps<Item> extends Pick<BottomSheetProps<Item>, 'flatListProps' | 'ownList' | 'children'> {
  marginBelow: number;
  onMeasure: (height: number) => void;
}

const Content = <Item,>({ flatListProps, ownList, marginBelow, onMeasure, children }: ContentProps<Item>) => {
  if (flatListProps)
    return (
      <BottomSheetFlatList
        {...flatListProps}
        onContentSizeChange={(width, height) => {
          onMeasure(height);
          flatListProps.onContentSizeChange?.(width, height);
        }}
        contentContainerStyle={[{ paddingBottom: marginBelow }, flatListProps.contentContainerStyle]}
      />
    );
  if (ownList) return <View style={[styles.fill, { marginBottom: marginBelow }]}>{children}</View>;
  return (
    <BottomSheetScrollView
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={(_width, height) => onMeasure(height)}
      contentContainerStyle={{ paddingBottom: marginBelow }}
    >
      {children}
    </BottomSheetScrollView>
  );
};

/** How much of the screen it takes at most: what lies behind stays in sight. */
const SHARE = 0.9;

const motion = { duration: 280, easing: Easing.bezier(0.4, 0, 0.2, 1) };

/** The library takes components for header and footer; a new one for each rendering would lose what is inside. */
const Slots = createContext<{
  header?: ReactNode;
  footer?: ReactNode;
  setHeaderHeight?: (height: number) => void;
}>({});

const Header = () => {
  const { header, setHeaderHeight } = useContext(Slots);
  return <View onLayout={({ nativeEvent }) => setHeaderHeight?.(nativeEvent.layout.height)}>{header}</View>;
};

const Footer = (props: BottomSheetFooterProps) => (
  <BottomSheetFooter {...props}>{useContext(Slots).footer}</BottomSheetFooter>
);

/** A press beside the sheet closes it, but not the impatient second one on the button that has opened it. */
const Shade = (props: BottomSheetBackdropProps) => {
  const [isSettled, setSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), 500);
    return () => clearTimeout(timer);
  }, []);
  return (
    <BottomSheetBackdrop
      {...props}
      pressBehavior={isSettled ? 'close' : 0}
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      opacity={0.5}
      accessible={false}
      accessibilityRole={null}
      accessibilityLabel={null}
    />
  );
};

/** The library puts the header behind the content and renders them from below; a browser's keyboard must not follow that. */
const readsDownwards = { readingFlow: 'flex-visual' };

/** Else a browser scrolls the whole sheet when a control in it gets the focus while it still comes up. */
const staysPut: ViewStyle & Record<'overflowX' | 'overflowY', string> = { overflowX: 'clip', overflowY: 'clip' };

const styles = StyleSheet.create({
  box: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  // In the flow: what is placed by its edges would not give way to the keyboard.
  room: { flex: 1, pointerEvents: 'box-none', outlineWidth: 0 },
  fill: { flex: 1 },
  sheet: { overflow: 'hidden' },
});
