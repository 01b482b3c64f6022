import { isNumberWord } from './amounts';
import { EMPTY_WORDS } from './emptyWords';
import { BREAKS, CALORIES, JOINERS, LESS, NOT_FOOD, SIZE_WORDS, UNIT_WORDS, WITHOUT } from './spokenWords';

/** Words that are spelt in ways which don't sound alike. */
const SAME_WORDS = new Map(
  Object.entries({
    paratha: 'parantha paranthas paranthe prantha pratha parontha parotha',
    pakora: 'pakoda pakodas pakode pakodi pakori',
    biryani: 'biriyani briyani biriani biryaani beriyani',
    kebab: 'kabab kababs kabob kabobs',
    roti: 'rotli rotlis rooti ruti rutis',
    jowar: 'jawar jawari',
    jhol: 'jhola',
    tarkari: 'torkari torkaari',
    sabzi: 'sabji subji subzi shaak shak',
    noodle: 'noodel noodels nudles',
    sandwich: 'sandwitch sandwhich',
    masala: 'masla',
    paneer: 'panner panir',
    omelette: 'omlet omelet omlette omelete omlate amlet',
    kachori: 'kachodi kachauri kachauris',
    kadhai: 'karahi kadai kadhahi',
    chilla: 'cheela chila cheelas',
    ladoo: 'laddu laddoo ladu laddus laadu',
    barfi: 'burfi barfee burfee',
    egg: 'anda ande andey',
    chicken: 'murgh murg murga chiken chickan',
    curd: 'dahi',
    puri: 'poori',
    yogurt: 'yoghurt yoghert',
    gobi: 'phoolgobhi phoolgobi fulgobi gobhi phulkopi',
    cabbage: 'pattagobhi pattagobi bandgobhi bandhakopi',
    cheese: 'chees chease',
    shahi: 'sahi',
    pulao: 'polao polau pulav pulaav pulaw pilaf pilau',
    // "Bhetki fry" is no bhetki with fries.
    frenchfries: 'fries frenchfry',
    curry: 'kari karri',
    coffee: 'coffe cofee kofi',
  }).flatMap(([word, others]) => others.split(' ').map((other) => [other, word])),
);

/** Hindi has no spelling of its own in Latin letters: "bhindi" and "bindi", "puri" and "poori" sound alike. */
export const soundOf = (word: string) =>
  (SAME_WORDS.get(word) ?? word)
    .replace(/([^s])s$/, '$1')
    .replace(/ey$/, 'e')
    // Plurals: rotiyan, puriyon, kele.
    .replace(/i?yaa?n$|iyon?$/, 'i')
    .replace(/iy(?=[ae])/g, 'i')
    .replace(/ee|ie|y$/g, 'i')
    .replace(/oo/g, 'u')
    .replace(/aa/g, 'a')
    .replace(/ph/g, 'f')
    .replace(/wh?/g, 'v')
    .replace(/ck/g, 'k')
    .replace(/z/g, 'j')
    .replace(/([kgjtdb])h/g, '$1')
    .replace(/([a-z])\1/g, '$1')
    .replace(/(.{2})e$/, '$1a');

const SPOKEN = [CALORIES, UNIT_WORDS, SIZE_WORDS, BREAKS, WITHOUT, LESS, EMPTY_WORDS, NOT_FOOD];

/** A word as it is spelt, and as it sounds: with a meaning of its own it only counts as it is spelt. */
export type Word = {
  spelt: string;
  sound: string;
  /** Words of names that it may be a slip of, which only the words beside it can tell. */
  maybe?: string[];
};

const isSpoken = (word: string) => isNumberWord(word) || SPOKEN.some((words) => words.has(word));

const soundAlone = (spelt: string) => {
  const same = SAME_WORDS.get(spelt) ?? spelt;
  return isSpoken(same) ? `=${same}` : soundOf(same);
};

export const wordOf = (spelt: string): Word => ({ spelt, sound: soundAlone(spelt) });

/** The words of thousands of names come again and again; what members type isn't kept. */
const ofNames = new Map<string, Word>();

const wordOfName = (spelt: string) => {
  const word = ofNames.get(spelt) ?? wordOf(spelt);
  ofNames.set(spelt, word);
  return word;
};

export const wordsOf = (name: string) =>
  (name.toLowerCase().match(/[a-z]+|\d+/g) ?? []).filter((word) => !JOINERS.has(word)).map(wordOfName);

export const spelling = (words: Word[]) => words.map(({ spelt }) => spelt).join(' ');
export const sounds = (words: Word[]) => words.map(({ sound }) => sound).join(' ');
