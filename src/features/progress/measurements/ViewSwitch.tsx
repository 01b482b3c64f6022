import { useTranslate } from '../../../i18n/useTranslate';
import type { MapView } from './figure/mapSpots';
import { MiniSegment } from './MiniSegment';

type ViewSwitchProps = {
  /** Of the page. */
  texts: 'ui.more.measurementHistory' | 'ui.progress.measurementCompare';
  view: MapView;
  onChange: (view: MapView) => void;
};

/** Turns the body round. */
export function ViewSwitch({ texts, view, onChange }: ViewSwitchProps) {
  const translate = useTranslate();
  return (
    <MiniSegment
      options={[
        { value: 'front', label: translate(`${texts}.front`) },
        { value: 'back', label: translate(`${texts}.back`) },
      ]}
      value={view}
      onChange={onChange}
    />
  );
}
