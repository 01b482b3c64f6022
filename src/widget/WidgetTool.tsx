import { StyleSheet, View } from 'react-native';
import { PlacedWidget } from '../platform/homeScreenWidget.web.tools';
import { TODAY_WIDGET_NAME } from './TodayWidget';

const HEIGHTS = [110, 160, 170, 250];

/** The widget in the sizes that members give it, fed with the events of a home screen. */
export const WidgetTool = () => (
  <View style={styles.screen}>
    {HEIGHTS.map((height) => (
      <PlacedWidget
        key={height}
        widgetName={TODAY_WIDGET_NAME}
        width={320}
        height={height}
        onOpenApp={() => globalThis.location.assign('/today')}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', gap: 12, paddingVertical: 16, overflow: 'scroll' },
});
