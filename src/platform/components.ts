import * as ReactNative from 'react-native';

/** Deprecated parts, most of which are gone. */
const LEFT_OUT = new Set([
  'ART',
  'CheckBox',
  'DatePickerIOS',
  'DatePickerAndroid',
  'TimePickerAndroid',
  'MaskedViewIOS',
  'Slider',
  'AsyncStorage',
  'ImagePickerIOS',
  'PushNotificationIOS',
  'StatusBarIOS',
  'default',
  '__esModule',
]);

/** Every component and interface of the phone. Each is read when it is first used: some warn or throw on mere reading. */
export const platformComponents = (): Record<string, unknown> => {
  const components: Record<string, unknown> = {};
  for (const name of Object.keys(ReactNative)) {
    if (LEFT_OUT.has(name)) continue;
    Object.defineProperty(components, name, {
      enumerable: true,
      configurable: true,
      get: () => Reflect.get(ReactNative, name),
    });
  }
  return components;
};
