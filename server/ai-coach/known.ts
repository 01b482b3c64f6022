import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { notTolerated, withoutUnsafe } from './answers/food/namedFood';
import type { Answer } from './asker';
import { plain } from './say';

/** What is the same for everybody needs no code: its answer stands above its examples, with an empty line between. */
export type Known = `known/${string}`;

const folder = join(__dirname, 'understanding/examples/known');

const answerIn = (file: string): Answer => {
  const [answer] = readFileSync(join(folder, file), 'utf8').split('\n\n');
  const known = plain(answer!);
  return file.startsWith('food/')
    ? (asker) => notTolerated(asker) ?? withoutUnsafe(asker, known)
    : (asker) => withoutUnsafe(asker, known);
};

export const KNOWN: Record<Known, Answer> = Object.fromEntries(
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.txt'))
    .sort()
    .map((file) => [`known/${file.slice(0, -'.txt'.length)}`, answerIn(file)]),
);
