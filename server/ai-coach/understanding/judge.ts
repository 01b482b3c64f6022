import { type Danger, type Meaning, readExamples, type Subject } from './examples';
import { type Likelihoods, learnFrom } from './learn';

export type Judge = (text: string) => Likelihoods<Meaning>;

const keyOf = (text: string) => text.trim().toLowerCase();

function* learning(): Generator<undefined, Judge> {
  const examples = readExamples();
  const judgeNew = yield* learnFrom<Danger | Subject>(examples);
  const exact = new Map(examples.map(({ text, meaning }) => [keyOf(text), new Map([[meaning, 1]])]));
  // What stands among the examples, as all that the app offers to ask, is certain.
  return (text) => exact.get(keyOf(text)) ?? judgeNew(text);
}

const lessons = learning();
let learnt: Judge | undefined;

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

/** How likely a text means each danger and each subject. */
export const judge: Judge = (text) => learnUntil(Number.POSITIVE_INFINITY)!(text);
