import type { FoodId } from '../foodList';

/** What somebody may have had who types one of the words and no more: the more usual food first. */
type UnsureWords = { words: string; food: FoodId; or: FoodId; question: string };

export const UNSURE_WORDS: UnsureWords[] = [
  { words: 'dosa, dosai', food: 'plainDosa', or: 'masalaDosa', question: 'Plain dosa or masala dosa?' },
  { words: 'paratha, parantha', food: 'paratha', or: 'alooParatha', question: 'Plain or aloo paratha?' },
  {
    words: 'biryani, biriyani',
    food: 'chickenBiryani',
    or: 'vegBiryani',
    question: 'Chicken or vegetable biryani?',
  },
  { words: 'chicken', food: 'chickenCurry', or: 'grilledChicken', question: 'Chicken in gravy or grilled?' },
  {
    words: 'curry, gravy, jhol',
    food: 'mixedVeg',
    or: 'chickenCurry',
    question: 'With vegetables or with chicken?',
  },
  {
    words: 'fish, pomfret, surmai, rohu, katla, rawas, basa, mackerel',
    food: 'fishCurry',
    or: 'fishFry',
    question: 'Fish in gravy or fried?',
  },
  { words: 'egg, anda', food: 'egg', or: 'friedEgg', question: 'Boiled or fried?' },
  { words: 'paneer', food: 'paneer', or: 'paneerButterMasala', question: 'Plain paneer or paneer in gravy?' },
  { words: 'chai, tea', food: 'chai', or: 'sugarlessChai', question: 'With sugar or without?' },
  { words: 'coffee', food: 'milkCoffee', or: 'blackCoffee', question: 'With milk and sugar, or black?' },
  { words: 'lassi', food: 'sweetLassi', or: 'saltedLassi', question: 'Sweet or salted lassi?' },
  {
    words: 'sandwich',
    food: 'vegSandwich',
    or: 'cheeseSandwich',
    question: 'With vegetables or with cheese?',
  },
  { words: 'pasta', food: 'vegPasta', or: 'whitePasta', question: 'In red or in white sauce?' },
  { words: 'momo', food: 'momos', or: 'chickenMomos', question: 'With vegetables or with chicken?' },
  {
    words: 'noodles',
    food: 'vegNoodles',
    or: 'cookedInstantNoodles',
    question: 'From the wok or from a packet?',
  },
  { words: 'oats', food: 'milkOats', or: 'masalaOats', question: 'With milk or with vegetables?' },
  { words: 'soup', food: 'tomatoSoup', or: 'vegSoup', question: 'Tomato soup or vegetable soup?' },
  { words: 'juice', food: 'fruitJuice', or: 'orangeJuice', question: 'From a packet or fresh?' },
  { words: 'shake', food: 'bananaShake', or: 'wheyShake', question: 'Milkshake or protein shake?' },
  { words: 'singhara', food: 'samosa', or: 'waterChestnut', question: 'Samosa or water chestnut?' },
  { words: 'halwa', food: 'sujiHalwa', or: 'gajarHalwa', question: 'Suji halwa or gajar ka halwa?' },
  { words: 'chutney', food: 'coconutChutney', or: 'greenChutney', question: 'Coconut or green chutney?' },
  { words: 'naan', food: 'naan', or: 'butterNaan', question: 'Plain or with butter?' },
  { words: 'vada, vadai', food: 'medhuVada', or: 'dahiVada', question: 'Plain vada or vada in curd?' },
  { words: 'chana, channa', food: 'chole', or: 'roastedChana', question: 'Chole in gravy or roasted chana?' },
];

/** People weigh some foods before they cook them: where both are common they are asked. */
export const OFTEN_WEIGHED_DRY: {
  food: FoodId;
  /** Only by these names: "150 g chicken curry" was weighed with its gravy, "150 g chicken" without. */
  called?: string;
  cooked?: FoodId;
  dry: FoodId;
  /** In grams: so much was weighed dry without a question, and more from the plate. */
  dryUpTo?: number;
}[] = [
  { food: 'milkOats', called: 'oats', dry: 'oats', dryUpTo: 100 },
  { food: 'milkCornflakes', dry: 'cornflakes', dryUpTo: 100 },
  { food: 'poha', called: 'poha, pohe', dry: 'flattenedRice' },
  { food: 'oatsKhichdi', called: 'dalia, daliya', dry: 'dalia' },
  { food: 'plainRice', dry: 'rice' },
  { food: 'cookedBrownRice', dry: 'brownRice' },
  { food: 'cookedQuinoa', dry: 'quinoa' },
  { food: 'dalTadka', dry: 'toorDal' },
  { food: 'cookedMoongDal', dry: 'moongDal' },
  { food: 'cookedMasoorDal', dry: 'masoorDal' },
  { food: 'soyaCurry', called: 'soya, soyabean, soybean, soya bean', dry: 'soyaChunks', dryUpTo: 100 },
  { food: 'cookedInstantNoodles', dry: 'instantNoodles', dryUpTo: 150 },
  { food: 'rajma', dry: 'rajmaDry' },
  { food: 'chole', dry: 'chickpeas' },
  { food: 'vegPasta', dry: 'pasta' },
  { food: 'chickenCurry', called: 'chicken', cooked: 'cookedChicken', dry: 'chicken' },
  { food: 'muttonCurry', called: 'mutton', cooked: 'cookedMutton', dry: 'mutton' },
  { food: 'fishCurry', called: 'fish', cooked: 'cookedFish', dry: 'rohu' },
  { food: 'prawnCurry', called: 'prawns', cooked: 'cookedPrawns', dry: 'prawns' },
];
