import { fittingArticles } from '../../help/articleSearch';
import type { Answer } from '../asker';
import { type Fact, say, together } from '../say';
import { workoutToday } from './plan';

/** What can be said without a look at anything that was logged. */

export const timeOfDay: Answer = () =>
  say`The best time is the one that you can keep to: your muscles grow from it at any hour. Leave some time after a big meal, keep out of the midday heat, and finish hard training well before you go to bed.`;

export const motivation: Answer = (asker) =>
  together(
    say`That happens to everybody, and you don't have to feel like it to begin. Put on your shoes and do the warm-up only: then you may stop, or go on. A short workout counts, and so does beginning again.`,
    workoutToday(asker),
  );

export const workoutLength: Answer = (asker) =>
  together(
    say`As long as your plan takes is enough. A short workout that you do beats a long one that you leave out, and more isn't better once your form slips.`,
    workoutToday(asker),
  );

export const cravings: Answer = () =>
  say`It helps to eat enough at your meals, with protein and vegetables, so that you aren't hungry in between. Keep sweets out of sight, have fruit or curd at hand, and enjoy a small portion now and then without regret. One day changes nothing: simply go on with your next meal. If food often gets out of your hands, please talk to a doctor.`;

export const fasting: Answer = () =>
  say`You don't need to fast to lose weight: what you eat in a whole day counts. If you fast for your faith, train lightly or rest, best after you have eaten, and drink enough when you may. Stop if you feel dizzy or weak. With diabetes, another illness or medicines, ask your doctor before you fast.`;

export const forOthers: Answer = () =>
  say`I only know what you have told and logged here, so I can't advise anybody else: what suits you may not suit them. They can have the app for themselves, with a plan of their own. With an illness or pain, they should ask a doctor first.`;

export const logIt: Answer = () =>
  say`I can't log or change anything for you. Meals and water are logged under Food, a workout under Workouts, sleep under Recovery, and your weight under More, in Progress.`;

export const appHelp: Answer = ({ question }) => {
  const [article] = fittingArticles(question.text);
  const title: Fact = { kind: 'help_article', label: 'Help article', value: article?.title ?? '' };
  return article
    ? say`The help has an article on that: "${title}". You find it under More.`
    : say`I can't help with the app itself. The help under More tells how things work, and there you can also write to our team.`;
};
