import { phoneticKey } from '../../../src/lib/phoneticKey';
import { EXERCISES } from '../../content/exerciseCatalogue';
import { FOODS } from '../../nutrition/estimate/foodTable';
import { isSlip } from '../../nutrition/estimate/slips';
import { editDistance } from './editDistance';
import type { TrainedModel } from './learn';

/** Shorter ones look too much alike. */
const FEWEST_LETTERS = 4;
/** Fewer may be slips themselves. */
const FEWEST_TIMES = 3;
const WORDS = /[a-z]+/g;

const namesOf = (records: readonly { name: string; words?: string }[]) =>
  records.map(({ name, words = '' }) => `${name} ${words}`);

/** Of all exercises and foods. */
export const wordsInNames = new Set(
  [...namesOf(EXERCISES), ...namesOf(FOODS)].join(' ').toLowerCase().match(WORDS) ?? [],
);

/** Whether most of it is words that nobody has written yet, in English or Hindi. Those of two letters may be any language's. */
export const isUnheardOf = ({ words }: TrainedModel, text: string) => {
  const typed = text.toLowerCase().match(/[a-z]{3,}/g) ?? [];
  const unheard = typed.filter((word) => !words.has(word) && !wordsInNames.has(word));
  return unheard.length > 1 && unheard.length >= typed.length / 2;
};

/** Members who are quoted make slips, too: what so few wrote is one, if many wrote something like it. */
const FEW = 2;
const MANY = 30;
const LONG = 5;

/**
 * Gives what puts right the slips of a hasty thumb, by the words that members use. The more often one comes, the likelier it is
 * meant. What was written in danger is never taken for another word.
 */
export const spellingFrom = ({ words, wordsInDanger }: TrainedModel) => {
  const known = new Set([...wordsInNames, ...wordsInDanger]);
  const usual = [...words]
    .filter(([word, count]) => count >= FEWEST_TIMES && word.length >= FEWEST_LETTERS)
    .sort(([, one], [, other]) => other - one);

  const letters = [...new Set(usual.map(([word]) => word[0]))];
  const byLetter = new Map(letters.map((letter) => [letter, usual.filter(([word]) => word[0] === letter)]));
  const bySound = new Map(usual.toReversed().map(([word]) => [phoneticKey(word), word]));

  const meantBy = (word: string) => {
    const count = words.get(word) ?? 0;
    if (word.length < FEWEST_LETTERS || known.has(word)) return word;
    if (count && (count > FEW || word.length < LONG)) return word;
    const isLike = ([other, times]: [string, number]) =>
      Math.abs(other.length - word.length) < 2 &&
      (!count || (times >= MANY && !other.startsWith(word) && !word.startsWith(other))) &&
      isSlip(word, other);
    // "Vala" is no vada.
    const alike = bySound.get(phoneticKey(word));
    return alike && editDistance(word, alike) < 2
      ? alike
      : (byLetter.get(word[0])?.find(isLike)?.[0] ?? word);
  };
  return (text: string) => text.toLowerCase().replace(WORDS, meantBy);
};
