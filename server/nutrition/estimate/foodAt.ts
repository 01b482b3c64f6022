import { NEVER_ALONE } from '../../content/foods/kinds';
import { EMPTY_WORDS, TIMES } from './emptyWords';
import { findFood, mostWords, type NamedFood } from './foodNames';
import { kindIn } from './kinds';
import { BREAK } from './plainText';
import type { Word } from './sounds';

/** Without a food where it is a dish of a sort that nobody has written down. */
export type Found = { length: number; named?: NamedFood };

const MOST_AHEAD = 8;

/** The next words without those that say nothing, each with the number of words up to it. */
const aheadOf = (words: Word[], at: number) => {
  const ahead: { word: Word; length: number }[] = [];
  for (let next = at; next < words.length && ahead.length < MOST_AHEAD; next += 1) {
    const word = words[next]!;
    // "Subah egg raat ko rice" is no egg rice.
    if (word.spelt === BREAK || TIMES.has(word.spelt)) break;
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

/** The name or the sort of dish that begins here: the longest, be it said with words between ("veg grilled sandwich"). */
const longestAt = (words: Word[], at: number) => {
  const next = words.slice(at, at + MOST_AHEAD);
  const named = longestName(next);
  // "Of sattu drink": the name that begins behind the word may have more of such words.
  if (!named && EMPTY_WORDS.has(next[0]?.spelt ?? '')) return undefined;
  let best: ReturnType<typeof kindIn> & Found = named ?? { length: 0 };
  // "Paneer fried rice", before "fried" is passed over
  const sort = kindIn(next);
  if (sort && sort.length > best.length) best = sort;
  const ahead = aheadOf(words, at);
  if (ahead.at(-1)?.length === ahead.length) return best;
  // "Mix veg dahi": both words of its name may also say nothing, and the next food would take their place.
  if (named && named.length > 1 && (ahead[0]?.length ?? 0) > named.length) return best;
  for (const find of [longestName, kindIn]) {
    const found = find(ahead.map(({ word }) => word));
    const length = found ? ahead[found.length - 1]!.length : 0;
    // What has a name goes before a sort that can't be made.
    const isNamed = !best.named && !best.made && length === best.length;
    if ((length > best.length || isNamed) && !isTornApart(words, at, length)) best = { ...found, length };
  }
  return best;
};

export const foodAt = (words: Word[], at: number): Found | undefined => {
  const longest = longestAt(words, at);
  if (!longest?.length) return undefined;
  const best: Found = { length: longest.length, named: longest.named ?? longest.made?.() };
  const behind = words.slice(at + best.length, at + best.length + MOST_AHEAD);
  const next = longestName(behind);
  // "Rava masala dosa" is no bowl of rava, and all parotta is of maida.
  const flour = NEVER_ALONE.find((id) => id === best.named?.food.id);
  if (next && flour) {
    const isOfIt = next.named?.food.dish?.from[flour] !== undefined;
    return { length: best.length + next.length, named: isOfIt ? next.named : undefined };
  }
  const isUnderstood = next || !behind[0] || /^[=\d;]/.test(behind[0].sound);
  return isUnderstood || best.length < 2 ? best : (shorterName(words, at, best.length) ?? best);
};
