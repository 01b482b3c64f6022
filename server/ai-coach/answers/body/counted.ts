import { mayUseHealth } from '../../../health/healthConsent';
import { highestWith } from '../../../health/sources';
import type { Answer } from '../../asker';
import { type Fact, fact, plain, type Saying, say } from '../../say';
import { asksByWeek, byWeek } from '../time/byWeek';
import { dayInWords, dayMeant } from '../time/dayMeant';

/** What a phone or a watch has counted on the day in question. */
const counted =
  (
    field: 'steps' | 'activeCalories',
    what: string,
    unit: string,
    inWords: (figure: Fact) => Saying,
  ): Answer =>
  (asker) => {
    const { db, member, today } = asker;
    if (!mayUseHealth(db, member().id)) {
      return say`You have taken back your consent to the use of your health data, so I don't look at that.`;
    }
    const countOn = (date: string) => highestWith(db.daySources(member().id, date, date), field)?.[field];
    if (asksByWeek(asker)) return byWeek(asker, what, countOn, (count) => `${Math.round(count)} ${unit}`);
    const date = dayMeant(asker) ?? today(member());
    const count = countOn(date);
    return count
      ? inWords(fact(field, what, `${Math.round(count)} ${unit} ${dayInWords(asker, date)}`))
      : say`I have no ${plain(what.toLowerCase())} for that day. They come from a phone or a watch that you connect under Recovery.`;
  };

export const stepsTaken = counted(
  'steps',
  'Steps',
  'steps',
  (figure) =>
    say`You took ${figure}. A little more than usual is a good aim: a short walk after each meal adds up.`,
);

export const burnt = counted(
  'activeCalories',
  'Burnt calories',
  'kcal',
  (figure) =>
    say`Your phone or watch counted ${figure} that you burnt by moving, beside what your body needs at rest. Such figures are rough.`,
);
