import type { NavigationAction } from '@react-navigation/native';
import type { MealType } from '../../../api/nutrition/mealLogs';
import type { MealPlan } from '../../../api/nutrition/mealPlans';
import type { DoseStatus, DueDose } from '../../../api/reminders/medications';
import type { Reminder, ReminderCategory } from '../../../api/reminders/reminders';
import type { NextWorkout } from '../../../api/training/plans';
import { type TextKey, translate } from '../../../i18n/translate';
import { capitalized } from '../../../lib/capitalized';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import { localDateString } from '../../../lib/dates/localDate';
import { plannedMealsOn } from '../../../lib/nutrition/plannedMealsOn';
import { isScheduledOn } from '../../../lib/reminders/isScheduledOn';
import { openInTab } from '../../../navigation/openInTab';

export type ScheduleTag = 'workout' | 'nutrition' | 'hydration' | 'medicine' | 'progress' | 'reminder';

export const TAG_NAMES: Record<ScheduleTag, TextKey> = {
  workout: 'ui.today.schedule.tagWorkout',
  nutrition: 'ui.today.schedule.tagNutrition',
  hydration: 'ui.today.schedule.tagHydration',
  medicine: 'ui.today.schedule.tagMedicine',
  progress: 'ui.today.schedule.tagProgress',
  reminder: 'ui.today.schedule.tagReminder',
};

const TAG_OF: Record<ReminderCategory, ScheduleTag> = {
  workout: 'workout',
  meal: 'nutrition',
  water: 'hydration',
  measurement: 'progress',
  general: 'reminder',
};

/** In the order of a day. */
const MEALS: MealType[] = ['breakfast', 'lunch', 'snack', 'dinner'];

const DOSE_TEXTS: Partial<Record<DoseStatus, TextKey>> = {
  taken: 'ui.today.schedule.taken',
  skipped: 'ui.today.schedule.skipped',
};

export type ScheduleEvent = {
  key: string;
  /** Minutes since midnight; what has no time of its own comes first or last. */
  order: number;
  timeLabel: string;
  title: string;
  subtitle: string;
  tag: ScheduleTag;
  /** Where it is managed. */
  opens: () => NavigationAction;
};

const FIRST = -1;
const LAST = 10_000;

const reminderEvent = ({ id, hour, minute, label, category }: Reminder): ScheduleEvent => {
  const tag = TAG_OF[category];
  const name = translate(TAG_NAMES[tag]);
  return {
    key: `r-${id}`,
    order: hour * 60 + minute,
    timeLabel: formatTimeOfDay(new Date(2000, 0, 1, hour, minute)),
    title: label,
    // Not "Reminder reminder".
    subtitle: tag === 'reminder' ? name : translate('ui.today.schedule.reminderSubtitle', { tag: name }),
    tag,
    opens: () => openInTab('More', 'Reminders'),
  };
};

const doseEvent = ({ medicationId, scheduledFor, name, status }: DueDose): ScheduleEvent => {
  const time = new Date(scheduledFor);
  return {
    key: `m-${medicationId}-${scheduledFor}`,
    order: time.getHours() * 60 + time.getMinutes(),
    timeLabel: formatTimeOfDay(time),
    title: name,
    subtitle: translate(DOSE_TEXTS[status] ?? 'ui.today.schedule.medicineReminder'),
    tag: 'medicine',
    opens: () => openInTab('More', 'MedicineOccurrence', { medicationId, scheduledFor }),
  };
};

const workoutEvent = ({ plan, workout }: NextWorkout): ScheduleEvent[] =>
  workout
    ? [
        {
          key: `w-${workout.id}`,
          order: FIRST,
          timeLabel: translate('ui.today.schedule.plan'),
          title: workout.name,
          subtitle: translate('ui.today.schedule.workoutSubtitle', {
            minutes: workout.durationMinutes,
            program: plan.programName || translate('ui.today.schedule.yourPlan'),
          }),
          tag: 'workout',
          opens: () => openInTab('Train', 'WorkoutDetail', { workoutId: workout.id }),
        },
      ]
    : [];

const mealEvents = (plan: MealPlan, date: string): ScheduleEvent[] => {
  const planned = plannedMealsOn(plan, date, localDateString);
  return MEALS.flatMap((mealType, index) =>
    planned
      .filter((item) => item.mealType === mealType)
      .map(({ id, recipeId, recipeName, calories, proteinG }) => ({
        key: `p-${id}`,
        order: LAST + index,
        timeLabel: translate(`ui.today.schedule.meal${capitalized(mealType)}`),
        title: recipeName,
        subtitle: translate('ui.today.schedule.mealSubtitle', {
          kcal: Math.round(calories),
          protein: Math.round(proteinG),
        }),
        tag: 'nutrition' as const,
        opens: () => openInTab('Fuel', 'RecipeDetail', { recipeId }),
      })),
  );
};

type Planned = {
  reminders?: readonly Reminder[];
  mealPlan?: MealPlan | null;
  /** Of today, and only for today. */
  doses?: readonly DueDose[];
  nextWorkout?: NextWorkout | null;
};

/** What a date has in store, in the order in which it comes. */
export const scheduleEvents = (
  { reminders = [], doses = [], nextWorkout, mealPlan }: Planned,
  date: string,
): ScheduleEvent[] =>
  [
    ...reminders.filter((each) => each.isEnabled && isScheduledOn(each, date)).map(reminderEvent),
    ...doses.map(doseEvent),
    ...(nextWorkout ? workoutEvent(nextWorkout) : []),
    ...(mealPlan ? mealEvents(mealPlan, date) : []),
  ].sort((one, other) => one.order - other.order);
