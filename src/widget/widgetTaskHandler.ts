import type { WidgetEvent } from '../platform/homeScreenWidget';
import { logGlass } from './logGlass';
import { drawingOf, enqueueWidgetWork } from './publishing';
import type { TodayWidgetSnapshot } from './snapshot';
import { readTodayWidgetSnapshot } from './snapshotStore';
import { LOG_WATER_ACTION, TODAY_WIDGET_NAME } from './TodayWidget';

/** What the system runs on the widget's events, also with no screen open. It ends once the widget is drawn. */
export const widgetTaskHandler = async (event: WidgetEvent): Promise<void> => {
  const { widgetName, height, action, clickAction, draw } = event;
  if (widgetName !== TODAY_WIDGET_NAME) return;
  const drawSnapshot = (snapshot: TodayWidgetSnapshot | null, note?: string) =>
    draw(drawingOf(snapshot, height, note));
  switch (action) {
    case 'WIDGET_ADDED':
    case 'WIDGET_UPDATE':
    case 'WIDGET_RESIZED':
      return enqueueWidgetWork(async () => drawSnapshot(await readTodayWidgetSnapshot()));
    case 'WIDGET_CLICK':
      return clickAction === LOG_WATER_ACTION ? logGlass(drawSnapshot) : undefined;
  }
};
