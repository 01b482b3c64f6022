/*
 * Renders SVG drawings to image files by way of a headless browser. Each drawing travels as a data
 * address into the page, is painted on a canvas there, and comes back as base64 text that Node
 * writes to disk.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { chromium } from '@playwright/test';
import { findBrowser } from '../../scripts/findBrowser.mjs';

/** The address is that of a drawing, as its data. */
type Picture = { file: string; address: string };
/**
 * The size is that of the canvas in pixels; quality runs from 0 to 1.
 */
type Format = { width: number; height: number; type: 'image/webp' | 'image/jpeg'; quality: number };

/**
 * Encoding is needed because a raw # of a colour would end the data and begin a fragment.
 */
export const svgAddress = (svg: string) => `data:image/svg+xml,${encodeURIComponent(svg)}`;

/** Has a browser turn drawings into files that a phone shows without one. */
export const paintPictures = async (pictures: Picture[], format: Format) => {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage();
  for (const { file, address } of pictures) {
    // The callback runs inside the page and can't see variables of this module, so all it needs is
    // passed as an argument.
    const painted = await page.evaluate(
      async ({ address, width, height, type, quality }) => {
        const picture = new Image();
        picture.src = address;
        // Without waiting for this, the canvas could be drawn on before the picture is there.
        await picture.decode();
        const canvas = Object.assign(document.createElement('canvas'), { width, height });
        // Draws at the picture's own size, without scaling: a 256 pixel drawing on a canvas of 128
        // would show only its top left quarter.
        canvas.getContext('2d')!.drawImage(picture, 0, 0);
        return canvas.toDataURL(type, quality);
      },
      { address, ...format },
    );
    mkdirSync(dirname(file), { recursive: true });
    // What follows the comma of the data address is the base64 content.
    writeFileSync(file, Buffer.from(painted.split(',')[1]!, 'base64'));
  }
  await browser.close();
};
