import { addDays } from '../../../src/lib/dates/calendarDates';
import { exerciseById } from '../../content/exerciseCatalogue';
import { memberDays } from '../../frame/memberDays';
import { weighIns } from '../../health/bodyWeight';
import { mayUseHealth } from '../../health/healthConsent';
import { highestWith } from '../../health/sources';
import { progressStreaks } from '../../progress/figures/progressStreaks';
import { minutesBetween } from '../../training/sessions/sessionFigures';
import { type Answer, type Asker, unitsOf } from '../asker';
import { namesIn } from '../question';
import { type Fact, plain, type Saying, say, together } from '../say';
import { asksByWeek, byWeek } from './byWeek';
import { dayInWords, dayMeant } from './dayMeant';
import { mealNamed } from './meals';
import { ownWeight } from './targets';

/** The date stands in the fact: a figure without one would have no source. */
const withDay = (asker: Asker, date: string, fact: Fact): Fact => ({
  ...fact,
  value: `${fact.value} ${dayInWords(asker, date)}`,
});

const mealsOn = ({ db, member }: Asker, date: string) =>
  db.mealLogs.between(member().id, ...memberDays(member()).spanOf(date));

const sumOf = (figures: (number | null | undefined)[]) =>
  Math.round(figures.reduce<number>((sum, figure) => sum + (figure ?? 0), 0));

export const eaten: Answer = (asker) => {
  if (asksByWeek(asker)) {
    const [what, field, unit] = /prot/i.test(asker.question.text)
      ? (['Protein', 'proteinG', 'g'] as const)
      : (['Calories', 'calories', 'kcal'] as const);
    const eatenOn = (date: string) => sumOf(mealsOn(asker, date).map((meal) => meal[field]));
    return byWeek(asker, what, eatenOn, (figure) => `${Math.round(figure)} ${unit}`);
  }
  const date = dayMeant(asker) ?? asker.today(asker.member());
  const wanted = mealNamed(asker);
  const meals = mealsOn(asker, date).filter(({ mealType }) => !wanted || mealType === wanted);
  if (!meals.length) {
    const day: Fact = { kind: 'day', label: 'Day', value: dayInWords(asker, date) };
    return say`You have logged no ${plain(wanted ?? 'meal')} ${day}. You find the other days under Food.`;
  }
  const factOf = (kind: string, label: string, value: string): Fact => ({ kind, label, value });
  const named = meals.map(({ name, calories }) => `${name} (${Math.round(calories ?? 0)} kcal)`);
  const names = factOf('meals_then', 'Meals logged then', named.join(', '));
  const calories = factOf(
    'calories_then',
    'Calories then',
    `${sumOf(meals.map((meal) => meal.calories))} kcal`,
  );
  const protein = factOf('protein_then', 'Protein then', `${sumOf(meals.map((meal) => meal.proteinG))} g`);
  const [most] = meals.toSorted((one, other) => (other.calories ?? 0) - (one.calories ?? 0));
  return together(
    say`You logged ${withDay(asker, date, calories)}, with ${protein} of protein: ${names}.`,
    meals.length > 1 && say`The most calories came from ${plain(most!.name)}.`,
    meals.some(({ proteinG }) => proteinG == null) &&
      say`Some of these meals have no protein figure, so it may be more.`,
  );
};

/** What a phone or a watch has counted on the day in question. */
const counted =
  (
    field: 'steps' | 'activeCalories',
    what: string,
    unit: string,
    inWords: (figure: Fact) => Saying,
  ): Answer =>
  (asker) => {
    const { db, member, today } = asker;
    if (!mayUseHealth(db, member().id)) {
      return say`You have taken back your consent to the use of your health data, so I don't look at that.`;
    }
    const countOn = (date: string) => highestWith(db.daySources(member().id, date, date), field)?.[field];
    if (asksByWeek(asker)) return byWeek(asker, what, countOn, (count) => `${Math.round(count)} ${unit}`);
    const date = dayMeant(asker) ?? today(member());
    const count = countOn(date);
    return count
      ? inWords(withDay(asker, date, { kind: field, label: what, value: `${Math.round(count)} ${unit}` }))
      : say`I have no ${plain(what.toLowerCase())} for that day. They come from a phone or a watch that you connect under Recovery.`;
  };

export const stepsTaken = counted(
  'steps',
  'Steps',
  'steps',
  (figure) =>
    say`You took ${figure}. A little more than usual is a good aim: a short walk after each meal adds up.`,
);

export const burnt = counted(
  'activeCalories',
  'Burnt calories',
  'kcal',
  (figure) =>
    say`Your phone or watch counted ${figure} that you burnt by moving, beside what your body needs at rest. Such figures are rough.`,
);

