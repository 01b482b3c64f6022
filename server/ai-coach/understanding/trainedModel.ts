import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { basename, dirname, extname, join, resolve } from 'node:path';
import { readExamples, readTellings } from './examples';
import type { TrainedModel } from './learn';
import { fromBytes } from './lists';

const FOLDER = resolve(__dirname, '../../../dist-coach');

const isFile = (path: string) => statSync(path, { throwIfNoEntry: false })?.isFile();

/** A file and all that it names, in whatever folder: the code that it imports, but for types, and the lists that it reads. */
const withNamed = (file: string, found = new Set<string>()) => {
  if (found.has(file)) return found;
  found.add(file);
  const code = readFileSync(file, 'utf8').replace(/^import type [^;]+;/gm, '');
  // Only what may be a path: Windows would look for a pattern such as '\\b(\\d+)' on another computer.
  for (const [, name] of code.matchAll(/'([\w./-]+)'/g)) {
    const named = [name!, `${name}.ts`].map((each) => resolve(dirname(file), each)).find(isFile);
    if (named) withNamed(named, found);
  }
  return found;
};

/** Its name tells by which code and from which examples it was learnt: with another line among them it is another file. */
const fileNow = () => {
  const hash = createHash('sha256');
  for (const file of withNamed(join(__dirname, 'learn.ts'))) hash.update(readFileSync(file));
  for (const [meaning, lines] of readExamples()) hash.update(`# ${meaning}\n${lines}`);
  for (const lines of readTellings()) hash.update(`#\n${lines.join('\n')}`);
  return join(FOLDER, hash.digest('hex'));
};

const read = (file: string) => {
  try {
    return fromBytes(readFileSync(file)) as TrainedModel;
  } catch {
    // It isn't there, or not whole: a copy may have been cut short.
    return undefined;
  }
};

const learn = () => {
  console.log('The AI coach learns from its examples, which takes half a minute to a minute …');
  return execFileSync(process.execPath, ['--import', 'tsx', join(__dirname, 'learnAlone.ts')], {
    cwd: __dirname,
    maxBuffer: Number.POSITIVE_INFINITY,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
};

/** What is being written has an ending. After an hour nobody is at it any more. */
const AN_HOUR = 60 * 60 * 1000;
const isLeftOver = (file: string) => !extname(file) || statSync(file).mtimeMs < Date.now() - AN_HOUR;

const keep = (file: string, bytes: Buffer) => {
  const fresh = `${file}.${process.pid}`;
  try {
    mkdirSync(FOLDER, { recursive: true });
    // Whole and at once: another server may be starting, too.
    writeFileSync(fresh, bytes, { flush: true });
    renameSync(fresh, file);
    const others = readdirSync(FOLDER).filter((name) => name !== basename(file));
    for (const other of others.map((name) => join(FOLDER, name)).filter(isLeftOver)) {
      rmSync(other, { force: true });
    }
  } catch (error) {
    console.warn(`The AI coach will have to learn again at the next start: ${(error as Error).message}`);
  }
};

let model: TrainedModel | undefined;

/** Trained only once: the model is kept in a file, also for the next start. */
export const loadTrainedModel = () => {
  if (model) return model;
  const file = fileNow();
  model = read(file);
  if (!model) {
    const bytes = learn();
    keep(file, bytes);
    model = fromBytes(bytes) as TrainedModel;
  }
  return model;
};
