import type { FoodId } from '../foodList';
import type { IngredientId } from '../ingredientList';

/** What people say of which sort a dish is. Curd and chai are none of them: they are had beside it. */
export type Material = 'vegetable' | 'fruit' | 'grain' | 'pulse' | 'nut' | 'meat' | 'fish' | 'egg' | 'paneer';

/**
 * "Beetroot paratha" is an aloo paratha with beetroot in place of the potato. What stands directly before one of the
 * words and isn't of these materials makes a dish that we don't know, rather than two dishes.
 */
export type Kind = {
  words: string;
  like: FoodId;
  /** Nothing where it is only a flavour. */
  inPlaceOf: IngredientId[];
  of: Material[];
  /** Bread, pickle and the like: what else stands before it is eaten with it. */
  hasOthersBeside?: true;
};

/** Nobody who names them with roti or rice means a sabzi of them. */
export const EATEN_RAW: IngredientId[] = [
  'cucumber',
  'tomato',
  'onion',
  'springOnion',
  'carrot',
  'beetroot',
  'radish',
  'lettuce',
  'lemon',
  'greenChilli',
  'coriander',
  'mint',
  'curryLeaves',
  'garlic',
  'ginger',
  'rawMango',
  'corn',
  'broccoli',
  'sweetPotato',
];

/** Of which nobody eats any by itself: what follows without an amount is made of it. */
export const NEVER_ALONE: IngredientId[] = [
  'atta',
  'maida',
  'suji',
  'riceFlour',
  'vermicelli',
  'ragi',
  'jowar',
  'bajra',
  'cornMeal',
  'cornflour',
  'buckwheat',
  'besan',
];

/** What they are only the word before tells: a stew of what nobody knows may be of meat or of beans. */
const TOLD_BY_SORT: FoodId[] = [
  'vegetableStew',
  'vathaKuzhambu',
  'tomatoSoup',
  'salad',
  'water',
  'plainRice',
  'keralaRice',
  'roti',
];
export const isToldBySort = (id: string, called = '') =>
  /^(?:curry|gravy)$/i.test(called) || TOLD_BY_SORT.some((each) => each === id);

/** Had beside a dish, though flour, pulses and what else is sold with them are in it. */
export const HAD_BESIDE =
  'dal, chole, rajma, poha, noodles, pasta, rice, chawal, curry, bread, toast, pav, bun, rusk, cornflakes, muesli';

const FILLINGS: Material[] = ['vegetable', 'paneer', 'egg', 'meat', 'fish'];
const DRY: Material[] = ['grain', 'pulse', 'nut'];

