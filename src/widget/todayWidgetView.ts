import { localDateString } from '../lib/dates/localDate';
import { type DisplayUnits, mlToOz } from '../lib/measures/measures';
import { ML_PER_GLASS } from '../lib/nutrition/water';
import { roundToHundredths } from '../lib/roundToHundredths';
import type { TodayWidgetSnapshot } from './snapshot';

/** What one touch logs. */
export const WIDGET_WATER_GLASSES = 1;

type Row = { label: 'Workout' | 'Water' | 'Protein'; value: string };

/** English for everybody: the widget is drawn where no catalogue is loaded. */
export type TodayWidgetView = {
  rows: readonly Row[];
  /** The water button's; without one there is no button. */
  quickAdd?: string;
  note?: string;
};

type WaterUnit = DisplayUnits['water'];

export const widgetWaterText = (glasses: number, goalGlasses: number, unit: WaterUnit) => {
  const [drunk, goal] = [glasses, goalGlasses].map((count) => count * ML_PER_GLASS) as [number, number];
  return unit === 'oz'
    ? `${Math.round(mlToOz(drunk))} / ${Math.round(mlToOz(goal))} oz`
    : `${roundToHundredths(drunk / 1000)} / ${roundToHundredths(goal / 1000)} L`;
};

export const widgetQuickAddLabel = (unit: WaterUnit) => {
  const ml = WIDGET_WATER_GLASSES * ML_PER_GLASS;
  return unit === 'oz' ? `+${Math.round(mlToOz(ml))} oz` : `+${ml} ml`;
};

const workoutText = ({ state, name, time }: TodayWidgetSnapshot['workout']) => {
  switch (state) {
    case 'planned':
      return time ? `${name} · ${time}` : `${name}`;
    case 'in_progress':
      return `${name} · in progress`;
    case 'done':
      return `Done: ${name}`;
    case 'rest':
      return 'Rest day';
    case 'program_complete':
      return 'Program finished · pick the next one';
    default:
      return 'No workout planned';
  }
};

const proteinText = ({ leftG, targetG }: TodayWidgetSnapshot['protein']) =>
  leftG > 0 ? `${leftG} g left of ${targetG} g` : `Goal reached · ${targetG} g`;

const rows = (workout: string, water: string, protein: string): readonly Row[] => [
  { label: 'Workout', value: workout },
  { label: 'Water', value: water },
  { label: 'Protein', value: protein },
];

export const todayWidgetView = (
  snapshot: TodayWidgetSnapshot | null,
  now: Date,
  note?: string,
): TodayWidgetView => {
  if (!snapshot) return { rows: rows('Open Quvera to see today', '—', '—'), note };
  const { glasses, goalGlasses, unit } = snapshot.water;
  if (snapshot.date !== localDateString(now)) {
    const water = widgetWaterText(0, goalGlasses, unit).replace(/^0 /, '— ');
    return {
      rows: rows("Open Quvera for today's plan", water, '—'),
      note: note ?? 'Open Quvera to update',
    };
  }
  return {
    rows: rows(
      workoutText(snapshot.workout),
      widgetWaterText(glasses, goalGlasses, unit),
      proteinText(snapshot.protein),
    ),
    quickAdd: widgetQuickAddLabel(unit),
    note,
  };
};
