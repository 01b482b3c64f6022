import type { AnswerHandler } from '../asker';
import { createPhraseMatcher } from '../question';
import { plainFigureNamed } from './body/ownFigure';
import { asksOverTime } from './time/askedOf';
import { timeRangeNamed } from './time/timeRangeNamed';
import { howItGoes } from './training/howItGoes';
import { runsAndRides } from './training/outings';

const asksForFigure = createPhraseMatcher({
  english: 'how much, how many, how far, how long, how often, what was, what is my, whats my, show my, did i',
  hindi: 'kitna, kitni, kitne, mera, meri, mere, dikhao',
});
const isOuting = createPhraseMatcher({
  english: 'run, ran, running, jog, jogged, ride, rode, cycle, cycled, cycling',
  hindi: 'daud, dauda, daudi, daude, daudta, daudti',
});

const isTraining = createPhraseMatcher({
  english: 'workout, exercise, gym, training, trained, session',
  hindi: 'kasrat',
});
/** Who asks what is good for everybody wants no figure of their own. */
const isGeneral = createPhraseMatcher({
  english:
    'should, does, do you, best for, best way, exercise for, is it, how to, people, normal, correct, man, woman, men, women',
  hindi: 'chahiye, kaise, ke liye',
});
/** So short, a question is hardly about anything else. */
const FEW_WORDS = 9;

/** For a question like no example, that still names a figure of the member's. */
export const figureNamed: AnswerHandler = (asker) => {
  const { question } = asker;
  const isShort = question.stems.length < FEW_WORDS;
  if (isGeneral(question) || !(isShort || asksForFigure(question) || asksOverTime(asker))) return undefined;
  if (isOuting(question)) return runsAndRides(asker);
  const figure = plainFigureNamed(asker);
  if (figure) return figure;
  return isTraining(question) && timeRangeNamed(asker) ? howItGoes(asker) : undefined;
};
