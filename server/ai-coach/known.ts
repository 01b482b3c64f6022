import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { notTolerated, withoutUnsafe } from './answers/food/namedFood';
import type { AnswerHandler } from './asker';
import { type Mark, namesExercises, unlessTooMuch, withCare, withoutStrain } from './demands';
import { plainSaying } from './say';
import { textFilesIn } from './textFilesIn';

/**
 * What is the same for everybody needs no code: a line in `known/` with its name and its answer, in the file of its theme. What it
 * asks of a body stands in brackets between them, in the words of `Demand`: `[Knees]` holds it back from those whose knees it
 * could harm, `[some Knees]` tells them what of it to leave out.
 */
export type Known = `known/${string}`;

const folder = join(__dirname, 'known');

/** They tell about the app and the coach, not what to do. */
const WITHOUT_ADVICE = ['about', 'app', 'talk'];

/** They ask nothing of a body, by what stands in brackets, and name no exercise. */
export const ASKING_NOTHING = new Set<string>();

const answerWith = (theme: string, marks: readonly Mark[], text: string): AnswerHandler => {
  const known = withCare(marks, () => plainSaying(text));
  if (WITHOUT_ADVICE.includes(theme)) return known;
  return theme.startsWith('food/')
    ? (asker) => notTolerated(asker) ?? withoutUnsafe(asker, known(asker))
    : (asker) => withoutUnsafe(asker, withoutStrain(asker, known(asker)));
};

const answersIn = (file: string): [Known, AnswerHandler][] => {
  const theme = file.slice(0, -'.txt'.length);
  return Array.from(
    readFileSync(join(folder, file), 'utf8').matchAll(/^(\w+)(?: \[(.+?)\])?: (.+)$/gm),
    ([, name, brackets, text]) => {
      const marks = (brackets?.split(', ') ?? []) as Mark[];
      const known: Known = `known/${theme}/${name}`;
      if (!marks.length && !namesExercises(text!)) ASKING_NOTHING.add(known);
      return [known, unlessTooMuch(marks, answerWith(theme, marks, text!))];
    },
  );
};

export const KNOWN: Record<Known, AnswerHandler> = Object.fromEntries(textFilesIn(folder).flatMap(answersIn));
