import { homeScreenWidget } from '../platform/homeScreenWidget';
import { GoesOn } from '../ui/screen/pageNews';
import { useTodayWidgetSync } from './useTodayWidgetSync';

/** Draws nothing: in a screen, each of its answers would redraw all of that. */
export const TodayWidgetSync = () =>
  homeScreenWidget.exists ? (
    <GoesOn>
      <Sync />
    </GoesOn>
  ) : null;

function Sync() {
  useTodayWidgetSync();
  return null;
}
