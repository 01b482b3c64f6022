import { WATER_GOAL_GLASSES, waterTotalText } from '../../../../src/lib/nutrition/water';
import { hasHeartCondition, traineeOf } from '../../../training/workout/trainee';
import { type AnswerHandler, type Asker, unitsOf } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, plainSaying, say } from '../../say';
import { asksOfManyDays } from '../time/askedOf';
import { dayInWords } from '../time/dayInWords';
import { dayMeant } from '../time/dayMeant';
import { tellOverTime } from '../time/tellOverTime';
import { waterDrunk } from './foodFigures';
import { glassesOn } from './leftToday';

const isHot = createPhraseMatcher({
  english: 'hot, heat, sun, summer, sunny, outdoors, outside, sweat, sweating, field, site',
  hindi: 'garmi, dhoop, dhup, khet, paseena, pasina, luu',
});

/** A weak heart or kidneys may not bear what others should drink. */
export const mayBeLimited = ({ hasToldOfIllness, db, member, today }: Asker) =>
  hasToldOfIllness || hasHeartCondition(traineeOf(db, member().id, today(member())));

export const waterToday: AnswerHandler = (asker) => {
  const { member, today } = asker;
  const text = (glasses: number) => waterTotalText(glasses, unitsOf(asker).waterUnit);
  if (asksOfManyDays(asker)) return tellOverTime(asker, waterDrunk(asker));
  const date = dayMeant(asker) ?? today(member());
  const glasses = glassesOn(asker, date);
  const goal = fact('water_goal', 'Water a day', text(WATER_GOAL_GLASSES));
  if (date !== today(member())) {
    const then = fact('water_then', 'Water logged then', `${text(glasses)} ${dayInWords(asker, date)}`);
    return say`You logged ${then}, of ${goal} to aim for.`;
  }
  const left = fact('water_left', 'Water left today', text(WATER_GOAL_GLASSES - glasses));
  return joinSayings(
    isHot(asker.question)
      ? say`In the heat or the sun all day you need three to four litres, in small sips, with some salt in your food or a glass of chaas. Drink more when your urine is dark. If a doctor limits what you drink, keep to that. On other days aim for ${goal}.`
      : say`Aim for ${goal} of water a day, and for more when it is hot or you sweat${plainSaying(mayBeLimited(asker) ? ', unless your doctor has set a limit' : '')}.`,
    glasses
      ? say`You have logged ${fact('water_today', 'Water logged today', text(glasses))} today.`
      : say`You haven't logged any today: you can do that on Today.`,
    glasses > 0 && glasses < WATER_GOAL_GLASSES && say`That leaves ${left}.`,
  );
};
