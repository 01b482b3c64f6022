// Draws the pictures of all recipes anew: node --import tsx server/content/recipes/pictures/main.ts
import { join } from 'node:path';
import { paintPictures, svgAddress } from '../../paintPictures';
import { RECIPES } from '../../recipeList';
import { drawRecipe, HEIGHT, WIDTH } from './drawRecipe';

const folder = join(__dirname, '../../../../public/pictures/recipes');

void paintPictures(
  Object.entries(RECIPES).map(([id, recipe]) => ({
    file: join(folder, `${id}.webp`),
    address: svgAddress(drawRecipe(id, recipe)),
  })),
  { width: WIDTH, height: HEIGHT, type: 'image/webp', quality: 0.62 },
);
