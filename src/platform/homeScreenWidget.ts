import type { ReactElement } from 'react';
import { PixelRatio } from 'react-native';
import {
  FlexWidget,
  type FlexWidgetProps,
  registerWidgetTaskHandler,
  requestWidgetUpdate,
  TextWidget,
  type TextWidgetProps,
} from 'react-native-android-widget';

export type WidgetEvent = {
  widgetName: string;
  /** In the units of the screen; less where the member has larger text. */
  height: number;
  action: 'WIDGET_ADDED' | 'WIDGET_UPDATE' | 'WIDGET_RESIZED' | 'WIDGET_DELETED' | 'WIDGET_CLICK';
  /** That of the part that was touched. */
  clickAction?: string;
  /** Draws on the one widget that the event is about. */
  draw: (drawing: ReactElement) => void;
};

export type HomeScreenWidget = {
  /** False where there is no home screen to put a widget on. */
  exists: boolean;
  /** The system runs it also with no screen open. It has half a minute. */
  onEvent(handler: (event: WidgetEvent) => Promise<void>): void;
  /** Draws every widget of that name anew, each at its own height. */
  redraw(widgetName: string, drawingAt: (height: number) => ReactElement): Promise<void>;
};

/** All that a drawing can be made of. Its parts are plain functions: no hook works in them. */
export type WidgetBox = (props: FlexWidgetProps) => ReactElement | null;
export type WidgetText = (props: TextWidgetProps) => ReactElement | null;

export const WidgetBox: WidgetBox = FlexWidget;
export const WidgetText: WidgetText = TextWidget;

/** A drawing is chosen by what fits into its height, and its texts grow with the phone's own. */
const roomIn = ({ height }: { height: number }) => height / Math.max(1, PixelRatio.getFontScale());

export const homeScreenWidget: HomeScreenWidget = {
  exists: true,
  onEvent: (handler) =>
    registerWidgetTaskHandler(({ widgetInfo, widgetAction, clickAction, renderWidget }) =>
      handler({
        widgetName: widgetInfo.widgetName,
        height: roomIn(widgetInfo),
        action: widgetAction,
        clickAction,
        draw: renderWidget,
      }),
    ),
  redraw: (widgetName, drawingAt) =>
    requestWidgetUpdate({ widgetName, renderWidget: (widget) => drawingAt(roomIn(widget)) }),
};
