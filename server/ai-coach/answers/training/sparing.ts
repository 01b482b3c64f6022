import type { INJURIES } from '../../../../src/lib/account/assessmentOptions';
import { EXERCISES, exerciseById } from '../../../content/exerciseCatalogue';
import { hasEquipmentFor } from '../../../training/workout/equipment';
import { exercisesOf, isSafe, substitutesFor, suitsTrainee } from '../../../training/workout/substitutes';
import type { Trainee } from '../../../training/workout/trainee';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher, type Question } from '../../question';
import { type Fact, fact, joinSayings, plainSaying, type Saying, say } from '../../say';
import { trainingOfAsker } from '../../traineeOfAsker';
import { exerciseFact, plannedExercises } from './meantExercise';
import { muscleNamed } from './muscles';
import { exerciseNamed } from './namedExercise';

type Part = (typeof INJURIES)[number];

/** What exercises can spare, as members call it. */
const PARTS: { part: Part; name: string; isNamed: ReturnType<typeof createPhraseMatcher> }[] = [
  {
    part: 'Knees',
    name: 'knees',
    isNamed: createPhraseMatcher({
      english: 'knee, acl, meniscus, kneecap',
      hindi: 'ghutna, ghutne, ghutno',
    }),
  },
  {
    part: 'Shoulders',
    name: 'shoulders',
    isNamed: createPhraseMatcher({ english: 'shoulder, rotator cuff', hindi: 'kandha, kandhe' }),
  },
  {
    part: 'Core/Back',
    name: 'back',
    isNamed: createPhraseMatcher({
      english: 'back, spine, disc, disk, slipdisc, sciatica, hernia',
      hindi: 'kamar, peeth, reedh',
    }),
  },
  {
    part: 'Wrists',
    name: 'wrists and elbows',
    isNamed: createPhraseMatcher({ english: 'wrist, elbow, hand', hindi: 'kalai, kohni, haath' }),
  },
  {
    part: 'Ankles',
    name: 'ankles and feet',
    isNamed: createPhraseMatcher({
      english: 'ankle, foot, feet, heel, achilles',
      hindi: 'takhna, takhne, edi',
    }),
  },
  { part: 'Head', name: 'neck', isNamed: createPhraseMatcher({ english: 'neck, head', hindi: 'gardan' }) },
];

const namesIn = (parts: typeof PARTS) => parts.map(({ name }) => name).join(' and ');

export const calledParts = (injuries: readonly string[]) =>
  namesIn(PARTS.filter(({ part }) => injuries.includes(part)));

const HURTS =
  /\b(?:hurt\w*|pain\w*|injur\w*|ach(?:e|es|ing|y)|sprain\w*|twist(?:ed)?|torn|tear|tore|fractur\w*|broke(?:n)?|surgery|operation|slip(?:ped)?|dis[ck]s?|slipdisc|sciatica|hernia|acl|meniscus|arthritis|dard|dukh\w*|chot|moch|toot\w*)\b/i;

/** What members say to hurt, or to be injured. */
export const partsHurtIn = (question: Question): Part[] =>
  HURTS.test(question.spelt) ? PARTS.flatMap(({ part, isNamed }) => (isNamed(question) ? part : [])) : [];

const IF_IT_HURTS = say`If it hurts, stop, and let a doctor or physiotherapist look at it.`;

const MOST_NAMED = 5;

const namesOf = (exercises: readonly { name: string }[], kind: string, label: string): Fact =>
  fact(kind, label, [...new Set(exercises.map(({ name }) => name))].slice(0, MOST_NAMED).join(', '));

/** As if the parts in question were among the injuries that the member has entered. */
const sparingWhatIsNamed = (asker: Asker) => {
  const { trainee } = trainingOfAsker(asker);
  const parts = PARTS.filter(({ isNamed }) => isNamed(asker.question));
  const spared: Trainee = { ...trainee, injuries: [...trainee.injuries, ...parts.map(({ part }) => part)] };
  return { trainee: spared, called: namesIn(parts) };
};

const inPlan = (asker: Asker) =>
  plannedExercises(asker).flatMap(({ exercise }) => exerciseById.get(exercise.id) ?? []);

const gentleInPlan = (asker: Asker, trainee: Trainee) =>
  inPlan(asker).filter((exercise) => isSafe(exercise, trainee));

/** What else trains the same, or what there is for somebody with a weak part of the body. */
export const somethingInstead: AnswerHandler = (asker) => {
  const { trainee, called } = sparingWhatIsNamed(asker);
  const named = exerciseNamed(asker.question.stems, trainee)?.exercise;
  const group = muscleNamed(asker)?.group ?? 'Quads';
  const [other] = named ? substitutesFor(named, trainee) : exercisesOf(group, trainee);
  const gentle = gentleInPlan(asker, trainee);
  return joinSayings(
    other
      ? say`Try the ${exerciseFact(other)}. ${plainSaying(other.instructions.join(' '))}`
      : say`I know no exercise for that which suits your equipment and what you told us about yourself.`,
    !!called &&
      gentle.length > 0 &&
      say`Your plan also has some that go easy on your ${plainSaying(called)}: ${namesOf(gentle, 'gentle_exercises', 'Gentle in your plan')}.`,
    !!called && IF_IT_HURTS,
  );
};

/** For somebody who is well again, or whose doctor has allowed it. */
export const afterInjury: AnswerHandler = (asker) => {
  const { trainee, called } = sparingWhatIsNamed(asker);
  const gentle = gentleInPlan(asker, trainee);
  const begin = (): Saying => {
    if (!called) return say`Begin with what your doctor has allowed, lighter and shorter than before.`;
    const exercises = gentle.length
      ? gentle
      : EXERCISES.filter((each) => each.muscleGroup !== 'Mobility' && suitsTrainee(each, trainee));
    return say`Begin with what goes easy on your ${plainSaying(called)}: ${namesOf(exercises, 'gentle_exercises', 'Gentle exercises')}. Add the others one at a time, lighter than before.`;
  };
  return joinSayings(say`Good to hear.`, begin(), IF_IT_HURTS);
};

/** By what the member has told, or by the part in question. */
export const exercisesToAvoid: AnswerHandler = (asker) => {
  const { trainee, called } = sparingWhatIsNamed(asker);
  // Those of their own plan first: these they are about to do.
  const avoided = [...inPlan(asker), ...EXERCISES].filter(
    (exercise) =>
      exercise.muscleGroup !== 'Mobility' &&
      !isSafe(exercise, trainee) &&
      hasEquipmentFor(exercise, trainee.equipment),
  );
  if (!avoided.length) {
    return say`You have told us of no injury, so I know of none that you should leave out. If something hurts, enter it in your profile under More: your plan then spares it.`;
  }
  const told = fact('injuries', 'What to spare', called || calledParts(trainee.injuries) || 'your heart');
  return joinSayings(
    say`To spare ${told}, leave out exercises such as ${namesOf(avoided, 'avoided_exercises', 'To leave out')}.`,
    say`Your plan leaves out what loads the injuries in your profile.`,
    IF_IT_HURTS,
  );
};
