import type { HelpArticleText } from './article';

export const workouts: HelpArticleText[] = [
  {
    slug: 'correct-a-set',
    title: 'Correct or delete a set',
    updatedOn: '2026-12-25',
    body: `
During the workout, tap the set, change its numbers and save.

After the workout:
1. Open "Workouts" and tap "History".
2. Tap the workout.
3. Tap the set to correct or remove it.

Records, statistics and your timeline follow the corrected set.
`,
  },
  {
    slug: 'train-without-internet',
    title: 'Train without internet',
    updatedOn: '2026-12-25',
    body: `
You need a connection to start a workout and to finish it. In between you don't: the sets that you log stay on your phone and are sent by themselves when you are back online.

If there is no connection at the end, leave the workout and come back to it later. It stays open, and nothing you have logged is lost.

Don't log out or delete the app before the waiting sets have been sent.
`,
  },
  {
    slug: 'replace-an-exercise',
    title: 'Replace an exercise',
    updatedOn: '2026-12-25',
    body: `
An exercise hurts, or the machine is taken?

1. In the running workout, tap the three dots beside the exercise.
2. Tap "Replace exercise".
3. Say why, and choose another one.

It changes this workout only. Your plan stays as it is.

If something hurts with every exercise, stop and talk to a doctor.
`,
  },
  {
    slug: 'change-training-days',
    title: 'Change your training days or equipment',
    updatedOn: '2026-12-25',
    body: `
1. Open "Workouts" and tap the sliders at the top.
2. Tap the days on which you can train, or the equipment that you have.

It is saved as you tap. New days hold from the next week of your plan, so that what you have done this week still counts.

If a coach manages your plan, ask them to move your days.
`,
  },
  {
    slug: 'record-a-run',
    title: 'Record a run or a ride',
    updatedOn: '2026-12-25',
    body: `
1. Open "Workouts" and scroll down to "Tools".
2. Tap "Running" or "Cycling", wait for "GPS ready", and tap play.
3. At the end, tap the square and save.

Keep the app open and on the screen: your way isn't recorded in the background.

No GPS, or a treadmill? Tap "Track manually instead" and type the distance at the end.
`,
  },
];
