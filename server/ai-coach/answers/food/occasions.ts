import type { FoodId } from '../../../content/foodList';
import type { AnswerHandler } from '../../asker';
import { joinSayings, listSayings, plainSaying, say } from '../../say';
import { proteinSoFar } from './leftToday';
import { suitedFoods } from './suitedFoods';

/** What to eat where somebody can't choose or cook as they like, out of what they eat and tolerate. */

const cheapProtein: Partial<Record<FoodId, string>> = {
  egg: 'eggs',
  roastedChana: 'roasted chana',
  peanuts: 'peanuts',
  soyaChunks: 'soya chunks',
  sattu: 'sattu',
  curd: 'curd',
};

/** Little money, or the food of a mess. */
export const onABudget: AnswerHandler = (asker) =>
  say`Much protein for little money comes from ${suitedFoods(asker, cheapProtein)}. Take a second helping of dal where there is one, and have one of them with each meal: that costs only some rupees a day.`;

export const inTheMess: AnswerHandler = (asker) =>
  say`Take two helpings of what has protein, such as ${suitedFoods(asker, {
    moongDal: 'dal',
    rajma: 'rajma',
    chole: 'chole',
    egg: 'eggs',
    curd: 'curd',
  })}, then the dry vegetables, and leave what swims in oil. In your room or your drawer keep ${suitedFoods(
    asker,
    { roastedChana: 'roasted chana', peanuts: 'peanuts', sattu: 'sattu' },
  )} for the days with nothing good.`;

export const withoutCooking: AnswerHandler = (asker) =>
  say`You can eat well without a stove: ${suitedFoods(asker, {
    curd: 'curd',
    roastedChana: 'roasted chana',
    sprouts: 'sprouts with lemon',
    sattuDrink: 'sattu in water',
    milkOats: 'oats soaked in milk',
    peanutButterToast: 'peanut butter on bread',
    banana: 'fruit',
  })}. Take something with protein at every meal, and some raw vegetables.`;

export const tiffin: AnswerHandler = (asker) =>
  say`Pack roti or rice, a dry sabzi and something with protein, such as ${suitedFoods(asker, {
    paneerBhurji: 'paneer bhurji',
    eggBhurji: 'egg bhurji',
    rajma: 'thick rajma',
    soyaCurry: 'soya',
    boiledChana: 'boiled chana',
  })}. For the evening put ${suitedFoods(asker, { roastedChana: 'roasted chana', banana: 'a banana', peanuts: 'peanuts' })} into the bag, so that the canteen doesn't tempt you.`;

/** Of a religious fast, on which grains aren't eaten. */
export const fastingDay: AnswerHandler = (asker) =>
  say`On a fasting day protein comes from ${suitedFoods(asker, {
    curd: 'curd',
    paneer: 'paneer',
    milk: 'milk',
    peanuts: 'peanuts',
    makhana: 'makhana',
    rajgiraLadoo: 'rajgira',
  })}. Have it with fruit rather than with much that is fried, drink enough when you may, and train lightly. With diabetes or medicines, ask your doctor before you fast.`;

export const buffet: AnswerHandler = (asker) =>
  say`Walk past everything once before you take a plate. Begin with salad and ${suitedFoods(asker, {
    paneerTikka: 'paneer tikka',
    chickenTikka: 'chicken tikka',
    dalTadka: 'dal',
    chole: 'chole',
  })}, take one bread or a little rice, and of the sweets the one that you like best. Then enjoy the evening: one meal changes nothing.`;

export const onTheRoad: AnswerHandler = (asker) =>
  say`Take along what keeps without a fridge: ${suitedFoods(asker, {
    thepla: 'thepla',
    roastedChana: 'roasted chana',
    makhana: 'makhana',
    peanuts: 'peanuts',
    banana: 'bananas',
  })}, and enough water. At a stop choose what comes hot from the pan, such as ${suitedFoods(asker, {
    idli: 'idli',
    dalTadka: 'dal with roti',
    omeletteOfEggs: 'an omelette',
  })}, and leave cut fruit and chutneys.`;

/** On the way home, with fried food at every corner. */
export const streetFood: AnswerHandler = (asker) =>
  say`Among what a stall sells, ${suitedFoods(asker, {
    roastedChana: 'roasted chana',
    bhelPuri: 'bhel',
    idli: 'idli',
    egg: 'boiled eggs',
    corn: 'roasted corn',
    banana: 'a banana',
  })} fill you best. Once a week a samosa is no harm; every day it is a lot of fat.`;

