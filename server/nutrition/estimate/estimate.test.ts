import assert from 'node:assert/strict';
import { test } from 'node:test';
import { namesOf } from '../../content/foods/ingredient';
import { alcohol } from '../../content/foods/ingredients/alcohol';
import { UNSURE_WORDS } from '../../content/foods/unsureWords';
import type { Eater } from '../diet';
import { estimateIngredient, estimateText } from './estimate';
import { FOODS, foodById } from './foodTable';
import { readLine } from './readLine';

const EVERYTHING: Eater = { diet: 'Non-Vegetarian', allergies: [] };

const itemsOf = (text: string, eater = EVERYTHING) => {
  const estimate = estimateText(text, eater);
  assert.ok(estimate.isKnown && estimate.items, text);
  return estimate.items;
};

/** As people type them, with the weight and the kilocalories that a food composition table gives for each food. */
const LINES: [text: string, foods: string][] = [
  ['2 roti and dal', 'Roti 80 g 200 + Dal 150 g 130'],
  ['2 chapathi, 1 katori dal, salad', 'Chapati 80 g 200 + Dal 150 g 130 + Salad 100 g 20'],
  ['½ katori dal with 1 katori rice', 'Dal 75 g 60 + Rice 150 g 190'],
  ['1½ katori rajma chawal', 'Rajma 225 g 230 + Chawal 225 g 290'],
  ['1.5 katori moong dal (about 225 g)', 'Moong dal 225 g 180'],
  ['a glass of milk', 'Milk 250 g 150'],
  ['150 g paneer', 'Paneer 150 g 430'],
  ['homemade spicy chole with 2 bhature', 'Chole 150 g 176 + Bhature 160 g 570'],
  ['3 idli sambar', 'Idli 120 g 160 + Sambar 150 g 80'],
  [
    'idly vada sambar chutney',
    'Idly 80 g 110 + Medu vada 100 g 250 + Sambar 150 g 80 + Coconut chutney 36 g 70',
  ],
  ['Masala dosa and filter coffee', 'Masala dosa 180 g 290 + Filter coffee 150 g 80'],
  ['dosa', 'Plain dosa 70 g 160'],
  ['2 cups tea without sugar', 'Tea without sugar 300 g 90'],
  ['chai with 2 biscuits', 'Chai with milk and sugar 150 g 70 + Biscuits 14 g 60'],
  ['1 plate poha', 'Poha 180 g 310'],
  ['poha with peanuts and a small banana', 'Poha with peanuts 180 g 310 + Banana 86 g 80'],
  ['2 boiled eggs and toast', 'Boiled egg 100 g 150 + Toast 56 g 150'],
  ['2 ande', 'Ande 100 g 150'],
  ['roti 2 dal 1 katori', 'Roti 80 g 200 + Dal 150 g 130'],
  ['rice 150g dal 100g', 'Rice 150 g 190 + Dal tadka 100 g 90'],
  ['curd rice with pickle', 'Curd rice 280 g 250 + Pickle 8 g 15'],
  ['chicken biryani half plate', 'Chicken biryani 215 g 356'],
  ['200ml chaas', 'Chaas 200 g 40'],
  ['५०० ml milk', 'Milk 500 g 300'],
  ['two hundred and fifty ml milk, twenty five grams peanuts', 'Milk 250 g 150 + Peanuts 25 g 143'],
  ['one point five cups rice', 'Rice 225 g 290'],
  ['150 gm. paneer and 2 roti', 'Paneer 150 g 430 + Roti 80 g 200'],
  ['milk 200 ml. Roti 2.', 'Milk 200 g 120 + Roti 80 g 200'],
  ['2 bananas and a handful of almonds', 'Banana 230 g 200 + Almonds 30 g 170'],
  ['10 badam, 2 akhrot', 'Badam 12 g 70 + Akhrot 8 g 50'],
  ['1 katori ladies finger, 2 tsp milk powder', 'Ladies finger 100 g 115 + Milk powder 6 g 30'],
  ['oats with milk', 'Oats, dry 40 g 150 + Milk 250 g 150'],
  ['40g oats with 200ml milk', 'Oats, dry 40 g 150 + Milk 200 g 120'],
  ['1 scoop whey in water', 'Whey 33 g 130'],
  ['3 egg omelette with 2 slices brown bread', 'Egg omelette 180 g 320 + Brown bread 60 g 150'],
  ['aloo paratha with curd', 'Aloo paratha 120 g 270 + Curd 150 g 90'],
  ['1 tbsp ghee', 'Ghee 14 g 120'],
  ['palak paneer 1 katori 2 rotis', 'Palak paneer 150 g 200 + Roti 80 g 200'],
  ['pav bhaji', 'Pav bhaji 350 g 480'],
  ['6 pani puri', 'Pani puri 150 g 190'],
  ['1 plate momos', 'Momos 150 g 246'],
  ['grilled chicken 200 gms + green salad', 'Grilled chicken 200 g 370 + Green salad 100 g 20'],
  ['fish curry and rice', 'Fish curry 170 g 190 + Rice 225 g 290'],
  ['2-3 rotis with sabzi', 'Roti 100 g 250 + Sabzi 140 g 130'],
  ['ek katori dal aur do roti', 'Dal 150 g 130 + Roti 80 g 200'],
  ['beetroot sabzi', 'Beetroot sabzi 130 g 120'],
  ['black coffee no sugar', 'Black coffee 150 g 5'],
  ['2 gulab jamun', 'Gulab jamun 100 g 370'],
  ['khichdi with ghee', 'Khichdi 250 g 260 + Ghee 5 g 40'],
  ['50 g soya chunks', 'Soya chunks 50 g 170'],
  ['1/2 cup boiled chana', 'Boiled chana 80 g 132'],
  ['jeera rice, dal makhani', 'Jeera rice 225 g 350 + Dal makhani 150 g 191'],
  ['2 egg bhurji with 2 pav', 'Egg bhurji 130 g 220 + Pav 80 g 220'],
  ['lunch: 3 roti, sabzi, dal, dahi', 'Roti 120 g 300 + Sabzi 140 g 130 + Dal 150 g 130 + Dahi 150 g 90'],
  ['one and a half katori curd', 'Curd 225 g 140'],
  ['0.25 kg mutton curry', 'Mutton curry 250 g 430'],
  ['puri bhaji', 'Puri 100 g 350 + Bhaji 140 g 130'],
  ['chole kulche', 'Chole 150 g 176 + Kulche 110 g 260'],
  ['egg fried rice', 'Egg fried rice 280 g 430'],
  ['makhana 1 bowl', 'Makhana 25 g 90'],
  ['egg-free cake and gluten free roti', 'Cake 60 g 230 + Roti 80 g 200'],
  ['12 grapes, 10 raisins', 'Grapes 60 g 40 + Raisins 6 g 19'],
  ['I am having 2 idli at 9 am, dal at 1:30', 'Idli 80 g 110 + Dal 150 g 130'],
  ['sandwich without cheese', 'Vegetable sandwich 160 g 260'],
  ['bhindi 1 katori and jowar bhakri 2', 'Bhindi 100 g 120 + Jowar bhakri 130 g 300'],
  ['1 packet instant noodles', 'Instant noodles 280 g 310'],
  ['2 slices of bread with 1 tbsp peanut butter', 'Bread 56 g 150 + Peanut butter 16 g 100'],
  ['sprouts salad and a glass of lassi', 'Sprouts salad 110 g 90 + Sweet lassi 250 g 200'],
  ['prawns curry with 2 appams', 'Prawns curry 160 g 200 + Appam 120 g 230'],
  ['1 big bowl khichdi', 'Khichdi 325 g 340'],
  ['papaya 1 katori; green tea', 'Papaya 120 g 50 + Green tea 150 g 1'],
  ['kheer', 'Kheer 140 g 240'],
  ['half a plate of chole bhature', 'Chole 75 g 88 + Bhature 80 g 290'],
  ['lauki ki sabzi aur 2 roti', 'Lauki sabzi 150 g 70 + Roti 80 g 200'],
  ['brekfast 2 idly n sambhar', 'Idly 80 g 110 + Sambhar 150 g 80'],
  ['chiken briyani 1 plate, 1 glas lasi', 'Chicken biryani 330 g 550 + Sweet lassi 250 g 200'],
  ['masla dosa and black coffe', 'Masala dosa 180 g 290 + Black coffee 150 g 5'],
  ['aloo parantha dahi', 'Aloo paratha 120 g 270 + Dahi 150 g 90'],
  ['poori 4 aloo sabzi', 'Poori 100 g 350 + Aloo sabzi 140 g 170'],
  ['1. roti 2. dal', 'Roti 80 g 200 + Dal 150 g 130'],
  ['tea without milk and sugar', 'Tea without milk and sugar 150 g 1'],
  ['2 roti without ghee and oil', 'Roti 80 g 200'],
  ['oats banana milk', 'Oats, dry 40 g 150 + Banana 115 g 100 + Milk 250 g 150'],
  ['omlete 2 egg', 'Egg omelette 120 g 210'],
  ['double omelette', 'Egg omelette 120 g 210'],
  ['dal 1 bowl (200 gm)', 'Dal 200 g 170'],
  ['toast with butter 1 tsp, 1 tsp ghee rice', 'Toast with butter 66 g 220 + Ghee rice 225 g 347'],
  ['1 spoon sugar, 1 spoon peanut butter', 'Sugar 4 g 16 + Peanut butter 16 g 95'],
  ['butter milk', 'Butter milk 250 g 50'],
  ['maggi with egg', 'Maggi 280 g 310 + Egg 50 g 70'],
  // As people dictate.
  ['um I had 2 roti and dal heated up from last night', 'Roti 80 g 200 + Dal 150 g 130'],
  ['mera vrat hai toh ek katori sabudana khichdi', 'Sabudana khichdi 120 g 290'],
  ['lassi one big glass sweet', 'Sweet lassi 325 g 265'],
  ['1 plate momos 8 pieces', 'Momos 200 g 328'],
  ['2 laddoo motichoor', 'Motichoor ladoo 80 g 393'],
  ['oats 50g milk 200ml 2 banana', 'Oats, dry 50 g 190 + Milk 200 g 118 + Banana 230 g 205'],
  ['paneer 150g roti 2 salad', 'Paneer 150 g 434 + Roti 80 g 201 + Salad 100 g 23'],
  ['dal 100g rice', 'Dal tadka 100 g 86 + Rice 225 g 289'],
  ['ghee 200 g rice', 'Ghee 5 g 45 + Rice 200 g 257'],
  ['roti 200 ml buttermilk', 'Roti 80 g 201 + Buttermilk 200 g 42'],
  ['curd 1 bowl oats 40 g banana', 'Curd 250 g 155 + Oats, dry 40 g 152 + Banana 115 g 100'],
  ['almonds 10 idli', 'Almonds 12 g 69 + Idli 80 g 109'],
  ['100 g paneer 100 g sabzi', 'Paneer 100 g 289 + Sabzi 100 g 95'],
  ['paneer 100g sabzi 100g', 'Paneer 100 g 289 + Sabzi 100 g 95'],
  [
    'dal 2 roti 2 papad, poha idli',
    'Dal 150 g 129 + Roti 80 g 201 + Papad 24 g 79 + Poha 180 g 312 + Idli 80 g 109',
  ],
  ['tea 1 cup sugar 1 tsp', 'Chai with milk and sugar 150 g 73'],
  ['rice 150g chole', 'Rice 150 g 193 + Chole 150 g 182'],
  ['50 g soya chunks dal', 'Soya chunks 50 g 173 + Dal 150 g 129'],
  ['breakfast milk lunch rice', 'Milk 250 g 148 + Rice 225 g 289'],
  ['subah egg raat ko 2 badi roti', 'Egg 50 g 74 + Roti 104 g 262'],
  ['laichi chai', 'Chai with milk and sugar 150 g 73'],
  ['8.30 tea, at 11 I had a banana', 'Chai with milk and sugar 150 g 70 + Banana 115 g 100'],
  ['1.30 kg watermelon', 'Watermelon 1300 g 390'],
  ['1 cup milk with bournvita', 'Bournvita 150 g 120'],
  ['doodh + horlicks, 2 toast', 'Horlicks 250 g 200 + Toast 56 g 150'],
  ['large pizza', 'Pizza 624 g 1670'],
  ['paneer 100g bhurji 2 roti', 'Paneer 100 g 289 + Roti 80 g 201'],
  ['1 kitkat, 2 bourbon', 'Kitkat 25 g 130 + Bourbon 22 g 107'],
  ['2 poori masala', 'Poori masala 130 g 245'],
  ['3 white 1 yolk, white chana', 'Egg white 99 g 51 + Yolk 17 g 55 + Chole 150 g 182'],
  ['2 chawal ki roti, chawal ka papad', 'Rice flour roti 120 g 279 + Rice flour papad 13 g 57'],
  ['tea 2 cup biscuit', 'Chai with milk and sugar 300 g 145 + Biscuit 14 g 64'],
  ['dal 2 katori roti', 'Dal 300 g 258 + Roti 80 g 201'],
  ['curd 1 bowl rice', 'Curd 150 g 93 + Rice 250 g 321'],
  ['1 quarter old monk', 'Old monk 180 g 423'],
  ['small roti 3 sabji', 'Roti 90 g 227 + Sabji 140 g 132'],
  ['2 sukhi roti, 1 badi katori dal', 'Sukhi roti 80 g 201 + Dal 195 g 168'],
  ['1 packet maggi 70 g', 'Instant noodles, dry 70 g 307'],
  ['rat ko 50g soya, 2 roti', 'Soya chunks, dry 50 g 173 + Roti 80 g 201'],
  ['meal 1 4 egg whites meal 2 rajma', 'Egg white 132 g 69 + Rajma 150 g 150'],
  ['foxtail millet pongal', 'Foxtail millet pongal 230 g 345'],
  ['idli 3 vada 1 sambar', 'Idli 120 g 160 + Medu vada 50 g 126 + Sambar 150 g 80'],
  ['bachi hui sabzi', 'Sabzi 140 g 130'],
  ['ek bhaar cha ta', 'Cha 150 g 73'],
  ['office thali with 3 roti dal sabzi', 'Roti 120 g 300 + Dal 150 g 130 + Sabzi 140 g 130'],
  // What is counted by the piece, and a little of a sweet.
  ['8 french fries', 'French fries 40 g 100'],
  ['10 soya chunks', 'Soya chunks 10 g 35'],
  ['6 momos fried', 'Fried momos 150 g 365'],
  ['½ cup oats with milk', 'Oats, dry 30 g 114 + Milk 250 g 148'],
  ['thoda sa rice', 'Rice 113 g 145'],
  ['thoda sa gajar ka halwa', 'Gajar ka halwa 55 g 120'],
  // What people say around a meal, and what became of it.
  ["I’m having 2 idli’s from the tea stall near Rahul's office because I was famished", 'Idli 80 g 109'],
  ['thalassery biryani, ajmer wali', 'Thalassery biryani 330 g 547'],
  ['oru dosai rendu idli', 'Plain dosa 70 g 160 + Idli 80 g 109'],
  ['10 rupee chips packet', 'Chips 40 g 218'],
  ['chai, left the biscuits', 'Chai with milk and sugar 150 g 73'],
  ['thali but left the rice', 'Thali 484 g 564'],
  ['chawal nahi khaya, sirf do roti', 'Roti 80 g 201'],
  ['chai, cheeni nahi', 'Chai without cheeni 150 g 45'],
  ['dal chawal but i only ate half', 'Dal 75 g 65 + Chawal 113 g 145'],
  ['dal chawal, half of it', 'Dal 75 g 65 + Chawal 113 g 145'],
  ['one dosa, left about a quarter', 'Plain dosa 53 g 120'],
  ['chai and parle biscuits, maybe 6', 'Chai with milk and sugar 150 g 73 + Parle biscuits 42 g 191'],
  ['shared a pizza with my brother', 'Pizza 240 g 643'],
  ['not fried, steamed momos', 'Steamed momos 150 g 246'],
  ['10 gupchup, then one sukha free, from Puri', 'Gupchup 250 g 314'],
  ['2 dal roti', 'Dal 150 g 129 + Roti 80 g 201'],
  ['lemon rice with peanuts one plate', 'Lemon rice 240 g 420 + Peanuts 27 g 154'],
  // Dishes that nobody has written down, and what is in them.
  ['beef shaphaley', 'Sha phaley 85 g 287'],
  ['paneer bhurji sandwich', 'Paneer bhurji sandwich 150 g 369'],
  ['dalia with vegetables', 'Dalia 250 g 222'],
  ['chicken pakhtooni', 'Chicken pakhtooni 170 g 234'],
  ['maida parotta', 'Parotta 160 g 553'],
  ['paneer fried rice', 'Paneer fried rice 280 g 537'],
  // Amounts, in the words of both languages.
  ['ek aur aadhi roti', 'Roti 60 g 150'],
  ['half dozen bananas', 'Banana 690 g 610'],
  ['dhai sau gram dahi', 'Dahi 250 g 160'],
  ['pav kilo paneer, 2 pav', 'Paneer 250 g 720 + Pav 80 g 220'],
  ['sadhe teen roti', 'Roti 140 g 350'],
  ['do teen rotiyan aur sabzi', 'Roti 100 g 250 + Sabzi 140 g 130'],
  ['2 peg whisky', 'Whisky 86 g 200'],
  ['1 packet biscuits, half a packet of chips', 'Biscuits 70 g 320 + Chips 20 g 110'],
  ['half pizza', 'Pizza 240 g 640'],
  // The sort of a dish, and what is had beside it.
  ['beetroot paratha', 'Beetroot paratha 115 g 260'],
  ['kheera tamatar ka salad', 'Kheera tamatar salad 100 g 17'],
  ['gobi matar ki sabzi', 'Gobi matar sabzi 130 g 140'],
  ['dahi samosa chai', 'Dahi samosa 230 g 390 + Chai with milk and sugar 150 g 70'],
  ['chole samosa', 'Chole 150 g 176 + Samosa 80 g 230'],
  ['idli vada', 'Idli 80 g 110 + Medu vada 100 g 250'],
  ['vegetable samosa', 'Samosa 80 g 230'],
  ['2 roti with brinjal', 'Roti 80 g 200 + Brinjal sabzi 130 g 100'],
  ['aloo baingan gobi', 'Aloo baingan gobi 130 g 120'],
  [
    'dal chawal roti bhaji papad',
    'Dal 150 g 130 + Chawal 150 g 190 + Roti 80 g 200 + Bhaji 140 g 130 + Papad 12 g 40',
  ],
  ['2 roti mix veg dahi', 'Roti 80 g 200 + Mix veg 140 g 130 + Dahi 150 g 90'],
  ['rice curry pickle', 'Rice 225 g 290 + Mixed vegetables 140 g 132 + Pickle 8 g 15'],
  [
    '2 dal chilla, poha upma, 2 rice roti',
    'Dal chilla 170 g 294 + Poha upma 185 g 337 + Rice flour roti 120 g 279',
  ],
  ['banana upma', 'Banana 115 g 102 + Upma 200 g 258'],
  ['puri chana halwa', 'Puri 100 g 350 + Chole 150 g 182 + Suji halwa 110 g 292'],
  ['2 roti aloo gobi salad', 'Roti 80 g 200 + Aloo gobi 130 g 126 + Salad 100 g 23'],
  ['dal chaas', 'Dal 150 g 129 + Chaas 250 g 52'],
  ['2 badam barfi', 'Badam barfi 30 g 147'],
  ['1 katori green gram, chawli bhaji', 'Green gram 150 g 134 + Chawli bhaji 110 g 174'],
  // A plate of rice and what is on it, however it is written; less of it beside bread.
  ['rajma chawal', 'Rajma 150 g 150 + Chawal 225 g 290'],
  ['1 plate rajma chawal', 'Rajma 150 g 150 + Chawal 225 g 290'],
  ['rajma chawal 1 plate', 'Rajma 150 g 150 + Chawal 225 g 290'],
  ['2 roti, dal, rice', 'Roti 80 g 200 + Dal 150 g 130 + Rice 150 g 190'],
  // What was left out of a dish.
  ['badam milk without sugar', 'Badam milk without sugar 230 g 160'],
  ['banana shake bina cheeni', 'Banana shake without cheeni 250 g 170'],
  ['sugar free masala chai', 'Masala chai without sugar 150 g 40'],
  ['150 g chicken', 'Cooked chicken 150 g 300'],
  ['150 g chicken curry', 'Chicken curry 150 g 207'],
  ['litti chokha 3 litti', 'Chokha 140 g 110 + Litti 180 g 530'],
  ['litti chokha 2 pieces', 'Litti 120 g 355 + Chokha 140 g 110'],
  ['rotiya aloo sabji', 'Roti 80 g 200 + Aloo sabzi 140 g 170'],
  ['gulabjamun 1', 'Gulab jamun 50 g 190'],
  [
    '2 boiled potatoes, sabudana khichri, kichri',
    'Boiled potato 240 g 185 + Sabudana khichdi 180 g 438 + Khichdi 250 g 258',
  ],
  ['mater paneer, lemon juce', 'Matar paneer 150 g 209 + Lemon juice 250 g 60'],
  ['egg curry 2 eggs', 'Egg curry 220 g 230'],
  ['luchi 4 te ar alur dom', 'Luchi 100 g 376 + Alur dom 150 g 178'],
  ['4 te luchi', 'Luchi 100 g 376'],
  ['makki di roti 2 te sarson da saag', 'Makki di roti 130 g 338 + Sarson ka saag 150 g 111'],
  ['4 xyzzy g biscuits', 'Xyzzy g biscuits 28 g 127'],
  // What is in a dish, named behind it, isn't eaten twice.
  ['one kathi roll chicken', 'Chicken kathi roll 195 g 495'],
  ['thukpa one big bowl chicken', 'Chicken thukpa 520 g 446'],
  ['biryani mutton half', 'Mutton biryani 165 g 292'],
  ['roti sabzi chicken', 'Roti 80 g 200 + Sabzi 140 g 130 + Chicken curry 170 g 234'],
  ['bread omelette, 2 eggs 2 slices', 'Bread omelette 180 g 395'],
  ['bread omelette, 2 boiled eggs', 'Bread omelette 180 g 395 + Boiled egg 100 g 148'],
  ['bread omelette + 2 eggs', 'Bread omelette 180 g 395 + Egg 100 g 148'],
  ['pav bhaji with extra butter, 2 pav', 'Pav bhaji 350 g 478 + Butter 5 g 36'],
  ['pav bhaji, 2 extra pav', 'Pav bhaji 350 g 478 + Pav 80 g 224'],
  ['fish curry meals with rice', 'Fish curry meals 600 g 702'],
  ['misal pav, 3 pav', 'Misal pav 330 g 565 + Pav 40 g 112'],
  ['egg roast, one egg only', 'Egg roast 130 g 160'],
  ['protein shake with milk', 'Protein shake with milk 280 g 278'],
  ['thukpa with chicken', 'Chicken thukpa 400 g 343'],
  ['cashew nuts', 'Cashew 13 g 73'],
  // A measure behind several foods, or between two.
  ['non veg thali with chicken and 2 rotis', 'Non veg thali 750 g 987'],
  ['litchi 10 and half mango', 'Litchi 120 g 79 + Mango 100 g 60'],
  ['ragi porridge with milk and jaggery 1 glass', 'Ragi porridge with milk 250 g 284 + Jaggery 5 g 19'],
  ['tandoori chicken shared by four of us', 'Tandoori chicken 45 g 93'],
  ['tomato omelette with besan', 'Tomato omelette 150 g 263'],
  ['bagara rice and dalcha, one plate', 'Bagara rice 270 g 442 + Dalcha 175 g 308'],
  ['rice with dal, one and a half bowls', 'Rice 225 g 289 + Dal 150 g 129'],
  ['chira doi gur one bowl', 'Chira doi 270 g 400 + Gur 5 g 19'],
  ['rajma chawal full plate thoda pyaaz', 'Rajma 150 g 150 + Chawal 225 g 289 + Pyaz 41 g 16'],
  ['one khandvi plate', 'Khandvi 90 g 142'],
  ['2 whiskeys', 'Whiskey 114 g 268'],
  ['small bowl of rasam rice', 'Rasam rice 180 g 174'],
  // Somebody puts the amount right.
  ['ek vada pav nahi sorry ek samosa', 'Samosa 80 g 225'],
  ['idli vada no wait just masala dosa', 'Masala dosa 180 g 293'],
  ['chole bhature one plate, one bhatura only', 'Chole 150 g 182 + Bhatura 80 g 286'],
  ['one gulab jamun... no two gulab jamuns', 'Gulab jamun 100 g 368'],
  ['3 roti, no wait, I had 2 roti', 'Roti 80 g 200'],
  ['2 roti, no, 3, and dal', 'Roti 120 g 300 + Dal 150 g 130'],
  ['panner butter masala with naan after gym', 'Paneer butter masala 150 g 277 + Naan 90 g 250'],
  // Who weighs it has weighed what was on the plate: all that has one name, and nothing twice.
  ['a 60 g cup of milk tea and a glass of 100 ml milk', 'Milk tea 60 g 29 + Milk 100 g 59'],
  ['a plate of 2 idli that weighs 90 g', 'Idli 90 g 123'],
  ['100 gm. mirchi bajji, 50 gram roasted chana', 'Mirchi bajji 100 g 302 + Roasted chana 50 g 188'],
  ['100 g paneer bhurji along with 50 g paneer', 'Paneer bhurji 100 g 206 + Paneer 50 g 145'],
  ['cut fruits: apple 80 g, banana 60 g', 'Apple 80 g 42 + Banana 60 g 53'],
  ['oats made with water, 2 parathas stuffed with aloo', 'Water oats 40 g 152 + Aloo paratha 240 g 534'],
  ['30 g mixed nuts (almonds, cashews)', 'Mixed nuts 30 g 156'],
  ['50 g pumpkin kootu, 200 g rice with vegetables', 'Pumpkin kootu 50 g 37 + Rice 200 g 257'],
  ['200 g dal chawal', 'Dal 80 g 69 + Chawal 120 g 154'],
  ['150 g chicken curry rice', 'Chicken curry 150 g 207 + Rice 225 g 289'],
  ['60 g roti made of bajra flour and ghee', 'Bajra roti 60 g 143'],
  ['chapati made with flour and ghee 3', 'Wheat chapati 120 g 302'],
  ['khichdi made with moong dal and rice, curd', 'Moong dal khichdi 250 g 258 + Curd 150 g 93'],
  [
    'idli with sambar 3, chicken made with 1 tsp oil 150 g',
    'Idli 120 g 164 + Sambar 150 g 80 + Cooked chicken 150 g 300 + Oil 5 g 44',
  ],
  ['tea made with milk and biscuits', 'Milk tea 150 g 73 + Biscuits 14 g 64'],
  ['200 g poha, 50 g oats', 'Poha 200 g 347 + Oats, dry 50 g 190'],
  ['50 g raw quinoa with veggies', 'Raw quinoa 50 g 184 + Veggies 140 g 132'],
  ['60 g uncooked quinoa, chicken 100 g raw', 'Uncooked quinoa 60 g 221 + Raw chicken 100 g 140'],
  ['paneer 100, oats 40, 30 grapes', 'Paneer 100 g 289 + Oats, dry 40 g 152 + Grapes 150 g 104'],
  ['paneer 50, butter 10, french fries 100', 'Paneer 50 g 145 + Butter 10 g 72 + French fries 100 g 250'],
  ['2 eggs, 60 g each', 'Egg 120 g 178'],
  ['2 idli with a total weight of 90 g', 'Idli 90 g 123'],
  ['2 chicken pieces 80 g each, 3 rotis of 50 g', 'Chicken curry 160 g 221 + Roti 150 g 378'],
  ['2 glasses of 200 ml milk and 2 katori 300 g dal', 'Milk 400 g 236 + Dal tadka 300 g 258'],
];

