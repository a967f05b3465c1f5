import { Children, type ReactNode, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { COLOR } from '@/core/theme/palette';
import { os } from '@/platform/os';
import { dimensions, ifIphoneX } from '../../dimensions';
import { sceneOptions } from '../../header/scene';
import { HEADER, STATUS, TOOLBAR } from '../../toolbar/sizes';
import { between, type HeaderOfNavigator, useScrollOffset } from './scrollLinked';

/** What is left of the header when the page is scrolled: toolbar and status strip, or the strip alone. */
export const COLLAPSE_MODE = { STATUS: 'STATUS', HEADER: 'HEADER' } as const;

export const tallHeaderHeight = (): number => Math.floor(dimensions.width * ifIphoneX(0.85, 0.65));

interface LayoutSnapTallHeaderProps {
  screenProps: HeaderOfNavigator;
  children: ReactNode;
  /** The page comes to rest where the header is open or closed, or a child begins. */
  autoSnap?: boolean;
  collapse?: keyof typeof COLLAPSE_MODE;
  renderHeaderBackdrop?: (properties: { backdropAnimation: object }) => ReactNode;
  renderHeaderTitle?: (properties: {
    scrollValue: Animated.Value;
    headerHeight: number;
    isFetching?: boolean;
  }) => ReactNode;
  statusOverlayMaxOpacity?: number;
  isFetching?: boolean;
}

/**
 * A page under a picture, which shrinks as the page is scrolled and, when it is let go, opens or closes. No screen uses it
 * yet.
 */
export const LayoutSnapTallHeader = ({
  screenProps,
  children,
  autoSnap = false,
  collapse = COLLAPSE_MODE.HEADER,
  renderHeaderBackdrop,
  renderHeaderTitle,
  statusOverlayMaxOpacity = 1,
  isFetching,
}: LayoutSnapTallHeaderProps) => {
  const { offset, onScroll } = useScrollOffset();
  const [height] = useState(tallHeaderHeight);
  const [starts, setStarts] = useState<Readonly<Record<number, number>>>({});
  const { options } = sceneOptions(screenProps);
  const { Header } = screenProps;

  const isStatusOnly = collapse === COLLAPSE_MODE.STATUS;
  const closed = isStatusOnly ? STATUS : HEADER;
  const toBar = height - HEADER;
  const snaps = [0, toBar, height - closed, ...Object.values(starts).map((start) => start - STATUS)];

  /** Pulled down, the header grows with the gap. */
  const shrinking = { extrapolateLeft: 'extend', extrapolateRight: 'clamp' } as const;
  const backdropAnimation = {
    height: offset.interpolate({
      inputRange: [-height - STATUS, 0],
      outputRange: [3 * (height + STATUS), height],
      ...shrinking,
    }),
    opacity: between(offset, [0, toBar], [1, 0]),
    transform: [{ translateY: between(offset, [0, toBar], [0, -64]) }],
  };
  return (
    <View style={StyleSheet.absoluteFill}>
      <ScrollView
        scrollEventThrottle={16}
        onScroll={onScroll}
        snapToOffsets={autoSnap ? [...new Set(snaps)].sort((a, b) => a - b) : undefined}
        contentContainerStyle={{ paddingTop: height }}
      >
        {Children.toArray(children).map((child, place) => (
          <View
            key={place}
            onLayout={({ nativeEvent }) => setStarts((held) => ({ ...held, [place]: nativeEvent.layout.y }))}
          >
            {child}
          </View>
        ))}
      </ScrollView>
      {Header && (
        <Animated.View
          style={[
            styles.header,
            {
              height: offset.interpolate({
                inputRange: [0, height - closed],
                outputRange: [height, closed],
                ...shrinking,
              }),
            },
            options.headerStyle,
          ]}
        >
          <Header
            title=""
            isFetching={isFetching}
            statusbarStyle={{
              opacity: os === 'ios' ? 0 : between(offset, [0, height - closed], [0.2, statusOverlayMaxOpacity]),
            }}
            toolbarStyle={[
              styles.toolbar,
              isStatusOnly && { top: between(offset, [toBar, height - STATUS], [0, TOOLBAR]) },
            ]}
          >
            <View style={styles.backdrop}>{renderHeaderBackdrop?.({ backdropAnimation })}</View>
            {renderHeaderTitle ? (
              renderHeaderTitle({ scrollValue: offset, headerHeight: height, isFetching })
            ) : (
              <Animated.Text
                numberOfLines={1}
                style={[options.headerTitleStyle, styles.title, { left: between(offset, [0, toBar], [0, 56]) }]}
              >
                {options.title}
              </Animated.Text>
            )}
          </Header>
        </Animated.View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  header: { position: 'absolute', width: '100%', overflow: 'hidden' },
  toolbar: { backgroundColor: COLOR.transparent },
  backdrop: { position: 'absolute', top: 0, width: '100%' },
  title: { position: 'absolute', bottom: 16, backgroundColor: COLOR.transparent },
});