export const KINDS: Kind[] = [
  {
    words:
      'sabzi, curry, fry, bhaji, bhaja, masala, tarkari, vepudu, varuval, gravy, kura, roast, jhol, rassa',
    like: 'simpleSabzi',
    inPlaceOf: ['cabbage'],
    of: ['vegetable', 'fruit'],
    hasOthersBeside: true,
  },
  { words: 'curry, masala, gravy', like: 'kalaChana', inPlaceOf: ['blackChana'], of: ['pulse'] },
  { words: 'bhaji', like: 'mogar', inPlaceOf: ['moongDal'], of: ['pulse'] },
  { words: 'curry, masala, gravy, korma, stew', like: 'muttonCurry', inPlaceOf: ['mutton'], of: ['meat'] },
  { words: 'curry, masala, gravy, jhol', like: 'fishCurry', inPlaceOf: ['rohu'], of: ['fish'] },
  { words: 'curry, masala, gravy, sabzi', like: 'kadaiPaneer', inPlaceOf: ['paneer'], of: ['paneer'] },
  { words: 'thokku', like: 'chickenDryFry', inPlaceOf: ['chicken'], of: ['meat', 'fish', 'egg'] },
  { words: 'fry, roast, sukka, chukka', like: 'muttonSukka', inPlaceOf: ['mutton'], of: ['meat'] },
  { words: 'fry', like: 'surmaiFry', inPlaceOf: ['rohu'], of: ['fish'] },
  {
    words: 'poriyal, thoran, palya, upperi, porial',
    like: 'beansPoriyal',
    inPlaceOf: ['greenBeans'],
    of: ['vegetable', 'fruit'],
    hasOthersBeside: true,
  },
  {
    words: 'pitika, bhorta, makha, bhate, sheddho, sheddo',
    like: 'alooPitika',
    inPlaceOf: ['potato'],
    of: ['vegetable', 'fish', 'egg'],
  },
  {
    words: 'bharta, chokha',
    like: 'baingan',
    inPlaceOf: ['brinjal'],
    of: ['vegetable'],
    hasOthersBeside: true,
  },
  {
    words: 'paratha, stuffed paratha',
    like: 'alooParatha',
    inPlaceOf: ['potato'],
    of: [...FILLINGS, 'pulse'],
    hasOthersBeside: true,
  },
  { words: 'paratha', like: 'paratha', inPlaceOf: ['atta'], of: ['grain'] },
  { words: 'kulcha, naan', like: 'kulcha', inPlaceOf: ['potato'], of: FILLINGS, hasOthersBeside: true },
  { words: 'roti, bhakri, chapati', like: 'roti', inPlaceOf: ['atta'], of: ['grain'], hasOthersBeside: true },
  { words: 'puri', like: 'puri', inPlaceOf: ['atta'], of: ['grain'], hasOthersBeside: true },
  { words: 'samosa', like: 'samosa', inPlaceOf: ['potato', 'greenPeas'], of: [...FILLINGS, 'pulse'] },
  {
    words: 'pakora, bhajiya, bajji, fritters, bonda',
    like: 'vegPakora',
    inPlaceOf: ['onion', 'potato'],
    of: [...FILLINGS, 'pulse'],
  },
  { words: 'kachori', like: 'kachori', inPlaceOf: ['moongDal'], of: ['pulse', 'vegetable'] },
  {
    words: 'tikki, cutlet, patty',
    like: 'alooTikki',
    inPlaceOf: ['potato', 'greenPeas'],
    of: [...FILLINGS, 'pulse'],
  },
  {
    words: 'vada, vadai, bara, garelu',
    like: 'medhuVada',
    inPlaceOf: ['uradDal'],
    of: ['pulse'],
    hasOthersBeside: true,
  },
  { words: 'vada, vadai', like: 'medhuVada', inPlaceOf: [], of: ['vegetable'] },
  { words: 'chilla, pancake', like: 'pesarattu', inPlaceOf: ['moongDal'], of: ['pulse', 'grain'] },
  { words: 'dosa', like: 'masalaDosa', inPlaceOf: ['potato', 'onion'], of: FILLINGS, hasOthersBeside: true },
  { words: 'dosa', like: 'plainDosa', inPlaceOf: ['rice'], of: ['grain', 'pulse'] },
  { words: 'idli', like: 'ravaIdli', inPlaceOf: ['suji'], of: ['grain', 'pulse'], hasOthersBeside: true },
  { words: 'idli', like: 'idli', inPlaceOf: [], of: ['vegetable'] },
  { words: 'uttapam', like: 'uttapam', inPlaceOf: ['onion', 'tomato'], of: FILLINGS },
  { words: 'upma', like: 'upma', inPlaceOf: ['suji'], of: ['grain'], hasOthersBeside: true },
  { words: 'upma', like: 'upma', inPlaceOf: [], of: ['vegetable'] },
  { words: 'sambar', like: 'sambar', inPlaceOf: [], of: ['pulse'], hasOthersBeside: true },
  { words: 'khichdi', like: 'khichdi', inPlaceOf: ['moongDal'], of: ['pulse'], hasOthersBeside: true },
  { words: 'pongal', like: 'venPongal', inPlaceOf: ['rice'], of: ['grain'] },
  { words: 'khichdi', like: 'khichdi', inPlaceOf: ['rice'], of: ['grain'] },
  { words: 'porridge, kanji', like: 'ragiPorridge', inPlaceOf: ['ragi'], of: ['grain'] },
  {
    words: 'pulao, biryani',
    like: 'vegBiryani',
    inPlaceOf: ['potato', 'carrot', 'greenBeans', 'greenPeas'],
    of: ['vegetable', 'paneer', 'pulse'],
  },
  { words: 'pulao, biryani', like: 'chickenBiryani', inPlaceOf: ['chicken'], of: ['meat', 'fish', 'egg'] },
  { words: 'fried rice', like: 'chickenFriedRice', inPlaceOf: ['chicken', 'egg'], of: FILLINGS },
  { words: 'noodle, chowmein', like: 'chickenNoodles', inPlaceOf: ['chicken'], of: FILLINGS },
  { words: 'pasta', like: 'vegPasta', inPlaceOf: ['capsicum'], of: FILLINGS },
  { words: 'pizza', like: 'pizza', inPlaceOf: ['tomato', 'capsicum', 'onion'], of: FILLINGS },
  { words: 'momo', like: 'chickenMomos', inPlaceOf: ['chicken'], of: FILLINGS },
  {
    words: 'sandwich, toast',
    like: 'paneerSandwich',
    inPlaceOf: ['paneer'],
    of: [...FILLINGS, 'pulse', 'fruit'],
  },
  { words: 'roll, wrap, frankie', like: 'chickenRoll', inPlaceOf: ['chicken', 'egg'], of: FILLINGS },
  { words: 'burger', like: 'vegBurger', inPlaceOf: ['potato', 'greenPeas'], of: FILLINGS },
  { words: 'kebab, tikka', like: 'chickenTikka', inPlaceOf: ['chickenBreast'], of: FILLINGS },
  { words: 'kofta, kofta curry', like: 'malaiKofta', inPlaceOf: ['potato'], of: FILLINGS },
  { words: 'manchurian, 65', like: 'manchurian', inPlaceOf: ['cauliflower'], of: FILLINGS },
  { words: 'chaat', like: 'sproutSalad', inPlaceOf: ['wholeMoong'], of: ['fruit', 'vegetable', 'pulse'] },
  {
    words: 'salad',
    like: 'salad',
    inPlaceOf: ['cucumber', 'tomato', 'onion', 'carrot'],
    of: ['fruit'],
    hasOthersBeside: true,
  },
  { words: 'soup, shorba', like: 'tomatoSoup', inPlaceOf: ['tomato'], of: ['vegetable'] },
  {
    words: 'soup, shorba',
    like: 'chickenSoup',
    inPlaceOf: ['chickenBreast'],
    of: ['meat', 'fish', 'egg', 'paneer'],
  },
  { words: 'soup', like: 'dalSoup', inPlaceOf: ['masoorDal'], of: ['pulse', 'grain'] },
  { words: 'raita, pachadi', like: 'raita', inPlaceOf: ['cucumber'], of: ['fruit'], hasOthersBeside: true },
  {
    words: 'chutney, thokku',
    like: 'tomatoChutney',
    inPlaceOf: ['tomato'],
    of: ['fruit'],
    hasOthersBeside: true,
  },
  {
    words: 'chutney, pickle, achar',
    like: 'gonguraPachadi',
    inPlaceOf: [],
    of: ['meat', 'fish', 'nut'],
    hasOthersBeside: true,
  },
  { words: 'chutney', like: 'gonguraPachadi', inPlaceOf: [], of: ['nut'] },
  { words: 'pickle, achar, murabba', like: 'vegPickle', inPlaceOf: ['rawMango'], of: ['fruit'] },
  { words: 'halwa, sheera', like: 'gajarHalwa', inPlaceOf: ['carrot'], of: ['fruit'], hasOthersBeside: true },
  { words: 'halwa, sheera', like: 'sujiHalwa', inPlaceOf: ['suji'], of: ['grain', 'nut'] },
  { words: 'ladoo', like: 'dryFruitLadoo', inPlaceOf: ['almonds', 'cashews', 'pistachios'], of: ['nut'] },
  { words: 'barfi, katli, pak', like: 'kajuKatli', inPlaceOf: ['cashews'], of: ['nut'] },
  { words: 'ladoo, barfi, katli, pak', like: 'besanLadoo', inPlaceOf: ['besan'], of: DRY },
  { words: 'chikki, gajak', like: 'chikki', inPlaceOf: ['peanuts'], of: ['nut', 'pulse'] },
  {
    words: 'kheer, payasam',
    like: 'kheer',
    inPlaceOf: ['rice'],
    of: ['grain', 'nut', 'fruit'],
    hasOthersBeside: true,
  },
  {
    words: 'juice, ras',
    like: 'orangeJuice',
    inPlaceOf: ['orange'],
    of: ['fruit', 'vegetable'],
    hasOthersBeside: true,
  },
  {
    words: 'shake, milkshake, smoothie',
    like: 'bananaShake',
    inPlaceOf: ['banana'],
    of: ['fruit', 'vegetable'],
    hasOthersBeside: true,
  },
  { words: 'lassi', like: 'sweetLassi', inPlaceOf: ['milk'], of: ['fruit'], hasOthersBeside: true },
  { words: 'ice cream, kulfi', like: 'iceCream', inPlaceOf: [], of: ['fruit', 'nut', 'vegetable'] },
  { words: 'cake, pastry', like: 'cake', inPlaceOf: [], of: ['fruit', 'nut', 'vegetable', 'grain'] },
  { words: 'biscuit, cookie', like: 'cookie', inPlaceOf: [], of: ['fruit', 'nut', 'grain', 'vegetable'] },
  { words: 'jam, marmalade, jelly', like: 'jam', inPlaceOf: [], of: ['fruit', 'vegetable'] },
  { words: 'chips, wafers', like: 'potatoChips', inPlaceOf: [], of: ['vegetable', 'pulse', 'grain'] },
  { words: 'papad', like: 'papad', inPlaceOf: [], of: ['pulse', 'grain'], hasOthersBeside: true },
  { words: 'khichdi', like: 'khichdi', inPlaceOf: [], of: ['vegetable', 'nut', 'egg', 'paneer'] },
  {
    words: 'pie, tart, souffle, pudding',
    like: 'cheesecake',
    inPlaceOf: [],
    of: ['fruit', 'nut', 'vegetable'],
  },
  { words: 'mousse', like: 'makhanMalai', inPlaceOf: [], of: ['fruit', 'nut'] },
  { words: 'custard', like: 'fruitCustard', inPlaceOf: [], of: ['fruit', 'nut'] },
  { words: 'squash, sharbat, panna', like: 'panakam', inPlaceOf: [], of: ['fruit', 'vegetable'] },
  { words: 'candy, toffee', like: 'toffee', inPlaceOf: [], of: ['fruit', 'vegetable', 'nut'] },
  { words: 'malpua', like: 'malpua', inPlaceOf: [], of: ['fruit', 'nut', 'vegetable'] },
  { words: 'dhokla', like: 'dhokla', inPlaceOf: ['besan'], of: ['grain', 'pulse'] },
  { words: 'bhujia', like: 'simpleSabzi', inPlaceOf: ['cabbage'], of: ['vegetable'] },
];
