import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { chromium } from '@playwright/test';
import { findBrowser } from '../../scripts/findBrowser.mjs';

type Picture = { file: string; svg: string };
type Format = { width: number; height: number; type: 'image/webp' | 'image/jpeg'; quality: number };

/** Has a browser turn drawings into files that a phone shows without one. */
export const paintPictures = async (pictures: Picture[], format: Format) => {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage();
  for (const { file, svg } of pictures) {
    const address = await page.evaluate(
      async ({ svg, width, height, type, quality }) => {
        const picture = new Image();
        picture.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
        await picture.decode();
        const canvas = Object.assign(document.createElement('canvas'), { width, height });
        canvas.getContext('2d')!.drawImage(picture, 0, 0);
        return canvas.toDataURL(type, quality);
      },
      { svg, ...format },
    );
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, Buffer.from(address.split(',')[1]!, 'base64'));
  }
  await browser.close();
};
