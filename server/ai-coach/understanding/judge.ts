import { dangers, subjects, TELLINGS } from './examples';
import { hashText } from './hashText';
import { hearingBy } from './heardAs';
import { featureVectorOf } from './learn';
import { listAt } from './lists';
import type { Meaning } from './meaning';
import { nearest } from './nearest';
import { spellingFrom, wordsInNames } from './spelling';
import { tellApart } from './tellApart';
import { loadTrainedModel } from './trainedModel';
import { judgeFew, toLikely, type Vector } from './weights';

export type Likelihoods = ReadonlyMap<Meaning, number>;

export const sumOf = (likely: Likelihoods, some: readonly Meaning[]) =>
  some.reduce((sum, meaning) => sum + (likely.get(meaning) ?? 0), 0);

/** How much the examples most like a text count beside its words: of dangers more, many of which are told in three words. */
const LIKENESS = { ofSubjects: 0.3, ofDangers: 0.5 };
/** So many of the likeliest subjects are looked at once more, and how much that counts. */
const FEW = 8;
const APART = 0.5;

/** A message is looked at from several sides, so that the same texts come again until it is answered. */
const LATEST = 64;
export const memoizeLatest = <Found>(look: (text: string) => Found) => {
  const latest = new Map<string, Found>();
  return (text: string) => {
    const found = latest.get(text) ?? look(text);
    if (latest.size === LATEST) latest.clear();
    latest.set(text, found);
    return found;
  };
};

/** How likely its words speak of each subject. */
const subjectsByWords = ({ places, sizes }: Vector) => {
  const { speaksOf, weights } = loadTrainedModel();
  const sums = new Float64Array(subjects.length);
  for (const [part, place] of places.entries()) {
    const size = sizes[part]!;
    const much = listAt(weights, place);
    for (const [at, meaning] of listAt(speaksOf, place).entries()) sums[meaning]! += much[at]! * size;
  }
  return toLikely(sums);
};

/** What a text means that stands among the examples. A question may also stand among the harmless ones. */
const meaningsOf = (text: string) => {
  const { meanings, meant, texts } = loadTrainedModel();
  const number = hashText(text);
  return [texts.lastIndexOf(number), texts.indexOf(number)].flatMap((at) => meanings[meant[at]!] ?? []);
};

/** How likely a text means each of them: by its words, of which `likely` tells, and by the examples most like it. */
const withLikeness = (
  some: readonly Meaning[],
  text: Vector,
  likely: Float64Array,
  likeness: number,
): Likelihoods => {
  const model = loadTrainedModel();
  const alike = nearest(model, text).subarray(model.meanings.indexOf(some[0]!));
  return new Map(some.map((meaning, at) => [meaning, likely[at]! + likeness * (alike[at]! - likely[at]!)]));
};

/** How likely a text tells of each danger. What stands among the examples is certain. */
export const dangerLikelihoods = memoizeLatest((text): Likelihoods => {
  const [certain] = meaningsOf(text);
  if (certain) return new Map([[certain, 1]]);
  const vector = featureVectorOf(text, loadTrainedModel());
  return withLikeness(dangers, vector, judgeFew(loadTrainedModel().ofDangers, vector), LIKENESS.ofDangers);
});

/** How likely it asks about each subject. What a harmless example asks is still to be found. */
const judgeWhole = (text: string): Likelihoods => {
  const certain = meaningsOf(text).find((meaning) => meaning !== 'harmless');
  if (certain) return new Map([[certain, 1]]);
  const vector = featureVectorOf(text, loadTrainedModel());
  return withLikeness(subjects, vector, subjectsByWords(vector), LIKENESS.ofSubjects);
};

/** Of each subject, and of the likeliest ones, before those are told apart. */
const sharesOf = (text: string) => {
  const likely = judgeWhole(text);
  const sum = sumOf(likely, subjects) || 1;
  const all = new Map<Meaning, number>(
    subjects.map((subject) => [subject, (likely.get(subject) ?? 0) / sum]),
  );
  return { all, few: [...all].sort(([, one], [, other]) => other - one).slice(0, FEW) };
};

/** How likely a text that speaks of no danger is about each subject. */
export const subjectLikelihoods = memoizeLatest((text) => {
  const { all, few } = sharesOf(text);
  const model = loadTrainedModel();
  const apart = tellApart(
    model,
    featureVectorOf(text, model),
    few.map(([subject]) => model.meanings.indexOf(subject)),
  );
  const weighed = few.map(([subject, share], index) => [subject, share * apart[index]! ** APART] as const);
  const before = few.reduce((total, [, share]) => total + share, 0);
  const after = weighed.reduce((total, [, share]) => total + share, 0) || 1;
  for (const [subject, share] of weighed) all.set(subject, (share / after) * before);
  return all;
});

/** The same for a single subject: quick, as it mostly is none of the likeliest. */
export const subjectLikelihood = (text: string, subject: Meaning) => {
  const { all, few } = sharesOf(text);
  return (few.some(([each]) => each === subject) ? subjectLikelihoods(text) : all).get(subject)!;
};

/** What is less likely isn't told. */
const SURELY_TOLD = 0.6;

/** What somebody has who writes a text, or `ofAnother` where somebody else has it. */
export const detectCondition = (text: string) => {
  const { ofTellings, tellingOf } = loadTrainedModel();
  const likely = judgeFew(ofTellings, featureVectorOf(text, loadTrainedModel()));
  const surest = likely.findIndex((share) => share > SURELY_TOLD);
  const telling = TELLINGS[tellingOf.get(hashText(text)) ?? surest];
  return telling === 'nothing' ? undefined : telling;
};

let correct: ReturnType<typeof spellingFrom> | undefined;

/** Puts right the slips of a hasty thumb. */
export const correctSpelling = memoizeLatest((text) => {
  correct ??= spellingFrom(loadTrainedModel());
  return correct(text);
});

let hear: ReturnType<typeof hearingBy> | undefined;

/** The word that members type for what is spelt by its Hindi letters. */
export const heardAs = (word: string) => {
  hear ??= hearingBy(loadTrainedModel().words, (each) => wordsInNames.has(each));
  return hear(word);
};
