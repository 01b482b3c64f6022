import { addDays } from '../../../../src/lib/dates/calendarDates';
import { mayUseHealth } from '../../../health/healthConsent';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, listSayings, say } from '../../say';
import { BODY_FIGURES } from '../body/bodyFigures';
import { nutrientEaten } from '../food/foodFigures';
import type { Quantity } from '../time/quantity';
import { besideBefore } from '../time/tellOverTime';
import { runsAndRides } from './outings';

const A_WEEK = 7;
const FOUR_WEEKS = 28;
/** Less than usual by so much is felt. */
const NOTICEABLE = 0.08;

const isOuting = createPhraseMatcher({
  english: 'run, running, jog, jogging, pace, ride, riding, cycling, 5k, 10k',
  hindi: 'daud, daudne',
});

/** What there was less of in the past week than in the four before it. */
const lessThanUsual = (asker: Asker) => {
  const today = asker.today(asker.member());
  const week = { first: addDays(today, -A_WEEK), last: addDays(today, -1), called: 'in the past week' };
  const before = {
    first: addDays(week.first, -FOUR_WEEKS),
    last: addDays(week.first, -1),
    called: 'in the weeks before',
  };
  const quantities: [ofWhat: string, quantity: Quantity][] = [
    ...(mayUseHealth(asker.db, asker.member().id)
      ? [['of sleep a night', BODY_FIGURES.sleep.of(asker)] as [string, Quantity]]
      : []),
    ['eaten a day', nutrientEaten(asker, 'calories')],
  ];
  return quantities.flatMap(([ofWhat, quantity]) => {
    const figures = besideBefore(asker, quantity, { ...week, before });
    if (!figures?.before || figures.now > (1 - NOTICEABLE) * figures.before) return [];
    const [now, then] = [quantity.text(figures.now), quantity.text(figures.before)];
    return say`${fact(quantity.kind, `${quantity.name} in the past week`, `${now} ${ofWhat} (before: ${then})`)}`;
  });
};

/** Why training feels harder or goes slower: what the log shows, and else what it mostly is. */
export const whyWorse: AnswerHandler = (asker) => {
  const less = lessThanUsual(asker);
  const outings = isOuting(asker.question) ? runsAndRides(asker) : undefined;
  return joinSayings(
    !!outings?.facts.length && outings,
    less.length
      ? say`Probably this: in the past week you had only ${listSayings(less)}. With less of that, everything feels harder.`
      : say`In what you have logged I see no reason. Mostly it is heat, too little sleep, food or water, or several hard days in a row.`,
    say`Take two easy days, eat and drink well, and look again next week. If it lasts for weeks or you get out of breath easily, see a doctor.`,
  );
};
