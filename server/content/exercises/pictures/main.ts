// Draws the pictures of these exercises anew, or of all:
// node --import tsx server/content/exercises/pictures/main.ts [plank push-up …]
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import type { ExerciseId } from '../../exerciseCatalogue';
import { paintPictures } from '../../paintPictures';
import { bicepsPictures, tricepsPictures } from '../arms.pictures';
import { backPictures } from '../back.pictures';
import { calvesPictures } from '../calves.pictures';
import { cardioPictures } from '../cardio.pictures';
import { chestPictures } from '../chest.pictures';
import { corePictures } from '../core.pictures';
import { glutesPictures } from '../glutes.pictures';
import { hamstringsPictures } from '../hamstrings.pictures';
import { mobilityPictures } from '../mobility.pictures';
import { quadsPictures } from '../quads.pictures';
import { shouldersPictures } from '../shoulders.pictures';
import { stretchesPictures } from '../stretches.pictures';
import { bitmap } from './bitmap';
import { type Demonstration, drawExercise, HEIGHT, WIDTH } from './drawExercise';

/**
 * Record makes the type checker ask for a demonstration of each ExerciseId. Were two spreads to
 * share an id, the later one would win.
 */
const DEMONSTRATIONS: Record<ExerciseId, Demonstration> = {
  ...chestPictures,
  ...backPictures,
  ...shouldersPictures,
  ...bicepsPictures,
  ...tricepsPictures,
  ...quadsPictures,
  ...hamstringsPictures,
  ...glutesPictures,
  ...calvesPictures,
  ...corePictures,
  ...cardioPictures,
  ...mobilityPictures,
  ...stretchesPictures,
};

/**
 * Four levels up from this folder is the project's root, wherever the command is run from.
 */
const folder = join(__dirname, '../../../../public/pictures/exercises');
/**
 * The first two arguments are node and the script's path. With nothing after them the filter lets
 * all exercises through.
 */
const wanted = process.argv.slice(2);

// The whole list is built before painting starts, so the old folders are gone and all dots are
// held in memory by then. A mistyped id matches nothing and is skipped silently.
void paintPictures(
  Object.entries(DEMONSTRATIONS)
    .filter(([id]) => !wanted.length || wanted.includes(id))
    .flatMap(([id, demonstration]) => {
      // Otherwise 0.jpg and 1.jpg would linger beside held.jpg once an exercise has a single
      // picture. With force, a missing folder is no error.
      rmSync(join(folder, id), { recursive: true, force: true });
      const pictures = drawExercise(demonstration);
      return pictures.map((pixels, index) => ({
        file: join(folder, id, pictures.length === 1 ? 'held.jpg' : `${index}.jpg`),
        address: bitmap(pixels, WIDTH, HEIGHT),
      }));
    }),
  { width: WIDTH, height: HEIGHT, type: 'image/jpeg', quality: 0.8 },
);