/** Whoever spares sugar gets nothing here that is sweet by itself. */
export const healthySweet: AnswerHandler = (asker) =>
  say`Have ${suitedFoods(asker, {
    fruitCurd: 'curd with fruit',
    apple: 'an apple with cinnamon',
    banana: 'a frozen banana, mashed like ice cream',
    guava: 'a guava',
  })}: that is sweet, and fills you, too. Or take a small piece of what you really want, and eat it slowly. With diabetes, ask your doctor which fruit suits you.`;

/** The meals before and after hours without food. */
export const aroundAFast: AnswerHandler = (asker) =>
  say`Before the fast eat what lasts: ${suitedFoods(asker, {
    oats: 'oats',
    roti: 'roti',
    egg: 'eggs',
    curd: 'curd',
    dalTadka: 'dal',
  })}, and drink enough. Afterwards begin with water and some fruit, wait a little, and then have an ordinary meal with protein, rather than much that is fried. With diabetes, another illness or medicines, ask your doctor before you fast.`;

export const hungryAtNight: AnswerHandler = (asker) =>
  say`If you are really hungry, eat something small, such as ${suitedFoods(asker, {
    milk: 'a glass of milk',
    curd: 'curd',
    roastedChana: 'roasted chana',
    apple: 'an apple',
  })}: the hour does no harm. More protein and vegetables at dinner mostly end it. If it is only habit, brush your teeth and go to bed a little earlier.`;

export const onDutyAtNight: AnswerHandler = (asker) =>
  say`Have something small with protein, such as ${suitedFoods(asker, {
    egg: 'boiled eggs',
    curd: 'curd',
    roastedChana: 'roasted chana',
    almonds: 'a handful of nuts',
  })}, with a fruit: a big plate of rice or sweets makes you sleepy. Eat your main meal before the shift, and drink water.`;

/** Whoever asks that doesn't want to cook. */
export const orderIn: AnswerHandler = (asker) =>
  say`Order something with protein that isn't fried, such as ${suitedFoods(asker, {
    sambar: 'two or three idlis with sambar',
    moongDal: 'dal with rice',
    paneerTikka: 'paneer tikka',
    tandooriChicken: 'tandoori chicken',
    eggBhurji: 'egg bhurji',
  })}: one portion mostly has less than five hundred calories. Add salad, and have water instead of a sweet drink. If there is something that you can't have, ask what is in it.`;

export const coldLunch: AnswerHandler = (asker) =>
  say`Some dishes are good cold: ${suitedFoods(asker, {
    eggRoll: 'an egg roll',
    boiledChana: 'chana salad',
    sproutSalad: 'sprout salad',
    lemonRice: 'lemon rice with peanuts',
    thepla: 'thepla',
  })}. On hot days carry them in a cool bag, and eat them within some hours.`;

export const smallSnack: AnswerHandler = (asker) =>
  say`Something small and light is enough: ${suitedFoods(asker, {
    banana: 'a banana',
    apple: 'an apple',
    curd: 'a small bowl of curd',
    roastedChana: 'a handful of roasted chana',
    almonds: 'a few nuts',
  })}. What has protein keeps you full longer than biscuits.`;

/** When somebody eats, and what has much protein then. */
const PROTEIN_OF_A_DAY: [when: string, foods: Parameters<typeof suitedFoods>[1]][] = [
  ['in the morning', { egg: 'three eggs', besanChilla: 'besan chilla', sprouts: 'sprouts' }],
  ['at lunch', { rajma: 'a big bowl of rajma', moongDal: 'two bowls of dal', grilledChicken: 'chicken' }],
  ['in the evening', { paneer: 'paneer', tofu: 'tofu', soyaChunks: 'soya chunks', grilledFish: 'fish' }],
  ['in between', { curd: 'curd', roastedChana: 'roasted chana', milk: 'milk' }],
];

/** A whole day's protein, for whoever never gets there. */
export const reachProtein: AnswerHandler = (asker) => {
  const meals = PROTEIN_OF_A_DAY.flatMap(([when, foods]) => {
    const suited = suitedFoods(asker, foods);
    return suited.text ? [say`${suited} ${plainSaying(when)}`] : [];
  });
  return joinSayings(
    say`Have a good source of it at each meal, and one in between.`,
    meals.length > 0 && say`For instance: ${listSayings(meals)}.`,
    proteinSoFar(asker),
  );
};

export const shakeAtHome: AnswerHandler = (asker) =>
  say`Blend a banana with ${suitedFoods(asker, {
    milk: 'a glass of milk',
    soyMilk: 'soya milk',
    curd: 'curd',
  })}, and add a spoon or two of ${suitedFoods(asker, {
    peanutButter: 'peanut butter',
    sattu: 'sattu',
    oats: 'oats',
    flax: 'ground flaxseed',
  })}. That is as good as most bought shakes. To gain weight take more of it, to lose weight leave out sugar and honey.`;
