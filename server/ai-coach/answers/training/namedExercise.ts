import { EXERCISES, type ExerciseId, exerciseById } from '../../../content/exerciseCatalogue';
import type { CatalogueExercise } from '../../../content/exercises/exercise';
import { suitsTrainee } from '../../../training/workout/substitutes';
import type { Trainee } from '../../../training/workout/trainee';
import { stemsOf } from '../../question';

/** Other names of exercises in the catalogue. */
const ALSO_CALLED: Partial<Record<ExerciseId, string>> = {
  'barbell-bench-press': 'bench',
  'overhead-press': 'ohp, military press, overhead press, barbell shoulder press',
  'dumbbell-bench-press': 'bench',
  'dumbbell-shoulder-press': 'ohp, military press, overhead press',
  'dumbbell-lateral-raise': 'side raise, lateral',
  'chest-press-machine': 'chest press',
  'cable-chest-fly': 'fly, flies, flye, pec dec, pec deck, butterfly',
  'dumbbell-curl': 'bicep curl, biceps curl, hammer curl',
  'triceps-pushdown': 'tricep pushdown, rope pushdown',
  'overhead-triceps-extension': 'tricep extension, triceps extension',
  'dip-machine': 'dip, tricep dip',
  'romanian-deadlift': 'rdl, stiff leg deadlift',
  'dumbbell-romanian-deadlift': 'rdl, stiff leg deadlift',
  'face-pull': 'face pull',
  'barbell-rollout': 'ab wheel, rollout',
  'leg-curl-machine': 'hamstring curl',
  'hip-thrust': 'thrust',
  'jumping-jack': 'star jump',
  'squat-jump': 'jump squat, box jump',
  'shadow-boxing': 'boxing',
  'exercise-bike': 'stationary bike, spinning',
  cobra: 'bhujangasana',
  'childs-pose': 'balasana, child pose',
  'downward-dog': 'adho mukha',
  'cat-cow': 'marjaryasana',
  'glute-bridge': 'setu bandhasana',
  'sit-to-stand': 'chair squat, chair exercise, chair wali exercise',
};

/** What isn't in the catalogue, under the exercise there that trains much the same. */
const NOT_LISTED: Partial<Record<ExerciseId, string>> = {
  'mountain-climber': 'burpee',
  'jumping-jack': 'skipping rope, jump rope, high knee',
  'dead-bug': 'crunch, sit up, situp, leg raise, hanging leg raise, flutter kick, hollow hold, v up',
  'cable-press-out': 'russian twist, woodchopper',
  plank: 'ab vacuum, hollow body',
  'lat-pulldown': 'chin up, chinup, muscle up, dead hang',
  'dumbbell-row': 'shrug, pullover, bent over row',
  'dumbbell-shoulder-press': 'arnold press, front raise, upright row',
  'overhead-triceps-extension': 'skull crusher, skullcrusher, tricep kickback',
  'dumbbell-curl': 'preacher curl, concentration curl',
  'goblet-squat': 'hack squat, sumo squat, front squat, pistol squat',
  'reverse-lunge': 'walking lunge, curtsy lunge, side lunge',
  'back-squat': 'clean and jerk, snatch, power clean, thruster',
  'towel-leg-curl': 'nordic curl, nordic hamstring curl, hamstring slide',
  'suitcase-carry': 'turkish get up, turkish getup, farmer walk, farmer carry',
  'cable-kickback': 'donkey kick, fire hydrant',
  'dumbbell-romanian-deadlift': 'good morning exercise, back extension, hyperextension, superman',
  'downward-dog': 'surya namaskar, sun salutation, chaturanga, headstand, shirshasana',
};

type Name = { words: string[]; exercise: CatalogueExercise; isListed: boolean };

const namesIn = (names: Partial<Record<ExerciseId, string>>, isListed: boolean): Name[] =>
  Object.entries(names).flatMap(([id, called]) =>
    called.split(',').map((name) => ({ words: stemsOf(name), exercise: exerciseById.get(id)!, isListed })),
  );

const NAMES: Name[] = [
  ...EXERCISES.map((exercise) => ({ words: stemsOf(exercise.name), exercise, isListed: true })),
  ...namesIn(ALSO_CALLED, true),
  ...namesIn(NOT_LISTED, false),
];
const LONGEST_NAME = Math.max(...NAMES.map(({ words }) => words.length));

/** All that exercises are called. */
export const EXERCISE_NAMES = [
  ...EXERCISES.map(({ name }) => name),
  ...[...Object.values(ALSO_CALLED), ...Object.values(NOT_LISTED)].flatMap((called) => called.split(', ')),
];

/** Ends of names that mean an exercise by themselves. "Hold" and "walk" may mean anything. */
const TELLING = new Set(
  stemsOf(
    'squat deadlift lunge plank crunch pushup pullup stepup curl bridge pulldown pushdown rollout clamshell row press raise',
  ),
);

const holds = (text: string[], words: string[]) =>
  text.some((_, at) => words.every((word, index) => text[at + index] === word));

/**
 * The one that a text names, by its whole name or the end of it: of several squats, one that the member has `done`, else one that
 * suits them. Under a name that the catalogue doesn't have stands what trains much the same.
 */
export const exerciseNamed = (
  stems: string[],
  trainee: Trainee,
  done: ReadonlySet<string> = new Set(),
): Name | undefined => {
  for (let length = LONGEST_NAME; length; length -= 1) {
    const found = NAMES.filter(({ words }) => {
      const end = words.slice(-length);
      const isTelling = length > 1 || words.length === 1 || TELLING.has(end[0]!);
      return end.length === length && isTelling && holds(stems, end);
    }).sort((one, other) => one.words.length - other.words.length);
    const ofDone = found.filter(({ exercise, isListed }) => isListed && done.has(exercise.id));
    const best =
      // "Squat" alone is the one with a barbell to whoever does it. As another name of it, no danger would be heard in it.
      ofDone.find(({ exercise }) => exercise.id === 'back-squat') ??
      ofDone[0] ??
      found.find(({ exercise }) => suitsTrainee(exercise, trainee)) ??
      found[0];
    if (best) return best;
  }
  return undefined;
};
