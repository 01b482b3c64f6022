import { addDays } from '../../../../src/lib/dates/calendarDates';
import { exerciseById } from '../../../content/exerciseCatalogue';
import { progressStreaks } from '../../../progress/figures/progressStreaks';
import { memberTraining } from '../../../training/plan/memberTraining';
import { minutesBetween } from '../../../training/sessions/sessionFigures';
import { type Answer, type Asker, unitsOf } from '../../asker';
import { namesIn } from '../../question';
import { type Fact, fact, listed, plain, type Saying, say, together } from '../../say';
import { dayInWords } from '../time/dayInWords';
import { dayMeant } from '../time/dayMeant';
import { muscleNamed } from './muscles';
import { exerciseNamed } from './namedExercise';

/** Whether a workout had the exercise or the muscles that a question names. */
const hadWhatIsNamed = (asker: Asker) => {
  const { db, question } = asker;
  const exercise = exerciseNamed(question.stems, memberTraining(asker).trainee)?.exercise;
  const group = muscleNamed(asker)?.group;
  if (!exercise && !group) return () => true;
  return ({ id }: { id: string }) =>
    db.workoutSets.ofSessions(JSON.stringify([id])).some(({ exerciseId }) => {
      return exercise ? exerciseId === exercise.id : exerciseById.get(exerciseId)?.muscleGroup === group;
    });
};

export const lastWorkout: Answer = (asker) => {
  const { db, member } = asker;
  const date = dayMeant(asker);
  const done = db.workoutSessions.completedSince(member().id, '');
  const session =
    (date ? done.findLast(({ startedOn }) => startedOn === date) : done.findLast(hadWhatIsNamed(asker))) ??
    done.at(-1);
  if (!session) {
    return say`You haven't finished a workout here yet. Your first one is waiting under Workouts.`;
  }
  const { id, workoutName, startedOn, startedAt, completedAt } = session;
  const sets = db.workoutSets.ofSessions(JSON.stringify([id]));
  const named = db.workoutExercises
    .ofSession(id)
    .filter(({ phase, exerciseId }) => phase === 'main' && sets.some((set) => set.exerciseId === exerciseId))
    .flatMap(({ exerciseId }) => {
      const weights = sets.flatMap((set) => (set.exerciseId === exerciseId && set.weightKg) || []);
      const heaviest = weights.length ? ` ${unitsOf(asker).weightText(Math.max(...weights))}` : '';
      const exercise = exerciseById.get(exerciseId);
      return exercise ? `${exercise.name}${heaviest}` : [];
    });
  const name = fact('last_workout', 'Last workout', workoutName);
  const minutes = fact('last_workout_minutes', 'It took', `${minutesBetween(startedAt, completedAt)} min`);
  const day = fact('day', 'Day', dayInWords(asker, startedOn));
  const exercises = fact('last_exercises', 'Its exercises, with the heaviest weight', named.join(', '));
  return together(
    !!date && date !== startedOn && say`I have no workout of that day.`,
    say`You did ${name} ${day}, in ${minutes}.`,
    named.length > 0 && say`It had ${exercises}.`,
    say`All its sets are in your history under Workouts.`,
  );
};

const MOST_SHOWN = 3;

/** "Bench" is enough for the bench press. Where none is named, the first ones stand for all. */
const shownOf = (facts: Fact[], { question }: Asker) => {
  const fitting = (fact: Fact) => fact.label.split(' ').filter((word) => namesIn(question, word)).length;
  const most = Math.max(...facts.map(fitting));
  return facts.filter((each) => fitting(each) === most).slice(0, MOST_SHOWN);
};

const listedBy = (facts: Fact[]): Saying => listed(facts.map((each) => say`${plain(each.label)} ${each}`));

