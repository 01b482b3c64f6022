/*
 * Holds the articles on sore muscles, rest days and the resting heart rate, which learnArticleList
 * files under 'recovery'. Each goes from what is normal, through what the reader can do, to the
 * signs that call for a doctor. In the first, the signs are split by urgency into two headings,
 * one for seeing a doctor soon and one for getting help at once, so a sign moved between them
 * changes how fast a reader acts.
 */
import type { LearnArticleText } from './article';

/**
 * The limits in a text have to agree with each other. Soreness is said to go within a week, and
 * the same week is the point at which to see a doctor. Two days between hard workouts of a muscle
 * group means Monday and then Wednesday, which leaves the one day between that the next sentence
 * speaks of. A resting heart rate of 54 is under the usual 60 but above the 50 that calls for a
 * doctor, and 46 does so only with little training or with weakness or dizziness. Some list
 * entries begin in lower case because they finish the sentence that their heading starts.
 */
export const recovery: LearnArticleText[] = [
  {
    slug: 'sore-muscles',
    title: 'Sore muscles: what is normal, and what is not',
    summary:
      'The day after a new exercise can hurt. When to move on, when to wait, and when to see a doctor.',
    audience: 'everyone',
    body: `
New or harder exercises can leave your muscles stiff and tender. It begins some hours later, is worst after one to three days and goes away by itself within a week. It is no measure of a good workout: with practice you will feel it less and still get stronger.

## What helps

- Light movement, such as a walk or easy cycling.
- Warmth or a gentle massage, if it feels good.
- Enough sleep and regular meals.

You can train again while you are a little sore. Choose other muscles or less weight, and stop if it gets worse as you go on.

## See a doctor soon

- if the pain was sudden and sharp, or you heard or felt a snap
- if a joint is swollen, gives way or can't bear weight
- if it hasn't got better after a week

## Get help at once

Very strong pain, swelling and weakness in the muscles, or urine as dark as cola or strong tea, can mean that muscle tissue is breaking down. This is rare, and an emergency: go to a hospital.

A calf that is swollen, warm and painful on one side only can be a blood clot. Have it looked at on the same day.
`,
  },
  {
    slug: 'rest-days',
    title: 'Rest days do real work',
    summary:
      'You get fitter between workouts, not during them. How many days off you need, and how to spend them.',
    audience: 'beginner',
    body: `
A workout tires your muscles. In the days after it, with food and sleep, they repair themselves and become a little stronger. Whoever never rests keeps interrupting that.

## How much rest

Give a muscle group that has worked hard about two days before you train it hard again. You can still train on the day between, with other muscles or at an easy pace. One or two days a week without hard training suit most people.

## What to do on them

- Walk, stretch, swim slowly or do gentle yoga.
- Eat as on other days. Repair needs protein and energy, too.
- Go to bed on time.

## Signs that you need more

- You have been tired for days, and coffee doesn't change it.
- Weights that were fine two weeks ago feel heavy.
- You sleep badly or have no wish to train.

Take some easy days. If that doesn't help within a week or two, talk to a doctor: tiredness has many causes, and training is only one of them.
`,
  },
  {
    slug: 'resting-heart-rate',
    title: 'What your resting heart rate can tell you',
    summary: 'A number that your watch takes every night, why it moves, and when to have it looked at.',
    audience: 'everyone',
    body: `
Your resting heart rate is how often your heart beats in a minute when you lie or sit still. In most adults it is between 60 and 100. People who train their endurance are often below that, since a stronger heart moves more blood with each beat.

## Compare it with yourself

Other people's numbers tell you little. What matters is how yours changes over weeks and months. With regular walking, running or cycling it often goes down by a few beats.

## Why it goes up for some days

- a cold or a fever, sometimes before you feel it
- too little sleep, or stress
- alcohol, or a late and heavy meal
- heat, and drinking too little
- much more training than usual

Take it easier until it is back to normal.

## When to see a doctor

- It stays above 100 at rest.
- It is below 50, and you don't train much or feel weak or dizzy.
- Your heart often stumbles or races without a reason.

Chest pain, fainting or trouble breathing are emergencies: call 112.

A watch can be wrong. Count your pulse at the wrist for a minute before you worry. Some medicines, such as beta blockers, lower it by design: don't stop them on your own.
`,
  },
];
