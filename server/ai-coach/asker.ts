import { measuresIn, resolveUnits } from '../../src/lib/measures/measures';
import type { Tools } from '../frame/area';
import type { Question } from './question';
import type { Fact, Saying } from './say';

export type Asker = Pick<Tools, 'db' | 'clock' | 'member' | 'today'> & {
  question: Question;
  /** What the earlier answers of the conversation rested on, the latest last. */
  earlier: Fact[];
};

/** Nothing where the question turns out to be about something else. */
export type Answer = (asker: Asker) => Saying | undefined;

/** Who asks again wants something else. */
export const notYetNamed = <Named extends { name: string }>(choices: readonly Named[], { earlier }: Asker) =>
  choices.find(({ name }) => !earlier.some(({ value }) => value === name)) ?? choices[0];

export const unitsOf = ({ member }: Asker) => {
  const { unitPreferences, unitSystem } = member();
  return measuresIn(resolveUnits(unitPreferences, unitSystem));
};
