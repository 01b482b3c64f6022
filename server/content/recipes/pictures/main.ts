// Draws the pictures of all recipes anew: node --import tsx server/content/recipes/pictures/main.ts
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { findBrowser } from '../../../../scripts/findBrowser.mjs';
import { RECIPES } from '../../recipeList';
import { drawRecipe, HEIGHT, WIDTH } from './drawRecipe';

const folder = join(__dirname, '../../../../public/pictures/recipes');
const QUALITY = 0.62;

const main = async () => {
  mkdirSync(folder, { recursive: true });
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage();
  for (const [id, recipe] of Object.entries(RECIPES)) {
    const address = await page.evaluate(
      async ({ svg, width, height, quality }) => {
        const picture = new Image();
        picture.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
        await picture.decode();
        const canvas = Object.assign(document.createElement('canvas'), { width, height });
        canvas.getContext('2d')!.drawImage(picture, 0, 0);
        return canvas.toDataURL('image/webp', quality);
      },
      { svg: drawRecipe(id, recipe), width: WIDTH, height: HEIGHT, quality: QUALITY },
    );
    writeFileSync(join(folder, `${id}.webp`), Buffer.from(address.split(',')[1]!, 'base64'));
  }
  await browser.close();
};

void main();