test('lines are read as they were meant', () => {
  assert.ok(LINES.length >= 60);
  for (const [text, expected] of LINES) {
    const found = itemsOf(text);
    const foods = expected.split(' + ').map((food) => /^(.+) (\d+) g (\d+)$/.exec(food)!.slice(1));
    const weighed = (name = '', grams: string | number = '') => `${name} ${grams} g`;
    assert.deepEqual(
      found.map(({ name, grams }) => weighed(name, grams)),
      foods.map(([name, grams]) => weighed(name, grams)),
      text,
    );
    for (const [index, { name, calories }] of found.entries()) {
      const kcal = Number(foods[index]![2]);
      assert.ok(
        Math.abs(calories - kcal) <= Math.max(6, kcal * 0.05),
        `${text}: ${name} has ${calories} kcal`,
      );
    }
  }
});

test('the energy of every food fits its protein, carbs and fat', () => {
  assert.ok(FOODS.length >= 250);
  for (const { id, name, per100g } of FOODS) {
    // Alcohol is none of the three.
    if (id in alcohol) continue;
    const { calories, proteinG, carbsG, fatG, fiberG } = per100g;
    // Fibre counts among the carbs, and gives between none and all of their energy.
    const most = 4 * proteinG + 4 * carbsG + 9 * fatG;
    const least = most - 4 * fiberG;
    const fits = calories >= least * 0.95 - 3 && calories <= most * 1.05 + 3;
    assert.ok(fits, `${name}: ${calories} kcal, ${least} to ${most} expected`);
    assert.ok(proteinG + carbsG + fatG <= 101, `100 g of ${name} weigh more`);
    assert.ok(fiberG <= carbsG, name);
  }
  const withMicros = FOODS.filter(({ per100g }) => per100g.micros);
  assert.ok(withMicros.length > FOODS.length * 0.75);
  for (const { per100g } of withMicros) assert.equal(Object.keys(per100g.micros!).length, 19);
});

