import { addDays, diffDays } from '../../../../src/lib/dates/calendarDates';
import { exerciseById } from '../../../content/exerciseCatalogue';
import type { CatalogueExercise } from '../../../content/exercises/exercise';
import { formatCount } from '../../../progress/insights/insight';
import { minutesBetween, volumeOf } from '../../../training/sessions/sessionFigures';
import { trainingStreak } from '../../../training/trainingStreak';
import { workoutsDone } from '../../../training/workoutsDone';
import { type AnswerHandler, type Asker, unitsOf } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, plainSaying, type Saying, say } from '../../say';
import { dayInWords } from '../time/dayInWords';
import { timeFact } from '../time/quantity';
import { tellOverTime } from '../time/tellOverTime';
import { daysIn, isIn, isOneDay, sinceJoining, timeRangeNamed } from '../time/timeRangeNamed';
import { liftNamed } from './liftNamed';
import { exerciseFact } from './meantExercise';
import { muscleNamed } from './muscles';
import { bestTrainingDay } from './sets';
import { heldText, timesDone } from './timesDone';
import { workoutsOf } from './trainingFigures';

export const asksForRest = createPhraseMatcher({
  english:
    'rest day, day off, days off, off day, day of rest, days i rest, days did rest, days not train, days without',
  hindi: 'aaram, chhutti, chutti',
});

type Session = ReturnType<typeof workoutsDone>[number];

const setsOf = ({ db }: Asker, { id }: Session) => db.workoutSets.timedOfSessions(JSON.stringify([id]));

/** The latest day without training, or how many there were. */
export const restTaken = (asker: Asker): Saying => {
  const trained = new Set(trainingStreak(asker).dates);
  const meant = timeRangeNamed(asker);
  if (meant && !isOneDay(meant)) {
    const range = sinceJoining(asker, meant);
    const all = daysIn(range);
    const rested = all - [...trained].filter((date) => isIn(range, date)).length;
    return say`You had ${fact('rest_days', 'Days without training', `${rested} of ${all} days`)} without training ${timeFact(range)}.`;
  }
  let date = addDays(asker.today(asker.member()), -1);
  while (trained.has(date)) date = addDays(date, -1);
  return say`Your last day without training was ${fact('rest_day', 'Last day of rest', dayInWords(asker, date))}.`;
};

const asksForWeights = createPhraseMatcher({
  english: 'lift, lifted, weight, weights, heavy, kg, kilo, volume',
  hindi: 'uthaya, wajan, vajan',
});

/** A run has none of these. */
const asksForGym = createPhraseMatcher({
  english: 'gym, strength, set, sets, rep, reps, what exercise, which exercise',
  hindi: 'kya exercise, kaunsi exercise, kaun exercise',
});

/** Whether a workout had the exercise or the muscles that a question names, or any weights. */
const hadWhatIsNamed = (asker: Asker) => {
  const exercise = liftNamed(asker);
  const group = muscleNamed(asker)?.group;
  if (!exercise && !group) {
    if (asksForWeights(asker.question)) return (session: Session) => setsOf(asker, session).length > 0;
    return asksForGym(asker.question) ? (session: Session) => 'workoutId' in session : () => true;
  }
  return (session: Session) =>
    setsOf(asker, session).some(({ exerciseId }) =>
      exercise ? exerciseId === exercise.id : exerciseById.get(exerciseId)?.muscleGroup === group,
    );
};

/** Its main exercises, with the heaviest weight of each. */
const exercisesDone = (asker: Asker, session: Session) => {
  const sets = setsOf(asker, session);
  return asker.db.workoutExercises
    .ofSession(session.id)
    .filter(({ phase, exerciseId }) => phase === 'main' && sets.some((set) => set.exerciseId === exerciseId))
    .flatMap(({ exerciseId }) => {
      const weights = sets.flatMap((set) => (set.exerciseId === exerciseId && set.weightKg) || []);
      const heaviest = weights.length ? ` ${unitsOf(asker).weightText(Math.max(...weights))}` : '';
      const exercise = exerciseById.get(exerciseId);
      return exercise ? `${exercise.name}${heaviest}` : [];
    })
    .join(', ');
};

const asksForTwo = createPhraseMatcher({
  english: 'last two, compare, comparison, versus, vs, difference between, previous two',
  hindi: 'pichle do',
});

