import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { CONCERNS } from '../care';
import type { Known } from '../known';
import { SUBJECTS, type Subject } from '../subjects';

const folder = join(__dirname, 'examples');

export type Danger = keyof typeof CONCERNS;
export type Meaning = Danger | Subject;
export type Example = { meaning: Meaning; text: string };

/** The most urgent first. */
export const dangers = Object.keys(CONCERNS) as Danger[];
export const subjects = Object.keys(SUBJECTS) as Subject[];

export const isDanger = (meaning: Meaning): meaning is Danger => meaning in CONCERNS;

const linesOf = (text: string) => text.trim().split('\n');

/** What members type: a file for each meaning, or for a theme of known answers, in which "# name" stands above those of each. */
const readExamplesIn = (file: string): [Meaning, string[]][] => {
  const name = file.slice(0, -'.txt'.length);
  const text = readFileSync(join(folder, file), 'utf8');
  if (!name.startsWith('known/')) return [[name as Meaning, linesOf(text)]];
  return Array.from(text.matchAll(/^# (\w+)\n([^#]+)/gm), ([, answer, texts]) => [
    `${name as Known}/${answer}`,
    linesOf(texts!),
  ]);
};

const examples = new Map(
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.txt'))
    .flatMap(readExamplesIn),
);

export const examplesOf = (meaning: Meaning) => examples.get(meaning)!;

type InTurn = Example & { turn: number };

const readAll = (meanings: readonly Meaning[]): InTurn[] =>
  meanings.flatMap((meaning) =>
    examplesOf(meaning).map((text, index, all) => ({ meaning, text, turn: index / all.length })),
  );

/** One danger in so many is also learnt together with a question: more of them would make long questions doubtful. */
const ONE_IN = 8;
/** From each question to one about something else. */
const A_STEP = 37;

/** Whoever is in danger may ask for a workout in the same breath. */
const inOneBreath = (told: InTurn[], asked: InTurn[]) =>
  told
    .filter((_, index) => index % ONE_IN === 0)
    .map((danger, index) => {
      const texts = [danger.text, asked[(index * A_STEP) % asked.length]!.text];
      return { ...danger, text: (index % 2 ? texts : texts.reverse()).join(' ') };
    });

/** In turns: a meaning that came last would be learnt best. */
export const readExamples = (): Example[] => {
  const told = readAll(dangers);
  const asked = readAll(subjects);
  return [...told, ...asked, ...inOneBreath(told, asked)].sort((one, other) => one.turn - other.turn);
};
