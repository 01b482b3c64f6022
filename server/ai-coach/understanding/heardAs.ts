import { groupBy } from '../../../src/lib/groupBy';
import { phoneticKey } from '../../../src/lib/phoneticKey';
import { editDistance } from './editDistance';

/** Rarer ones may be slips themselves. */
const FEWEST_TIMES = 3;
/** Of its letters so many may differ: "notifikeshan". */
const MOST_DIFFERENT = 0.5;

/** English and Hindi words by their consonants, as they sound: both "saikil" and "cycle" have s, k and l. */
const consonantsOf = (word: string) =>
  word
    .replace(/([a-z])\1+/g, '$1')
    .replace(/[st]ion/g, 'shn')
    .replace(/ght/g, 't')
    .replace(/ph/g, 'f')
    .replace(/ck/g, 'k')
    .replace(/x/g, 'ks')
    .replace(/c(?=[eiy])/g, 's')
    .replace(/c(?!h)|q/g, 'k')
    .replace(/w/g, 'v')
    .replace(/z/g, 'j')
    .replace(/n(?=[bp])/g, 'm')
    .replace(/(?<=[kgjtdbp])h/g, '')
    .replace(/(?!^)[aeiouy]/g, '')
    .replace(/^[aeiou]/, 'a');

/**
 * Gives what finds the word that members type for one that was spelt by its Hindi letters: "pahle" is "pehle", and "ofis" an
 * office. Whoever writes in these letters makes no slips of the thumb, so only what sounds alike is the same.
 */
export const hearingBy = (words: ReadonlyMap<string, number>, isKnown: (word: string) => boolean) => {
  const usual = [...words.keys()].filter((word) => words.get(word)! >= FEWEST_TIMES);
  const alike = groupBy(usual, consonantsOf);
  return (word: string) => {
    if ((words.get(word) ?? 0) >= FEWEST_TIMES || isKnown(word)) return word;
    const sound = phoneticKey(word);
    const [best] = (alike.get(consonantsOf(word)) ?? [])
      .map((other) => ({
        other,
        bySound: editDistance(sound, phoneticKey(other)),
        byLetter: editDistance(word, other),
        times: words.get(other)!,
      }))
      .sort(
        (one, next) => one.bySound - next.bySound || one.byLetter - next.byLetter || next.times - one.times,
      );
    const most = words.has(word) ? 0 : word.length * MOST_DIFFERENT;
    return best && best.bySound <= most ? best.other : word;
  };
};