test('a food that can be two things asks which, unless the words or the diet say so', () => {
  for (const { words, or, question } of UNSURE_WORDS) {
    assert.equal(itemsOf(words.split(', ')[0]!)[0]?.alt?.question, question);
    assert.equal(itemsOf(foodById(or).name)[0]?.alt, undefined);
  }
  const [dosa] = itemsOf('2 dosa');
  assert.equal(dosa?.alt?.calories, itemsOf('2 masala dosa')[0]?.calories);
  assert.equal(itemsOf('200 g rice')[0]?.alt?.question, 'Weighed cooked or uncooked?');
  const vegetarian: Eater = { diet: 'Vegetarian', allergies: [] };
  assert.deepEqual(
    itemsOf('biryani', vegetarian).map(({ name, alt }) => [name, alt]),
    [['Vegetable biryani', undefined]],
  );
});

test('what is unknown is named, never left out', () => {
  const reasonFor = (text: string) => {
    const estimate = estimateText(text, EVERYTHING);
    return estimate.isKnown ? null : estimate.reason;
  };
  // A sort that we can't make is no samosa with a katori of something.
  assert.match(reasonFor('2 roti, dal and mutton ladoo')!, /“mutton ladoo” yet. Try “ladoo”/);
  assert.match(reasonFor('appam 3 xyzzy stew')!, /“xyzzy stew” yet. Try “stew”/);
  assert.match(reasonFor('chiken tikaa masalo wrapz')!, /Try “/);
  assert.match(reasonFor('2 blorf with glimp')!, /“blorf” and “glimp”/);
  for (const text of ['2 roti और दाल', 'இட்லி', 'ভাত']) assert.match(reasonFor(text)!, /English letters/);
  assert.match(reasonFor('🍕')!, /“🍕”/);
  assert.match(reasonFor('my lunch')!, /Name what you ate/);
  assert.match(reasonFor('9999 roti')!, /How much/);
  assert.match(reasonFor('5 upma')!, /How much upma .* “1 bowl upma”/);
  assert.match(reasonFor('2 roti and dal, left the rest')!, /how much of it you ate/);
  assert.match(reasonFor('roasted salted')!, /Name what you ate/);
  assert.match(reasonFor('0 eggs')!, /How much/);
  // Not of what was eaten.
  assert.match(reasonFor('sugar 140 after lunch')!, /How much sugar .* “1 tsp sugar”/);
  assert.match(reasonFor('burnt 400 calories')!, /“Burnt”/);
  assert.match(reasonFor('good morning')!, /Name what you ate/);
  assert.match(reasonFor('roti, dal, sabzi, 500 kcal')!, /total 500 kcal/);
  for (const calories of ['9876543210', '1/0']) {
    assert.match(reasonFor(`thali ${calories} kcal`)!, /A meal has 0 to 99999 kcal/);
  }
  assert.equal(estimateIngredient('blorf', EVERYTHING), null);
});

