import type { ProgramProgress } from '../../../api/training/programs';
import { translate } from '../../../i18n/translate';
import { DAY_MS } from '../../../lib/dates/calendarDates';

const WEEK_MS = 7 * DAY_MS;

export type WeeklyInsight = {
  text: string;
  /** The rule behind it, with its numbers. */
  why: string;
};

/** From 1 to 7; 0 while it isn't known when the programme began. */
const dayOfWeek = (startedAt: string | null | undefined, weekNumber: number, now: Date) => {
  const began = Date.parse(startedAt ?? '') + (weekNumber - 1) * WEEK_MS;
  if (Number.isNaN(began)) return 0;
  return Math.min(7, Math.max(1, Math.ceil((now.getTime() - began) / DAY_MS)));
};

/** What stands out in this week of a programme, by fixed rules; the first that holds wins. */
export const weeklyInsight = (progress: ProgramProgress, now: Date): WeeklyInsight | null => {
  const { weekNumber, startedAt, nutritionLoggedDays } = progress;
  const planned = progress.plannedPerWeek ?? 0;
  const done = progress.completedSessionsThisWeek ?? 0;
  if (!weekNumber || planned <= 0) return null;
  if (done >= planned) {
    return {
      text: translate('ui.train.programProgress.insightAllDone', { count: planned }),
      why: translate('ui.train.programProgress.insightAllDoneWhy', { done, planned }),
    };
  }
  const day = dayOfWeek(startedAt, weekNumber, now);
  if (day >= 5 && done < planned / 2) {
    return {
      text: translate('ui.train.programProgress.insightBehind', { done, count: planned }),
      why: translate('ui.train.programProgress.insightBehindWhy', { day, planned }),
    };
  }
  if (nutritionLoggedDays) {
    const { logged, elapsed } = nutritionLoggedDays;
    if (elapsed >= 3 && logged / elapsed < 0.5) {
      return {
        text: translate('ui.train.programProgress.insightNutrition'),
        why: translate('ui.train.programProgress.insightNutritionWhy', { logged, elapsed }),
      };
    }
  }
  return null;
};
