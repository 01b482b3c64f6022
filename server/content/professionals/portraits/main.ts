// Draws the portraits of professionals anew: node --import tsx server/content/professionals/portraits/main.ts
import { join } from 'node:path';
import { paintPictures, svgAddress } from '../../paintPictures';
import { drawPortrait, type Portrait, SIZE } from './drawPortrait';

/** By the professionals' ids. Whoever isn't named here has no photo. */
const PORTRAITS: Record<string, Portrait> = {
  'ravi-rao': { skin: 'dark', hair: 'short', shirt: '#1f6f6b', backdrop: '#cfe8e2', has: ['moustache'] },
  'neha-kulkarni': {
    skin: 'light',
    hair: 'long',
    hairColor: '#4a2c1d',
    shirt: '#d1495b',
    backdrop: '#f6d9c9',
  },
  'lakshmi-raman': {
    skin: 'dark',
    hair: 'bun',
    hairColor: '#6d6a6a',
    shirt: '#7a3e9d',
    backdrop: '#e5d8f0',
    has: ['bindi', 'glasses'],
  },
  'farah-siddiqui': { skin: 'light', hair: 'scarf', shirt: '#2f5d9b', backdrop: '#d6e4f5' },
  'anita-menon': { skin: 'medium', hair: 'long', shirt: '#d98a1f', backdrop: '#f7ebc8', has: ['bindi'] },
  'debashish-sen': {
    skin: 'medium',
    hair: 'curly',
    shirt: '#475569',
    backdrop: '#dfe3ea',
    has: ['beard', 'glasses'],
  },
  'mahesh-reddy': { skin: 'dark', hair: 'short', shirt: '#4d7c2a', backdrop: '#dcebcd', has: ['beard'] },
};

void paintPictures(
  Object.entries(PORTRAITS).map(([id, portrait]) => ({
    file: join(__dirname, `${id}.jpg`),
    address: svgAddress(drawPortrait(portrait)),
  })),
  { width: SIZE, height: SIZE, type: 'image/jpeg', quality: 0.8 },
);
