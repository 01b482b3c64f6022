import { type Meaning, readExamples, subjects } from './examples';
import { type Likelihoods, learnFrom } from './learn';
import { spellingFrom } from './spelling';

export type Judge = (text: string) => Likelihoods<Meaning>;
type Learnt = { judge: Judge; judgeWhole: Judge; corrected: (text: string) => string };

const wordsIn = (text: string) =>
  text
    .toLowerCase()
    .match(/[\p{L}\p{M}\p{N}]+/gu)
    ?.join(' ') ?? '';

function* learning(): Generator<undefined, Learnt> {
  const examples = readExamples();
  const { judge, nearest } = yield* learnFrom<Meaning>(examples);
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
        [...byWords].map(([meaning, likely]) => [meaning, (likely + byLikeness.get(meaning)!) / 2]),
      );
    }),
    corrected: spellingFrom(examples.map(({ text }) => text)),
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
  return new Map(subjects.map((subject) => [subject, (likely.get(subject) ?? 0) / sum]));
};
/** Without the slips of a hasty thumb. */
export const corrected = (text: string) => whatIsLearnt().corrected(text);
