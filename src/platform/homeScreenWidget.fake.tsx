import type { ReactElement } from 'react';
import { Text, View } from 'react-native';
import type {
  HomeScreenWidget,
  WidgetBox as NativeWidgetBox,
  WidgetText as NativeWidgetText,
  WidgetEvent,
} from './homeScreenWidget';

/** Nothing of their own: what is drawn can be looked at like any other part of the app. */
export const WidgetBox: typeof NativeWidgetBox = ({ clickAction, children }) => (
  <View testID={clickAction}>{children}</View>
);
export const WidgetText: typeof NativeWidgetText = ({ text }) => <Text>{text}</Text>;

const HEIGHT = 180;

/** What the one placed widget shows. */
let shown: ReactElement | null = null;
export const shownOnWidget = () => shown;

export const widgetEvent = (event: Partial<WidgetEvent>): WidgetEvent => ({
  widgetName: 'TodayWidget',
  height: HEIGHT,
  action: 'WIDGET_UPDATE',
  draw: (drawing) => {
    shown = drawing;
  },
  ...event,
});

export const homeScreenWidget: HomeScreenWidget = {
  exists: true,
  onEvent() {},
  async redraw(_, drawingAt) {
    shown = drawingAt(HEIGHT);
  },
};
