import { addDays } from '../../../../src/lib/dates/calendarDates';
import { groupBy } from '../../../../src/lib/groupBy';
import { exerciseById } from '../../../content/exerciseCatalogue';
import { memberCalendar } from '../../../frame/memberCalendar';
import { formatCount } from '../../../progress/insights/insight';
import { mayTrainHarder } from '../../../training/workout/trainee';
import { type AnswerHandler, type Asker, unitsOf } from '../../asker';
import { createPhraseMatcher, namesIn } from '../../question';
import { type Fact, fact, joinSayings, listSayings, plainSaying, type Saying, say } from '../../say';
import { trainingOfAsker } from '../../traineeOfAsker';
import { dayInWords } from '../time/dayInWords';
import { tellOverTime } from '../time/tellOverTime';
import { isIn, pastDays, timeRangeNamed } from '../time/timeRangeNamed';
import { lastLifted } from './lastLifted';
import { liftNamed } from './liftNamed';
import { bestSetOf, heldText, setsDone } from './timesDone';
import { liftOf } from './trainingFigures';

const MOST_SHOWN = 3;

/** "Bench" is enough for the bench press. Where none is named, the first ones stand for all. */
const shownOf = (facts: Fact[], { question }: Asker) => {
  const fitting = (fact: Fact) => fact.label.split(' ').filter((word) => namesIn(question, word)).length;
  const most = Math.max(...facts.map(fitting));
  return facts.filter((each) => fitting(each) === most).slice(0, MOST_SHOWN);
};

const listedBy = (facts: Fact[]): Saying =>
  listSayings(facts.map((each) => say`${plainSaying(each.label)} ${each}`));

const asksForOneRep = createPhraseMatcher({ english: 'rep max, 1rm, one rm, orm' });
/** With more repetitions, nobody can tell any more. */
const MOST_REPS = 12;
const HALF_A_KILO = 0.5;

/** By the usual rule: each repetition stands for a thirtieth of the weight. */
const onceLifted = ({ weightKg, reps }: { weightKg: number | null; reps: number }) =>
  reps > MOST_REPS || !weightKg
    ? undefined
    : Math.round((reps === 1 ? weightKg : weightKg * (1 + reps / 30)) / HALF_A_KILO) * HALF_A_KILO;

const asksForLatest = createPhraseMatcher({
  english: 'last, latest, newest, recent, recently, lately',
  hindi: 'pichla, pichli, naya',
});

/** "My heaviest lift lately", but not "my latest personal best" */
const ASKS_FOR_BEST = /\b(?:heaviest|strongest|(?<!personal )best)\b/i;

/** "Did I set a record this week?" is about the one that holds, and "what was my best squat this week" isn't. */
const ASKS_WHETHER = /^(?:did|have|was|were|is|kya)\b/i;

