import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ColorValue } from 'react-native';
import { createNavigator, entriesOf, type NavigatorComponent, type RouteEntry } from './routes';

interface StackOptions {
  initialRoute: string;
  cardColor?: ColorValue;
  gestures?: boolean;
  /** False where routes take each other's place at once. */
  animated?: boolean;
}

/** Routes that lie one on the other. The first takes the parameters with which the stack itself is opened. */
export function createStack(
  routes: Readonly<Record<string, RouteEntry>>,
  { initialRoute, cardColor, gestures = true, animated = true }: StackOptions,
): NavigatorComponent {
  const Stack = createNativeStackNavigator();
  const screenOptions: NativeStackNavigationOptions = {
    headerShown: false,
    gestureEnabled: gestures,
    animation: animated ? 'default' : 'none',
    contentStyle: { backgroundColor: cardColor },
  };
  const entries = entriesOf(routes);
  return createNavigator(routes, function StackRoutes({ openedWith }) {
    return (
      <Stack.Navigator initialRouteName={initialRoute} screenOptions={screenOptions}>
        {entries.map(({ name, entry, component }) => (
          <Stack.Screen
            key={name}
            name={name}
            component={component}
            initialParams={name === initialRoute ? openedWith : undefined}
            getId={entry.identity && (({ params }) => entry.identity?.({ ...params }))}
            options={{
              ...(entry.gestures !== undefined && { gestureEnabled: entry.gestures }),
              ...(entry.presentation === 'modal' && { animation: 'slide_from_bottom', gestureEnabled: true }),
            }}
          />
        ))}
      </Stack.Navigator>
    );
  });
}
