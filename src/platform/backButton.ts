import { BackHandler } from 'react-native';

/** The phone's back button. The handler that subscribed last is asked first; `true` ends the press. */
export const onBackPress = (handler: () => boolean | void): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => handler() === true);
  return () => subscription.remove();
};
