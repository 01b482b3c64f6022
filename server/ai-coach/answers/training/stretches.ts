import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, listSayings, plainSaying, type Saying, say } from '../../say';
import { trainingOfAsker } from '../../traineeOfAsker';
import { type MoveId, movesFor } from './moves';
import { partMeant, partNamed } from './partsOfTheBody';

const ON_A_CHAIR: readonly MoveId[] = [
  'neck-release',
  'shoulder-rolls',
  'seated-cat-cow',
  'seated-hip-stretch',
  'seated-twist',
  'side-reach',
  'wrist-stretch',
  'ankle-circles',
];

const WHOLE_BODY: readonly MoveId[] = [
  'cat-cow',
  'hip-flexor-stretch',
  'hamstring-stretch',
  'chest-stretch',
  'side-reach',
];

const BEFORE_SLEEP: readonly MoveId[] = ['childs-pose', 'spinal-twist', 'legs-up-the-wall', 'knee-to-chest'];

const BEFORE_THE_START: readonly MoveId[] = [
  'march-in-place',
  'shoulder-rolls',
  'hip-circles',
  'leg-swings',
  'ankle-circles',
];

const isOnAChair = createPhraseMatcher({
  english:
    'desk, chair, office, seated, sitting, sit, laptop, computer, screen, cubicle, flight, plane, bus, car, truck, driving, drive, meeting, call, appointment, clinic',
  hindi: 'kursi, baithe, baith ke, baithna, gaadi',
});

const isBeforeSleep = createPhraseMatcher({
  english: 'sleep, bed, bedtime, night, evening, relax, unwind',
  hindi: 'raat, sone, shaam',
});

/** What no stretch should be left to heal. */
const isComplaint = createPhraseMatcher({
  english:
    'pain, ache, hurt, stiff, tight, sore, weak, wobble, tired, heavy, lock, knot, stone, rock, concrete, jam, tense',
  hindi: 'dard, dukh, dukhta, dukhti, akad, akadna, jakad, kamzor, thak',
});

const LABELS = ['Exercise', 'Second exercise', 'Third exercise', 'Fourth exercise', 'Fifth exercise'];

/** Who asks again gets the next ones. */
export const notYetNamedOf = <Named extends { name: string }>(
  choices: readonly Named[],
  { earlier }: Asker,
  most = 3,
) => {
  const isNamed = ({ name }: Named) => earlier.some(({ value }) => value === name);
  return [...choices.filter((choice) => !isNamed(choice)), ...choices.filter(isNamed)].slice(0, most);
};

export const exercisesListed = (exercises: readonly { name: string; how?: string }[]): Saying =>
  listSayings(
    exercises.map(({ name, how }, at) => {
      const exercise = fact('exercise', LABELS[at]!, name);
      return how ? say`${exercise} (${plainSaying(how)})` : say`the ${exercise}`;
    }),
  );

const IF_IT_LASTS = say`If it hurts, tingles or isn't better in two weeks, let a doctor or physiotherapist look at it.`;

export const ifComplaint = ({ question }: Asker) => isComplaint(question) && IF_IT_LASTS;

const chosenFor = (asker: Asker) => {
  const part = partMeant(asker);
  const isSeated = isOnAChair(asker.question);
  const group = fact('muscle_group', 'Muscle group', part?.called ?? 'mobility');
  if (part) {
    const seatedFirst = part.loosen.toSorted(
      (one, other) => Number(ON_A_CHAIR.includes(other)) - Number(ON_A_CHAIR.includes(one)),
    );
    return { for: say`For your ${group}`, ids: isSeated ? seatedFirst : part.loosen, most: 3 };
  }
  if (isSeated) return { for: say`On a chair`, ids: ON_A_CHAIR, most: 5 };
  if (isBeforeSleep(asker.question)) return { for: say`To wind down`, ids: BEFORE_SLEEP, most: 3 };
  return { for: say`For your ${group}`, ids: WHOLE_BODY, most: 4 };
};

/** For a part of the body or a situation, without what this member must spare. */
export const stretches: AnswerHandler = (asker) => {
  const { for: wanted, ids, most } = chosenFor(asker);
  const moves = notYetNamedOf(movesFor(ids, trainingOfAsker(asker).trainee), asker, most);
  if (!moves.length) {
    return say`${wanted} I know no stretch that suits what you told us about yourself. A physiotherapist can show you one.`;
  }
  return joinSayings(
    say`${wanted}, try ${exercisesListed(moves)}.`,
    say`Take half a minute for each, on both sides, and breathe calmly.`,
    ifComplaint(asker),
  );
};

/** Whoever names a part of the body that is stiff or tired wants it to feel better, however they say it. */
export const eases: AnswerHandler = (asker) =>
  isComplaint(asker.question) && partNamed(asker) ? stretches(asker) : undefined;

/** Before a match, a run or the stage, where no first set warms up. */
export const warmUpBeforeTheStart = (asker: Asker): Saying => {
  const moves = movesFor(BEFORE_THE_START, trainingOfAsker(asker).trainee);
  return joinSayings(
    say`Take a minute for each: ${exercisesListed(moves)}.`,
    say`Then begin what you are about to do at half speed.`,
  );
};
