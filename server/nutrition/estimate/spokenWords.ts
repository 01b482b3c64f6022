import type { HouseholdUnit } from '../../content/foods/ingredient';

export type SpokenUnit = HouseholdUnit | 'kg' | 'l' | 'spoon' | 'plate' | 'serving' | 'handful';

const listed = <Value>(lists: Record<string, Value>) =>
  new Map(Object.entries(lists).flatMap(([words, value]) => words.split(' ').map((word) => [word, value])));

export const NUMBER_WORDS = listed<number>({
  'half aadha adha aadhi adhi': 0.5,
  quarter: 0.25,
  'one ek single': 1,
  dedh: 1.5,
  'two do double couple': 2,
  dhai: 2.5,
  'three teen few': 3,
  'four char chaar': 4,
  'five paanch panch': 5,
  'six cheh': 6,
  seven: 7,
  eight: 8,
  nine: 9,
  ten: 10,
  dozen: 12,
});

export const UNIT_WORDS = listed<SpokenUnit>({
  'katori katoris katories vati wati': 'katori',
  'bowl bowls bowlful': 'bowl',
  'cup cups mug mugs': 'cup',
  'glass glasses glas tumbler gilas': 'glass',
  'tbsp tbsps tablespoon tablespoons tbs': 'tbsp',
  'spoon spoons spoonful chamach chammach': 'spoon',
  'tsp tsps teaspoon teaspoons': 'tsp',
  'piece pieces pc pcs nos scoop scoops packet packets pack': 'piece',
  'slice slices': 'slice',
  'g gm gms gram grams gr': 'g',
  'kg kgs kilo': 'kg',
  'ml mls': 'ml',
  'l lt ltr litre litres liter liters': 'l',
  'plate plates': 'plate',
  'serving servings portion portions': 'serving',
  'handful handfuls mutthi fistful': 'handful',
});

export const SIZE_WORDS = listed<number>({
  'small chota choti chhota chhoti mini': 0.75,
  'big large bada badi huge': 1.3,
});

/** "Lauki ki sabzi" is a lauki sabzi. */
export const JOINERS = new Set('ka ki ke di da'.split(' '));

/** What stands between two foods. */
export const BREAKS = new Set('and n nd with wid aur plus then or followed saath'.split(' '));

export const WITHOUT = new Set('without no bina minus except'.split(' '));

/** They say neither what it was nor how much. */
export const EMPTY_WORDS = new Set(
  `the of some my i had have ate eaten eating took for in on from at about around approx approximately roughly just
  only also home homemade house ghar mummy mom made style desi fresh freshly hot warm cold spicy tasty
  healthy light plain simple normal regular medium cooked chopped cut mild extra morning evening night breakfast
  brekfast breakfst lunch dinner snack snacks office tiffin restaurant hotel leftover organic each nice yummy quick thick thin soft gravy
  crispy dry side topped served little bit thoda thodi thode sa is was it me we our food meal khana peeled soaked roasted toasted boiled boild
  steamed grilled baked unsalted salted ripe whole indian sugarless water etc x after before during post pre workout gym am free having i'm today today's yesterday's`.split(
    /\s+/,
  ),
);

export const isSpokenWord = (word: string) =>
  [NUMBER_WORDS, UNIT_WORDS, SIZE_WORDS, BREAKS, WITHOUT, EMPTY_WORDS].some((words) => words.has(word));
