import { addDays } from '../../../src/lib/dates/calendarDates';
import { meanOf } from '../../../src/lib/meanOf';
import type { Asker } from '../asker';
import { whetherItSays } from '../question';
import { type Fact, plain, type Saying, say } from '../say';

const isWeek = whetherItSays({ english: 'week, average', hindi: 'hafta, hafte' });
export const asksByWeek = ({ question }: Asker) => isWeek(question);

/** The mean of the past seven days, held against the seven before. Days without a figure don't count. */
export const byWeek = (
  asker: Asker,
  what: string,
  figureOf: (date: string) => number | null | undefined,
  inWords: (figure: number) => string,
): Saying => {
  const meanUntil = (last: string) => {
    const figures = Array.from({ length: 7 }, (_, ago) => figureOf(addDays(last, -ago)) || []).flat();
    return figures.length ? `${inWords(meanOf(figures))} a day` : undefined;
  };
  const date = asker.today(asker.member());
  const [now, then] = [meanUntil(date), meanUntil(addDays(date, -7))];
  const week: Fact = { kind: 'week_mean', label: `${what} in the past week`, value: now ?? 'nothing yet' };
  const before: Fact = {
    kind: 'week_before_mean',
    label: `${what} in the week before`,
    value: then ?? 'nothing',
  };
  return say`${plain(week.label)}: ${week}, after ${before} in the week before.`;
};
