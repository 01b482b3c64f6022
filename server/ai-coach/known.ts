import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { notTolerated, withoutUnsafe } from './answers/food/namedFood';
import type { Answer } from './asker';
import { type Demand, unlessTooMuch, withoutStrain } from './demands';
import { plain } from './say';

/**
 * What is the same for everybody needs no code: a line in `known/` with its name and its answer, in the file of its theme. What it
 * asks of a body stands in brackets between them, and holds it back from those whom it could harm.
 */
export type Known = `known/${string}`;

const folder = join(__dirname, 'known');

const answerWith = (theme: string, text: string): Answer => {
  const known = plain(text);
  return theme.startsWith('food/')
    ? (asker) => notTolerated(asker) ?? withoutUnsafe(asker, known)
    : (asker) => withoutUnsafe(asker, withoutStrain(asker, known));
};

const answersIn = (file: string): [Known, Answer][] => {
  const theme = file.slice(0, -'.txt'.length);
  return Array.from(
    readFileSync(join(folder, file), 'utf8').matchAll(/^(\w+)(?: \[(.+?)\])?: (.+)$/gm),
    ([, name, demands, text]) => [
      `known/${theme}/${name}`,
      unlessTooMuch((demands?.split(', ') ?? []) as Demand[], answerWith(theme, text!)),
    ],
  );
};

export const KNOWN: Record<Known, Answer> = Object.fromEntries(
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.txt'))
    .sort()
    .flatMap(answersIn),
);
