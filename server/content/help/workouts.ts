import { LONGEST_WORKOUT_MINUTES } from '../../../src/lib/training/longestWorkout';
import type { HelpArticleText } from './article';

const HOURS_OPEN = LONGEST_WORKOUT_MINUTES / 60;

export const workouts: HelpArticleText[] = [
  {
    slug: 'correct-a-set',
    title: 'Correct or delete a set',
    words: 'wrong weight reps edit mistake change log',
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
    slug: 'workout-is-gone',
    title: 'My workout is gone',
    words: 'app crashed lost missing save saved disappeared',
    updatedOn: '2026-12-30',
    body: `
Whatever you log is kept, also when the app closes in the middle. Look here:

1. Open "Workouts". If it says "Resume workout", your workout is still running: tap it to go on or to finish.
2. Tap "History". A workout stands on the day on which it began, also if you ended it after midnight. If it says "In progress", tap it to go on. If you left it for more than ${HOURS_OPEN} hours, it has ended by itself and says "Completed".
3. Did you train without internet? Then open the app with a connection on the phone on which you trained.

A workout that you closed with "Discard workout" is there too, with the sets you had logged. It doesn't count as done.
`,
  },
  {
    slug: 'train-without-internet',
    title: 'Train without internet',
    words: 'offline network connection',
    updatedOn: '2026-12-30',
    body: `
You need a connection to start a workout and to finish it. In between you don't: the sets that you log stay on your phone and are sent by themselves when you are back online.

If there is no connection at the end, leave the workout and come back to it later. Nothing you have logged is lost: ${HOURS_OPEN} hours after your last set, the workout ends by itself and counts as done.

Don't log out or delete the app before the waiting sets have been sent.
`,
  },
  {
    slug: 'replace-an-exercise',
    title: 'Replace an exercise',
    words: 'pain hurt injury knee back shoulder swap busy dard',
    updatedOn: '2026-12-25',
    body: `
An exercise hurts, or the machine is taken?

1. In the running workout, tap "Pain or equipment busy?" at the bottom.
2. Tap what it is, and choose another exercise.

Once you have logged a set, that exercise can't be replaced any more, but you can skip the rest of it.

It changes this workout only. Your plan stays as it is.

If something hurts with every exercise, stop and talk to a doctor.
`,
  },
  {
    slug: 'change-training-days',
    title: 'Change your training days or equipment',
    words: 'schedule week din gym home ghar dumbbells',
    updatedOn: '2026-12-25',
    body: `
1. Open "Workouts" and tap the sliders at the top.
2. Tap the days on which you can train, or the equipment that you have.

It is saved as you tap. New days hold from the next week of your plan, so that what you have done this week still counts.

If a coach manages your plan, ask them to move your days.
`,
  },
  {
    slug: 'plan-too-hard',
    title: 'My plan is too hard, too easy or too long',
    words: 'difficult tired boring mushkil change another program programme',
    updatedOn: '2026-12-30',
    body: `
Less weight or fewer repetitions are always fine: log what you did, and the next workout starts from there.

To make workouts shorter, open "Workouts", tap the sliders at the top and choose your "Preferred Duration".

To change to another program:
1. Open "Workouts" and tap "Programs". Tap one to see who it is for.
2. Found one? Open "Workouts" again, scroll down to "Tools" and tap "My Programs". Tap the program that you have now, and then "Stop program".
3. Go back to the new one, tap its first workout and start it. Once you have finished it, the new program is your plan.

Without the second step, the new program only stands beside your plan, which goes on.

Stop and talk to a doctor if training makes you dizzy, or if your chest hurts.
`,
  },
  {
    slug: 'record-a-run',
    title: 'Record a run or a ride',
    words: 'gps distance running cycling walk treadmill map',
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
