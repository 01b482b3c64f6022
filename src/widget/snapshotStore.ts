import { keyValueStore } from '../platform/keyValueStore';
import type { TodayWidgetSnapshot } from './snapshot';

export const TODAY_WIDGET_STORAGE_KEY = 'quvera.widget.today.v1';

/** Null also for what another version of the app has written. */
export const readTodayWidgetSnapshot = async (): Promise<TodayWidgetSnapshot | null> => {
  try {
    const stored = JSON.parse((await keyValueStore.get(TODAY_WIDGET_STORAGE_KEY)) || 'null');
    return stored?.version === 1 ? stored : null;
  } catch {
    return null;
  }
};

export const writeTodayWidgetSnapshot = (snapshot: TodayWidgetSnapshot) =>
  keyValueStore.set(TODAY_WIDGET_STORAGE_KEY, JSON.stringify(snapshot)).catch(() => {});

export const deleteTodayWidgetSnapshot = () => keyValueStore.remove(TODAY_WIDGET_STORAGE_KEY).catch(() => {});
