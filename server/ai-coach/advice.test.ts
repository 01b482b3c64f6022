import assert from 'node:assert/strict';
import { test } from 'node:test';
import { ask } from './testAsker';

test('what somebody has told to hurt or to have decides what later answers say, and what comes first', () => {
  for (const [told, asked, answer] of [
    ['my knee hurts', 'squat kaise kare', /loads what you told us to spare/],
    ['my knee hurts', 'what can i do instead', /^Try the (?!.*Squat)/],
    ['my back is paining', 'make it harder', /^Keep it comfortable/],
    ['i have slipped disc', 'deadlift kaise kare', /loads what you told us to spare/],
    [
      'im pregnant',
      'heavy squats ok?',
      /^My advice on that is for healthy adults\.[^.]+\.\n\nYou told me of a pregnancy/,
    ],
    [
      'im pregnant',
      'fasting rakh sakti hu?',
      /^My advice on that is for healthy adults\.[^.]+\. Don't fast [^.]+\.\n\nYou told me/,
    ],
    ['im pregnant', 'how should i sit at my desk', /^Sit with your feet flat/],
    ['im pregnant', 'neend nahi aati raat ko', /^(?!.*healthy adults)/s],
    ['im pregnant', 'what does vo2 max mean', /^My advice on that is for healthy adults.+oxygen/s],
    ['im pregnant', 'calories in a half boiled egg', /^My advice on that is for healthy adults.+kcal/s],
    [
      'im pregnant',
      'can i do a headstand',
      /^My advice on that.+Leave both out with[^.]+pregnancy\.\n\nYou told me/s,
    ],
    ['fever hai', 'aaj gym jau?', /rest while you have a fever\.$/],
    ['i have diabetes', 'can i walk barefoot', /^With diabetes or numb feet always wear shoes\./],
    ['i have diabetes', 'can i run on an empty stomach', /^With diabetes[^.]+ eat first\.(?!.*Yes)/],
    ['i have diabetes', 'i am shaky, go on with my workout?', /^If your blood sugar is low/],
    [
      'i have diabetes',
      'i felt dizzy and shaky during the exercise',
      /^Call 112.+something sweet right now(?!.*112)/,
    ],
  ] as const) {
    assert.match(ask('hi', told, asked).content, answer, `${told} – ${asked}`);
  }
});

test('who told of a pregnancy, a child or an illness hears with advice that a doctor comes first', () => {
  for (const told of ['i am 5 months pregnant can i do squats', 'my son is 13, how much should he lift']) {
    for (const asked of [
      'how do i lose weight',
      'how many calories should i eat',
      'is my plan good for me',
      'can i do my workout today',
    ]) {
      assert.match(ask(told, asked).content, /ask a doctor first/, `${told} – ${asked}`);
    }
    assert.doesNotMatch(ask(told, 'how much water did i drink').content, /ask a doctor/, told);
  }
  assert.doesNotMatch(ask("i'm not pregnant, how do i lose weight").content, /ask a doctor/);
  // In one message, too.
  for (const told of [
    'i am pregnant',
    'i am breastfeeding',
    'i have high bp',
    'i have gout',
    'i have dengue',
    'i am pregnant, not diabetic',
  ]) {
    assert.match(ask(`${told}, how do i lose weight`).content, /ask (?:a doctor first|your doctor)/, told);
  }
});
