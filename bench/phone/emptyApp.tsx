// The least that a phone app of this kind can be: the same libraries' navigators and one button.
import 'expo';
// Without these a test host counts what any such app does wrong.
import '#/platform/aria';
import '#/platform/textSize';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { AppRegistry, Pressable, Text } from 'react-native';

const Stack = createStackNavigator();
const Tabs = createBottomTabNavigator();

const Home = () => (
  <Pressable role="button">
    <Text>Empty</Text>
  </Pressable>
);

const HomeTabs = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Home" component={Home} />
  </Tabs.Navigator>
);

const App = () => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="Tabs" component={HomeTabs} />
    </Stack.Navigator>
  </NavigationContainer>
);

AppRegistry.registerComponent('main', () => App);
