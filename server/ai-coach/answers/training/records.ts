import { addDays } from '../../../../src/lib/dates/calendarDates';
import { exerciseById } from '../../../content/exerciseCatalogue';
import type { CatalogueExercise, MuscleGroup } from '../../../content/exercises/exercise';
import { memberDays } from '../../../frame/memberDays';
import { progressStreaks } from '../../../progress/figures/progressStreaks';
import { memberTraining } from '../../../training/plan/memberTraining';
import { plannedRest } from '../../../training/plan/plannedDays';
import { minutesBetween, volumeOf } from '../../../training/sessions/sessionFigures';
import { exercisesOf } from '../../../training/workout/substitutes';
import { mayTrainHarder } from '../../../training/workout/trainee';
import { type Answer, type Asker, unitsOf } from '../../asker';
import { hear, namesIn, whetherItSays } from '../../question';
import { type Fact, fact, listed, plain, type Saying, say, together } from '../../say';
import { dayInWords } from '../time/dayInWords';
import { overTime, timeFact } from '../time/overTime';
import { daysIn, isOneDay, pastDays, pastWeek, stretchMeant } from '../time/stretchMeant';
import { muscleNamed, muscleNameOf } from './muscles';
import { exerciseNamed } from './namedExercise';
import { liftOf, workOf, workoutsOf } from './trainingFigures';

/** Of several rows, the one that they do, best with a weight. */
const liftNamed = (asker: Asker) => {
  const { db, member, question } = asker;
  const { trainee } = memberTraining(asker);
  const idsOf = (sets: { exerciseId: string }[]) => new Set(sets.map(({ exerciseId }) => exerciseId));
  const lifted = idsOf(db.workoutSets.heaviest(member().id));
  const named = exerciseNamed(question.stems, trainee, lifted)?.exercise;
  if (!named || lifted.has(named.id)) return named;
  return exerciseNamed(question.stems, trainee, idsOf(db.workoutSets.workSince(member().id, '')))?.exercise;
};

/** Whether a workout had the exercise or the muscles that a question names. */
const hadWhatIsNamed = (asker: Asker) => {
  const { db } = asker;
  const exercise = liftNamed(asker);
  const group = muscleNamed(asker)?.group;
  if (!exercise && !group) return () => true;
  return ({ id }: { id: string }) =>
    db.workoutSets.ofSessions(JSON.stringify([id])).some(({ exerciseId }) => {
      return exercise ? exerciseId === exercise.id : exerciseById.get(exerciseId)?.muscleGroup === group;
    });
};

type Session = ReturnType<Asker['db']['workoutSessions']['completedSince']>[number];

/** Its main exercises, with the heaviest weight of each. */
const exercisesDone = (asker: Asker, { id }: Session) => {
  const sets = asker.db.workoutSets.ofSessions(JSON.stringify([id]));
  return asker.db.workoutExercises
    .ofSession(id)
    .filter(({ phase, exerciseId }) => phase === 'main' && sets.some((set) => set.exerciseId === exerciseId))
    .flatMap(({ exerciseId }) => {
      const weights = sets.flatMap((set) => (set.exerciseId === exerciseId && set.weightKg) || []);
      const heaviest = weights.length ? ` ${unitsOf(asker).weightText(Math.max(...weights))}` : '';
      const exercise = exerciseById.get(exerciseId);
      return exercise ? `${exercise.name}${heaviest}` : [];
    })
    .join(', ');
};

const asksForTwo = whetherItSays({
  english: 'last two, compare, comparison, versus, vs, difference between, previous two',
  hindi: 'pichle do',
});

/** The latest beside the one before it. */
const tellTwo = (asker: Asker, sessions: Session[]): Saying => {
  const told = sessions.slice(-2).toReversed();
  const lifted = told.map(({ id }) => volumeOf(asker.db.workoutSets.ofSessions(JSON.stringify([id]))));
  const [latest, before] = told.map((session, index) => {
    const label = index ? 'The one before' : 'The latest';
    const all = lifted[index] ? `; ${unitsOf(asker).weightText(Math.round(lifted[index]))} in all` : '';
    const day = dayInWords(asker, session.startedOn);
    return fact(
      'last_workout',
      label,
      `${session.workoutName} ${day}: ${exercisesDone(asker, session)}${all}`,
    );
  });
  const [now = 0, then = 0] = lifted;
  return together(
    say`The latest was ${latest!}. The one before was ${before!}.`,
    now > 0 &&
      then > 0 &&
      say`So you lifted ${plain(now > then ? 'more' : now < then ? 'less' : 'as much')} the last time.`,
  );
};

