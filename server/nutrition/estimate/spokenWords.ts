import type { HouseholdUnit } from '../../content/foods/ingredient';

export type SpokenUnit =
  | HouseholdUnit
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
  | 'shot';

export const listed = <Value>(lists: Record<string, Value>) =>
  new Map(Object.entries(lists).flatMap(([words, value]) => words.split(' ').map((word) => [word, value])));

export const UNIT_WORDS = listed<SpokenUnit>({
  'katori katoris katories katoriyan vati wati vatis kinnam': 'katori',
  'bowl bowls bowlful': 'bowl',
  'cup cups mug mugs pyala pyali kulhad kulhar kullad kulhads bhanr': 'cup',
  'glass glasses glas tumbler tumblers gilas gilaas gelas': 'glass',
  'tbsp tbsps tablespoon tablespoons tbs': 'tbsp',
  'spoon spoons spoonful spoonfuls chamach chammach chamcha chamche': 'spoon',
  'tsp tsps teaspoon teaspoons': 'tsp',
  'piece pieces pc pcs pcs. nos nag scoop scoops cube cubes square squares halves bar bars tukda tukde ball balls':
    'piece',
  'slice slices': 'slice',
  'g gm gms gram grams gr grm grms gramme': 'g',
  'kg kgs kilo kilos kilogram': 'kg',
  'ml mls': 'ml',
  'l lt ltr ltrs litre litres liter liters': 'l',
  'plate plates plateful box boxes dabba': 'plate',
  'serving servings portion portions helping helpings': 'serving',
  'full whole poora pura': 'whole',
  'handful handfuls mutthi muthi mutthibhar fistful': 'handful',
  'packet packets pack packs pkt pkts pouch sachet bottle bottles carton': 'packet',
  'can cans tin tins pint pints': 'can',
  'peg pegs': 'peg',
  'shot shots': 'shot',
});

export const CALORIES = new Set('kcal kcals cal cals calorie calories'.split(' '));

export const SIZE_WORDS = listed<number>({
  'small chota choti chote chhota chhoti chhote mini little bit thoda thodi thode': 0.75,
  'big large bada badi bade huge jumbo': 1.3,
});

/** "Lauki ki sabzi" is a lauki sabzi, "chicken wali biryani" a chicken biryani. */
export const JOINERS = new Set(
  'ka ki ke di da de nu ni cha chi che er wala wali wale vala vali vale'.split(' '),
);

/** What stands between two foods. */
export const BREAKS = new Set(
  'and n nd with wid in on over aur ar aar or plus then followed saath sath tatha ani ane va mattu'.split(
    ' ',
  ),
);

export const WITHOUT = new Set('without no bina minus except'.split(' '));
export const LESS = new Set('less low kam'.split(' '));

/** Everyday words that sound like a food: gur, mogar, rum. */
const LIKE_FOOD = `good deep many magar room tell till tall kar banaya bhai choose share raise sheet gate marry needle mother anger zero weather wide gutkha puree baghar`;

/** What is done with energy besides eating it. */
export const SPENT = new Set(
  'burn burned burnt burning spent walk walked walking ran run running'.split(' '),
);

/** They say neither what it was nor how much. */
export const EMPTY_WORDS = new Set(
  `${LIKE_FOOD} the of some my i had have ate eaten eating took drank drink for from bhar at about around approx approximately
  roughly just only also each one's is was it me we our food meal khana etc x after before during post pre
  home homemade house ghar mummy mom maa made style desi fresh freshly hot warm cold chilled iced spicy tasty healthy
  light plain simple normal regular medium special mixed mix veg vegetable creamy cooked chopped cut mild extra nice yummy quick thick thin soft
  gravy crispy dry side topped served peeled soaked roasted toasted boiled boild steamed grilled baked fried stuffed sweet karari karare kurkuri tadka tarka sauteed saute masala tawa dum achari shahi hariyali day daily per
  unsalted salted ripe indian organic eggless leftover
  morning evening night afternoon noon breakfast brekfast breakfst lunch dinner brunch supper snack snacks tiffin office
  restaurant hotel canteen hostel today today's yesterday's yesterday late early time bed workout gym am free having i'm
  lucknowi awadhi hyderabadi kolkata punjabi bengali gujarati rajasthani goan kashmiri chettinad kerala malabar andhra
  mughlai amritsari banarasi indori malvani bihari assamese odia marathi maharashtrian konkani sindhi parsi delhi bombay
  mumbai schezwan szechuan peri cheesy chinese italian mexican street
  aaj kal abhi subah dopahar shaam raat nashta nashte nasta din ko mein main maine humne ne se par pe sa si sirf bas bhi hi
  khaya khayi khaye khai piya liya li lia tha thi the hai garam garma thanda thandi taza ghar`.split(/\s+/),
);