test('calories that somebody counted stand for their food, and their protein is unknown', () => {
  const cases: [string, string | null, number][] = [
    ['office thali 650 kcal', 'Office thali', 650],
    ['thali (1,200 calories)', 'Thali', 1200],
    ['bar 150cal + shake 200 cal', 'Bar, Shake', 350],
    ['400 kcal', null, 400],
    ['chips 160.5 kcal', 'Chips', 161],
    ['thali, 650 kcal', 'Thali', 650],
    ['protein bar 200 kcal, 1 banana', 'Protein bar, Banana', 302],
    ['0 cal cola and 2 samosa', 'Cola, Samosa', 451],
    ['2 roti, dal, sabzi = 500 kcal', 'Roti, Dal, Sabzi', 500],
  ];
  for (const [text, name, calories] of cases) {
    assert.deepEqual(estimateText(text, EVERYTHING), {
      isKnown: true,
      name,
      items: null,
      totals: { calories },
    });
  }
});

test('a renamed food keeps its portion, in the words in which the app asks for it', () => {
  const cases: [text: string, name: string, amount: number, unit: string, grams: number][] = [
    ['1.5 katori moong dal (about 225 g)', 'Moong dal', 1.5, 'katori', 225],
    ['2 roti bajra roti (about 80 g)', 'Bajra roti', 2, 'roti', 80],
    ['1 roti Roti with ghee (about 45 g)', 'Roti with ghee', 1, 'roti', 45],
    ['0.75 piece paneer paratha (about 90 g)', 'Paneer paratha', 0.75, 'piece', 90],
    ['180 g paneer bhurji', 'Paneer bhurji', 180, 'g', 180],
    ['250 ml chaas', 'Chaas', 250, 'ml', 250],
    ['2 slice brown bread (about 60 g)', 'Brown bread', 2, 'slice', 60],
    ['1 tsp ghee (about 5 g)', 'Ghee', 1, 'tsp', 5],
    // Five of what, only the weight tells.
    ['5 rajma (300 g)', 'Rajma', 300, 'g', 300],
  ];
  for (const [text, ...expected] of cases) {
    const item = estimateIngredient(text, EVERYTHING);
    assert.deepEqual([item?.name, item?.amount, item?.unit, item?.grams], expected, text);
  }
});

