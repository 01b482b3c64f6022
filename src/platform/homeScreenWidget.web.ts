import type {
  HomeScreenWidget,
  WidgetBox as NativeWidgetBox,
  WidgetText as NativeWidgetText,
} from './homeScreenWidget';

export const WidgetBox: typeof NativeWidgetBox = () => null;
export const WidgetText: typeof NativeWidgetText = () => null;

/** A browser has no home screen. */
export const homeScreenWidget: HomeScreenWidget = {
  exists: false,
  onEvent() {},
  async redraw() {},
};
