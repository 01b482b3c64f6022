import assert from 'node:assert/strict';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import { INJURIES } from '../../src/lib/account/assessmentOptions';

const folder = join(import.meta.dirname, 'known');
const files = readdirSync(folder, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.txt'))
  .map((file) => readFileSync(join(folder, file), 'utf8'));

const DEMANDS = ['Less food', 'Heart', ...INJURIES];
/** What no answer says that suits everybody. */
const SPEAKS_OF: [demand: string, words: RegExp][] = [
  [
    'Less food',
    /\beat (?:only )?(?:a little |still )?less\b|\bless food\b|\bkilos? a week\b|\b(?:keto|calorie deficit)\b/i,
  ],
  [
    'Heart',
    /\bsprints?\b|\ball out\b|\bas hard as you can\b|\b(?:run|ride) hard\b|\bfast pieces\b|\blast two hard\b/i,
  ],
];

test('what an answer asks of a body stands in brackets before it', () => {
  const answers = files.flatMap((text) => [...text.matchAll(/^(\w+)(?: \[(.+?)\])?: (.+)$/gm)]);
  assert.equal(answers.length, files.join('').trim().split('\n').length);
  const wrong = answers.flatMap(([, name, brackets, text]) => {
    const demands = brackets?.split(', ') ?? [];
    return [
      ...demands.filter((demand) => !DEMANDS.includes(demand)),
      ...SPEAKS_OF.flatMap(([demand, words]) =>
        words.test(text!) && !demands.includes(demand) ? demand : [],
      ),
    ].map((demand) => `${name}: ${demand}`);
  });
  assert.deepEqual(wrong, []);
});

const textsIn = (texts: object): string[] =>
  Object.values(texts).flatMap((text) => (typeof text === 'string' ? text : textsIn(text)));

/** Without what stands in brackets after it. */
const nameOf = (text: string) => text.replace(/ \([^)]*\)$/, '');

test('what members are told to tap is written as it stands in the app', () => {
  const catalogue = join(import.meta.dirname, '../../src/i18n/catalogues/en.json');
  // The last one is the phone's.
  const names = new Set([...textsIn(JSON.parse(readFileSync(catalogue, 'utf8'))).map(nameOf), 'Widgets']);
  const unknown = files
    .flatMap((text) => [...text.matchAll(/\b(?:open|tap|then|switch|under) "([A-Z][^"]+)"/g)])
    .flatMap(([, name]) => (names.has(name!) ? [] : name));
  assert.deepEqual(unknown, []);
});
