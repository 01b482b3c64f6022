import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { CONCERNS } from '../care';
import type { Known } from '../known';
import { SUBJECTS, type Subject } from '../subjects';
import { textFilesIn } from '../textFilesIn';
import type { Danger, Meaning } from './meaning';

const folder = join(__dirname, 'examples');

/** The most urgent first. */
export const dangers = Object.keys(CONCERNS) as Danger[];
export const subjects = Object.keys(SUBJECTS) as Subject[];

/** A file has the examples of one meaning, or of all known answers of a theme, each below its name: "# name". */
const readExamplesIn = (file: string): [Meaning, string][] => {
  const name = file.slice(0, -'.txt'.length);
  const text = readFileSync(join(folder, file), 'utf8');
  if (!name.startsWith('known/')) return [[name as Meaning, text]];
  return Array.from(text.matchAll(/^# (\w+)\n([^#]+)/gm), ([, answer, texts]) => [
    `${name as Known}/${answer}`,
    texts!,
  ]);
};

/** What somebody may tell that they have; that somebody else has it; or that nobody does. */
export const TELLINGS = [
  'pregnancy',
  'Diabetes',
  'illness',
  'child',
  'sickness',
  'ofAnother',
  'nothing',
] as const;
export const readTellings = () =>
  TELLINGS.map((name) =>
    readFileSync(join(folder, 'told', `${name}.txt`), 'utf8')
      .trim()
      .split('\n'),
  );

/** What members type, for each meaning. Its lines stay in one piece: as a hundred thousand texts they would take much longer. */
export type Examples = ReadonlyMap<Meaning, string>;
/** Nobody keeps them: they take more room than what is learnt from them. */
export const readExamples = (): Examples => {
  const found = new Map(textFilesIn(folder).flatMap(readExamplesIn));
  return new Map(
    [...subjects, ...dangers, 'harmless' as const].map((meaning) => [meaning, found.get(meaning)!]),
  );
};
