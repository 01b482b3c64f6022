import { loadTrainedModel } from './understanding/trainedModel';

/** So often do members write a word that is understood by itself: "my sugar is 40" asks about no "Sugar tablet". */
const OFTEN = 100;

const KIND =
  '(?:tablets?|pills?|capsules?|medicines?|syrup|drops|injections?|inhaler|killers?|vitamins?|dawai|dawa|goli)';
const IS_KIND = new RegExp(` ${KIND}$`, 'i');

/** "My chest pain tablet" is a medicine, whatever it is against, and "chest pain" alone is none. */
export const withWholeNames = (names: readonly string[], text: string) =>
  names
    .map((name) => (name.match(/[a-z]+/gi) ?? []).join(' ').replace(IS_KIND, ''))
    .filter(Boolean)
    .reduce(
      (said, name) =>
        said.replace(new RegExp(`\\b${name.replaceAll(' ', '[ -]+')}[ -]+${KIND}\\b`, 'gi'), 'medicine'),
      text,
    );

/** Also without the strength that may stand behind a name, and by any word of it that is hardly ever written otherwise. */
export const withEachName = (names: readonly string[], text: string) =>
  names
    .flatMap((name) => name.match(/[a-z]{4,}/gi) ?? [])
    .filter((name) => (loadTrainedModel().words.get(name.toLowerCase()) ?? 0) < OFTEN)
    .reduce((said, name) => said.replace(new RegExp(`\\b${name}\\b`, 'gi'), 'medicine'), text);
