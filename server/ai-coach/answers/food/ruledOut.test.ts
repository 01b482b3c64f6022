import assert from 'node:assert/strict';
import { test } from 'node:test';
import { RECIPE_BOOK } from '../../../nutrition/recipeBook';
import { ask } from '../../testAsker';

test('what a question rules out is left to the food preferences', () => {
  for (const question of [
    "i'm allergic to eggs and milk, what should i have for breakfast",
    'curd makes my lips swell, other lunch?',
    'milk se allergy hai, paneer kha sakta hu protein ke liye?',
    'high protein snack for someone allergic to soya',
  ]) {
    const { content, sources } = ask(question);
    assert.deepEqual(
      sources.map(({ kind }) => kind),
      ['food_preferences'],
      `${question}\n${content}`,
    );
  }
  // She is a vegetarian who is allergic to nuts.
  for (const question of [
    "i can't eat nuts, what's for dinner",
    'dinner without chicken',
    'no nutz no paneer snack',
    'snack without eggs or nutz',
    'anda nahi khati, nashta?',
  ]) {
    const kinds = ask(question).sources.map(({ kind }) => kind);
    assert.ok(kinds.includes('food_preferences') && kinds.includes('recipe'), `${question}: ${kinds}`);
  }
});

test('who tells of an allergy gets foods that have nothing of it', () => {
  const foods = /moong dal|chana|fruit/;
  assert.match(ask('allergic to egg, what breakfast has protein').content, foods);
  for (const question of [
    'mujhe besan se allergy hai, nashte me kya lu',
    'allergic to milk and lentils, dinner?',
    'allergic to eggs and chikpeez, what can i eat',
    'kiwi makes my mouth itch, other fruit?',
  ]) {
    assert.doesNotMatch(ask(question).content, foods, question);
  }
});

test('who leaves something out gets what keeps to it', () => {
  const originsOf = (question: string) => {
    const recipe = ask(question).sources.find(({ kind }) => kind === 'recipe')?.value;
    return RECIPE_BOOK.find(({ name }) => name === recipe)?.origins;
  };
  // Otherwise there is milk in it.
  assert.ok(originsOf('breakfast idea')?.has('milk'));
  for (const [question, ...ruledOut] of [
    ['i am vegan, breakfast idea', 'milk', 'egg', 'honey'],
    ['no onion no garlic recipe please', 'root', 'egg'],
    ["I'm jain what should I eat for dinner", 'root', 'avoided by Jains', 'honey'],
    ['breakfast without paneer', 'milk'],
    ["i can't eat paneer, what should i have for breakfast", 'milk'],
    ['doodh nahi pita, nashte me kya lu', 'milk'],
    ['dinner without mushrooms', 'avoided by Jains'],
  ] as const) {
    const origins = originsOf(question);
    assert.ok(origins?.size, question);
    for (const origin of ruledOut) assert.ok(!origins.has(origin), `${question}: ${origin}`);
  }
  assert.doesNotMatch(ask('vegan hu, protein kaise pura hoga').content, /paneer|curd|milk/i);
  assert.doesNotMatch(ask('breakfast with 25 g protein, no eggs, no soya').content, /soya|tofu|egg\b|eggs/i);
  assert.doesNotMatch(ask('a whole day of meals with no milk and no soy').content, /soya|tofu/i);
  // Poha is made with peanuts.
  assert.doesNotMatch(ask('what to eat before the gym').content, /poha/);
});

test('a food that somebody is tired of is suggested no more', () => {
  const turnedDown = "don't suggest paneer again";
  assert.match(ask(turnedDown).content, /leave out paneer/);
  const { content } = ask(turnedDown, 'paneer or soya for dinner, what do you suggest');
  assert.doesNotMatch(content, /paneer/i);
});
