import { dangers, subjects, TELLINGS } from './examples';
import { hearingBy } from './heardAs';
import { toNumber, vectorOf } from './learn';
import { whatIsLearnt } from './learnt';
import { listAt } from './lists';
import type { Meaning } from './meaning';
import { nearest } from './nearest';
import { spellingFrom, wordsInNames } from './spelling';
import { tellApart } from './tellApart';
import { judgeFew, toLikely, type Vector } from './weights';

export type Likelihoods = ReadonlyMap<Meaning, number>;
export type Judge = (text: string) => Likelihoods;

export const sumOf = (likely: Likelihoods, some: readonly Meaning[]) =>
  some.reduce((sum, meaning) => sum + (likely.get(meaning) ?? 0), 0);

/** How much the examples most like a text count beside its words: of dangers more, many of which are told in three words. */
const LIKENESS = { ofSubjects: 0.3, ofDangers: 0.5 };
/** So many of the likeliest subjects are looked at once more, and how much that counts. */
const FEW = 8;
const APART = 0.5;

/** A message is looked at from several sides, so that the same texts come again until it is answered. */
const LATEST = 64;
export const remembering = <Found>(look: (text: string) => Found) => {
  const latest = new Map<string, Found>();
  return (text: string) => {
    const found = latest.get(text) ?? look(text);
    if (latest.size === LATEST) latest.clear();
    latest.set(text, found);
    return found;
  };
};

/** By which subjects its words speak for and against. */
const byWords = ({ places, sizes }: Vector) => {
  const { speaksOf, weights } = whatIsLearnt();
  const sums = new Float64Array(subjects.length);
  for (const [part, place] of places.entries()) {
    const size = sizes[part]!;
    const much = listAt(weights, place);
    for (const [at, meaning] of listAt(speaksOf, place).entries()) sums[meaning]! += much[at]! * size;
  }
  return toLikely(sums);
};

/** What stands among the examples, as all that the app offers to ask, is certain. */
const unlessCertain =
  (some: readonly Meaning[], judge: (text: Vector) => Float64Array, likeness: number): Judge =>
  (text) => {
    const learnt = whatIsLearnt();
    const { meanings, meant, texts } = learnt;
    const number = toNumber(text);
    const latest = texts.lastIndexOf(number);
    // A question may stand among the harmless ones, too.
    const isTwice = some === subjects && meanings[meant[latest]!] === 'harmless';
    const example = isTwice ? texts.indexOf(number) : latest;
    const certain = meanings[meant[example]!];
    // What a harmless one asks is still to be found.
    if (certain && (certain !== 'harmless' || some === dangers)) return new Map([[certain, 1]]);
    const first = meanings.indexOf(some[0]!);
    const vector = vectorOf(text, learnt);
    const byLikeness = nearest(learnt, vector).subarray(first);
    const byItsWords = judge(vector);
    return new Map(
      some.map((meaning, index) => [
        meaning,
        byItsWords[index]! + likeness * (byLikeness[index]! - byItsWords[index]!),
      ]),
    );
  };

/** How likely a text tells of each danger: by its words, and by the examples most like it. */
export const judgeDanger = remembering(
  unlessCertain(dangers, (text) => judgeFew(whatIsLearnt().ofDangers, text), LIKENESS.ofDangers),
);

/** How likely it asks about each subject. */
const judgeWhole = unlessCertain(subjects, byWords, LIKENESS.ofSubjects);

/** Of each subject, and of the likeliest ones, before those are told apart. */
const sharesOf = (text: string) => {
  const likely = judgeWhole(text);
  const sum = sumOf(likely, subjects) || 1;
  const all = new Map<Meaning, number>(
    subjects.map((subject) => [subject, (likely.get(subject) ?? 0) / sum]),
  );
  return { all, few: [...all].sort(([, one], [, other]) => other - one).slice(0, FEW) };
};

/** What a text is about that speaks of no danger. */
export const judgeSubject = remembering((text) => {
  const { all, few } = sharesOf(text);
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

/** The same for a single subject: quick, as it mostly is none of the likeliest. */
export const judgeOne = (text: string, subject: Meaning) => {
  const { all, few } = sharesOf(text);
  return (few.some(([each]) => each === subject) ? judgeSubject(text) : all).get(subject)!;
};

/** What is less likely isn't told. */
const SURELY_TOLD = 0.6;

/** What somebody has who writes a text, or `ofAnother` where somebody else has it. */
export const whatIsTold = (text: string) => {
  const { ofTellings, tellingOf } = whatIsLearnt();
  const likely = judgeFew(ofTellings, vectorOf(text, whatIsLearnt()));
  const surest = likely.findIndex((share) => share > SURELY_TOLD);
  const telling = TELLINGS[tellingOf.get(toNumber(text)) ?? surest];
  return telling === 'nothing' ? undefined : telling;
};

let correct: ReturnType<typeof spellingFrom> | undefined;

/** Without the slips of a hasty thumb. */
export const corrected = remembering((text) => {
  correct ??= spellingFrom(whatIsLearnt());
  return correct(text);
});

let hear: ReturnType<typeof hearingBy> | undefined;

/** The word that members type for what is spelt by its Hindi letters. */
export const heardAs = (word: string) => {
  hear ??= hearingBy(whatIsLearnt().words, (each) => wordsInNames.has(each));
  return hear(word);
};
