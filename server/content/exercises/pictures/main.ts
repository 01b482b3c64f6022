// Draws the pictures of the exercises anew: node --import tsx server/content/exercises/pictures/main.ts
import { join } from 'node:path';
import { paintPictures } from '../../paintPictures';
import { drawExercise, HEIGHT, WIDTH } from './drawExercise';
import { SCENES } from './scenes';

const folder = join(__dirname, '../../../../public/pictures/exercises');

void paintPictures(
  Object.entries(SCENES).flatMap(([id, scenes]) =>
    scenes.map((scene, index) => ({ file: join(folder, id, `${index}.jpg`), svg: drawExercise(scene) })),
  ),
  { width: WIDTH, height: HEIGHT, type: 'image/jpeg', quality: 0.8 },
);
