import type { Asker } from '../../asker';
import { createPhraseMatcher, type Question } from '../../question';
import { isOneDay, SO_FAR, timeRangeNamed } from './timeRangeNamed';

const saysMost = createPhraseMatcher({
  english: 'most, highest, maximum, longest, biggest, best, record, peak, top, heaviest, farthest, furthest',
  hindi: 'sabse zyada, sabse jyada, sabse lamba, sabse lambi, sabse bada, sabse accha, sabse upar',
});
/** VO₂ max is the name of a figure. */
const MAX = /(?<!\bvo ?2? ?)\bmax\b/;
export const isMost = (question: Question) => saysMost(question) || MAX.test(question.spelt);
export const isLeast = createPhraseMatcher({
  english: 'least, lowest, min, minimum, shortest, worst, fewest, lightest, smallest',
  hindi: 'sabse kam, sabse chota, sabse niche',
});
export const isMean = createPhraseMatcher({
  english: 'average, avg, mean, usual, usually, typical, typically, normally, per day, per night, each day',
  hindi: 'ausat, roz kitna, roz kitni, rozana',
});
export const isTotal = createPhraseMatcher({
  english: 'total, altogether, sum, combined, added',
  hindi: 'kul, total, mila ke',
});
export const isTrend = createPhraseMatcher({
  english:
    'trend, graph, chart, history, change, changed, going up, going down, improving, improved, better, up or down, increase, decrease, compare, more or less, week, more than usual, less than usual, less these days, more these days, of late, lately, recently',
  hindi:
    'badh raha, badh rahi, ghat raha, ghat rahi, kam ho raha, kam ho rahi, pehle se, hafta, hafte, farak, badhi, ghati',
});
export const isWeekly = createPhraseMatcher({
  english: 'weekly, per week, a week, each week, every week',
  hindi: 'har hafte, hafte me kitna, hafte mein kitna',
});
export const isByWeekday = createPhraseMatcher({
  english: 'day of the week, weekday, which days, what days, which day usually, day never, day usually',
  hindi: 'kaunse din, kis din',
});
export const isCountOfDays = createPhraseMatcher({
  english: 'how many days, how many nights, how many times, how often, number of days',
  hindi: 'kitne din, kitni raat, kitni baar, kitne baar',
});
export const isLatest = createPhraseMatcher({
  english: 'last, latest, recent, previous',
  hindi: 'pichla, pichli, akhri, aakhri',
});

export const asksIfReached = createPhraseMatcher({
  english:
    'reach, reached, target, goal, cross, crossed, complete, completed, hit, meet, met, enough, ok, okay, left, remaining, hue the',
  hindi: 'pura, puri, pure, baki, bache, kaafi, kafi',
});

export const isYesOrNo = createPhraseMatcher({
  english: 'did i, have i, am i, was my, were my, reached, crossed, completed',
  hindi: 'kya, hue, hua, pura, pure, kaafi, kafi',
});

/** Parts of a life that can be held against each other. */
export const isWeekend = createPhraseMatcher({ english: 'weekend' });
export const isTrainingDay = createPhraseMatcher({
  english:
    'days i work out, days i workout, days i train, workout days, gym days, training days, after a workout, after training, when i work out, when i train',
  hindi: 'gym wale din, workout wale din',
});

const PERIOD =
  /\b(?:which|what|best|worst|top|most active|strongest|kaunse?|kaunsa|konsa|konse|kis) (week|month|year|haft[ae]|mahin[ae]|saal)\b/;
const BEST_PERIOD = /\bsabse (?:acch?h?[aei]|bada) (haft[ae]|mahin[ae]|saal)\b/;
/** "My best month" asks for one of them all. */
export const periodNamed = ({ question }: Asker) =>
  (question.spelt.match(PERIOD) ?? question.spelt.match(BEST_PERIOD))?.[1];
export const asksForPeriod = (asker: Asker) => !!periodNamed(asker);

/** Whether a question is about more than how things are now. */
export const asksOverTime = (asker: Asker) => !!timeRangeNamed(asker) || asksOfFigures(asker);

const asksOfFigures = (asker: Asker) =>
  [
    isMost,
    isLeast,
    isMean,
    isTotal,
    isTrend,
    isWeekly,
    isByWeekday,
    isCountOfDays,
    isWeekend,
    isTrainingDay,
  ].some((asks) => asks(asker.question));

/** What somebody should eat or drink, and not what they have. */
const asksForAim = createPhraseMatcher({
  english: 'should i, do i need, need in a day',
  hindi: 'chahiye, zaruri, jaruri',
});

/** And of more than one day. */
export const asksOfManyDays = (asker: Asker) => {
  const range = timeRangeNamed(asker);
  if (range && range.called !== SO_FAR) return !isOneDay(range);
  return asksOfFigures(asker) && !asksForAim(asker.question);
};
