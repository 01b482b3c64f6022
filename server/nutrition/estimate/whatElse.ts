import { phoneticKey } from '../../../src/lib/phoneticKey';
import { formatList } from '../../frame/formatList';
import { findFood, hear, NAMES } from './foodNames';

const inQuotes = (names: string[]) => formatList(names.map((name) => `“${name}”`));

const pairsOf = (text: string) => new Set(Array.from(text.slice(1), (letter, at) => text[at]! + letter));

type Name = { name: string; pairs: Set<string> };

/** By their first letter, which people seldom miss. */
let names: Map<string, Name[]> | undefined;

const namesByLetter = () => {
  const byLetter = new Map<string, Name[]>();
  for (const name of NAMES.map((each) => each.toLowerCase())) {
    const sound = phoneticKey(name);
    const alike = byLetter.get(sound[0]!) ?? [];
    alike.push({ name, pairs: pairsOf(sound) });
    byLetter.set(sound[0]!, alike);
  }
  return byLetter;
};

const LEAST_ALIKE = 0.7;

/** The food whose name shares most with it, if there is one like it. */
const nearest = (text: string) => {
  names ??= namesByLetter();
  const sound = phoneticKey(text.toLowerCase());
  const typed = pairsOf(sound);
  let best = { name: '', share: LEAST_ALIKE };
  for (const { name, pairs } of names.get(sound[0]!) ?? []) {
    let shared = 0;
    for (const pair of typed) if (pairs.has(pair)) shared += 1;
    const share = (2 * shared) / (typed.size + pairs.size);
    if (share > best.share) best = { name, share };
  }
  return best.name || undefined;
};

/** A dish without its unknown sort: "mutton samosa" is at least a samosa. */
const plainFormOf = (name: string) => {
  const words = name.split(' ');
  for (let from = 1; from < words.length; from += 1) {
    const plain = words.slice(from);
    if (findFood(plain.map(hear))) return plain.join(' ');
  }
  return undefined;
};

const MOST_NAMED = 3;

const IN_OTHER_LETTERS = /(?!\p{Script=Latin})\p{L}/u;

/** Says which food isn't known, and what can be typed instead. */
export const whatElse = (unknown: string[]) => {
  if (unknown.some((name) => IN_OTHER_LETTERS.test(name)))
    return 'Write it in English letters, such as “2 roti and 1 katori dal”.';
  const names = unknown.slice(0, MOST_NAMED).map((name) => name.slice(0, 60));
  const instead = names.flatMap((name) => plainFormOf(name) ?? nearest(name) ?? []);
  const advice = instead.length
    ? `Try ${inQuotes([...new Set(instead)])} if that is close`
    : 'Try another name for it, or say what was in it, such as “rice and fish curry”';
  return `We don't know ${inQuotes(names)} yet. ${advice}, or enter the numbers yourself.`;
};
