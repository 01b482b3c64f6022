import type { Activity } from '../../../../api/activity/activities';
import { dateOfSession, type WorkoutSession } from '../../../../api/training/workoutSessions';
import { translate } from '../../../../i18n/translate';
import { createSearchMatcher } from '../../../../lib/createSearchMatcher';
import { addDays } from '../../../../lib/dates/calendarDates';
import { dateInWords } from '../../../../lib/dates/dateInWords';
import { yearUnlessThis } from '../../../../lib/dates/yearUnlessThis';
import { formatNumber } from '../../../../lib/formatNumber';
import { formatKm } from '../../../../lib/measures/measures';
import { kgToDisplay, type WeightUnit } from '../../../../lib/measures/weight';

export type HistoryCategory = 'all' | 'strength' | 'cardio' | 'yoga';

/** One workout of the list. Its texts are made when its row is drawn: most of a long history is never seen. */
export type HistoryItem = {
  id: string;
  category: Extract<HistoryCategory, 'strength' | 'cardio'>;
  title: string;
  startedAt: string;
  /** The member's own when it began. */
  date: string;
  durationMinutes: number | null;
  completed: boolean;
  entry?: WorkoutSession;
  activity?: Activity;
};

const sessionItem = (entry: WorkoutSession): HistoryItem => ({
  id: entry.id,
  category: 'strength',
  title: entry.workoutName,
  startedAt: entry.startedAt,
  date: dateOfSession(entry),
  durationMinutes: entry.durationMinutes,
  completed: entry.status === 'completed',
  entry,
});

const activityItem = (activity: Activity, texts: typeof translate): HistoryItem => ({
  id: `act-${activity.id}`,
  category: 'cardio',
  title: texts(
    activity.kind === 'run' ? 'ui.train.workoutHistory.outdoorRun' : 'ui.train.workoutHistory.outdoorCycle',
  ),
  startedAt: activity.startedAt,
  date: activity.startedOn,
  durationMinutes: Math.round(activity.durationSeconds / 60),
  completed: true,
  activity,
});

/** Newest first. */
export const historyItems = (
  sessions: readonly WorkoutSession[] = [],
  activities: readonly Activity[] = [],
  texts = translate,
): HistoryItem[] =>
  [...sessions.map(sessionItem), ...activities.map((activity) => activityItem(activity, texts))].sort(
    (one, other) => (one.startedAt === other.startedAt ? 0 : one.startedAt < other.startedAt ? 1 : -1),
  );

type HistoryFilter = {
  category: HistoryCategory;
  search: string;
  /** YYYY-MM-DD; null for every day of every month. */
  date: string | null;
};

export const filterHistory = (
  items: readonly HistoryItem[],
  { category, search, date }: HistoryFilter,
): HistoryItem[] => {
  const matches = createSearchMatcher(search);
  return items.filter(
    (item) =>
      (category === 'all' || item.category === category) &&
      (date === null || item.date === date) &&
      matches(item.title),
  );
};

export const groupedVolume = (kg: number, unit: WeightUnit) =>
  formatNumber(Math.round(kgToDisplay(kg, unit)));

export const detailOf = ({ entry, activity }: HistoryItem, unit: WeightUnit): string => {
  if (activity) return formatKm(activity.distanceMeters);
  const volume = groupedVolume(entry?.totalVolumeKg ?? 0, unit);
  return translate('ui.train.workoutHistory.sessionDetail', { count: entry?.totalSets ?? 0, volume, unit });
};

export const statusLabelOf = ({ completed, entry }: HistoryItem): string => {
  if (completed) return translate('ui.train.workoutHistory.statusCompleted');
  return translate(
    entry?.status === 'in_progress'
      ? 'ui.train.workoutHistory.statusInProgress'
      : 'ui.train.workoutHistory.statusAbandoned',
  );
};

export const whenLabel = ({ date }: HistoryItem, today: string): string => {
  if (date === today) return translate('ui.train.workoutHistory.today');
  if (date === addDays(today, -1)) return translate('ui.train.workoutHistory.yesterday');
  const year = yearUnlessThis(`${date}T12:00:00`, new Date(`${today}T12:00:00`));
  return dateInWords(date, { month: 'short', day: 'numeric', ...year });
};

export const metaLine = (item: HistoryItem, unit: WeightUnit, today: string): string => {
  const when = whenLabel(item, today);
  const detail = detailOf(item, unit);
  const { durationMinutes: minutes } = item;
  return minutes === null
    ? translate('ui.train.workoutHistory.itemMeta', { when, detail })
    : translate('ui.train.workoutHistory.itemMetaDuration', { when, minutes, detail });
};

/** At most two; a third choice takes the place of the earliest. */
export const toggleCompareSelection = (selected: readonly string[], id: string): string[] =>
  selected.includes(id) ? selected.filter((each) => each !== id) : [...selected.slice(-1), id];
