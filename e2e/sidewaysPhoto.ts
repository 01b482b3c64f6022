import type { Page } from '@playwright/test';

const LONG = 4;
const SHORT = 3;
const TEXT = 2;
const RATIONAL = 5;

type Entry = [tag: number, type: number, count: number, value: number | string];

/** A directory of the data that cameras put into a picture. */
const directory = (entries: Entry[]) => {
  const bytes = Buffer.alloc(2 + entries.length * 12 + 4);
  bytes.writeUInt16LE(entries.length, 0);
  for (const [index, [tag, type, count, value]] of entries.entries()) {
    const at = 2 + index * 12;
    bytes.writeUInt16LE(tag, at);
    bytes.writeUInt16LE(type, at + 2);
    bytes.writeUInt32LE(count, at + 4);
    if (typeof value === 'string') bytes.write(value, at + 8, 'latin1');
    else bytes.writeUInt32LE(value, at + 8);
  }
  return bytes;
};

const degrees = (...parts: number[]) => {
  const bytes = Buffer.alloc(24);
  for (const [index, part] of parts.entries()) {
    bytes.writeUInt32LE(part, index * 8);
    bytes.writeUInt32LE(1, index * 8 + 4);
  }
  return bytes;
};

/** "Turn me by a quarter to the right", and a place in Bengaluru. */
const cameraData = () => {
  const start = Buffer.from('II*\0\x08\0\0\0', 'latin1');
  const places = start.length + 2 + 2 * 12 + 4;
  const figures = places + 2 + 4 * 12 + 4;
  const tiff = Buffer.concat([
    start,
    directory([
      [0x0112, SHORT, 1, 6],
      [0x8825, LONG, 1, places],
    ]),
    directory([
      [1, TEXT, 2, 'N'],
      [2, RATIONAL, 3, figures],
      [3, TEXT, 2, 'E'],
      [4, RATIONAL, 3, figures + 24],
    ]),
    degrees(12, 58, 33),
    degrees(77, 35, 34),
  ]);
  const body = Buffer.concat([Buffer.from('Exif\0\0', 'latin1'), tiff]);
  const head = Buffer.from([0xff, 0xe1, 0, 0]);
  head.writeUInt16BE(body.length + 2, 2);
  return Buffer.concat([head, body]);
};

/**
 * Twelve megapixels from a phone that was held upright, which keeps them lying on their side: the sky above the grass. The
 * data of the camera say so, and where it was.
 */
export const sidewaysPhoto = async (page: Page) => {
  const drawn = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 4000, height: 3000 });
    const context = canvas.getContext('2d')!;
    context.fillStyle = 'blue';
    context.fillRect(0, 0, 2000, 3000);
    context.fillStyle = 'green';
    context.fillRect(2000, 0, 2000, 3000);
    return canvas.toDataURL('image/jpeg', 0.95);
  });
  const jpeg = Buffer.from(drawn.split(',')[1]!, 'base64');
  return Buffer.concat([jpeg.subarray(0, 2), cameraData(), jpeg.subarray(2)]);
};

/** What a stored picture shows, and whether it has kept anything of the camera's. */
export const lookAt = (page: Page, dataUri: string) =>
  page.evaluate(async (uri) => {
    const bytes = await (await fetch(uri)).blob();
    const image = await createImageBitmap(bytes);
    const canvas = Object.assign(document.createElement('canvas'), {
      width: image.width,
      height: image.height,
    });
    const context = canvas.getContext('2d')!;
    context.drawImage(image, 0, 0);
    const colorAt = (height: number) => {
      const [red = 0, green = 0, blue = 0] = context.getImageData(
        image.width / 2,
        image.height * height,
        1,
        1,
      ).data;
      return blue > 200 && green < 50
        ? 'sky'
        : green > 100 && blue < 50
          ? 'grass'
          : `${red} ${green} ${blue}`;
    };
    return {
      type: bytes.type,
      size: [image.width, image.height],
      colors: [colorAt(0.1), colorAt(0.9)],
      hasCameraData: (await bytes.text()).includes('Exif'),
    };
  }, dataUri);
