import { memberDays } from '../../../frame/memberDays';
import { bodyComposition } from '../../../progress/figures/bodyComposition';
import { type Answer, type Asker, unitsOf } from '../../asker';
import { whetherItSays } from '../../question';
import { fact, plain, type Saying, say, together } from '../../say';
import { dayInWords } from '../time/dayMeant';

const TAPED = [
  { field: 'waistCm', name: 'Waist', isNamed: whetherItSays({ english: 'waist', hindi: 'kamar' }) },
  { field: 'hipsCm', name: 'Hips', isNamed: whetherItSays({ english: 'hip' }) },
  { field: 'chestCm', name: 'Chest', isNamed: whetherItSays({ english: 'chest' }) },
] as const;

/** The latest by tape, and the first. */
const taped = (asker: Asker, { field, name }: (typeof TAPED)[number]): Saying | undefined => {
  const { db, member } = asker;
  const entries = db.measurements.newestFirst(member().id).filter((entry) => entry[field] !== null);
  const [latest, first] = [entries[0], entries.at(-1)];
  if (!latest || !first) return undefined;
  const { len, lenUnit } = unitsOf(asker);
  const textOf = (entry: typeof latest) =>
    `${len(entry[field]!)} ${lenUnit} ${dayInWords(asker, memberDays(member()).dateAt(entry.loggedAt))}`;
  const change = latest === first ? '' : `, after ${textOf(first)}`;
  return say`${plain(name)}: ${fact(field, name, textOf(latest) + change)}.`;
};

/** What was measured last, with how it stands to the usual limits where there are some. */
export const bodyMeasures: Answer = (asker) => {
  const { db, member, today, question } = asker;
  const { bmi, bodyFatPercent } = bodyComposition(db, member(), today(member())).latest;
  const asked = TAPED.filter(({ isNamed }) => isNamed(question));
  const known = together(
    !asked.length && bmi && say`BMI: ${fact('bmi', 'BMI', `${bmi.value}`)}. ${plain(bmi.band)}.`,
    !asked.length &&
      bodyFatPercent &&
      say`Body fat: ${fact('body_fat', 'Body fat', `${bodyFatPercent.value}%`)}.`,
    ...(asked.length ? asked : TAPED).map((each) => taped(asker, each)),
  );
  return known.facts.length
    ? together(known, say`You find the lines under More, in Progress.`)
    : say`You haven't measured that yet. Log it under More, in Progress.`;
};
