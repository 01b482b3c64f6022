import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { CONCERNS } from '../care';
import { SUBJECTS } from '../subjects';

export type Danger = keyof typeof CONCERNS;
export type Subject = keyof typeof SUBJECTS;
export type Meaning = Danger | Subject;
export type Example = { meaning: Meaning; text: string };

/** The most urgent first. */
export const dangers = Object.keys(CONCERNS) as Danger[];
export const subjects = Object.keys(SUBJECTS) as Subject[];

/** What members type, a file for each meaning. */
const examplesOf = (meaning: Meaning) =>
  readFileSync(join(__dirname, 'examples', `${meaning}.txt`), 'utf8')
    .trim()
    .split('\n');

/** In turns: a meaning that came last would be learnt best. */
export const readExamples = (): Example[] =>
  [...dangers, ...subjects]
    .flatMap((meaning) =>
      examplesOf(meaning).map((text, index, all) => ({ meaning, text, turn: index / all.length })),
    )
    .sort((one, other) => one.turn - other.turn);