test('every food is found by each of its names, wherever it stands in a line', () => {
  for (const food of FOODS) {
    for (const phrase of namesOf(food)) {
      const { foods, unknown } = readLine(`1 banana, 1 katori ${phrase}`);
      assert.deepEqual(unknown, [], phrase);
      assert.deepEqual(
        foods.map((food) => 'named' in food && food.named.food.name),
        ['Banana', food.name],
        phrase,
      );
    }
  }
});

/** By themselves, their parts would be something else: "chips" are crisps, and sugar goes into each cup. */
const ONE_DISH =
  /and chips$|n chips$|hot and sour|fries|tea with|chai with|coffee with|toast with|bread and|bread with/i;

test('no food bears a name that people type for two', () => {
  const caloriesOf = (text: string) => {
    const estimate = estimateText(text, EVERYTHING);
    return estimate.isKnown ? estimate.totals.calories : Number.POSITIVE_INFINITY;
  };
  for (const phrase of FOODS.flatMap(namesOf)) {
    const [, first, second] = /^(.+) (?:with|and|n) (.+)$/i.exec(phrase) ?? [];
    if (!second || ONE_DISH.test(phrase)) continue;
    const [together, apart] = [caloriesOf(`2 ${phrase}`), caloriesOf(`2 ${first}, ${second}`)];
    assert.ok(together <= apart * 1.4, `2 ${phrase}: ${together} kcal, ${apart} as two foods`);
  }
});

test('an added line of several foods is one with all of them', () => {
  const added = estimateIngredient('1 tsp ghee and 1 tsp sugar', EVERYTHING);
  assert.deepEqual([added?.name, added?.grams, added?.unit, added?.calories], ['Ghee, Sugar', 9, 'g', 61]);
});
