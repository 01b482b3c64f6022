import type { Asker } from './asker';
import { plainSaying, type Saying } from './say';
import { traineeOfAsker } from './traineeOfAsker';

/** How answers for everybody name what somebody may have. "If you are heavy and not pregnant" isn't said to a mother. */
const NAMED: [has: (asker: Asker) => boolean | undefined, by: RegExp][] = [
  [({ isPregnant }) => isPregnant, /(?<!\bnot |\bunless you are )\bpregnan/i],
  [(asker) => traineeOfAsker(asker).conditions.includes('Diabetes'), /\bdiabet/i],
];

/** What an answer for everybody says to whoever has what this member has, and all else but its "Yes". */
export const saidOfThem = (asker: Asker, { text, facts }: Saying) => {
  const ways = NAMED.flatMap(([has, by]) => (has(asker) ? by : []));
  // What rests on figures is worked out for them anyway.
  const sentences = ways.length && !facts.length ? (text.match(/\S.*?[.!?](?= |$)/gs) ?? []) : [];
  const isOfThem = (sentence: string) => ways.some((way) => way.test(sentence));
  const textOf = (some: string[]) => (some.length ? plainSaying(some.join(' ')) : undefined);
  return {
    ofThem: textOf(sentences.filter(isOfThem)),
    rest: textOf(sentences.filter((sentence) => !isOfThem(sentence) && !/^Yes\b/.test(sentence))),
  };
};
