import { amountAt, isNumberWord, isQuarterOfWeight } from './amounts';
import { type Found, foodAt } from './foodAt';
import { hear, type NamedFood } from './foodNames';
import { type Omission, omissionAt } from './omissions';
import { BREAK, wordsIn } from './plainText';
import type { Measure } from './portions';
import {
  BREAKS,
  CALORIES,
  EMPTY_WORDS,
  JOINERS,
  LESS,
  NOT_EATEN,
  SIZE_WORDS,
  UNIT_WORDS,
  WITHOUT,
} from './spokenWords';

export type Part =
  { food: NamedFood } | { amount: number; isArticle?: true } | { unit: Measure['unit'] } | { size: number };

/** What was said between two breaks: mostly one food. */
export type Chunk = {
  parts: Part[];
  omissions: Omission[];
  /** All words but those of the calories. */
  words: string[];
  /** What may be food, but isn't in the table; what stands together is one. */
  unknown: string[];
  /** As the member has counted them, or read them on the packet. */
  calories?: number;
  /** They are those of all that was eaten. */
  isTotal?: true;
  /** "1 roti, no, 2 roti": it stands in place of what was said before. */
  isCorrection?: true;
  /** It may only say more of what was named before. */
  isBehindComma?: boolean;
};

const newChunk = (): Chunk => ({ parts: [], omissions: [], words: [], unknown: [] });

const measureOf = (word: string): Part | undefined => {
  if (word === 'a' || word === 'an') return { amount: 1, isArticle: true };
  if (UNIT_WORDS.has(word)) return { unit: UNIT_WORDS.get(word)! };
  return SIZE_WORDS.has(word) ? { size: SIZE_WORDS.get(word)! } : undefined;
};

/** "4 te luchi" are four; anywhere else "te" stands between two foods. */
const isCounter = (word: string, before = '') => word === 'te' && isNumberWord(before);

/** "4 xyz g biscuits": whoever makes them, they are biscuits. */
const isOfAnyMaker = ({ named }: Found) => named?.food.id === 'glucoseBiscuit';

/** "3 roti, no wait, I had 2 roti" */
const HESITATIONS = new Set([BREAK, 'wait', 'sorry', 'actually', 'i', 'mean', 'had', 'it', 'was']);

export const chunksOf = (text: string): Chunk[] => {
  const spelt = wordsIn(text).filter((word, at, all) => !JOINERS.has(word) && !isCounter(word, all[at - 1]));
  const words = spelt.map(hear);
  const chunks = [newChunk()];
  let together: string[] = [];
  let isUnknown = false;
  const endTogether = () => {
    const from = together.findIndex((word) => !EMPTY_WORDS.has(word));
    if (isUnknown) chunks.at(-1)!.unknown.push(together.slice(from).join(' '));
    together = [];
    isUnknown = false;
  };
  let at = 0;
  /** Goes on behind so many words, which belong to the chunk. */
  const take = (length: number) => {
    const taken = spelt.slice(at, at + length);
    chunks.at(-1)!.words.push(...taken);
    at += length;
    return taken;
  };
  while (at < words.length) {
    const word = spelt[at]!;
    const chunk = chunks.at(-1)!;
    const found = isQuarterOfWeight(spelt, at) ? undefined : foodAt(words, at);
    if (found) {
      const isMaker =
        !chunk.parts.some((part) => 'food' in part) && !together.some((each) => NOT_EATEN.has(each));
      if (isMaker && isOfAnyMaker(found)) isUnknown = false;
      together.push(...take(found.length));
      if (found.named) chunk.parts.push({ food: found.named });
      else isUnknown = true;
      continue;
    }
    if (word === BREAK || BREAKS.has(word)) {
      endTogether();
      chunks.push({ ...newChunk(), isBehindComma: word === BREAK });
      at += 1;
      continue;
    }
    if (word === 'no') {
      const next = spelt.findIndex((each, place) => place > at && !HESITATIONS.has(each));
      if (next > 0 && amountAt(spelt, next)) {
        endTogether();
        chunks.push({ ...newChunk(), isCorrection: true });
        at = next;
        continue;
      }
    }
    if (WITHOUT.has(word) || LESS.has(word)) {
      const omission = omissionAt(words, at);
      chunk.omissions.push(omission);
      take(omission.length);
      continue;
    }
    const counted = amountAt(spelt, at);
    if (counted && CALORIES.has(spelt[at + counted.length] ?? '')) {
      chunk.calories = (chunk.calories ?? 0) + counted.amount;
      at += counted.length + 1;
      continue;
    }
    const isLetter = word === 'g' && isUnknown;
    const measure = isLetter ? undefined : (measureOf(word) ?? (counted && { amount: counted.amount }));
    if (measure) {
      endTogether();
      // A full plate is a plate.
      const isFull = 'unit' in measure && measure.unit === 'whole' && UNIT_WORDS.has(spelt[at + 1] ?? '');
      if (!isFull) chunk.parts.push(measure);
    } else if (word === 'total') {
      chunk.isTotal = true;
      at += 1;
      continue;
    } else if (!EMPTY_WORDS.has(word) && !CALORIES.has(word)) {
      together.push(word);
      isUnknown = true;
    }
    take(measure && 'amount' in measure && counted ? counted.length : 1);
  }
  endTogether();
  return chunks;
};
