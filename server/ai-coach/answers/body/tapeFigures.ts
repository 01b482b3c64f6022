import type { TapeField } from '../../../../src/api/progress/measurements';
import { roundToTenths } from '../../../../src/lib/roundToTenths';
import { memberCalendar } from '../../../frame/memberCalendar';
import { type Asker, unitsOf } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { say } from '../../say';
import { type NamedQuantity, type Quantity, within } from '../time/quantity';

export const BY_TAPE = say`You can log it under More, in Progress.`;

/** Left and right count together, as in entries from before they were told apart. */
const taped = (asker: Asker, ...fields: (TapeField | 'bodyFatPercent')[]) => {
  const { db, member } = asker;
  const { dateAt } = memberCalendar(member());
  const figures = db.measurements
    .newestFirst(member().id)
    .flatMap((entry) => {
      const values = fields.flatMap((field) => entry[field] ?? []);
      const value = values.reduce((sum, each) => sum + each, 0) / values.length;
      return values.length ? { date: dateAt(entry.loggedAt), value } : [];
    })
    .reverse();
  return within(figures);
};

const tape =
  (kind: string, name: string, ...fields: TapeField[]) =>
  (asker: Asker): Quantity => {
    const { len, lenUnit } = unitsOf(asker);
    return {
      kind,
      name,
      did: `Your ${name.toLowerCase()} measured`,
      sort: 'measured',
      text: (cm) => `${len(cm)} ${lenUnit}`,
      between: taped(asker, ...fields),
      source: BY_TAPE,
    };
  };

/** What members measure of their shape, by the words for it. */
export const TAPE_FIGURES = {
  bodyFat: {
    isNamed: createPhraseMatcher({
      english: 'body fat, fat percentage, fat percent, much fat, fat lost, fat loss',
    }),
    of: (asker): Quantity => ({
      kind: 'body_fat',
      name: 'Body fat',
      did: 'Your body fat was',
      sort: 'measured',
      text: (value) => `${roundToTenths(value)}%`,
      between: (first, last) => {
        const typed = taped(asker, 'bodyFatPercent')(first, last);
        const known = new Set(typed.map(({ date }) => date));
        const onScale = asker.db
          .bodyReadings(asker.member().id)
          .flatMap(({ date, bodyFatPercent: value }) =>
            value === null || known.has(date) || date < first || date > last ? [] : { date, value },
          );
        return [...typed, ...onScale].sort((one, other) => one.date.localeCompare(other.date));
      },
      source: BY_TAPE,
    }),
  },
  waist: {
    isNamed: createPhraseMatcher({ english: 'waist, belly, tummy, stomach', hindi: 'kamar, pet' }),
    of: tape('waistCm', 'Waist', 'waistCm'),
  },
  hips: {
    isNamed: createPhraseMatcher({ english: 'hip', hindi: 'kulhe' }),
    of: tape('hipsCm', 'Hips', 'hipsCm'),
  },
  chest: {
    isNamed: createPhraseMatcher({ english: 'chest', hindi: 'seena, chhati, chati' }),
    of: tape('chestCm', 'Chest', 'chestCm'),
  },
  arms: {
    isNamed: createPhraseMatcher({ english: 'bicep, biceps, arm', hindi: 'haath, baazu, bazu, dole' }),
    of: tape('armsCm', 'Upper arm', 'bicepLeftCm', 'bicepRightCm'),
  },
  thighs: {
    isNamed: createPhraseMatcher({ english: 'thigh', hindi: 'jaangh' }),
    of: tape('thighsCm', 'Thigh', 'thighLeftCm', 'thighRightCm'),
  },
  calves: {
    isNamed: createPhraseMatcher({ english: 'calf, calves', hindi: 'pindli' }),
    of: tape('calvesCm', 'Calf', 'calfLeftCm', 'calfRightCm'),
  },
  neck: {
    isNamed: createPhraseMatcher({ english: 'neck', hindi: 'gardan' }),
    of: tape('neckCm', 'Neck', 'neckCm'),
  },
  shoulders: {
    isNamed: createPhraseMatcher({ english: 'shoulder', hindi: 'kandha, kandhe' }),
    of: tape('shouldersCm', 'Shoulders', 'shouldersCm'),
  },
} satisfies Record<string, NamedQuantity>;
