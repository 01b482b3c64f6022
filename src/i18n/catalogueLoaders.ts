export type Catalogue = { [name: string]: Catalogue | string | null };

/**
 * One line for each language that has a catalogue. A catalogue is evaluated when its language is first
 * chosen, so that opening the app doesn't pay for languages nobody reads.
 */
export const catalogueLoaders: { en: () => Catalogue } & Partial<Record<string, () => Catalogue>> = {
  en: () => require('./catalogues/en.json'),
};