export const personalRecords: Answer = (asker) => {
  const named = exerciseNamed(asker.question.stems, memberTraining(asker).trainee)?.exercise.name;
  const best = asker.db.workoutSets.heaviest(asker.member().id).flatMap(({ exerciseId, weightKg, reps }) => {
    const name = exerciseById.get(exerciseId)?.name;
    const value = `${unitsOf(asker).weightText(weightKg ?? 0)} × ${reps}`;
    return name ? fact('record', name, value) : [];
  });
  if (!best.length) {
    return say`I know no weight that you have lifted yet. Log it with your sets, and your best ones stand here.`;
  }
  return together(
    !!named &&
      !best.some(({ label }) => label === named) &&
      say`You haven't logged a weight for the ${plain(named)} yet.`,
    say`Your heaviest sets: ${listedBy(shownOf(best, asker))}.`,
  );
};

const STRENGTH_DAYS = 84;

/** What they lift now, held against the first time in the past twelve weeks. */
export const strengthProgress: Answer = (asker) => {
  const { db, member, today } = asker;
  const lifted = new Map<string, number[]>();
  for (const { exerciseId, weightKg } of db.workoutSets.heaviestSince(
    member().id,
    addDays(today(member()), -STRENGTH_DAYS),
  )) {
    lifted.set(exerciseId, [...(lifted.get(exerciseId) ?? []), weightKg]);
  }
  const changes = [...lifted]
    .filter(([, weights]) => weights.length > 1)
    .map(([id, weights]) => ({ id, first: weights[0]!, last: weights.at(-1)! }))
    .toSorted((one, other) => other.last / other.first - one.last / one.first);
  if (!changes.length) {
    return say`I can't tell yet: log the weight of your sets for some weeks, and I can hold them against each other.`;
  }
  const { weightText } = unitsOf(asker);
  const facts = changes.map(({ id, first, last }) =>
    fact(
      'strength',
      exerciseById.get(id)?.name ?? id,
      first === last ? `${weightText(last)}, as before` : `${weightText(last)}, after ${weightText(first)}`,
    ),
  );
  const grown = changes.filter(({ first, last }) => last > first).length;
  return together(
    grown > changes.length / 2
      ? say`Yes, you are getting stronger.`
      : say`You lift about as much as some weeks ago.`,
    say`In the past twelve weeks: ${listedBy(shownOf(facts, asker))}.`,
  );
};

const inDays = (days: number) => `${days} ${days === 1 ? 'day' : 'days'}`;

export const streak: Answer = (asker) => {
  const { currentStreak, longestStreak } = progressStreaks(asker).categories.find(
    ({ category }) => category === 'training',
  )!;
  return together(
    currentStreak
      ? say`Your training streak is ${fact('streak', 'Training streak', inDays(currentStreak))}.`
      : say`You have no training streak at the moment: it begins with your next workout.`,
    longestStreak > currentStreak &&
      say`Your longest was ${fact('longest_streak', 'Longest streak', inDays(longestStreak))}.`,
    say`The days of rest in your plan don't break it.`,
  );
};

/** The work of the past week, for some muscles or for all, and the day with most of it. */
export const bestTrainingDay: Answer = (asker) => {
  const { db, member, today } = asker;
  const work = db.workoutSets.workSince(member().id, addDays(today(member()), -6));
  const muscle = muscleNamed(asker);
  if (muscle) {
    const count = work
      .filter(({ exerciseId }) => exerciseById.get(exerciseId)?.muscleGroup === muscle.group)
      .reduce((sum, { sets }) => sum + sets, 0);
    return say`In the past week you did ${fact('muscle_sets', 'Sets in the past week', `${count} sets`)} for your ${plain(muscle.name)}.`;
  }
  const sets = new Map<string, number>();
  for (const each of work) sets.set(each.startedOn, (sets.get(each.startedOn) ?? 0) + each.sets);
  const lifted = work.reduce((sum, { volumeKg }) => sum + volumeKg, 0);
  const [best] = [...sets].toSorted(([, one], [, other]) => other - one);
  if (!best) return say`You haven't logged a workout in the past week.`;
  const [date, count] = best;
  return together(
    say`In the past week you trained most ${fact('best_day', 'Best day', dayInWords(asker, date))}, with ${fact('best_day_sets', 'Sets on that day', `${count} sets`)}.`,
    lifted > 0 &&
      say`All your sets of the week together come to ${fact('volume', 'Lifted in the week', unitsOf(asker).weightText(Math.round(lifted)))}.`,
  );
};
