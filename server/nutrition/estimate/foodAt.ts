import { NEVER_ALONE } from '../../content/foods/kinds';
import { findFood, mostWords, type NamedFood } from './foodNames';
import { kindIn } from './kinds';
import { BREAK } from './plainText';
import type { Word } from './sounds';
import { EMPTY_WORDS } from './spokenWords';

/** Without a food where it is a dish of a sort that nobody has written down. */
export type Found = { length: number; named?: NamedFood };

const MOST_AHEAD = 8;

/** The next words without those that say nothing, each with the number of words up to it. */
const aheadOf = (words: Word[], at: number) => {
  const ahead: { word: Word; length: number }[] = [];
  for (let next = at; next < words.length && ahead.length < MOST_AHEAD; next += 1) {
    const word = words[next]!;
    if (word.spelt === BREAK) break;
    if (!EMPTY_WORDS.has(word.spelt)) ahead.push({ word, length: next - at + 1 });
  }
  return ahead;
};

const longestName = (words: Word[]): Found | undefined => {
  for (let length = Math.min(words[0] ? mostWords(words[0]) : 0, words.length); length; length -= 1) {
    const named = findFood(words.slice(0, length));
    if (named) return { named, length };
  }
  return undefined;
};

/** "Mixed dry fruits": the "dry" that was passed over begins a name of its own. */
const isTornApart = (words: Word[], at: number, length: number) =>
  words.slice(at, at + length - 1).some((word, index) => {
    if (!EMPTY_WORDS.has(word.spelt)) return false;
    const from = at + index;
    const name = longestName(words.slice(from, from + MOST_AHEAD));
    return name !== undefined && from + name.length >= at + length;
  });

/** "Dal aloo bhaja" is dal and aloo bhaja: the longer name would leave a word that means nothing. */
const shorterName = (words: Word[], at: number, longest: number): Found | undefined => {
  for (let length = longest - 1; length; length -= 1) {
    const named = findFood(words.slice(at, at + length));
    const next = named && longestName(words.slice(at + length, at + length + MOST_AHEAD));
    if (next && length + next.length > longest) return { named, length };
  }
  return undefined;
};

/** The food whose name begins here: the longest, be it said with words between ("veg grilled sandwich"). */
export const foodAt = (words: Word[], at: number): Found | undefined => {
  let best = longestName(words.slice(at, at + MOST_AHEAD));
  const ahead = aheadOf(words, at);
  for (const find of [longestName, kindIn]) {
    const found = find(ahead.map(({ word }) => word));
    const length = found ? ahead[found.length - 1]!.length : 0;
    if (length > (best?.length ?? 0) && !isTornApart(words, at, length)) best = { ...found, length };
  }
  if (!best) return undefined;
  const behind = words.slice(at + best.length, at + best.length + MOST_AHEAD);
  const next = longestName(behind);
  // "Rava masala dosa" is no bowl of rava.
  if (next && NEVER_ALONE.some((id) => id === best.named?.food.id))
    return { length: best.length + next.length };
  const isUnderstood = next || !behind[0] || /^[=\d;]/.test(behind[0].sound);
  return isUnderstood || best.length < 2 ? best : (shorterName(words, at, best.length) ?? best);
};
