import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { getFocusedRouteNameFromRoute } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { FOCUSED_TASK_ROUTES } from '../../navigation/focusedTasks';
import { openFirstScreen, openTab } from '../../navigation/openInTab';
import type { TabName } from '../../navigation/tabRoutes';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/Icon';
import { FittedText } from '../../ui/text/FittedText';
import { layout, themed, typography, useTheme } from '../../ui/theme/theme';
import { TAB_BAR_CONTENT_HEIGHT, TAB_ICONS, TAB_LABEL_KEYS, tabBarBottomPadding } from './tabs';

export const TabBar = ({ state, navigation, insets }: BottomTabBarProps) => {
  const styles = useStyles();
  const shown = state.routes[state.index];
  const isHidden = shown && FOCUSED_TASK_ROUTES.has(getFocusedRouteNameFromRoute(shown) ?? '');
  if (isHidden) return null;

  const paddingBottom = tabBarBottomPadding(insets.bottom);
  return (
    <View
      role="tablist"
      style={[styles.bar, { height: TAB_BAR_CONTENT_HEIGHT + paddingBottom, paddingBottom }]}
    >
      {state.routes.map((route) => (
        <Tab
          key={route.key}
          id={route.key}
          name={route.name as TabName}
          selected={route === shown}
          navigation={navigation}
        />
      ))}
    </View>
  );
};

type TabProps = Pick<BottomTabBarProps, 'navigation'> & { id: string; name: TabName; selected: boolean };

/** A tap changes two of them, and the bar is drawn again once the new page is in its place. */
const Tab = memo(function Tab({ id, name, selected, navigation }: TabProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const press = () => {
    const event = navigation.emit({ type: 'tabPress', target: id, canPreventDefault: true });
    if (selected || event.defaultPrevented) return;
    if (name === 'More') openFirstScreen('More');
    else navigation.dispatch(openTab(name));
  };
  return (
    <PressSurface
      role="tab"
      selected={selected}
      onPress={press}
      radius={PILL.borderRadius}
      ringOffset={-2}
      pressedOpacity={1}
      ripple={{ borderless: true, radius: PILL.width / 2 }}
      style={styles.tab}
      contentStyle={styles.tabContent}
    >
      <View style={[styles.pill, selected && styles.selectedPill]}>
        <Icon
          name={TAB_ICONS[name]}
          size={24}
          color={selected ? colors.onSecondaryContainer : colors.onSurfaceVariant}
          strokeWidth={selected ? 2.4 : 2}
        />
      </View>
      <FittedText maxFontSizeMultiplier={1.1} style={[styles.label, selected && styles.selectedLabel]}>
        {translate(TAB_LABEL_KEYS[name])}
      </FittedText>
    </PressSurface>
  );
});

const PILL = { width: 64, height: 32, borderRadius: 16 };

const useStyles = themed((colors) =>
  StyleSheet.create({
    bar: { flexDirection: 'row', justifyContent: 'center', backgroundColor: colors.surfaceContainer },
    // All five below the page's column, however wide the window is.
    tab: { flex: 1, maxWidth: layout.maxContentWidth / 5 },
    tabContent: { alignItems: 'center', paddingTop: 10, paddingHorizontal: 2 },
    pill: { ...PILL, alignItems: 'center', justifyContent: 'center' },
    selectedPill: { backgroundColor: colors.secondaryContainer },
    label: { ...typography.tabLabel, marginTop: 2, color: colors.onSurfaceVariant },
    selectedLabel: { color: colors.onSurface },
  }),
);
