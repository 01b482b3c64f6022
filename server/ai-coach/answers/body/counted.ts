import type { AnswerHandler } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { joinSayings, say } from '../../say';
import { asksOverTime } from '../time/askedOf';
import { minutesNamed } from '../time/minutesNamed';
import { runsAndRides } from '../training/outings';
import { burntIn } from './burntBy';
import { ownFigure } from './ownFigure';

/** What a phone or a watch has counted. */

const asksIfEnough = createPhraseMatcher({
  english: 'enough, should, need, necessary, good, recommended, ideal, too much, too little, myth',
  hindi: 'chahiye, zaruri, jaruri, kaafi, kafi, theek, thik, sahi',
});

export const stepsTaken: AnswerHandler = (asker) =>
  joinSayings(
    asksIfEnough(asker.question) &&
      say`Most of the benefit is there at seven to eight thousand steps a day, and for older people at a little less. Every thousand more than now helps.`,
    ownFigure('steps')(asker),
    !asksOverTime(asker) && say`A short walk after each meal adds up.`,
  );

const isOfAnOuting = createPhraseMatcher({
  english:
    'my ride, my run, todays ride, todays run, yesterdays ride, yesterdays run, last ride, last run, yesterdays cycling, todays cycling, yesterdays running, todays running',
});

export const burnt: AnswerHandler = (asker) =>
  (isOfAnOuting(asker.question) ? runsAndRides(asker) : burntIn(asker, minutesNamed(asker))) ??
  joinSayings(
    ownFigure('burnt')(asker),
    say`Such figures are rough, and leave out what your body needs at rest.`,
  );
