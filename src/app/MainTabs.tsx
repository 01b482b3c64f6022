import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useTranslate } from '../i18n/useTranslate';
import type { MainTabRoutes } from '../navigation/routes';
import { Icon } from '../ui/Icon';
import { typography } from '../ui/theme';
import { PlainPage } from './PlainPage';
import { TAB_ICONS, TAB_LABEL_KEYS } from './tabs';

const Tab = createBottomTabNavigator<MainTabRoutes>();

export const MainTabs = () => {
  const translate = useTranslate();
  return (
    <Tab.Navigator
      screenOptions={({ route }) => ({
        headerShown: false,
        title: translate(TAB_LABEL_KEYS[route.name]),
        tabBarLabelStyle: typography.tabLabel,
        tabBarIcon: ({ color }) => <Icon name={TAB_ICONS[route.name]} color={color} size={24} />,
      })}
    >
      <Tab.Screen name="Today" getComponent={() => PlainPage} />
      <Tab.Screen name="Train" getComponent={() => PlainPage} />
      <Tab.Screen name="Fuel" getComponent={() => PlainPage} />
      <Tab.Screen name="Recover" getComponent={() => PlainPage} />
      <Tab.Screen name="More" getComponent={() => PlainPage} />
    </Tab.Navigator>
  );
};