export const personalRecords: AnswerHandler = (asker) => {
  const { db, member, question } = asker;
  const exercise = liftNamed(asker);
  const { weightText } = unitsOf(asker);
  const { dateAt } = memberCalendar(member());
  const range = timeRangeNamed(asker);
  const isLatest = !range && asksForLatest(question) && !ASKS_FOR_BEST.test(question.spelt);
  const newest = db.workoutSets.heaviest(member().id);
  const heaviest = isLatest
    ? newest
    : newest.toSorted((one, other) => (other.weightKg ?? 0) - (one.weightKg ?? 0));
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
  const isOfThen = range && !ASKS_WHETHER.test(question.spelt);
  if (exercise && isOfThen && !(own && isIn(range, dateAt(own.loggedAt)))) {
    return own ? strengthProgress(asker) : tellOverTime(asker, bestSetOf(asker, exercise), range);
  }
  if (own) {
    const value = `${weightText(own.weightKg ?? 0)} × ${own.reps} ${dayInWords(asker, dateAt(own.loggedAt))}`;
    return say`Your best in the ${plainSaying(exercise.name)} is ${fact('record', exercise.name, value)}.`;
  }
  if (exercise) {
    const done = setsDone(asker)
      .filter(({ exerciseId }) => exerciseId === exercise.id)
      .map(({ reps, durationSeconds }) => (exercise.isTimed ? (durationSeconds ?? 0) : reps));
    const most = Math.max(0, ...done);
    const value = exercise.isTimed ? heldText(most) : formatCount(most, 'repetition');
    if (most) {
      return say`Your best in the ${plainSaying(exercise.name)} is ${fact('record', exercise.name, value)} in one set.`;
    }
  }
  const bestOf = (sets: typeof heaviest) =>
    sets.flatMap(({ exerciseId, weightKg, reps, loggedAt }) => {
      const name = exerciseById.get(exerciseId)?.name;
      const day = isLatest ? ` ${dayInWords(asker, dateAt(loggedAt))}` : '';
      return name ? fact('record', name, `${weightText(weightKg ?? 0)} × ${reps}${day}`) : [];
    });
  const best = bestOf(heaviest);
  if (best.length && range && !exercise) {
    const fromThen = bestOf(heaviest.filter(({ loggedAt }) => isIn(range, dateAt(loggedAt))));
    return fromThen.length
      ? say`Yes, of your best sets these are from then: ${listedBy(shownOf(fromThen, asker))}.`
      : say`None of your best sets is from then. Your heaviest: ${listedBy(shownOf(best, asker))}.`;
  }
  if (!best.length) {
    return say`I know no weight that you have lifted yet. Log it with your sets, and your best ones stand here.`;
  }
  return joinSayings(
    !!exercise && say`You haven't logged a weight for the ${plainSaying(exercise.name)} yet.`,
    say`Your ${plainSaying(isLatest ? 'latest records' : 'heaviest sets')}: ${listedBy(shownOf(best, asker))}.`,
  );
};

const STRENGTH_DAYS = 84;

const isWeakest = createPhraseMatcher({
  english: 'weak, weakest, worst, least, slowest, behind, lagging',
  hindi: 'kamzor, kamjor',
});
const isStrongest = createPhraseMatcher({ english: 'most, best, strongest', hindi: 'sabse zyada' });

const isStuck = createPhraseMatcher({
  english: 'stuck, plateau, not improving, same weight, not going up, stall, stalled',
  hindi: 'atka, atki, ruk gaya, badh nahi',
});

/** What they lift now, held against the first time in the past twelve weeks. */
export const strengthProgress: AnswerHandler = (asker) => {
  const { db, member, today, question } = asker;
  const exercise = liftNamed(asker);
  if (exercise) {
    const since = pastDays(today(member()), STRENGTH_DAYS, 'in the past weeks', '');
    return joinSayings(
      tellOverTime(
        asker,
        (exercise.isTimed ? bestSetOf : liftOf)(asker, exercise),
        timeRangeNamed(asker) ?? since,
      ),
      !exercise.isTimed &&
        isStuck(question) &&
        say`If it doesn't move, add a repetition before you add weight, take the smallest step up, and rest two to three minutes between hard sets.`,
    );
  }
  const sets = db.workoutSets.heaviestSince(member().id, addDays(today(member()), -STRENGTH_DAYS));
  const changes = [...groupBy(sets, ({ exerciseId }) => exerciseId)]
    .filter(([, lifted]) => lifted.length > 1)
    .map(([id, lifted]) => ({ id, first: lifted[0]!.weightKg, last: lifted.at(-1)!.weightKg }))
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
    return say`Weights of different exercises can't be compared. Of yours, the ${plainSaying(facts.at(-1)!.label)} has grown least in the past twelve weeks: ${facts.at(-1)!}. Do it early in your workout, while you are fresh.`;
  }
  if (isStrongest(question)) {
    return say`You have improved most in the ${plainSaying(facts[0]!.label)}: ${facts[0]!} twelve weeks ago or later.`;
  }
  const grown = changes.filter(({ first, last }) => last > first).length;
  // Heavier sets are no good news for everybody, and after a long break they are none any more.
  const isGood =
    mayTrainHarder(trainingOfAsker(asker).trainee) && !lastLifted(asker, changes[0]!.id)?.isBeforeBreak;
  return joinSayings(
    grown > changes.length / 2
      ? isGood && say`You have become stronger.`
      : say`You lift about as much as some weeks ago.`,
    say`In the past twelve weeks: ${listedBy(shownOf(facts, asker))}.`,
  );
};
