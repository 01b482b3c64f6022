import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, relative, resolve } from 'node:path';
import { dangers, subjects } from './examples';
import type { Learnt } from './learn';
import { fromBytes } from './lists';

const folder = resolve(__dirname, '../../../dist-coach');

/** What learning rests on beside this folder, in which the examples are. */
const ELSEWHERE = ['../question.ts', '../../nutrition/estimate/sounds.ts'].map((name) =>
  join(__dirname, name),
);

const filesBelow = (path: string): string[] =>
  readdirSync(path, { withFileTypes: true }).flatMap((each) =>
    each.isDirectory() ? filesBelow(join(path, each.name)) : join(path, each.name),
  );

/** Its name tells from what it was learnt: another line among the examples, and it is another file. */
const fileNow = () => {
  const hash = createHash('sha256').update([...dangers, ...subjects].join());
  for (const source of [...filesBelow(__dirname).sort(), ...ELSEWHERE]) {
    hash.update(relative(__dirname, source)).update(readFileSync(source));
  }
  return join(folder, hash.digest('hex'));
};

let learnt: Learnt | undefined;

/** Read from its file, which is made where there is none yet. */
export const whatIsLearnt = () => {
  if (!learnt) {
    const file = fileNow();
    if (!existsSync(file)) {
      console.log('The AI coach learns from its examples, which takes up to half a minute …');
      const learning = ['--import', 'tsx', join(__dirname, 'learnAlone.ts'), file];
      execFileSync(process.execPath, learning, { cwd: __dirname });
    }
    learnt = fromBytes(readFileSync(file)) as Learnt;
  }
  return learnt;
};
