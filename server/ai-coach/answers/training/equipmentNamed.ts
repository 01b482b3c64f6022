import type { TrainingEquipment } from '../../../../src/api/training/workoutSettings';
import { phoneticKey } from '../../../../src/lib/phoneticKey';
import type { Trainee } from '../../../training/workout/trainee';
import type { Asker } from '../../asker';
import { createPhraseMatcher, parseQuestion, type Question } from '../../question';
import { trainingOfAsker } from '../../traineeOfAsker';

const EQUIPMENT: Record<Exclude<TrainingEquipment, 'bodyweight'>, string> = {
  barbell: 'barbell',
  // Full ones are as good.
  dumbbells: 'dumbbell, dumbell, bottle',
  cables: 'cable',
  machines: 'machine',
  bands: 'band, resistance band',
  kettlebells: 'kettlebell',
};
const NOT = /^n(?:ah|a|h)in?$/;
const named = (Object.entries(EQUIPMENT) as [TrainingEquipment, string][]).map(([equipment, english]) => {
  const things = english.split(', ');
  const sounds = things.map(phoneticKey);
  const isWithout = createPhraseMatcher({
    english: things.flatMap((each) => [`no ${each}`, `without ${each}`, `dont have ${each}`]).join(', '),
    hindi: things.flatMap((each) => [`bina ${each}`, `${each} ke bina`]).join(', '),
  });
  return {
    equipment,
    isNamed: createPhraseMatcher({ english }),
    // "Dumbbell nahi hai", but not "dumbbell hai, barbell nahi".
    isMissing: (question: Question) =>
      isWithout(question) ||
      question.sounds.some((sound, at) => sounds.includes(sound) && NOT.test(question.sounds[at + 1] ?? '')),
  };
});

/** With nothing but the floor. */
export const withoutAny = (trainee: Trainee): Trainee => ({ ...trainee, equipment: ['bodyweight'] });

/** In Hindi, a gym that is "band" is closed. */
const IS_CLOSED = /\bgym (?:\w+ )?band\b|\bband (?:hai|ho|tha)\b/;

/** "No weights, only a band", "nothing but bottles": what isn't there ends here. */
const BUT = /\b(?:only|just|but|except|sirf)\b/i;

/** What the question says there is to train with. */
export const equipmentThere = ({ question }: Asker) => {
  const parts = question.spelt.split(BUT).map((part) => parseQuestion(part, part));
  return named.flatMap(({ equipment, isNamed, isMissing }) =>
    parts.some(isNamed) &&
    !parts.some(isMissing) &&
    !(equipment === 'bands' && IS_CLOSED.test(question.spelt))
      ? equipment
      : [],
  );
};

const isWithoutAny = createPhraseMatcher({
  english: 'without equipment, no equipment, without weights, no weights',
  hindi: 'bina equipment, bina saman, bina weight',
});

/** As the member trains today: with only the equipment that the question names, or without what it says is missing. */
export const traineeWithNamed = (asker: Asker): Trainee => {
  const { trainee } = trainingOfAsker(asker);
  const there = equipmentThere(asker);
  if (there.length) return { ...trainee, equipment: [...there, 'bodyweight'] };
  if (isWithoutAny(asker.question)) return withoutAny(trainee);
  const missing = named.filter(({ isMissing }) => isMissing(asker.question));
  const left = trainee.equipment?.filter((each) => !missing.some(({ equipment }) => equipment === each));
  return { ...trainee, equipment: left ?? trainee.equipment };
};
