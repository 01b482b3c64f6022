/**
 * Builds a portrait as an SVG string from a few choices of skin, hair, clothes and extras. The
 * shapes are stacked from back to front, so the order of the parts decides what covers what. Their
 * coordinates are written for a square of 256, so changing this number alone would crop the
 * drawing or add empty space, not scale it.
 */
export const SIZE = 256;

const SKINS = { light: '#d9a27a', medium: '#bd8358', dark: '#8f5c3a' };

/**
 * The keys of SKINS are the allowed skins, so a new tone there extends this type by itself.
 */
export type Portrait = {
  skin: keyof typeof SKINS;
  hair: 'short' | 'curly' | 'bun' | 'long' | 'scarf';
  /**
   * Also colours the beard and moustache, even under a scarf.
   */
  hairColor?: string;
  /**
   * Also the colour of the scarf.
   */
  shirt: string;
  backdrop: string;
  has?: ('beard' | 'moustache' | 'glasses' | 'bindi')[];
};

const INK = '#2b1b17';

/** What lies behind the head. */
const BACK_HAIR: Partial<Record<Portrait['hair'], string>> = {
  short: 'M78 110 Q76 48 128 46 Q180 48 178 110 Z',
  long: 'M74 112 Q70 40 128 38 Q186 40 182 112 L188 190 Q160 204 128 204 Q96 204 68 190 Z',
  bun: 'M104 42 a24 22 0 1 1 48 0 a24 22 0 1 1 -48 0 Z',
  scarf: 'M66 120 Q62 34 128 32 Q194 34 190 120 Q196 178 176 214 L80 214 Q60 178 66 120 Z',
};

/**
 * Every style has a front, but 'curly' has no shape behind the head; a missing one is simply not
 * drawn.
 */
const FRONT_HAIR: Partial<Record<Portrait['hair'], string>> = {
  short: 'M80 106 Q72 50 128 46 Q184 50 176 106 Q172 80 156 74 Q124 82 96 72 Q84 82 80 106 Z',
  curly:
    'M80 112 Q66 98 76 84 Q68 64 90 60 Q98 40 120 48 Q138 36 152 50 Q176 50 174 72 Q192 84 178 112 Q176 88 160 82 Q146 88 132 80 Q116 88 100 80 Q84 88 80 112 Z',
  bun: 'M80 110 Q72 52 128 50 Q184 52 176 110 Q170 78 128 70 Q86 78 80 110 Z',
  long: 'M80 116 Q72 50 128 48 Q184 50 176 116 Q172 84 134 66 Q96 84 80 116 Z',
  scarf:
    'M76 124 Q72 48 128 46 Q184 48 180 124 Q178 80 128 72 Q78 80 76 124 Z M78 140 Q84 190 128 192 Q172 190 178 140 L190 214 L66 214 Z',
};

/**
 * Each extra gets the hair colour, though glasses and bindi ignore it. The positions fit the face
 * in drawPortrait: the lenses are centred at 108 and 148, like the eyes.
 */
const EXTRAS: Record<NonNullable<Portrait['has']>[number], (hair: string) => string> = {
  beard: (hair) =>
    `<path d="M82 126 Q84 178 128 180 Q172 178 174 126 Q166 142 148 140 Q128 132 108 140 Q90 142 82 126 Z" fill="${hair}"/>`,
  moustache: (hair) =>
    `<path d="M106 144 Q118 134 128 140 Q138 134 150 144 Q138 148 128 145 Q118 148 106 144 Z" fill="${hair}"/>`,
  glasses: () =>
    `<g fill="none" stroke="${INK}" stroke-width="3"><circle cx="108" cy="116" r="14"/><circle cx="148" cy="116" r="14"/><path d="M122 114 h12 M94 112 l-12 -4 M162 112 l12 -4"/></g>`,
  bindi: () => '<circle cx="128" cy="92" r="3.5" fill="#a3162e"/>',
};

/** A face in a few shapes, for a round frame. */
export const drawPortrait = ({ skin, hair, hairColor = INK, shirt, backdrop, has = [] }: Portrait) => {
  const face = SKINS[skin];
  const covering = hair === 'scarf' ? shirt : hairColor;
  const path = (shape: string | undefined, fill: string) =>
    shape ? `<path d="${shape}" fill="${fill}"/>` : '';
  // The beard reaches over the mouth, so it is drawn before the features. The others go on top of
  // them: with beard and glasses, the order is beard, eyes, mouth, glasses.
  const [below, above] = [has.filter((each) => each === 'beard'), has.filter((each) => each !== 'beard')];
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE} ${SIZE}" width="${SIZE}" height="${SIZE}">`,
    `<rect width="${SIZE}" height="${SIZE}" fill="${backdrop}"/>`,
    path(BACK_HAIR[hair], covering),
    path('M24 256 Q30 204 92 194 L164 194 Q226 204 232 256 Z', shirt),
    path('M106 160 h44 v36 q-22 20 -44 0 Z', face),
    path('M106 172 q22 18 44 0 v10 q-22 18 -44 0 Z', 'rgba(43, 27, 23, 0.18)'),
    hair === 'scarf'
      ? ''
      : `<g fill="${face}"><circle cx="80" cy="122" r="9"/><circle cx="176" cy="122" r="9"/></g>`,
    `<ellipse cx="128" cy="118" rx="48" ry="58" fill="${face}"/>`,
    ...below.map((extra) => EXTRAS[extra](hairColor)),
    `<g fill="${INK}"><circle cx="108" cy="117" r="4.5"/><circle cx="148" cy="117" r="4.5"/></g>`,
    `<g fill="none" stroke="${INK}" stroke-linecap="round" stroke-width="3.5"><path d="M98 103 q10 -6 20 -1 M138 102 q10 -5 20 1"/></g>`,
    '<path d="M127 120 q-5 14 3 15" fill="none" stroke="rgba(43, 27, 23, 0.45)" stroke-width="3" stroke-linecap="round"/>',
    '<path d="M112 150 q16 13 32 0 q-16 5 -32 0 Z" fill="#fff" stroke="#8c3b32" stroke-width="3" stroke-linejoin="round"/>',
    ...above.map((extra) => EXTRAS[extra](hairColor)),
    path(FRONT_HAIR[hair], covering),
    '</svg>',
  ].join('');
};
