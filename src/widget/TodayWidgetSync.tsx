import { homeScreenWidget } from '../platform/homeScreenWidget';
import { useTodayWidgetSync } from './useTodayWidgetSync';

/** Draws nothing: in a screen, each of its answers would redraw all of that. */
export const TodayWidgetSync = () => (homeScreenWidget.exists ? <Sync /> : null);

function Sync() {
  useTodayWidgetSync();
  return null;
}
