import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { Addresses, Section } from '../../navigation/addresses';
import { openOwnPages } from '../../navigation/ownPages';
import { tabAddresses } from '../../navigation/tabAddresses';
import { TabBar } from './TabBar';

const EmptyScreen = () => null;

const stackOf = (screens: Addresses<ParamListBase>) => {
  const Stack = createNativeStackNavigator();
  const sections = Object.entries(screens).map(([name, address]) => ({
    name,
    component: (address as Section | null)?.screens ? stackOf((address as Section).screens) : EmptyScreen,
  }));
  return () => (
    <Stack.Navigator UNSTABLE_router={openOwnPages}>
      {sections.map((screen) => (
        <Stack.Screen key={screen.name} {...screen} />
      ))}
    </Stack.Navigator>
  );
};

const Tab = createBottomTabNavigator();
const tabs = Object.entries(tabAddresses).map(([name, { screens }]) => ({
  name,
  component: stackOf(screens as Addresses<ParamListBase>),
}));

/** For tests of the ways between screens: every route of the tabs, with nothing on it. */
export const EmptyTabs = () => (
  <Tab.Navigator tabBar={(props) => <TabBar {...props} />}>
    {tabs.map((tab) => (
      <Tab.Screen key={tab.name} {...tab} />
    ))}
  </Tab.Navigator>
);
