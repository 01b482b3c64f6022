import { type Example, isDanger, type Meaning, readExamples, subjects } from './examples';
import { type Likelihoods, learnFrom } from './learn';
import { spellingFrom } from './spelling';

export type Judge = (text: string) => Likelihoods<Meaning>;
type TellApart = (text: string, few: readonly Meaning[]) => Likelihoods<Meaning>;
type Learnt = { judge: Judge; judgeWhole: Judge; tellApart: TellApart; corrected: (text: string) => string };

/** How much the examples most like a text count beside its words. */
const LIKENESS = 0.3;
/** So many of the likeliest subjects are looked at once more, and how much that counts. */
const FEW = 5;
const APART = 0.5;

const wordsIn = (text: string) =>
  text
    .toLowerCase()
    .match(/[\p{L}\p{M}\p{N}]+/gu)
    ?.join(' ') ?? '';

const textsOf = (examples: readonly Example[]) => examples.map(({ text }) => text);

function* learning(): Generator<undefined, Learnt> {
  const examples = readExamples();
  const { judge, nearest, tellApart } = yield* learnFrom<Meaning>(examples);
  const exact = new Map(examples.map(({ text, meaning }) => [wordsIn(text), new Map([[meaning, 1]])]));
  // What stands among the examples, as all that the app offers to ask, is certain.
  const ifNew =
    (judge: Judge): Judge =>
    (text) =>
      exact.get(wordsIn(text)) ?? judge(text);
  return {
    judge: ifNew(judge),
    judgeWhole: ifNew((text) => {
      const [byWords, byLikeness] = [judge(text), nearest(text)];
      return new Map(
        [...byWords].map(([meaning, likely]) => [
          meaning,
          likely + LIKENESS * (byLikeness.get(meaning)! - likely),
        ]),
      );
    }),
    tellApart,
    corrected: spellingFrom(textsOf(examples), textsOf(examples.filter(({ meaning }) => isDanger(meaning)))),
  };
}

const lessons = learning();
let learnt: Learnt | undefined;

const learnUntil = (end: number) => {
  while (!learnt && performance.now() < end) {
    const { done, value } = lessons.next();
    if (done) learnt = value;
  }
  return learnt;
};

const A_PIECE_MS = 10;

/** From the start of the server on, a little at a time: then no question has to wait for it. */
export const learnInPieces = () => {
  if (!learnUntil(performance.now() + A_PIECE_MS)) setImmediate(learnInPieces);
};

const whatIsLearnt = () => learnUntil(Number.POSITIVE_INFINITY)!;

/** How likely a text means each danger and each subject. */
export const judge: Judge = (text) => whatIsLearnt().judge(text);
/** The same for a whole message: by its words, and by the examples most like it. */
export const judgeWhole: Judge = (text) => whatIsLearnt().judgeWhole(text);

/** What a text is about that speaks of no danger. */
export const judgeSubject: Judge = (text) => {
  const likely = judgeWhole(text);
  const sum = subjects.reduce((all, subject) => all + (likely.get(subject) ?? 0), 0) || 1;
  const all = new Map<Meaning, number>(
    subjects.map((subject) => [subject, (likely.get(subject) ?? 0) / sum]),
  );
  const few = [...all].sort(([, one], [, other]) => other - one).slice(0, FEW);
  const apart = whatIsLearnt().tellApart(
    text,
    few.map(([subject]) => subject),
  );
  const weighed = few.map(([subject, share]) => [subject, share * apart.get(subject)! ** APART] as const);
  const before = few.reduce((total, [, share]) => total + share, 0);
  const after = weighed.reduce((total, [, share]) => total + share, 0) || 1;
  for (const [subject, share] of weighed) all.set(subject, (share / after) * before);
  return all;
};

/** Without the slips of a hasty thumb. */
export const corrected = (text: string) => whatIsLearnt().corrected(text);
