import { subjects } from './examples';
import { hearingBy } from './heardAs';
import { toNumber, vectorOf } from './learn';
import { whatIsLearnt } from './learnt';
import { listAt } from './lists';
import type { Meaning } from './meaning';
import { nearest } from './nearest';
import { spellingFrom, wordsInNames } from './spelling';
import { tellApart } from './tellApart';
import { toLikely, type Vector } from './weights';

export type Likelihoods = ReadonlyMap<Meaning, number>;
export type Judge = (text: string) => Likelihoods;

export const sumOf = (likely: Likelihoods, some: readonly Meaning[]) =>
  some.reduce((sum, meaning) => sum + (likely.get(meaning) ?? 0), 0);

/** How much the examples most like a text count beside its words. */
const LIKENESS = 0.3;
/** So many of the likeliest subjects are looked at once more, and how much that counts. */
const FEW = 8;
const APART = 0.5;

/** A message is looked at from several sides, so that the same texts come again until it is answered. */
const LATEST = 32;
const remembering = (judge: Judge): Judge => {
  const latest = new Map<string, Likelihoods>();
  return (text) => {
    const likely = latest.get(text) ?? judge(text);
    if (latest.size === LATEST) latest.clear();
    latest.set(text, likely);
    return likely;
  };
};

/** By which meanings its words speak for and against. */
const byWords = ({ places, sizes }: Vector) => {
  const { meanings, speaksOf, weights } = whatIsLearnt();
  const sums = new Float64Array(meanings.length);
  for (const [part, place] of places.entries()) {
    const size = sizes[part]!;
    const much = listAt(weights, place);
    for (const [at, meaning] of listAt(speaksOf, place).entries()) sums[meaning]! += much[at]! * size;
  }
  return toLikely(sums);
};

/** What stands among the examples, as all that the app offers to ask, is certain. */
const unlessCertain =
  (judge: (text: Vector) => Float64Array): Judge =>
  (text) => {
    const learnt = whatIsLearnt();
    const { meanings, meant, texts } = learnt;
    const example = texts.lastIndexOf(toNumber(text));
    if (example >= 0) return new Map([[meanings[meant[example]!]!, 1]]);
    const likely = judge(vectorOf(text, learnt));
    return new Map(meanings.map((meaning, index) => [meaning, likely[index]!]));
  };

/** How likely a text means each danger and each subject. */
export const judge = unlessCertain(byWords);
/** The same for a whole message: by its words, and by the examples most like it. */
export const judgeWhole = remembering(
  unlessCertain((text) => {
    const byLikeness = nearest(whatIsLearnt(), text);
    return byWords(text).map((likely, meaning) => likely + LIKENESS * (byLikeness[meaning]! - likely));
  }),
);

/** What a text is about that speaks of no danger. */
export const judgeSubject = remembering((text) => {
  const likely = judgeWhole(text);
  const sum = sumOf(likely, subjects) || 1;
  const all = new Map<Meaning, number>(
    subjects.map((subject) => [subject, (likely.get(subject) ?? 0) / sum]),
  );
  const few = [...all].sort(([, one], [, other]) => other - one).slice(0, FEW);
  const learnt = whatIsLearnt();
  const apart = tellApart(
    learnt,
    vectorOf(text, learnt),
    few.map(([subject]) => learnt.meanings.indexOf(subject)),
  );
  const weighed = few.map(([subject, share], index) => [subject, share * apart[index]! ** APART] as const);
  const before = few.reduce((total, [, share]) => total + share, 0);
  const after = weighed.reduce((total, [, share]) => total + share, 0) || 1;
  for (const [subject, share] of weighed) all.set(subject, (share / after) * before);
  return all;
});

let correct: ReturnType<typeof spellingFrom> | undefined;

/** Without the slips of a hasty thumb. */
export const corrected = (text: string) => {
  correct ??= spellingFrom(whatIsLearnt());
  return correct(text);
};

let hear: ReturnType<typeof hearingBy> | undefined;

/** The word that members type for what is spelt by its Hindi letters. */
export const heardAs = (word: string) => {
  hear ??= hearingBy(whatIsLearnt().words, (each) => wordsInNames.has(each));
  return hear(word);
};
