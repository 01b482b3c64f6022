import type { Asker } from '../../asker';

const MINUTES = /\b(\d+) ?(?:mins?|minutes?|minat|minit|m)\b/;
const HOURS = /\b(\d+(?:\.\d+)?) ?(?:hours?|hrs?|h|ghante?|ghanta)\b/;
const IN_WORDS: [RegExp, number][] = [
  [/\b(?:half an|half|aadha|aadhe|adha|adhe) (?:hour|hr|ghant[ae])\b/, 30],
  [/\b(?:an|one|ek) (?:hour|hr|ghant[ae])\b/, 60],
  [/\b(?:quarter of an hour|fifteen|pandrah|pandra) ?(?:min\w*)?\b/, 15],
  [/\b(?:twenty|bees|bis) (?:min\w*)\b/, 20],
  [/\b(?:thirty|tees|tis) (?:min\w*)\b/, 30],
  [/\b(?:ten|das|dus) (?:min\w*)\b/, 10],
  [/\b(?:five|paanch|panch) (?:min\w*)\b/, 5],
];

/** How long a question says that there is. */
export const minutesNamed = ({ question: { spelt } }: Asker) => {
  const minutes = spelt.match(MINUTES)?.[1];
  if (minutes) return Number(minutes);
  const hours = spelt.match(HOURS)?.[1];
  return hours ? Number(hours) * 60 : IN_WORDS.find(([words]) => words.test(spelt))?.[1];
};