/** Each set of an exercise, the last time that it was done. */
const tellLift = (asker: Asker, session: Session, exercise: CatalogueExercise): Saying => {
  const sets = asker.db.workoutSets
    .ofSessions(JSON.stringify([session.id]))
    .filter(({ exerciseId, isWarmup }) => exerciseId === exercise.id && !isWarmup)
    .map(({ weightKg, reps }) => `${weightKg ? `${unitsOf(asker).weightText(weightKg)} × ` : ''}${reps}`);
  const day = dayInWords(asker, session.startedOn);
  return say`You did the ${fact('exercise', 'Exercise', exercise.name)} ${fact('last_sets', 'Its sets', `${day}: ${sets.join(', ')}`)}.`;
};

const isFirst = whetherItSays({ english: 'first, very beginning', hindi: 'pehla, pehli baar, sabse pehle' });

export const lastWorkout: Answer = (asker) => {
  const { db, member, question } = asker;
  if (asksForRest(question)) return restTaken(asker);
  const stretch = stretchMeant(asker);
  const done = db.workoutSessions.completedSince(member().id, '');
  const fitting = done.filter(hadWhatIsNamed(asker));
  const inTime = fitting.filter(
    ({ startedOn }) => !stretch || (startedOn >= stretch.first && startedOn <= stretch.last),
  );
  const latest = fitting.at(-1) ?? done.at(-1);
  if (!latest) {
    return say`You haven't finished a workout here yet. Your first one is waiting under Workouts.`;
  }
  if (asksForTwo(question) && fitting.length > 1) return tellTwo(asker, fitting);
  if (stretch && !isOneDay(stretch)) return overTime(asker, workoutsOf(asker), stretch);
  const session = (isFirst(question) ? inTime[0] : inTime.at(-1)) ?? latest;
  const exercise = liftNamed(asker);
  if (exercise && fitting.length && inTime.length) return tellLift(asker, session, exercise);
  const { workoutName, startedOn, startedAt, completedAt } = session;
  const named = exercisesDone(asker, session);
  const lifted = volumeOf(db.workoutSets.ofSessions(JSON.stringify([session.id])));
  const name = fact('last_workout', 'Last workout', workoutName);
  const minutes = fact('last_workout_minutes', 'It took', `${minutesBetween(startedAt, completedAt)} min`);
  const day = fact('day', 'Day', dayInWords(asker, startedOn));
  const exercises = fact('last_exercises', 'Its exercises, with the heaviest weight', named);
  return together(
    !inTime.length && !!stretch && say`I have no workout of yours ${timeFact(stretch)}.`,
    !fitting.length && say`I know of no such workout of yours.`,
    say`${plain(session === latest ? 'Your last one was' : 'You did')} ${name} ${day}, in ${minutes}.`,
    !!named && say`It had ${exercises}.`,
    lifted > 0 &&
      say`In all, you lifted ${fact('volume', 'Lifted in all', unitsOf(asker).weightText(Math.round(lifted)))}.`,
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

const asksForOneRep = whetherItSays({ english: 'rep max, 1rm, one rm, orm' });
/** With more repetitions, nobody can tell any more. */
const MOST_REPS = 12;
const HALF_A_KILO = 0.5;

/** By the usual rule: each repetition stands for a thirtieth of the weight. */
const onceLifted = ({ weightKg, reps }: { weightKg: number | null; reps: number }) =>
  reps > MOST_REPS || !weightKg
    ? undefined
    : Math.round((reps === 1 ? weightKg : weightKg * (1 + reps / 30)) / HALF_A_KILO) * HALF_A_KILO;

export const personalRecords: Answer = (asker) => {
  const { db, member, question } = asker;
  const exercise = liftNamed(asker);
  const { weightText } = unitsOf(asker);
  const { dateAt } = memberDays(member());
  const heaviest = db.workoutSets.heaviest(member().id);
  if (asksForOneRep(question)) {
    const once = heaviest.flatMap((set) => {
      const name = exerciseById.get(set.exerciseId)?.name;
      const weight = onceLifted(set);
      const isAsked = !exercise || set.exerciseId === exercise.id;
      return name && weight && isAsked
        ? fact(
            'one_rep_max',
            name,
            `${weightText(weight)}, by your set of ${weightText(set.weightKg!)} × ${set.reps}`,
          )
        : [];
    });
    return once.length
      ? say`What you could lift once, roughly: ${listedBy(once.slice(0, MOST_SHOWN))}. You needn't try it out.`
      : say`I can't work out the most that you could lift once: log a heavy set with few repetitions first.`;
  }
  const own = exercise && heaviest.find(({ exerciseId }) => exerciseId === exercise.id);
  if (own) {
    const value = `${weightText(own.weightKg ?? 0)} × ${own.reps} ${dayInWords(asker, dateAt(own.loggedAt))}`;
    return say`Your best in the ${plain(exercise.name)} is ${fact('record', exercise.name, value)}.`;
  }
  const best = heaviest.flatMap(({ exerciseId, weightKg, reps }) => {
    const name = exerciseById.get(exerciseId)?.name;
    return name ? fact('record', name, `${weightText(weightKg ?? 0)} × ${reps}`) : [];
  });
  if (!best.length) {
    return say`I know no weight that you have lifted yet. Log it with your sets, and your best ones stand here.`;
  }
  return together(
    !!exercise && say`You haven't logged a weight for the ${plain(exercise.name)} yet.`,
    say`Your heaviest sets: ${listedBy(shownOf(best, asker))}.`,
  );
};

const STRENGTH_DAYS = 84;

const isWeakest = whetherItSays({
  english: 'weak, weakest, worst, least, slowest, behind, lagging',
  hindi: 'kamzor, kamjor',
});
const isStrongest = whetherItSays({ english: 'most, best, strongest', hindi: 'sabse zyada' });

const isStuck = whetherItSays({
  english: 'stuck, plateau, not improving, same weight, not going up, stall, stalled',
  hindi: 'atka, atki, ruk gaya, badh nahi',
});

/** What they lift now, held against the first time in the past twelve weeks. */
export const strengthProgress: Answer = (asker) => {
  const { db, member, today, question } = asker;
  const exercise = liftNamed(asker);
  if (exercise) {
    const since = pastDays(today(member()), STRENGTH_DAYS, 'in the past weeks', '');
    return together(
      overTime(asker, liftOf(asker, exercise), stretchMeant(asker) ?? since),
      isStuck(question) &&
        say`If it doesn't move, add a repetition before you add weight, take the smallest step up, and rest two to three minutes between hard sets.`,
    );
  }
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
  if (isWeakest(question)) {
    return say`Weights of different exercises can't be compared. Of yours, the ${plain(facts.at(-1)!.label)} has grown least in the past twelve weeks: ${facts.at(-1)!}. Do it early in your workout, while you are fresh.`;
  }
  if (isStrongest(question)) {
    return say`You have improved most in the ${plain(facts[0]!.label)}: ${facts[0]!} twelve weeks ago or later.`;
  }
  const grown = changes.filter(({ first, last }) => last > first).length;
  // Heavier sets are no good news for everybody.
  const isGood = mayTrainHarder(memberTraining(asker).trainee);
  return together(
    grown > changes.length / 2
      ? isGood && say`Yes, you are getting stronger.`
      : say`You lift about as much as some weeks ago.`,
    say`In the past twelve weeks: ${listedBy(shownOf(facts, asker))}.`,
  );
};

const inDays = (days: number) => `${days} ${days === 1 ? 'day' : 'days'}`;

const asksWhyBroken = whetherItSays({
  english: 'break, broke, broken, reset, lost, gone, zero, why',
  hindi: 'toot, tooti, tut, kyu, kyun',
});

/** The latest day on which a workout was due and nothing is known, before the present streak began. */
const brokenOn = (asker: Asker, dates: string[]) => {
  const restsOn = plannedRest(asker);
  const trained = new Set(dates);
  const [first = ''] = dates;
  let date = addDays(asker.today(asker.member()), -1);
  while (date > first && (trained.has(date) || restsOn(date))) date = addDays(date, -1);
  return date > first ? date : undefined;
};

export const streak: Answer = (asker) => {
  const { currentStreak, longestStreak, activeDates } = progressStreaks(asker).categories.find(
    ({ category }) => category === 'training',
  )!;
  const asksWhy = asksWhyBroken(asker.question);
  const broken = asksWhy && brokenOn(asker, activeDates);
  const latest = activeDates.at(-1);
  return together(
    asksWhy && currentStreak > 0 && say`It isn't broken.`,
    currentStreak
      ? say`Your training streak is ${fact('streak', 'Training streak', inDays(currentStreak))}.`
      : say`You have no training streak at the moment: it begins with your next workout.`,
    longestStreak > currentStreak &&
      say`Your longest was ${fact('longest_streak', 'Longest streak', inDays(longestStreak))}.`,
    !!broken &&
      say`It last broke ${fact('streak_broken', 'It last broke', dayInWords(asker, broken))}: a workout was planned then, and I know of none.`,
    !!broken &&
      !!latest &&
      say`The latest that I know of was ${fact('day', 'Latest workout', dayInWords(asker, latest))}.`,
    say`The days of rest in your plan don't break it.`,
  );
};

const asksForRest = whetherItSays({
  english: 'rest day, day off, off day, day of rest',
  hindi: 'aaram, chhutti, chutti',
});

/** The latest day without training, or how many there were. */
const restTaken = (asker: Asker): Saying => {
  const { db, member, today } = asker;
  const trained = new Set(
    [...db.workoutSessions.completedDates(member().id), ...db.activities.dates(member().id)].map(
      ({ date }) => date,
    ),
  );
  const stretch = stretchMeant(asker);
  if (stretch && !isOneDay(stretch)) {
    const all = daysIn(stretch);
    const rested = all - [...trained].filter((date) => date >= stretch.first && date <= stretch.last).length;
    return say`You had ${fact('rest_days', 'Days without training', `${rested} of ${all} days`)} without training ${timeFact(stretch)}.`;
  }
  let date = addDays(today(member()), -1);
  while (trained.has(date)) date = addDays(date, -1);
  return say`Your last day without training was ${fact('rest_day', 'Last day of rest', dayInWords(asker, date))}.`;
};

/** For figures of which the question was already read. */
const NO_QUESTION = hear('', '');

const asksForWeight = whetherItSays({
  english: 'volume, weight, kg, kilo, lifted, lift, tonnage',
  hindi: 'wajan, vajan, uthaya',
});
const asksForDay = whetherItSays({ english: 'day', hindi: 'din' });

/** How much was done, for some muscles or for all, and the day with most of it. */
export const bestTrainingDay: Answer = (asker) => {
  const { question, member, today } = asker;
  const muscle = muscleNamed(asker);
  const figure = asksForWeight(question) ? 'volumeKg' : 'sets';
  const work = workOf(asker, figure, muscle?.group);
  const stretch = stretchMeant(asker) ?? pastWeek(today(member()));
  const days = work.between(stretch.first, stretch.last);
  const best = days.toSorted((one, other) => other.value - one.value)[0];
  if (!best) return together(say`You haven't logged any of that ${timeFact(stretch)}.`, work.source);
  return together(
    asksForDay(question) &&
      say`You did most ${fact('best_day', 'Best day', `${dayInWords(asker, best.date)}: ${work.text(best.value)}`)}.`,
    !!muscle && say`For your ${plain(muscle.name)}:`,
    overTime({ ...asker, question: NO_QUESTION }, work, stretch),
  );
};

const LARGE_MUSCLES: MuscleGroup[] = ['Chest', 'Back', 'Shoulders', 'Quads', 'Hamstrings', 'Glutes', 'Core'];
const FOUR_WEEKS = 28;

/** Which muscles had the fewest sets in four weeks, with an exercise for them. */
export const muscleBalance: Answer = (asker) => {
  const { member, today } = asker;
  const since = addDays(today(member()), 1 - FOUR_WEEKS);
  const counts = LARGE_MUSCLES.map((muscleGroup) => ({
    muscleGroup,
    name: muscleNameOf({ muscleGroup }),
    sets: workOf(asker, 'sets', muscleGroup)
      .between(since, today(member()))
      .reduce((sum, { value }) => sum + value, 0),
  })).toSorted((one, other) => one.sets - other.sets);
  const [least, most] = [counts[0]!, counts.at(-1)!];
  if (!most.sets) return say`I can't tell: you have logged no sets in the past four weeks.`;
  const [exercise] = exercisesOf(least.muscleGroup, memberTraining(asker).trainee);
  return together(
    say`Your ${plain(least.name)} had the least in the past four weeks: ${fact('muscle_sets', `Sets: ${least.name}`, `${least.sets} sets`)}, while your ${plain(most.name)} had ${fact('muscle_sets', `Sets: ${most.name}`, `${most.sets} sets`)}.`,
    exercise && say`To make up for it, add the ${fact('exercise', 'Exercise', exercise.name)}.`,
  );
};

/** What is right for a muscle in a week, beside what they do. */
export const setsPerWeek: Answer = (asker) => {
  const muscle = muscleNamed(asker);
  const since = addDays(asker.today(asker.member()), -6);
  const done = workOf(asker, 'sets', muscle?.group)
    .between(since, asker.today(asker.member()))
    .reduce((sum, { value }) => sum + value, 0);
  const called = muscle ? `for your ${muscle.name}` : 'for all muscles together';
  return together(
    say`Ten to twenty hard sets a week are right for each muscle, and for beginners five to ten.`,
    done > 0 &&
      say`In the past week you did ${fact('muscle_sets', 'Sets in the past week', `${done} sets`)} ${plain(called)}.`,
  );
};
