import { EXERCISES } from '../../content/exerciseCatalogue';
import type { CatalogueProgram } from '../../content/programs/program';
import { hasGym } from '../workout/equipment';
import { fitParts } from '../workout/fitWorkout';
import { suitsTrainee } from '../workout/substitutes';
import {
  isElderly,
  isFarTooThin,
  isVeryHeavy,
  mustGoEasy,
  mustKeepWeight,
  mustSpareHeart,
  type Trainee,
} from '../workout/trainee';

const ID_PREFIX = 'prog-quvera-';

/** The last part of its id. */
export const nameOf = (programId: string) => programId.replace(ID_PREFIX, '');

export const GENTLE_PROGRAM = `${ID_PREFIX}gentle-start`;

/** Whatever else it does, it makes people lose weight. */
export const isToLoseWeight = (programId: string) => nameOf(programId) === 'fat-loss-reset';

type Limit = { programs: string[]; isOut: (trainee: Trainee) => boolean; because?: string };

/** Whether equipment and injuries leave a member any exercise with this movement. */
const isLeft = (movement: string, trainee: Trainee) =>
  EXERCISES.some((exercise) => exercise.movement === movement && suitsTrainee(exercise, trainee));

/** Who can't follow which programme. The member is told of what they could change, unless more stands in the way. */
const LIMITS: Limit[] = [
  {
    programs: ['muscle-strength', 'athletic-performance'],
    isOut: (trainee) => trainee.level === 'beginner' || mustSpareHeart(trainee) || (trainee.age ?? 18) < 16,
  },
  {
    programs: ['muscle-strength', 'athletic-performance'],
    isOut: ({ equipment }) => !hasGym(equipment),
    because: 'it needs a gym',
  },
  {
    programs: ['muscle-strength', 'athletic-performance'],
    isOut: ({ daysPerWeek }) => daysPerWeek !== null && daysPerWeek < 3,
    because: 'it needs at least three days a week',
  },
  {
    programs: ['fat-loss-reset'],
    isOut: (trainee) => mustKeepWeight(trainee) || trainee.level === 'advanced' || isElderly(trainee),
  },
  // It is full of jumps, and each landing weighs several times as much as they do.
  { programs: ['athletic-performance'], isOut: isVeryHeavy },
  // They can't spare what hours of walking burn.
  { programs: ['endurance'], isOut: isFarTooThin },
  // Without a walk, a run or a ride, half an hour of marching on a chair is left of it; without jumps, no sport.
  { programs: ['endurance'], isOut: (trainee) => !isLeft('steady', trainee) },
  { programs: ['athletic-performance'], isOut: (trainee) => !isLeft('jump', trainee) },
  { programs: ['active-50'], isOut: ({ level, age }) => level === 'advanced' || (age ?? 0) < 50 },
  {
    programs: ['womens-wellness'],
    isOut: ({ gender, level }) => gender !== 'female' || level === 'advanced',
  },
];

/** What keeps the member from a programme, however well it would serve their goals. */
export const limitOf = (programId: string, trainee: Trainee): Pick<Limit, 'because'> | undefined => {
  if (mustGoEasy(trainee)) return programId === GENTLE_PROGRAM ? undefined : {};
  return LIMITS.find(({ programs, isOut }) => programs.includes(nameOf(programId)) && isOut(trainee));
};

/** Injuries and missing equipment may take so much out of a workout that it is none any more. */
export const keepsItsShape = (program: CatalogueProgram, trainee: Trainee) =>
  program.workouts.every((workout) => {
    const planned = workout.main.flatMap(({ exercises }) => Object.keys(exercises)).length;
    const untimed = { ...trainee, sessionMinutes: null };
    const left = fitParts(workout, program, untimed, 1)
      .filter(({ phase }) => phase === 'main')
      .flatMap(({ rows }) => rows).length;
    // Whoever is hurt in many places is glad of the one stretch that doesn't hurt.
    return program.isEasyForAll ? left > 0 : left * 2 >= planned;
  });

/** They began it to lose weight, and nobody may look any more whether that is good for them. */
export const goesOnUnseen = (programId: string, trainee: Trainee) =>
  isToLoseWeight(programId) && trainee.weightIsWithheld && !mustGoEasy(trainee);

/** Whether a programme may become the member's plan; whoever gives them one asks this first. */
export const maySuit = (program: CatalogueProgram, trainee: Trainee) =>
  !limitOf(program.id, trainee) && keepsItsShape(program, trainee);
