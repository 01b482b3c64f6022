import type { Answer } from '../../asker';
import { say, together } from '../../say';
import { minutesNamed } from '../time/minutesNamed';
import { asksOverTime } from '../time/overTime';
import { burntIn } from './burntBy';
import { ownFigure } from './ownFigure';

/** What a phone or a watch has counted. */

export const stepsTaken: Answer = (asker) =>
  together(ownFigure('steps')(asker), !asksOverTime(asker) && say`A short walk after each meal adds up.`);

export const burnt: Answer = (asker) =>
  burntIn(asker, minutesNamed(asker)) ??
  together(
    ownFigure('burnt')(asker),
    say`Such figures are rough, and leave out what your body needs at rest.`,
  );
