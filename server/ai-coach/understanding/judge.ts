import { type Meaning, readExamples } from './examples';
import { type Likelihoods, learnFrom } from './learn';
import { spellingFrom } from './spelling';

export type Judge = (text: string) => Likelihoods<Meaning>;
type Learnt = { judge: Judge; corrected: (text: string) => string };

function* learning(): Generator<undefined, Learnt> {
  const examples = readExamples();
  const judge = yield* learnFrom<Meaning>(examples);
  const exact = new Map(examples.map(({ text, meaning }) => [text.toLowerCase(), new Map([[meaning, 1]])]));
  return {
    // What stands among the examples, as all that the app offers to ask, is certain.
    judge: (text) => exact.get(text.trim().toLowerCase()) ?? judge(text),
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
/** Without the slips of a hasty thumb. */
export const corrected = (text: string) => whatIsLearnt().corrected(text);