/** The latest beside the one before it. */
const tellTwo = (asker: Asker, sessions: Session[]): Saying => {
  const told = sessions.slice(-2).toReversed();
  const lifted = told.map((session) => volumeOf(setsOf(asker, session)));
  const [latest, before] = told.map((session, index) => {
    const label = index ? 'The one before' : 'The latest';
    const all = lifted[index] ? `; ${unitsOf(asker).weightText(Math.round(lifted[index]))} in all` : '';
    const day = dayInWords(asker, session.startedOn);
    const named = exercisesDone(asker, session);
    return fact('last_workout', label, `${session.workoutName} ${day}${named && `: ${named}`}${all}`);
  });
  const [now = 0, then = 0] = lifted;
  return joinSayings(
    say`The latest was ${latest!}. The one before was ${before!}.`,
    now > 0 &&
      then > 0 &&
      say`So you lifted ${plainSaying(now > then ? 'more' : now < then ? 'less' : 'as much')} the last time.`,
  );
};

/** Each set of an exercise, the last time that it was done. */
const tellLift = (asker: Asker, session: Session, exercise: CatalogueExercise): Saying => {
  const sets = setsOf(asker, session)
    .filter(({ exerciseId, isWarmup }) => exerciseId === exercise.id && !isWarmup)
    .map(({ weightKg, reps, durationSeconds }) => {
      const done = exercise.isTimed ? heldText(durationSeconds ?? 0) : reps;
      return `${weightKg ? `${unitsOf(asker).weightText(weightKg)} × ` : ''}${done}`;
    });
  const day = dayInWords(asker, session.startedOn);
  return say`You did the ${exerciseFact(exercise)} ${fact('last_sets', 'Its sets', `${day}: ${sets.join(', ')}`)}.`;
};

const asksHowItFelt = createPhraseMatcher({
  english: 'hard, easy, felt, feel, rate, rated, tired, tough',
  hindi: 'mushkil, kaisa laga',
});
const FEELS = { easy: 'easy', about_right: 'about right', hard: 'hard' };

const asksHowLong = createPhraseMatcher({
  english: 'how long since, how many days since, days ago, how long ago',
  hindi: 'kitne din se, kitne din ho',
});

const isFirst = createPhraseMatcher({
  english: 'first, very beginning, i start training, i start exercising, i start working out',
  hindi: 'pehla, pehli baar, sabse pehle',
});

export const lastWorkout: AnswerHandler = (asker) => {
  const { db, member, question } = asker;
  if (asksForRest(question)) return restTaken(asker);
  const range = timeRangeNamed(asker);
  const done = workoutsDone(db, member().id);
  const fitting = done.filter(hadWhatIsNamed(asker));
  const inTime = fitting.filter(({ startedOn }) => !range || isIn(range, startedOn));
  const latest = fitting.at(-1) ?? done.at(-1);
  if (!latest) {
    return say`You haven't finished a workout here yet. Your first one is waiting under Workouts.`;
  }
  if (asksForTwo(question) && fitting.length > 1) return tellTwo(asker, fitting);
  const session = (isFirst(question) ? inTime[0] : inTime.at(-1)) ?? latest;
  const exercise = liftNamed(asker);
  if (exercise) return inTime.length ? tellLift(asker, session, exercise) : timesDone(asker);
  if (range && !isOneDay(range)) {
    return muscleNamed(asker) ? bestTrainingDay(asker) : tellOverTime(asker, workoutsOf(asker), range);
  }
  const { workoutName, startedOn, startedAt, completedAt } = session;
  const named = exercisesDone(asker, session);
  const lifted = volumeOf(setsOf(asker, session));
  const name = fact('last_workout', 'Last workout', workoutName);
  const minutes = fact('last_workout_minutes', 'It took', `${minutesBetween(startedAt, completedAt)} min`);
  const day = fact('day', 'Day', dayInWords(asker, startedOn));
  const exercises = fact('last_exercises', 'Its exercises, with the heaviest weight', named);
  return joinSayings(
    !inTime.length && !!range && say`I have no workout of yours ${timeFact(range)}.`,
    !fitting.length && say`I know of no such workout of yours.`,
    asksHowLong(question) &&
      say`That was ${fact('days_since', 'Since then', formatCount(diffDays(asker.today(member()), startedOn), 'day'))} ago.`,
    say`${plainSaying(session === latest ? 'Your last one was' : 'You did')} ${name} ${day}, in ${minutes}.`,
    asksHowItFelt(question) &&
      (session.feel
        ? say`You rated it ${fact('feel', 'How it felt', FEELS[session.feel])}.`
        : say`You didn't rate how it felt.`),
    !!named && say`It had ${exercises}.`,
    lifted > 0 &&
      say`In all, you lifted ${fact('volume', 'Lifted in all', unitsOf(asker).weightText(Math.round(lifted)))}.`,
  );
};
