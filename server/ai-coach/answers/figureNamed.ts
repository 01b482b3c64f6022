import type { Answer } from '../asker';
import { whetherItSays } from '../question';
import { BODY_FIGURES, type BodyFigure } from './body/bodyFigures';
import { ownFigure } from './body/ownFigure';
import { asksOverTime } from './time/overTime';
import { runsAndRides } from './training/outings';

const asksForFigure = whetherItSays({
  english: 'how much, how many, how far, how long, how often, what was, what is my, whats my, show my, did i',
  hindi: 'kitna, kitni, kitne, mera, meri, mere, dikhao',
});
const isOuting = whetherItSays({
  english: 'run, ran, running, jog, jogged, ride, rode, cycle, cycled, cycling',
  hindi: 'daud, dauda, daudi, daude',
});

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

/** For a question like no example, that still names a figure of the member's. */
export const figureNamed: Answer = (asker) => {
  const { question } = asker;
  if (!asksForFigure(question) && !asksOverTime(asker)) return undefined;
  if (isOuting(question)) return runsAndRides(asker);
  const named = PLAIN.find((name) => BODY_FIGURES[name].isNamed(question));
  return named && ownFigure(named)(asker);
};
