import { addDays } from '../../../../src/lib/dates/calendarDates';
import { meanOf } from '../../../../src/lib/meanOf';
import type { Asker } from '../../asker';
import { whetherItSays } from '../../question';
import { fact, plain, type Saying, say, together } from '../../say';
import { dayInWords } from './dayMeant';

const isWeek = whetherItSays({
  english: 'week, average, best day, worst day, which day, most day',
  hindi: 'hafta, hafte, kis din, kaunse din',
});
export const asksByWeek = ({ question }: Asker) => isWeek(question);

type Day = { date: string; figure: number };

/** The mean of the past seven days, held against the seven before, and the best of them. Days without a figure don't count. */
export const byWeek = (
  asker: Asker,
  what: string,
  figureOf: (date: string) => number | null | undefined,
  inWords: (figure: number) => string,
): Saying => {
  const daysUntil = (last: string): Day[] =>
    Array.from({ length: 7 }, (_, ago) => addDays(last, -ago)).flatMap((date) => {
      const figure = figureOf(date);
      return figure ? { date, figure } : [];
    });
  const inMean = (days: Day[]) => `${inWords(meanOf(days.map(({ figure }) => figure)))} a day`;
  const date = asker.today(asker.member());
  const [now, then] = [daysUntil(date), daysUntil(addDays(date, -7))];
  if (!now.length && !then.length) return say`I know nothing of that from the past two weeks.`;
  const week = fact('week_mean', `${what} in the past week`, now.length ? inMean(now) : 'nothing yet');
  const before = fact(
    'week_before_mean',
    `${what} in the week before`,
    then.length ? inMean(then) : 'nothing',
  );
  const best = now.toSorted((one, other) => other.figure - one.figure)[0];
  return together(
    say`${plain(week.label)}: ${week}, after ${before} in the week before.`,
    !!best &&
      now.length > 1 &&
      say`The most was ${fact('best_day', 'Best day', `${inWords(best.figure)} ${dayInWords(asker, best.date)}`)}.`,
  );
};
