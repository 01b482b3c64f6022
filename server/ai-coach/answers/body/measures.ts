import { latestWeighIn } from '../../../health/bodyWeight';
import { mayUseHealth } from '../../../health/healthConsent';
import { knownBody } from '../../../health/knownBody';
import { bodyComposition } from '../../../progress/figures/bodyComposition';
import { type AnswerHandler, unitsOf } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, plainSaying, say } from '../../say';
import { asksOverTime } from '../time/askedOf';
import { tellOverTime } from '../time/tellOverTime';
import { BODY_FIGURES } from './bodyFigures';
import { WITHDRAWN } from './ownFigure';
import { TAPE_FIGURES } from './tapeFigures';

const MEASURED = Object.keys(TAPE_FIGURES) as (keyof typeof TAPE_FIGURES)[];

const asksIfFine = createPhraseMatcher({
  english: 'ok, fine, healthy, too big, too much, normal, should my, ideal',
  hindi: 'theek, thik, sahi, chahiye',
});
const asksForLean = createPhraseMatcher({ english: 'lean, muscle mass, much muscle, muscle percentage' });

/** What the question names, or what there is, with how it stands to the usual limits where there are some. */
export const bodyMeasures: AnswerHandler = (asker) => {
  const { db, member, today, question } = asker;
  if (!mayUseHealth(db, member().id)) return WITHDRAWN;
  const named = MEASURED.filter((name) => TAPE_FIGURES[name].isNamed(question));
  const { heightCm } = knownBody(db, member().id);
  const waist = named.includes('waist') ? TAPE_FIGURES.waist.of(asker) : undefined;
  const latestWaist = waist?.between('', today(member())).at(-1);
  if (asksIfFine(question) && heightCm && waist && latestWaist) {
    const [own, half] = [latestWaist.value, heightCm / 2].map(waist.text);
    return joinSayings(
      latestWaist.value < heightCm / 2
        ? say`Yes: it is ${fact(waist.kind, 'Your waist', own!)}, and less than half of your height is healthy.`
        : say`A little more than is healthy: it is ${fact(waist.kind, 'Your waist', own!)}.`,
      say`Half of your height is ${fact('height', 'Half of your height', half!)}.`,
    );
  }
  if (named.length) {
    return joinSayings(...named.slice(0, 2).map((name) => tellOverTime(asker, TAPE_FIGURES[name].of(asker))));
  }
  const { bmi, bodyFatPercent } = bodyComposition(db, member(), today(member())).latest;
  const bmiNow = bmi && say`Your BMI is ${fact('bmi', 'BMI', `${bmi.value}`)}. ${plainSaying(bmi.band)}.`;
  if (BODY_FIGURES.bmi.isNamed(question) && bmiNow) {
    return joinSayings(bmiNow, asksOverTime(asker) && tellOverTime(asker, BODY_FIGURES.bmi.of(asker)));
  }
  if (asksForLean(question)) {
    const weight = latestWeighIn(db, member())?.weightKg;
    const lean = weight && bodyFatPercent && weight * (1 - bodyFatPercent.value / 100);
    return lean
      ? say`Without its fat, your body weighs about ${fact('lean_mass', 'Weight without fat', unitsOf(asker).weightText(lean))}. How much of that is muscle, I can't tell.`
      : say`I can't tell: log your weight and your body fat under More, in Progress. How much of you is muscle, no scale tells exactly.`;
  }
  const taped = MEASURED.slice(1)
    .map((name) => TAPE_FIGURES[name].of(asker))
    .flatMap((quantity) => {
      const latest = quantity.between('', today(member())).at(-1);
      return latest
        ? say`${plainSaying(quantity.name)}: ${fact(quantity.kind, quantity.name, quantity.text(latest.value))}.`
        : [];
    });
  const known = joinSayings(
    bmiNow,
    bodyFatPercent && say`Body fat: ${fact('body_fat', 'Body fat', `${bodyFatPercent.value}%`)}.`,
    ...taped.slice(0, 3),
  );
  return known.facts.length
    ? joinSayings(known, say`You find the lines under More, in Progress.`)
    : say`You haven't measured that yet. Log it under More, in Progress.`;
};
