import { dailyTargets } from '../../../health/dailyTargets';
import { targetsOf } from '../../../nutrition/targets';
import { traineeOf } from '../../../training/workout/trainee';
import type { AnswerHandler } from '../../asker';
import { fact, joinSayings, plainSaying, say } from '../../say';
import { tooLittleKnown } from './tooLittleKnown';

/** How the calories of a day come about, and how far they can be trusted. */
export const whyThisTarget: AnswerHandler = (asker) => {
  const { db, member, today } = asker;
  const date = today(member());
  const targets = targetsOf(db, member().id, date);
  if (!targets) return tooLittleKnown(asker);
  const target = fact('calorie_target', 'Calories a day', `${targets.calories} kcal`);
  if (targets.coach) {
    return say`${fact('coach', 'Your coach', targets.coach.fullName)} has set your target of ${target} a day, so please ask there if it doesn't feel right.`;
  }
  const trainee = traineeOf(db, member().id, date);
  const used = dailyTargets({ ...trainee, targetWeightKg: null, goals: [] })!;
  const usual = fact('calories_used', 'What you use in a day', `${used.calories} kcal`);
  const { goals } = trainee;
  const whyThisMuch = () => {
    if (targets.calories < used.calories) {
      return say`You want to lose weight, so your target is a little less: ${target}. It is never less than your body needs at rest.`;
    }
    if (targets.calories > used.calories) {
      const aim = plainSaying(goals.includes('Build Muscle') ? 'build muscle' : 'weigh more');
      return say`You want to ${aim}, so your target is a little more: ${target}.`;
    }
    return goals.includes('Lose Weight')
      ? say`That is also your target: at your weight it isn't made to lose any.`
      : say`That is also your target, since none of your goals asks for more or less.`;
  };
  return joinSayings(
    say`By your age, height, weight and training you use about ${usual} a day.`,
    whyThisMuch(),
    say`It is an estimate, and may be a tenth off. If you are often hungry or tired, eat a little more.`,
  );
};
