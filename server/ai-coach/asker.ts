import { measuresIn, resolveUnits } from '../../src/lib/measures/measures';
import type { Tools } from '../frame/area';
import type { Eater } from '../nutrition/diet';
import { createPhraseMatcher, type Question } from './question';
import type { Fact, Saying } from './say';

export type Asker = Pick<Tools, 'db' | 'clock' | 'member' | 'today'> & {
  question: Question;
  /** What else the question asks for gets an answer of its own. */
  isOneOfSeveral?: true;
  /** What the earlier answers of the conversation rested on, the latest last. */
  earlier: Fact[];
  /** Only the last one. */
  latest: readonly Fact[];
  /** What they can eat, where it was worked out from the question already. */
  eater?: Eater;
  /** Or of a pregnancy or a child, earlier in the conversation. */
  hasToldOfIllness?: boolean;
  /** What they said to have that the profile also could. */
  conditions?: readonly string[];
  /** What they said to hurt in the past weeks. */
  hurt?: readonly string[];
  /** What is harmless in others may be urgent then. */
  isPregnant?: boolean;
  /** What the member has written before this in the conversation, the latest last. */
  asked: readonly string[];
};

/** Answers a question, or gives nothing where it turns out to be about something else. */
export type AnswerHandler = (asker: Asker) => Saying | undefined;

/** Who asks again wants something else. */
export const notYetNamed = <Named extends { name: string }>(choices: readonly Named[], { earlier }: Asker) =>
  choices.find(({ name }) => !earlier.some(({ value }) => value === name)) ?? choices[0];

const inPounds = createPhraseMatcher({ english: 'pound, lbs' });
const inKilos = createPhraseMatcher({ english: 'kilo, kgs, kilogram' });

/** The member's own, but for a weight that the question wants otherwise. */
export const unitsOf = ({ member, question }: Asker) => {
  const { unitPreferences, unitSystem } = member();
  const units = resolveUnits(unitPreferences, unitSystem);
  const weight = inPounds(question) ? 'lb' : inKilos(question) ? 'kg' : units.weight;
  return measuresIn({ ...units, weight });
};
