import { type ComponentType, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import type { HeaderProps } from '../../header/Header';
import type { SceneProps } from '../../header/scene';

/** What a navigator hands to the screens whose header it renders itself. Without a `Header`, they have none. */
export interface HeaderOfNavigator extends SceneProps {
  Header?: ComponentType<HeaderProps>;
}

/** How far a list is scrolled, and the handler that tells. It moves sizes and places, so it follows in script. */
export const useScrollOffset = () => {
  const [offset] = useState(() => new Animated.Value(0));
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    offset.setValue(nativeEvent.contentOffset.y);
  return { offset, onScroll };
};

/** Moves between two ends while the value moves between two others, and stays there. */
export const between = <Output extends number | string>(
  value: Animated.Value,
  inputRange: [number, number],
  outputRange: [Output, Output],
) => value.interpolate({ inputRange, outputRange: [...outputRange] as number[] | string[], extrapolate: 'clamp' });
