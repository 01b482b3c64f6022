import { asAdvice, isAdvice } from './advice';
import { perhapsInTheHelp } from './answers/about/appHelp';
import { notUnderstood } from './answers/about/self';
import { figureNamed } from './answers/figureNamed';
import { namedFood } from './answers/food/namedFood';
import { eases } from './answers/training/stretches';
import type { Asker } from './asker';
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

/** Whoever has told of a pregnancy hears that a doctor comes first also where the coach isn't sure what she may do. */
const asAdviceOn = (subject: Subject, saying: Saying | undefined) =>
  saying && isAdvice(subject) ? { ...saying, isAdvice: true } : saying;

/** Where some are likely, and none enough: a food that is named names itself, and of all others the member chooses. */
export const askBack = (asker: Asker, subjects: readonly Subject[]): Saying =>
  (subjects.includes('food/namedFood') ? perhapsAFood(asker) : undefined) ??
  asAdviceOn(subjects[0]!, offer(asker.question.spelt, subjects)) ??
  otherwise(asker);
