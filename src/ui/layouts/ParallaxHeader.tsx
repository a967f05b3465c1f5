import { cloneElement, type ComponentProps, type ReactElement, type ReactNode, type Ref, useState } from 'react';
import { Animated, type ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { PICTURE_SHADOW } from '@/core/theme/design.tokens';
import { alpha, COLOR } from '@/core/theme/palette';
import { useNavigator } from '@/navigation/toolkit';
import { followScroll } from '@/platform/animation';
import { Gradient } from '@/platform/views/Gradient';
import { useStatusBar } from '../header/useStatusBar';
import { useTheme } from '../theme';
import { HEADER, STATUS, TOOLBAR } from '../toolbar/sizes';
import { Toolbar, type ToolbarProps } from '../toolbar/Toolbar';
import { Surface } from '../widgets/Surface';

/** What the title gets, to change while the header collapses. */
export interface CollapseProps {
  /** How far the page is scrolled. It follows in script, so it can move sizes and letters too. */
  scrollValue?: Animated.Value;
  /** The title keeps its place between the first two offsets, and has reached the bar at the third. */
  inputRange?: [number, number, number];
}

interface ParallaxHeaderProps extends Pick<ToolbarProps, 'onRightElementPress'> {
  /** The picture. */
  renderHeaderBackground?: ReactNode;
  /** Lies behind the picture. */
  renderHeaderBackdrop?: ReactNode;
  /** The title, over the picture. */
  renderHeader?: ReactElement<CollapseProps>;
  renderContent?: ReactNode;
  /** Meanwhile only the header is there. */
  isFetching?: boolean;
  rightIcons?: ToolbarProps['rightElement'];
  scrollViewProps?: ComponentProps<typeof ScrollView>;
  indicatorStyle?: ComponentProps<typeof ScrollView>['indicatorStyle'];
  scrollRef?: Ref<ScrollView>;
}

/** A page under a tall picture, which shrinks to a bar as the page is scrolled. */
export const ParallaxHeader = ({
  renderHeaderBackground,
  renderHeaderBackdrop,
  renderHeader,
  renderContent,
  isFetching = false,
  rightIcons,
  onRightElementPress,
  scrollViewProps,
  indicatorStyle,
  scrollRef,
}: ParallaxHeaderProps) => {
  const { colors } = useTheme();
  const { goBack } = useNavigator();
  const window = useWindowDimensions();
  const [offset] = useState(() => new Animated.Value(0));
  const [scrollValue] = useState(() => new Animated.Value(0));
  useStatusBar('light-content');

  const height = Math.round(Math.min((window.width * 2) / 3, window.height * 0.6));
  const way = height - HEADER;
  const follow = (inputRange: number[], outputRange: number[], extrapolateRight: 'clamp' | 'extend' = 'clamp') =>
    offset.interpolate({ inputRange, outputRange, extrapolateLeft: 'clamp', extrapolateRight });

  return (
    <Surface style={styles.page}>
      {/* Before the page, so that keyboards and screen readers begin with it. */}
      <View style={styles.bar}>
        <Toolbar
          leftElement="chevron-left"
          onLeftElementPress={goBack}
          rightElement={rightIcons}
          onRightElementPress={onRightElementPress}
          cart={false}
          style={{ container: styles.toolbar, leftElement: PICTURE_SHADOW, rightElement: PICTURE_SHADOW }}
        />
      </View>
      <Animated.ScrollView
        scrollEventThrottle={16}
        {...scrollViewProps}
        ref={scrollRef}
        indicatorStyle={indicatorStyle}
        onScroll={followScroll(offset, (y) => scrollValue.setValue(y))}
      >
        {/* It scrolls with the page, so that a finger can begin on it, and stays once it is as low as the bar. */}
        <Animated.View
          style={[styles.header, { height, transform: [{ translateY: follow([way, way + 1], [0, 1], 'extend') }] }]}
        >
          {/* Pulled down, the picture grows into the gap above it. */}
          <Animated.View
            style={[
              styles.frame,
              { backgroundColor: colors.night, transform: [{ scale: follow([-height, 0], [2, 1]) }] },
            ]}
          >
            <Animated.View
              style={[
                StyleSheet.absoluteFill,
                {
                  opacity: follow([0, way / 2, way], [1, 1, 0]),
                  transform: [{ translateY: follow([0, way], [0, way / 2]) }],
                },
              ]}
            >
              <View style={StyleSheet.absoluteFill}>{renderHeaderBackdrop}</View>
              {renderHeaderBackground}
              <Gradient colors={[alpha(COLOR.grey900, 0.62), alpha(COLOR.grey900, 0)]} style={styles.shade} />
            </Animated.View>
          </Animated.View>
          {renderHeader && cloneElement(renderHeader, { scrollValue, inputRange: [0, way / 2, way] })}
        </Animated.View>
        {!isFetching && renderContent}
      </Animated.ScrollView>
    </Surface>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { zIndex: 1 },
  frame: { ...StyleSheet.absoluteFill, overflow: 'hidden', transformOrigin: 'bottom' },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: 110, pointerEvents: 'none' },
  bar: { position: 'absolute', zIndex: 1, top: STATUS, left: 0, right: 0, pointerEvents: 'box-none' },
  toolbar: {
    height: TOOLBAR,
    backgroundColor: COLOR.transparent,
    boxShadow: 'none',
    borderBottomWidth: 0,
    pointerEvents: 'box-none',
  },
});
