import type { ScreenComponent, ScreenProps } from './toolkit';

/**
 * A screen whose module runs when it is first rendered, not when the app starts and reads its table of routes:
 * `lazyScreen(() => CartScreen)`. The bundler loads an import where it is first used.
 */
export const lazyScreen = (screen: () => ScreenComponent): ScreenComponent =>
  function LazyScreen(props: ScreenProps) {
    const Screen = screen();
    return <Screen {...props} />;
  };
