import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createDrawerNavigator } from '@react-navigation/drawer';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';

const Drawer = createDrawerNavigator();
const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();

const store = createStore(() => null);

const Empty = () => <Text role="button">Ready</Text>;

const Screens = () => (
  <Stack.Navigator>
    <Stack.Screen name="Empty" component={Empty} />
  </Stack.Navigator>
);

const TabbedScreens = () => (
  <Tabs.Navigator screenOptions={{ headerShown: false }}>
    <Tabs.Screen name="Screens" component={Screens} />
  </Tabs.Navigator>
);

/** The app's navigators in their order, around a screen with nothing on it. */
registerRootComponent(() => (
  <Provider store={store}>
    <NavigationContainer>
      <Drawer.Navigator screenOptions={{ headerShown: false }}>
        <Drawer.Screen name="Tabs" component={TabbedScreens} />
      </Drawer.Navigator>
    </NavigationContainer>
  </Provider>
));
