import { memberDays } from '../../../frame/memberDays';
import { bodyComposition } from '../../../progress/figures/bodyComposition';
import { type Answer, unitsOf } from '../../asker';
import { fact, plain, say, together } from '../../say';
import { dayInWords } from '../time/dayMeant';

const TAPED = { waistCm: 'Waist', hipsCm: 'Hips', chestCm: 'Chest' } as const;

/** What was measured last, with how it stands to the usual limits where there are some. */
export const bodyMeasures: Answer = (asker) => {
  const { db, member, today } = asker;
  const { dateAt } = memberDays(member());
  const { bmi, bodyFatPercent } = bodyComposition(db, member(), today(member())).latest;
  const entries = db.measurements.newestFirst(member().id);
  const taped = (Object.keys(TAPED) as (keyof typeof TAPED)[]).flatMap((field) => {
    const measured = entries.filter((each) => each[field] !== null);
    const [latest, first] = [measured[0], measured.at(-1)];
    if (!latest || !first) return [];
    const { len, lenUnit } = unitsOf(asker);
    const textOf = (entry: typeof latest) =>
      `${len(entry[field]!)} ${lenUnit} ${dayInWords(asker, dateAt(entry.loggedAt))}`;
    const change = latest === first ? '' : `, after ${textOf(first)}`;
    return [say`${plain(TAPED[field])}: ${fact(field, TAPED[field], textOf(latest) + change)}.`];
  });
  if (!bmi && !bodyFatPercent && !taped.length) {
    return say`You haven't measured anything yet. Log your weight or your waist under More, in Progress.`;
  }
  return together(
    bmi && say`BMI: ${fact('bmi', 'BMI', `${bmi.value}`)}. ${plain(bmi.band)}.`,
    bodyFatPercent && say`Body fat: ${fact('body_fat', 'Body fat', `${bodyFatPercent.value}%`)}.`,
    ...taped,
    say`You find the lines under More, in Progress.`,
  );
};
