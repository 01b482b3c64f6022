import assert from 'node:assert/strict';
import { test } from 'node:test';
import { ask } from './testAsker';

test('a few words go on with what was asked before', () => {
  for (const [answer, ...messages] of [
    [/^You slept 6 h 30 min on Saturday night\.$/, 'how did i sleep last night', 'and the night before'],
    [/on Friday night\.$/, 'how did i sleep last night', 'and the night before', 'and the night before that'],
    [/last week/, 'water yesterday', 'thanks', 'and last week'],
    [/weight last month/, 'what is my weight', 'last month?'],
    [/0 L yesterday/, 'how much water did i drink', 'kal?'],
    [/of protein/, 'how much protein did i eat today', 'is that enough'],
    [/Rice \(/, 'how many calories in 2 roti', 'and rice?'],
    [/Idli \(/, 'how many calories in 2 roti', 'and rice?', 'what about idli'],
    [/what about idli/, 'how many calories in 2 roti', 'what about idli', 'what did i ask before'],
    // What could go on with nothing is asked back.
    [/I can't tell of what/, 'how many steps did i take yesterday', '2'],
    [/I can't tell of what/, 'is creatine safe', 'how much'],
    [/I can't tell of what/, 'thanks', 'how much'],
  ] as const) {
    assert.match(ask(...messages).content, answer, messages.join(' – '));
  }
});

test('whoever asks for another one gets what was not named yet', () => {
  for (const [kind, count, ...messages] of [
    ['recipe', 3, 'high protein snack', 'another one', 'kuch aur'],
    ['exercise', 6, 'suggest a leg exercise', 'another one'],
  ] as const) {
    const named = messages.flatMap((_, at) =>
      ask(...messages.slice(0, at + 1)).sources.flatMap((source) =>
        source.kind === kind ? source.value : [],
      ),
    );
    assert.deepEqual([named.length, new Set(named).size], [count, count], named.join());
  }
});

test('who may mean several things chooses among them', () => {
  const question = 'belly cycle tea';
  const { content } = ask(question);
  const offered = Array.from(content.matchAll(/^\d\. (.+)$/gm), ([, text]) => text!);
  assert.ok(offered.length > 1, content);
  for (const choice of ['2', 'the second one', 'dusra']) {
    assert.deepEqual(ask(question, choice), ask(question, offered[1]!), choice);
  }
  assert.doesNotMatch(ask(question, offered[0]!).content, /not sure what you mean/);
});
