import { addDays } from '../../../../src/lib/dates/calendarDates';
import { mayUseHealth } from '../../../health/healthConsent';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { joinSayings, type Saying, say } from '../../say';
import { tellOverTime } from '../time/tellOverTime';
import { isOneDay, timeRangeNamed } from '../time/timeRangeNamed';
import { BODY_FIGURES, type BodyFigure } from './bodyFigures';

export const WITHDRAWN = say`You have taken back your consent to the use of your health data, so I don't look at that.`;

/** They also say the word for the whole. */
const MORE_EXACT: Partial<Record<BodyFigure, true>> = {
  activeMinutes: true,
  bodyFat: true,
  deepSleep: true,
  distance: true,
  oxygen: true,
  remSleep: true,
  stress: true,
};

const ALL = Object.keys(BODY_FIGURES) as BodyFigure[];

/** Their words mean hardly anything else. */
const PLAIN: BodyFigure[] = [
  'steps',
  'sleep',
  'weight',
  'pulse',
  'hrv',
  'waist',
  'bodyFat',
  'bmi',
  'activeMinutes',
];

/** Yesterday's sleep is that of the night that ended today. */
const tell = (asker: Asker, name: BodyFigure): Saying => {
  const quantity = BODY_FIGURES[name].of(asker);
  const range = timeRangeNamed(asker);
  const date = asker.today(asker.member());
  const isLastNight = quantity.today && range && isOneDay(range) && range.last === addDays(date, -1);
  return tellOverTime(
    asker,
    quantity,
    isLastNight ? { first: date, last: date, called: 'last night' } : range,
  );
};

/** "Steps and sleep yesterday" asks for two. */
const asksForBoth = createPhraseMatcher({ english: 'and, both', hindi: 'aur, dono' });

/** The figure that a question names, whatever it sounded like; else the usual one of its subject. */
export const ownFigure =
  (usual: BodyFigure): AnswerHandler =>
  (asker) => {
    if (!mayUseHealth(asker.db, asker.member().id)) return WITHDRAWN;
    const named = ALL.filter((name) => BODY_FIGURES[name].isNamed(asker.question));
    const both = PLAIN.filter((name) => named.includes(name));
    if (both.length === 2 && !asker.isOneOfSeveral && asksForBoth(asker.question)) {
      return joinSayings(...both.map((name) => tell(asker, name)));
    }
    const [exact] = named.filter((name) => name in MORE_EXACT);
    const meant = exact ?? (named.includes(usual) ? usual : (named[0] ?? usual));
    return tell(asker, meant);
  };

/** For questions that sounded like something else, or like nothing. */
export const plainFigureNamed: AnswerHandler = (asker) => {
  const named = PLAIN.find((name) => BODY_FIGURES[name].isNamed(asker.question));
  return named && ownFigure(named)(asker);
};
