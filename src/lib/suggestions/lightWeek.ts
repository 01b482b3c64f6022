import { translate } from '../../i18n/translate';
import { clock } from '../../platform/clock';
import { addDays, mondayOf } from '../dates/calendarDates';
import { localDateString } from '../dates/localDate';
import { shortDay } from '../dates/shortDay';
import { groupBy } from '../groupBy';
import type { SuggestionDecision } from './decisions';
import type { DailySuggestion } from './suggestion';

/** So many full weeks in a row, each with enough workouts and one of them rated hard, call for a lighter one. */
export const LIGHT_WEEK_HARD_WEEKS = 4;
export const LIGHT_WEEK_MIN_SESSIONS = 2;
/** After any answer to a lighter week, none is offered for so long. */
export const LIGHT_WEEK_COOLDOWN_DAYS = 28;

export type RatedSession = { completedAt: string; feel: 'easy' | 'about_right' | 'hard' | null };

const lastDayOf = (start: string) => addDays(start, 6);

/** The full weeks before this one that were hard, by their Mondays. */
const hardWeeks = (sessions: readonly RatedSession[], thisMonday: string) => {
  const first = addDays(thisMonday, -7 * LIGHT_WEEK_HARD_WEEKS);
  // Moments compare as texts, so that years of workouts needn't each be turned into a date.
  const since = new Date(`${first}T00:00:00`).toISOString();
  const weeks = groupBy(
    sessions.filter(({ completedAt }) => completedAt >= since),
    ({ completedAt }) => mondayOf(localDateString(completedAt)),
  );
  return [...weeks].filter(
    ([monday, done]) =>
      monday < thisMonday &&
      done.length >= LIGHT_WEEK_MIN_SESSIONS &&
      done.some(({ feel }) => feel === 'hard'),
  );
};

export const lightWeekOffer = (
  now: Date,
  sessions: readonly RatedSession[],
  decisions: readonly SuggestionDecision[],
): DailySuggestion | null => {
  const today = localDateString(now);
  const cooledDown = addDays(today, -LIGHT_WEEK_COOLDOWN_DAYS);
  if (decisions.some(({ kind, date }) => kind === 'light_week' && date >= cooledDown)) return null;

  const monday = mondayOf(today);
  if (hardWeeks(sessions, monday).length < LIGHT_WEEK_HARD_WEEKS) return null;

  const start = today === monday ? monday : addDays(monday, 7);
  return {
    key: `light_week:${start}`,
    kind: 'light_week',
    title: translate('ui.lib.dailySuggestions.lightWeekTitle', { date: shortDay(start) }),
    why: translate('ui.lib.dailySuggestions.lightWeekWhy', { weeks: LIGHT_WEEK_HARD_WEEKS }),
    details: [
      {
        label: translate('ui.lib.dailySuggestions.weekLabel'),
        value: `${shortDay(start)} – ${shortDay(lastDayOf(start))}`,
      },
      {
        label: translate('ui.lib.dailySuggestions.tryLabel'),
        value: translate('ui.lib.dailySuggestions.lightWeekTry'),
      },
      {
        label: translate('ui.lib.dailySuggestions.yourPlanLabel'),
        value: translate('ui.lib.dailySuggestions.unchanged'),
      },
    ],
  };
};

const startOf = (key: string) => /^[^:]*:(\d{4}-\d{2}-\d{2})(:|$)/.exec(key)?.[1];

/** The first and the last day of the lighter week that the member has said yes to, while it runs. */
export const activeLightWeek = (decisions: readonly SuggestionDecision[], now = clock.now()) => {
  const today = localDateString(now);
  for (const { kind, outcome, key } of decisions) {
    const start = kind === 'light_week' && outcome === 'used' ? startOf(key) : undefined;
    if (start && start <= today && today <= lastDayOf(start)) return { start, end: lastDayOf(start) };
  }
  return null;
};
