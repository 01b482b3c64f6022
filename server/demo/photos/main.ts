// Draws the progress photos of the demo anew: node --import tsx server/demo/photos/main.ts
import { join } from 'node:path';
import { paintPictures, svgAddress } from '../../content/paintPictures';
import { drawPhoto, HEIGHT, type Look, WIDTH } from './drawPhoto';

const LOOKS: Record<string, Look> = {
  'week-1': { change: 0, shirt: '#5b7f95', wall: '#e2d9cb' },
  'week-6': { change: 0.5, shirt: '#c06c5a', wall: '#dcdcd2' },
  'week-12': { change: 1, shirt: '#3f7d6b', wall: '#e8dfd0' },
};

void paintPictures(
  Object.entries(LOOKS).map(([name, look]) => ({
    file: join(__dirname, `${name}.jpg`),
    address: svgAddress(drawPhoto(look)),
  })),
  { width: WIDTH, height: HEIGHT, type: 'image/jpeg', quality: 0.6 },
);
