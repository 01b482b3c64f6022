import type { PortionUnit } from '../../../src/lib/nutrition/portionUnits';

export type SpokenUnit =
  | PortionUnit
  | 'kg'
  | 'l'
  | 'spoon'
  | 'plate'
  | 'serving'
  | 'handful'
  | 'packet'
  | 'whole'
  | 'can'
  | 'peg'
  | 'shot'
  | 'ladle';

export const listed = <Value>(lists: Record<string, Value>) =>
  new Map(Object.entries(lists).flatMap(([words, value]) => words.split(' ').map((word) => [word, value])));

export const UNIT_WORDS = listed<SpokenUnit>({
  'katori katoris katories katoriyan vati wati vatis vatki vatkya kinnam dona donas': 'katori',
  'bowl bowls bowlful': 'bowl',
  'cup cups pyala pyali kulhad kulhar kullad kulhads bhanr bhaar matka matkas': 'cup',
  'glass glasses mug mugs glas tumbler tumblers gilas gilaas gelas': 'glass',
  'tbsp tbsps tablespoon tablespoons tbs': 'tbsp',
  'spoon spoons spoonful spoonfuls chamach chammach chamcha chamche': 'spoon',
  'tsp tsps teaspoon teaspoons': 'tsp',
  'piece pieces pc pcs pcs. nos nag scoop scoops cube cubes square squares floret florets halves tukda tukde ball balls clove cloves inch sprig sprigs stick sticks':
    'piece',
  'slice slices': 'slice',
  'g gm gms gram grams gr grm grms gramme': 'g',
  'kg kgs kilo kilos kilogram': 'kg',
  'ml mls': 'ml',
  'l lt ltr ltrs litre litres liter liters': 'l',
  'plate plates plateful thala box boxes dabba': 'plate',
  'serving servings portion portions helping helpings times baar dafa thonga thongas': 'serving',
  'full whole poora pura': 'whole',
  'handful handfuls mutthi muthi mutthibhar fistful': 'handful',
  'packet packets bar bars package packages pack packs pkt pkts pouch sachet bottle bottles carton cartons tub tubs tetrapack tetrapak':
    'packet',
  'can cans tin tins pint pints': 'can',
  'peg pegs': 'peg',
  'shot shots': 'shot',
  'ladle ladles karchi kadchi kadchhi': 'ladle',
});

export const CALORIES = new Set('kcal kcals cal cals calorie calories'.split(' '));

export const SIZE_WORDS = listed<number>({
  'small chota choti chote chhota chhoti chhote mini little bit thoda thodi thode ektu konjam swalpa kutti chinna cheriya chhotto': 0.75,
  'big large larger bada badi bade huge jumbo periya valiya boro': 1.3,
  'lots lot plenty heaped loads zyada jyada dher': 1.5,
});

/** "Lauki ki sabzi" is a lauki sabzi, "chicken wali biryani" a chicken biryani. */
export const JOINERS = new Set('ka ki ke di da de nu ni chi che er wala wali wale vala vali vale'.split(' '));

/** What stands between two foods. */
export const BREAKS = new Set(
  `and n nd with wid using in on over aur ar aar or plus te then followed along alongside saath sath sathe sobat tatha ani aani ane va
    mattu uske baad phir fir`.split(/\s+/),
);

/** What was eaten before and behind them was no one dish. */
export const MEALS = new Set(
  `breakfast brunch lunch dinner supper snack snacks nashta naashta morning afternoon evening night subah dopahar shaam sham
    raat`.split(/\s+/),
);

export const WITHOUT = new Set('without no bina minus except'.split(' '));
export const LESS = new Set('less low kam'.split(' '));

/** What is done with energy besides eating it. */
export const SPENT = new Set(
  'burn burned burnt burning spent walk walked walking ran run running'.split(' '),
);

/** The food behind them wasn't eaten: "left the rice", "not fried, steamed". */
export const NOT_EATEN = new Set(
  `not never didn't didnt don't dont wasn't wasnt haven't havent hadn't hadnt skip skipped skipping avoid avoided
    avoiding refused wanted want instead kept saved left gave give threw couldn't couldnt`.split(/\s+/),
);
/** In Hindi they stand behind the food: "chawal nahi khaya". */
export const NOT_EATEN_BEFORE = new Set(['nahi', 'nahin', 'nai']);

/** With an amount behind them they put right what was said before: "2 roti, no, 3". */
export const CORRECTING = new Set(['no', 'nahi', 'nahin', 'sorry', 'wait', 'oops', 'actually', 'rather']);

/** Behind them stands where, when or why it was eaten: "from the bandi", "after Ganga aarti". */
export const ABOUT_IT = new Set(
  'from at near outside inside behind after before during because since while when until till watching very too feeling'.split(
    ' ',
  ),
);
/** Numbers of these are no amounts of food. */
export const COUNTED_BESIDE = new Set(
  `rupee rupees rupay rupaye rupya rupiya rs inr bucks hour hours hr hrs ghante ghanta minute minutes min mins km kms
    kilometres kilometers steps days weeks people persons friends o'clock baje bajey`.split(/\s+/),
);

/** Everyday words that sound like a food and are none: whatever they stand beside isn't known. */
export const NOT_FOOD = new Set(
  `choose share raise sheet gate marry needle anger zero weather wide gutkha change changes smile
    awake bits brand brands creating doses false goods lunches pulling putting raising softly streak
    tells waiter tune story min mins march gates sheets streaks bundle`.split(/\s+/),
);
