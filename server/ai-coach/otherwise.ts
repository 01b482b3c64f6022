import { asAdvice, isAdvice } from './advice';
import { perhapsInTheHelp } from './answers/about/appHelp';
import { notUnderstood } from './answers/about/self';
import { figureNamed } from './answers/figureNamed';
import { namedFood } from './answers/food/namedFood';
import { eases } from './answers/training/stretches';
import type { Asker } from './asker';
import { FOR_HEALTHY_ADULTS } from './care';
import { offer } from './offers';
import type { Saying } from './say';
import type { Subject } from './subjects';

const MOST_WORDS = 7;
const ASKS_OF_FOOD = /\b(?:calor\w*|protein|carbs?|eat|khau|khaun|kha|peena|pi|healthy|kitn[aei] khau)\b/i;

/** In many words, some sound like a food though they speak of something else. */
const perhapsAFood = (asker: Asker) =>
  asker.question.stems.length <= MOST_WORDS || ASKS_OF_FOOD.test(asker.question.text)
    ? namedFood(asker)
    : undefined;

/** What can still be said where no subject is likely enough. */
export const otherwise = (asker: Asker): Saying =>
  figureNamed(asker) ??
  asAdvice(eases)(asker) ??
  perhapsAFood(asker) ??
  perhapsInTheHelp(asker) ??
  notUnderstood();

/** Where some are likely, and none enough: a food that is named names itself, and of all others the member chooses. */
export const askBack = (asker: Asker, subjects: readonly Subject[]): Saying => {
  const food = subjects.includes('food/namedFood') ? perhapsAFood(asker) : undefined;
  if (food) return food;
  // Whoever is pregnant or ill is offered nothing that may not be for them.
  if (asker.hasToldOfIllness && isAdvice(subjects[0]!)) return FOR_HEALTHY_ADULTS;
  return offer(asker.question.spelt, subjects) ?? otherwise(asker);
};
