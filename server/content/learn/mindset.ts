/*
 * Holds the articles on habits and on coming back after a break, as plain data. An article doesn't
 * name its topic: learnArticleList files the whole array under 'mindset', trims each body and
 * works out the reading time from its words. The array's order is kept there, so moving an entry
 * moves it in the list.
 */
import type { LearnArticleText } from './article';

/**
 * Bodies are template literals, so apostrophes and quotation marks need no escape, but a backtick
 * would end the text and a dollar sign before a brace would start an expression. The single-quoted
 * titles and summaries do need the escape. The sentence about being away for three weeks or more
 * describes how the app's plans behave, so it has to change together with them.
 */
export const mindset: LearnArticleText[] = [
  {
    slug: 'make-it-a-habit',
    title: 'Make training a habit',
    summary: 'Willpower comes and goes. A fixed moment, a small beginning and a bag by the door stay.',
    audience: 'beginner',
    body: `
People who train for years don't want to every day. They have made it easy to begin.

## Tie it to something you do anyway

"After my morning tea, I unroll the mat" works better than "I will train more". The tea reminds you. You don't have to decide.

## Begin smaller than you could

Ten minutes that happen are worth more than an hour that doesn't. On bad days, do only the warm-up. Mostly you will go on, and if not, you have still kept the habit.

## Make it hard to forget

- Lay out your clothes the evening before.
- Agree on a time with a friend.
- Choose the place that lies on your way, not the best one.

## Give it time

In one well-known study it took people between 18 and 254 days until a new habit felt automatic, and about two months for most. Missing a single day made no difference.
`,
  },
  {
    slug: 'back-after-a-break',
    title: 'Back after a break',
    summary: 'A festival, an illness, a month of overtime: how much you have lost, and how to begin again.',
    audience: 'everyone',
    body: `
Everybody misses weeks. What you have built is mostly still there: strength lasts for about three weeks without training, endurance goes a little sooner, and both come back faster than they were built.

## The first two weeks

- Do the same exercises with about half of the weight.
- Do two sets where you did three.
- Walk or run for half the time you were used to.
- Expect sore muscles, and leave a day between workouts.

Then add a little each time. After a few weeks you will be close to where you were.

If you were away for three weeks or more, the workouts of your plan begin as easily as in its first week, too.

## After an illness

Wait until the fever has been gone for some days and everyday things feel easy again. After dengue, typhoid, or any infection with chest pain, a racing heart or breathlessness, ask a doctor before you train. The same holds after an operation, an injury or a pregnancy.

## Don't pay it back

There is no debt. Extra workouts and skipped meals only make the next break more likely.
`,
  },
];
