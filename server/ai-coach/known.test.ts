import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import { INJURIES } from '../../src/lib/account/assessmentOptions';
import { textFilesIn } from './textFilesIn';

const folder = join(import.meta.dirname, 'known');
const files = textFilesIn(folder).map((file) => readFileSync(join(folder, file), 'utf8'));

const DEMANDS = [...INJURIES, 'Heart', 'Running', 'Less food', 'Much water', 'Grown body', 'Harmless sign'];

/** How one says it in most words. What an exercise strains is looked up for each that an answer names. */
const SPEAKS_OF: Record<string, RegExp> = {
  'Less food':
    /\blos(?:e|ing) (?:[\w'-]+ ){0,3}(?:weight|fat|kilos?)\b|\beat(?:ing)? (?:[\w'-]+ ){0,2}less\b|\b(?:less|fewer|smaller|half) (?:[\w'-]+ )?(?:food|rotis?|rice|grain|portions?)\b|\b(?:kilos?|calories|rotis?|food) (?:less|fewer)\b|\bkilos? a (?:week|month)\b|\b(?:intermittent|on a|before you) fast|\b(?:a|no) diet\b|\bketo\b|\bdeficit\b|\bskip (?:a )?(?:meals?|breakfast|dinner)\b/i,
  Heart:
    /\b(?:run|jog|sprint|ride|swim|climb|pedal)(?: [\w'-]+){0,2} (?:minutes?|metres?|kilometres?|times|hard|fast(?:er)?|uphill)\b|\b(?:long|easy|slow|fast|weekly) (?:run|ride)s?\b|\bmarathons?\b|\bsprint(?:s|ing)?\b|\bjumps\b|\ball out\b|\bas (?:hard|fast|high) as you can\b|\bhard (?:set|run)s?\b|\badd (?:[\w'-]+ ){0,2}weight\b|\bheavy (?:set|lift)s?\b|\brepetitions (?:are )?hard\b/i,
};
const ADVISES_AGAINST = /\b(?:don't|no|not|never|leave out|see a doctor)\b/i;
/** Whoever runs is stopped as well, and whom a harmless sign may harm is told no more. */
const HOLDS_FOR_HEART = ['Heart', 'Running', 'Harmless sign'];

const demandedBy = (text: string) =>
  Object.keys(SPEAKS_OF).filter((demand) =>
    text
      .split(/[.:;?!] /)
      .some((sentence) => SPEAKS_OF[demand]!.test(sentence) && !ADVISES_AGAINST.test(sentence)),
  );

/** They speak of it, but ask it of nobody. */
const ONLY_SPEAK_OF_IT = new Set(
  `sweeteners moreProteinInADish treats cholesterolTest remediesForSugar badBreath breasts looseSkin whyMeasure physicalTest
  toiletOnRuns twinExercises adjustMachine musicInThePool kneeArthritis otherMachine sameMuscleDaily exerciseBeforeBed sameHours
  theBurn wombAndExercise gymWords whyRepeats programs`.split(/\s+/),
);

test('what an answer asks of a body stands in brackets before it', () => {
  const answers = files.flatMap((text) => [...text.matchAll(/^(\w+)(?: \[(.+?)\])?: (.+)$/gm)]);
  assert.equal(answers.length, files.join('').trim().split('\n').length);
  const wrong = answers.flatMap(([, name, brackets, text]) => {
    const marks = brackets?.split(', ').map((mark) => mark.replace(/^some /, '')) ?? [];
    const isMarked = (demand: string) =>
      (demand === 'Heart' ? HOLDS_FOR_HEART : [demand]).some((mark) => marks.includes(mark));
    return [
      ...marks.filter((mark) => !DEMANDS.includes(mark)),
      ...(ONLY_SPEAK_OF_IT.has(name!) ? [] : demandedBy(text!).filter((demand) => !isMarked(demand))),
    ].map((demand) => `${name}: ${demand}`);
  });
  assert.deepEqual(wrong, []);
});

test('an answer that somebody adds is heard to ask for effort or less food', () => {
  for (const [text, ...demands] of [
    ['Have soup at night, and two rotis less by day.', 'Less food'],
    ['On weekdays skip breakfast: it takes off the last kilos.', 'Less food'],
    ['Losing the last five kilos is hardest.', 'Less food'],
    ['Row as hard as you can for a minute, and rest for two.', 'Heart'],
    ['Climb the stairs ten times, and then run uphill. So you lose some belly fat.', 'Less food', 'Heart'],
    ["Drink a glass of water, and don't skip breakfast."],
    ['Walk to work, and leave out sprints and jumps.'],
  ] as const) {
    assert.deepEqual(demandedBy(text), demands, text);
  }
});

const textsIn = (texts: object): string[] =>
  Object.values(texts).flatMap((text) => (typeof text === 'string' ? text : textsIn(text)));

/** Without what stands in brackets or behind a dash after it. */
const nameOf = (text: string) => text.replace(/ \([^)]*\)$| - .*$/, '');
/** They are the phone's. */
const OUTSIDE = ['Widgets', 'text-to-speech'];

test('what members are told to tap is written as it stands in the app', () => {
  const catalogue = JSON.parse(
    readFileSync(join(import.meta.dirname, '../../src/i18n/catalogues/en.json'), 'utf8'),
  );
  const names = new Set([...textsIn(catalogue).map(nameOf), ...OUTSIDE]);
  const quoted = (pattern: RegExp, text: string) => Array.from(text.matchAll(pattern), ([, name]) => name!);
  const aboutTheApp = readFileSync(join(folder, 'app.txt'), 'utf8');
  assert.deepEqual(
    [
      ...quoted(/"([^"]+)"/g, aboutTheApp),
      ...files.flatMap((text) =>
        quoted(/\b(?:open|tap|then|see|switch(?: \w+)?|under|in) "([A-Z][^"]+)"/g, text),
      ),
    ].filter((name) => !names.has(name)),
    [],
  );
  // Other texts may be called like a page, and keep that name when the page gets a new one.
  const pages = textsIn(catalogue.nav);
  const opened = files.flatMap((text) => quoted(/\bopen "([^"]+)"/gi, text));
  assert.deepEqual(
    opened.filter((name) => !pages.includes(name)),
    [],
  );
});
