import { mayUseHealth } from '../../../health/healthConsent';
import type { Answer } from '../../asker';
import { say } from '../../say';
import { overTime } from '../time/overTime';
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

/** The figure that a question names, whatever it sounded like; else the usual one of its subject. */
export const ownFigure =
  (usual: BodyFigure): Answer =>
  (asker) => {
    if (!mayUseHealth(asker.db, asker.member().id)) return WITHDRAWN;
    const named = ALL.filter((name) => BODY_FIGURES[name].isNamed(asker.question));
    const [exact] = named.filter((name) => name in MORE_EXACT);
    const meant = exact ?? (named.includes(usual) ? usual : (named[0] ?? usual));
    return overTime(asker, BODY_FIGURES[meant].of(asker));
  };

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

/** For questions that sounded like something else, or like nothing. */
export const plainFigureNamed: Answer = (asker) => {
  const named = PLAIN.find((name) => BODY_FIGURES[name].isNamed(asker.question));
  return named && ownFigure(named)(asker);
};
