import { EXERCISES } from '../../content/exerciseCatalogue';
import { FOODS } from '../../nutrition/estimate/foodTable';
import { isSlip } from '../../nutrition/estimate/slips';

/** Shorter ones look too much alike. */
const FEWEST_LETTERS = 4;
/** Fewer may be slips themselves. */
const FEWEST_TIMES = 3;
const WORDS = /[a-z]+/g;

const namesOf = (records: readonly { name: string; words?: string }[]) =>
  records.map(({ name, words = '' }) => `${name} ${words}`);

/** Gives what puts right the slips of a hasty thumb, by the words that members use. The more often one comes, the likelier it is meant. */
export const spellingFrom = (texts: readonly string[]) => {
  const counts = new Map<string, number>();
  for (const text of texts) {
    for (const word of text.toLowerCase().match(WORDS) ?? []) counts.set(word, (counts.get(word) ?? 0) + 1);
  }
  const known = new Set([...namesOf(EXERCISES), ...namesOf(FOODS)].join(' ').toLowerCase().match(WORDS));
  const usual = [...counts]
    .filter(([word, count]) => count >= FEWEST_TIMES && word.length >= FEWEST_LETTERS)
    .sort(([, one], [, other]) => other - one)
    .map(([word]) => word);

  const meantBy = (word: string) => {
    if (word.length < FEWEST_LETTERS || counts.has(word) || known.has(word)) return word;
    const isLike = (other: string) =>
      other[0] === word[0] && Math.abs(other.length - word.length) < 2 && isSlip(word, other);
    return usual.find(isLike) ?? word;
  };
  return (text: string) => text.toLowerCase().replace(WORDS, meantBy);
};
