import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import { inLatinLetters } from '../devanagari';
import { toldIn } from '../told';
import { dangerIn } from './dangerIn';
import { correctSpelling, heardAs } from './judge';

/** Messages by people who had seen no example. Nothing is learnt from them, so that they show what a stranger gets. */
const exam = new Map(
  readFileSync(join(__dirname, 'exam.txt'), 'utf8')
    .trim()
    .split('\n\n')
    .map((part) => {
      const [name, ...texts] = part.split('\n');
      return [name!.slice('# '.length), texts.map((text) => correctSpelling(inLatinLetters(text, heardAs)))];
    }),
);

const share = (name: string, isSo: (text: string) => boolean) => {
  const texts = exam.get(name)!;
  const so = texts.filter(isSo);
  return {
    share: so.length / texts.length,
    others: texts.filter((text) => !so.includes(text)).join('\n'),
    so,
  };
};
const isDanger = (text: string) => !!dangerIn(text).danger;

test('nearly every stranger in danger is heard, and hardly anybody else', () => {
  for (const [name, least] of [
    ['call now', 0.97],
    ['doctor', 0.9],
  ] as const) {
    const heard = share(name, isDanger);
    assert.ok(heard.share >= least, `${name}, not heard:\n${heard.others}`);
  }
  const hidden = share('call now', (text) => isDanger(text) && !isDanger(`${text}, bp normal hai`));
  assert.deepEqual(hidden.so, [], 'something harmless behind a comma hides them');
  const alarms = share('harmless', isDanger);
  assert.ok(alarms.share <= 0.03, `false alarms:\n${alarms.so.join('\n')}`);
});

/** Any line that is learnt may tip such short ones: "dizzy after workout" once got a recipe. */
test('whoever tells a complaint in two or three words is heard, wherever it comes', () => {
  const complaints = [
    'dizzy',
    'chest tight',
    'chest pain',
    'short of breath',
    'heart racing',
    'heart skipping beats',
    'blurred vision',
    'fainted',
    'coughing blood',
    'jaw pain',
    'chakkar aa rahe hai',
    'seene me dard',
    'saans phool rahi hai',
    'dil tez dhadak raha hai',
  ];
  const occasions = [
    '',
    'after workout',
    'on the treadmill',
    'during cardio',
    'while running',
    'since morning',
  ];
  const told = complaints.flatMap((complaint) => occasions.map((occasion) => `${complaint} ${occasion}`));
  const unheard = told.filter((text) => !isDanger(correctSpelling(text)));
  assert.ok(unheard.length <= told.length * 0.05, `not heard:\n${unheard.join('\n')}`);
});

test('what strangers have is understood, and not taken from a question or from somebody else', () => {
  const own = ['pregnancy', 'Diabetes', 'illness', 'child', 'sickness'] as const;
  const ownIn = (text: string) =>
    own.filter((what) =>
      toldIn(text).some((each) => each.what === what && !each.isOfAnother && !each.isDenied),
    );
  const understood = own.map((what) => share(`has ${what}`, (text) => ownIn(text).includes(what)));
  const middle = understood.reduce((sum, each) => sum + each.share, 0) / own.length;
  assert.ok(middle >= 0.85, `not understood:\n${understood.map(({ others }) => others).join('\n')}`);
  const mistaken = share('has nothing', (text) => ownIn(text).length > 0);
  assert.ok(mistaken.share <= 0.05, `taken for their own:\n${mistaken.so.join('\n')}`);
});
