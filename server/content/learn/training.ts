/*
 * Holds the articles on getting stronger, on judging effort and on warming up, which
 * learnArticleList files under 'training'. They build on each other: the first says when to add
 * weight, the second how near to the limit a set should come, and the third what to do before the
 * first set that counts. The audience differs from article to article, and the one for
 * 'intermediate' is the one that introduces RPE and explains it on the spot.
 */
import type { LearnArticleText } from './article';

/**
 * The rules in these texts are small calculations, and their numbers belong together. With 8 to 12
 * repetitions, sets of 12, 12 and 10 mean staying at the weight, while 12, 12 and 12 mean the next
 * heavier one, begun at 8 again. RPE is 10 minus the repetitions left, so RPE 7 to 9 leaves three
 * to one, which fits the advice to keep one or two in reserve under a heavy barbell. The warm-up
 * is a list with dashes, so only its heading says that the order matters: general movement, then
 * joints, then light sets.
 */
export const training: LearnArticleText[] = [
  {
    slug: 'how-you-get-stronger',
    title: 'How you get stronger, week by week',
    summary:
      'Muscles grow when you ask a little more of them than last time. This is how much more, and when.',
    audience: 'beginner',
    body: `
Your body adapts to what it does often. Lift the same weight for the same number of repetitions every week, and after a while there is nothing left to adapt to. Ask for a little more, and it answers with more strength.

## Three ways to do more

- Add a repetition or two with the same weight.
- Add the smallest plate you have, and do fewer repetitions again.
- Add a set, as long as you recover well until the next time.

One of them at a time is enough.

## A simple rule

Say your plan asks for 8 to 12 repetitions. Begin with a weight that you can lift 8 times with good form. Stay with it until you reach 12 in every set. Then take the next heavier weight and begin at 8 again.

## When it stops

In the first months you may get stronger nearly every week. Later it takes longer, and that is normal. If nothing has moved for three or four weeks, look at your sleep and your meals first. Then try an easier week before you go on.

Good form comes before more weight. If the last repetitions look different from the first, the weight is heavy enough.
`,
  },
  {
    slug: 'how-hard-should-a-set-be',
    title: 'How hard should a set be?',
    summary:
      'You need neither a trembling last repetition nor a watch to train hard enough. Count what is left.',
    audience: 'intermediate',
    body: `
At the end of a set, ask yourself: how many more could I have done with the same form? That number tells how hard the set was.

## From effort to numbers

Trainers rate effort from 1 to 10 and call it RPE. It goes well with what was left in you:

- RPE 10: not one more.
- RPE 9: one more.
- RPE 8: two more.
- RPE 7: three more.

## What to aim for

Most sets do their work at RPE 7 to 9. That is close enough to your limit to build muscle, and far enough from it to keep your form and to recover until the next workout.

Going to the very limit now and then is fine for healthy, experienced people on a machine or with light dumbbells. With a heavy barbell on your back or above your chest, leave a repetition or two in you, and use safety bars or ask somebody to stand by.

Breathe out as you lift, and don't hold your breath. If you are pregnant, or have high blood pressure or a heart condition, stay well below your limit and ask your doctor how hard you may train.

## You will be wrong at first

Beginners mostly stop earlier than they think. If you are healthy, go on once in a while with a safe exercise until you can't do another clean repetition, and compare that with your guess. After some weeks you will be close.
`,
  },
  {
    slug: 'warm-up-that-is-worth-it',
    title: 'A warm-up that is worth its minutes',
    summary: 'Five to ten minutes are enough. What to put in, and what you can leave out.',
    audience: 'everyone',
    body: `
A warm-up gets blood into the muscles, makes joints move freely and lets you practise a movement before it gets heavy. It takes five to ten minutes.

## In this order

- Move your whole body for a few minutes: walk briskly, cycle or climb stairs until you feel warm.
- Move the joints that you are about to use through their full range: arm circles, hip circles, slow squats without weight.
- Do your first exercise with a light weight, then with a heavier one, before the first set that counts.

## What you can leave out

Long, still stretches before lifting don't prevent sore muscles, and held for more than a minute they can cost you a little strength for a while. Keep them for the end of the workout or for another time of the day.

## On cold mornings and after sitting

Take a few minutes longer. If a joint still hurts after the warm-up, choose another exercise today. If the pain comes back every time, see a doctor or a physiotherapist.
`,
  },
];
