export type Catalogue = { [name: string]: Catalogue | string | null };

/**
 * One line for each language that has a catalogue beside English, as in `ta: () => import('./catalogues/ta.json')`. In a
 * browser each is a file of its own, fetched when its language is first chosen; a phone has them all and reads them then.
 */
export const catalogueLoaders: Partial<Record<string, () => Promise<{ default: Catalogue }>>> = {
  hi: () => import('./catalogues/hi.json'),
  ta: () => import('./catalogues/ta.json'),
  te: () => import('./catalogues/te.json'),
  kn: () => import('./catalogues/kn.json'),
  mr: () => import('./catalogues/mr.json'),
  bn: () => import('./catalogues/bn.json'),
  gu: () => import('./catalogues/gu.json'),
  ml: () => import('./catalogues/ml.json'),
  pa: () => import('./catalogues/pa.json'),
};
