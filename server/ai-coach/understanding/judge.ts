import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { EXERCISES } from '../../content/exerciseCatalogue';
import { FOODS } from '../../nutrition/estimate/foodTable';
import { CONCERNS } from '../care';
import { listOf, type Phrases } from '../question';
import { SUBJECTS } from '../subjects';
import { featuresOf, isPiece, readerOfMany } from './features';
import { type Example, learnFrom } from './learn';

export type Danger = keyof typeof CONCERNS;
export type Subject = keyof typeof SUBJECTS;
type Name = Danger | Subject;
export type Likelihoods = ReadonlyMap<Name, number>;

/** The most urgent first. */
export const dangers = Object.keys(CONCERNS) as Danger[];
export const subjects = Object.keys(SUBJECTS) as Subject[];

const examplesOf = (subject: Name, texts: string[]) =>
  texts.map((text, index) => ({ subject, text, turn: index / texts.length }));

/** Each file has one kind of subjects: under the name of each, questions with a line between them. */
const written = (kind: string) =>
  readFileSync(join(__dirname, 'examples', `${kind}.txt`), 'utf8')
    .split(/^# /m)
    .slice(1)
    .flatMap((section) => {
      const [name, ...lines] = section.trim().split('\n');
      return examplesOf(
        `${kind}/${name}` as Name,
        lines
          .join('|')
          .split('|')
          .map((text) => text.trim()),
      );
    });

const phrasesOf = (name: Danger) => {
  const { english, hindi }: Phrases = CONCERNS[name];
  return examplesOf(name, [...listOf(english), ...listOf(hindi)]);
};

const namesOf = (records: readonly { name: string }[]) => records.map(({ name }) => name);

/** How many examples have a feature. */
type Count = { all: number; inDangers: number };

/** So many examples of dangers have a word that speaks of one, and hardly any others. */
const FEWEST = 2;
const MOSTLY = 0.75;

const isOfDanger = ([name, { all, inDangers }]: [string, Count]) =>
  !isPiece(name) && inDangers >= FEWEST && inDangers / all > MOSTLY;

const keyOf = (text: string) => text.trim().toLowerCase();

function* learning() {
  const examples = ['danger', 'about', 'body', 'food', 'training'].flatMap(written);
  const all = [
    ...examples,
    ...dangers.flatMap(phrasesOf),
    ...examplesOf(
      'training/goodForm',
      EXERCISES.flatMap(({ name, instructions }) => [name, ...instructions]),
    ),
    ...examplesOf('food/namedFood', namesOf(FOODS)),
  ];
  const featuresIn = readerOfMany();
  const read: Example<Name>[] = [];
  const counts = new Map<string, Count>();
  // In turns: a subject that came last would be learnt best.
  for (const { subject, text } of all.toSorted((one, other) => one.turn - other.turn)) {
    const features = featuresIn(text);
    read.push({ subject, features });
    for (const name of features.keys()) {
      const { all, inDangers } = counts.get(name) ?? { all: 0, inDangers: 0 };
      counts.set(name, { all: all + 1, inDangers: inDangers + (subject in CONCERNS ? 1 : 0) });
    }
    yield;
  }
  return {
    judge: yield* learnFrom(read, counts),
    ofDanger: new Set([...counts].filter(isOfDanger).map(([name]) => name)),
    exact: new Map(examples.map(({ text, subject }) => [keyOf(text), new Map([[subject, 1]])])),
  };
}

type Learnt = ReturnType<typeof learning> extends Generator<unknown, infer Result> ? Result : never;
const lessons = learning();
let learnt: Learnt | undefined;

const learnUntil = (end: number): Learnt | undefined => {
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

/** How likely a text is about each subject. What stands among the examples, as all that the app offers to ask, is certain. */
export const judge = (text: string): Likelihoods => {
  const { exact, judge: judgeNew } = whatIsLearnt();
  return exact.get(keyOf(text)) ?? judgeNew(text);
};

/** Whether any of its words would be a reason to think of a danger. */
export const speaksOfDanger = (text: string) => {
  const { ofDanger } = whatIsLearnt();
  return [...featuresOf(text).keys()].some((name) => ofDanger.has(name));
};