export const lastWorkout: Answer = (asker) => {
  const { db, member } = asker;
  const date = dayMeant(asker);
  const done = db.workoutSessions.completedSince(member().id, '');
  const session = done.findLast(({ startedOn }) => !date || startedOn === date) ?? done.at(-1);
  if (!session)
    return say`You haven't finished a workout here yet. Your first one is waiting under Workouts.`;
  const { workoutName, startedOn, startedAt, completedAt } = session;
  const name: Fact = { kind: 'last_workout', label: 'Last workout', value: workoutName };
  const minutes: Fact = {
    kind: 'last_workout_minutes',
    label: 'It took',
    value: `${minutesBetween(startedAt, completedAt)} min`,
  };
  const day: Fact = { kind: 'day', label: 'Day', value: dayInWords(asker, startedOn) };
  const sets = db.workoutSets.ofSessions(JSON.stringify([session.id]));
  const named = db.workoutExercises
    .ofSession(session.id)
    .filter(({ phase, exerciseId }) => phase === 'main' && sets.some((set) => set.exerciseId === exerciseId))
    .flatMap(({ exerciseId }) => {
      const weights = sets.flatMap((set) => (set.exerciseId === exerciseId && set.weightKg) || []);
      const heaviest = weights.length ? ` ${unitsOf(asker).weightText(Math.max(...weights))}` : '';
      const exercise = exerciseById.get(exerciseId);
      return exercise ? `${exercise.name}${heaviest}` : [];
    });
  const exercises: Fact = {
    kind: 'last_exercises',
    label: 'Its exercises, with the heaviest weight',
    value: named.join(', '),
  };
  return together(
    !!date && date !== startedOn && say`I have no workout of that day.`,
    say`You did ${name} ${day}, in ${minutes}.`,
    named.length > 0 && say`It had ${exercises}.`,
    say`All its sets are in your history under Workouts.`,
  );
};

const MOST_RECORDS = 3;

export const personalRecords: Answer = (asker) => {
  const { db, member, question } = asker;
  const best = db.workoutSets.heaviest(member().id).flatMap(({ exerciseId, weightKg, reps }): Fact[] => {
    const name = exerciseById.get(exerciseId)?.name;
    const value = `${unitsOf(asker).weightText(weightKg ?? 0)} × ${reps}`;
    return name ? [{ kind: 'record', label: name, value }] : [];
  });
  if (!best.length) {
    return say`I know no weight that you have lifted yet. Log it with your sets, and your best ones stand here.`;
  }
  /** "Bench" is enough for the bench press. */
  const named = best.filter(({ label }) => label.split(' ').some((word) => namesIn(question, word)));
  const shown = (named.length ? named : best).slice(0, MOST_RECORDS);
  const listed = shown.map((fact): Saying => say`${plain(fact.label)} ${fact}`);
  return say`Your heaviest sets: ${listed.reduce((before, next) => say`${before}, ${next}`)}.`;
};

const A_MONTH = 30;

export const weightTrend: Answer = (asker) => {
  const { db, member, today } = asker;
  if (!mayUseHealth(db, member().id)) return ownWeight(asker);
  const monthAgo = addDays(today(member()), -A_MONTH);
  const all = weighIns(db, member());
  const latest = all.at(-1);
  const first = all.find(({ date }) => date >= monthAgo);
  if (!latest || !first || first.date === latest.date) {
    return together(ownWeight(asker), say`Log it once a week, and I can tell you how it changes.`);
  }
  const { weightText } = unitsOf(asker);
  const now: Fact = { kind: 'weight', label: 'Weight logged last', value: weightText(latest.weightKg) };
  const then: Fact = {
    kind: 'weight_then',
    label: 'First weight of the past month',
    value: `${weightText(first.weightKg)} ${dayInWords(asker, first.date)}`,
  };
  return say`You last logged ${now}, after ${then}. It goes up and down from day to day with water and food, so only weeks tell: you find the line under More, in Progress.`;
};

const inDays = (days: number) => `${days} ${days === 1 ? 'day' : 'days'}`;

export const streak: Answer = (asker) => {
  const { currentStreak, longestStreak } = progressStreaks(asker).categories.find(
    ({ category }) => category === 'training',
  )!;
  const now: Fact = { kind: 'streak', label: 'Training streak', value: inDays(currentStreak) };
  const longest: Fact = { kind: 'longest_streak', label: 'Longest streak', value: inDays(longestStreak) };
  return together(
    currentStreak
      ? say`Your training streak is ${now}.`
      : say`You have no training streak at the moment: it begins with your next workout.`,
    longestStreak > currentStreak && say`Your longest was ${longest}.`,
    say`The days of rest in your plan don't break it.`,
  );
};
