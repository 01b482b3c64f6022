import type { IngredientId } from '../../ingredientList';

/** How a piece of an ingredient looks from above, around the point 0, 0. */
const dot = (color: string, r: number) =>
  `<circle r="${r}" fill="${color}"/><circle cx="${-r * 0.3}" cy="${-r * 0.3}" r="${r * 0.3}" fill="#fff" opacity=".35"/>`;
const cube = (color: string, size: number) =>
  `<rect x="${-size / 2}" y="${-size / 2}" width="${size}" height="${size}" rx="${size * 0.2}" fill="${color}"/><path d="M${-size * 0.32} ${-size * 0.3}h${size * 0.6}" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".4"/>`;
const strip = (color: string, length: number, width = 9) =>
  `<path d="M${-length / 2} 0q${length / 2} ${-length * 0.25} ${length} 0" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;
const bean = (color: string, r: number) =>
  `<ellipse rx="${r}" ry="${r * 0.62}" fill="${color}"/><ellipse cx="${-r * 0.2}" cy="${-r * 0.2}" rx="${r * 0.4}" ry="${r * 0.15}" fill="#fff" opacity=".4"/>`;
const slice = (skin: string, flesh: string, r: number) =>
  `<circle r="${r}" fill="${skin}"/><circle r="${r * 0.84}" fill="${flesh}"/>`;
const wedge = (skin: string, flesh: string, r: number) =>
  `<path d="M${-r} 0a${r} ${r} 0 0 0 ${2 * r} 0z" fill="${skin}"/><path d="M${-r * 0.8} 0a${r * 0.8} ${r * 0.8} 0 0 0 ${1.6 * r} 0z" fill="${flesh}"/>`;
const leaf = (color: string, length: number) =>
  `<path d="M${-length / 2} 0q${length / 2} ${-length * 0.55} ${length} 0q${-length / 2} ${length * 0.55} ${-length} 0z" fill="${color}"/><path d="M${-length * 0.35} 0h${length * 0.7}" stroke="#fff" stroke-width="1.5" opacity=".35"/>`;
const chunk = (color: string, r: number) =>
  `<path d="M${-r} ${-r * 0.2}q${r * 0.4} ${-r} ${r * 1.2} ${-r * 0.6}q${r} ${r * 0.3} ${r * 0.7} ${r}q${-r * 0.8} ${r * 0.8} ${-r * 1.5} ${r * 0.4}q${-r * 0.7} ${-r * 0.3} ${-r * 0.4} ${-r * 0.8}z" fill="${color}"/><path d="M${-r * 0.4} ${-r * 0.3}q${r * 0.4} ${-r * 0.4} ${r * 0.9} 0" stroke="#fff" stroke-width="3" fill="none" opacity=".3" stroke-linecap="round"/>`;
const floret = (color: string) =>
  `<g fill="${color}"><circle cx="-9" r="11"/><circle cx="8" cy="-5" r="12"/><circle cx="5" cy="9" r="11"/></g><circle cx="6" cy="-7" r="5" fill="#fff" opacity=".5"/>`;

/** Those that can be told apart on a plate, with how many of them there are. */
export const PIECES: Partial<Record<IngredientId, { svg: string; count: number }>> = {
  chickenBreast: { svg: chunk('#c98a4b', 25), count: 7 },
  chicken: { svg: chunk('#a9622f', 25), count: 7 },
  mutton: { svg: chunk('#7d4527', 11), count: 22 },
  rohu: { svg: chunk('#ecc48f', 34), count: 4 },
  prawns: {
    svg: '<path d="M-16 8a17 17 0 1 1 30 3" fill="none" stroke="#f0835a" stroke-width="13" stroke-linecap="round"/><path d="M-12 2l8 4M-3 -8l3 8M9 -6l-4 7" stroke="#fff" stroke-width="2" opacity=".5"/>',
    count: 9,
  },
  egg: {
    svg: '<ellipse rx="31" ry="25" fill="#d8b98a"/><ellipse rx="29" ry="23" fill="#fffdf7"/><circle r="12" fill="#f6b52e"/>',
    count: 4,
  },
  paneer: {
    svg: `<rect x="-16.5" y="-16.5" width="33" height="33" rx="7" fill="#d99a4e"/>${cube('#fff1d2', 28)}`,
    count: 10,
  },
  tofu: { svg: cube('#f3e0b5', 27), count: 9 },
  soyaChunks: { svg: chunk('#c79a62', 17), count: 11 },
  chickpeas: { svg: dot('#e0b56c', 11), count: 24 },
  blackChana: { svg: dot('#7b4b2c', 10), count: 24 },
  rajmaDry: { svg: bean('#8b2e24', 15), count: 18 },
  lobia: { svg: bean('#e0cda6', 11), count: 22 },
  wholeMoong: { svg: bean('#7d9440', 7), count: 34 },
  sprouts: { svg: `${bean('#93ab4f', 9)}${strip('#f6f2dc', 18, 4)}`, count: 24 },
  roastedChana: { svg: dot('#d9a851', 9), count: 26 },
  peanuts: { svg: bean('#c98a4e', 9), count: 12 },
  cashews: { svg: strip('#f0dbae', 20, 10), count: 7 },
  almonds: { svg: leaf('#a5673a', 24), count: 7 },
  raisins: { svg: dot('#5d3623', 6), count: 8 },
  dates: { svg: bean('#6b371d', 16), count: 7 },
  potato: { svg: cube('#ecc976', 27), count: 8 },
  sweetPotato: { svg: cube('#e27d3a', 30), count: 13 },
  rawBanana: { svg: cube('#e6d08c', 26), count: 11 },
  pumpkinSeeds: { svg: leaf('#7f9a4a', 20), count: 18 },
  pumpkin: { svg: cube('#ea922f', 26), count: 9 },
  carrot: { svg: cube('#ec7a2d', 15), count: 11 },
  cauliflower: { svg: floret('#f7edd6'), count: 7 },
  okra: { svg: `${slice('#587f2c', '#a9c56a', 11)}<circle r="3" fill="#f4f3d8"/>`, count: 18 },
  brinjal: { svg: chunk('#6d4260', 17), count: 6 },
  bottleGourd: { svg: cube('#d5e3a5', 22), count: 9 },
  ridgeGourd: { svg: slice('#7ba23e', '#dcebb2', 14), count: 10 },
  drumstick: { svg: strip('#6f8f45', 46, 11), count: 4 },
  greenBeans: { svg: strip('#5c9a3b', 30), count: 11 },
  capsicum: { svg: strip('#3f8f37', 32, 10), count: 8 },
  greenPeas: { svg: dot('#6fae3e', 9), count: 18 },
  corn: { svg: bean('#f6c838', 9), count: 24 },
  cabbage: { svg: strip('#dbe8b5', 36, 6), count: 11 },
  tomato: { svg: wedge('#cf3524', '#ee6a4c', 17), count: 6 },
  cucumber: { svg: slice('#5f9a3b', '#dcefb9', 19), count: 8 },
  onion: { svg: '<circle r="13" fill="none" stroke="#c58bb0" stroke-width="5"/>', count: 5 },
  lettuce: { svg: leaf('#8cc152', 52), count: 7 },
  spinach: { svg: leaf('#3f7d2c', 34), count: 6 },
  banana: { svg: `${slice('#f1d27a', '#fdf0c4', 20)}<circle r="4" fill="#d9b45e"/>`, count: 7 },
  mango: { svg: cube('#f9ad2b', 27), count: 8 },
  papaya: { svg: cube('#f4813b', 31), count: 9 },
  watermelon: { svg: cube('#ea4a5b', 36), count: 13 },
  apple: { svg: wedge('#c9302c', '#fdf3d3', 21), count: 7 },
  orange: { svg: wedge('#f08a1d', '#fbc15a', 24), count: 8 },
  guava: { svg: slice('#a9c65a', '#f6b8b0', 24), count: 7 },
  pomegranate: { svg: dot('#b3202e', 7), count: 16 },
  makhana: { svg: `${dot('#f8f0dd', 15)}<circle cx="4" cy="5" r="4" fill="#b78d5f"/>`, count: 26 },
  coconut: { svg: strip('#fffdf6', 15, 4), count: 12 },
  greenChilli: { svg: strip('#3b8a2d', 22, 6), count: 2 },
  curryLeaves: { svg: leaf('#2f6b2a', 22), count: 4 },
  coriander: { svg: leaf('#57a33a', 14), count: 9 },
  mint: { svg: leaf('#3f9a4c', 19), count: 5 },
  lemon: { svg: wedge('#e8c31d', '#fbf0a0', 21), count: 1 },
};
