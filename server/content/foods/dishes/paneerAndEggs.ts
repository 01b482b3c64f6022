import { dishes } from '../dish';

export const paneerAndEggs = dishes({
  palakPaneer: {
    name: 'Palak paneer',
    words: 'spinach paneer, saag paneer',
    units: { katori: 150 },
    from: { paneer: 200, spinach: 450, onion: 80, oil: 20, garlic: 8, spices: 3, salt: 6 },
    makes: 680,
  },
  paneerButterMasala: {
    name: 'Paneer butter masala',
    words:
      'butter paneer, paneer makhani, shahi paneer, paneer masala, paneer curry, paneer sabzi, paneer lababdar, paneer tikka masala',
    units: { katori: 150 },
    from: {
      paneer: 220,
      tomato: 300,
      onion: 80,
      butter: 25,
      cream: 40,
      cashews: 20,
      oil: 8,
      spices: 5,
      sugar: 4,
      salt: 6,
    },
    makes: 660,
  },
  matarPaneer: {
    name: 'Matar paneer',
    words: 'mutter paneer, paneer matar',
    units: { katori: 150 },
    from: { paneer: 180, greenPeas: 150, tomato: 180, onion: 90, oil: 22, spices: 5, salt: 6 },
    makes: 660,
  },
  kadaiPaneer: {
    name: 'Kadai paneer',
    words: 'karahi paneer, paneer kadai, paneer jalfrezi',
    units: { katori: 150 },
    from: { paneer: 220, capsicum: 120, onion: 100, tomato: 150, oil: 25, spices: 6, salt: 6 },
    makes: 600,
  },
  paneerBhurji: {
    name: 'Paneer bhurji',
    words: 'scrambled paneer',
    units: { katori: 120 },
    from: { paneer: 200, onion: 70, tomato: 70, capsicum: 30, oil: 12, turmeric: 1, spices: 2, salt: 4 },
    makes: 360,
  },
  paneerTikka: {
    name: 'Paneer tikka',
    words: 'grilled paneer, tandoori paneer',
    units: { piece: 30, katori: 120 },
    usual: 6,
    from: { paneer: 200, greekYogurt: 50, capsicum: 50, onion: 50, oil: 8, spices: 4, salt: 4 },
    makes: 310,
  },
  eggCurry: {
    name: 'Egg curry',
    words: 'anda curry, egg masala, anda masala',
    units: { piece: 110, katori: 180 },
    usual: 2,
    from: { egg: 200, onion: 120, tomato: 150, oil: 22, garlic: 6, spices: 5, salt: 6 },
    makes: 560,
  },
  eggBhurji: {
    name: 'Egg bhurji',
    words:
      'anda bhurji, egg bhujia, anda bhujia, ande ki bhujia, egg burji, egg podimas, muttai podimas, muttai poriyal, mutta thoran, egg porutu, kodiguddu porutu, scrambled eggs, scrambled egg, bhurji',
    units: { piece: 65, katori: 120 },
    usual: 2,
    from: { egg: 100, onion: 30, tomato: 25, oil: 7, turmeric: 0.5, salt: 1.5 },
    makes: 135,
  },
  omelette: {
    name: 'Omelette',
    words: 'omlet, omelet, omlette, masala omelette',
    units: { piece: 120 },
    from: { egg: 100, onion: 20, tomato: 10, oil: 7, salt: 1.2 },
    makes: 125,
  },
  eggRoll: {
    name: 'Egg roll',
    words: 'egg kathi roll, egg wrap, egg frankie',
    units: { piece: 170 },
    from: { maida: 60, egg: 75, onion: 25, oil: 13, ketchup: 8, salt: 1.2 },
    makes: 180,
  },
  friedEgg: {
    name: 'Fried egg',
    words:
      'half boil, full boil, half boiled egg, kalakki, egg kalakki, half fry, egg half fry, sunny side up, bullseye',
    units: { piece: 50 },
    from: { egg: 50, oil: 4, salt: 0.3 },
    makes: 50,
  },
  breadOmelette: {
    name: 'Bread omelette',
    words: 'egg sandwich, egg toast',
    units: { piece: 180 },
    from: { egg: 100, bread: 56, onion: 15, oil: 8, salt: 1.2 },
    makes: 170,
  },
  omeletteOfEggs: {
    name: 'Omelette of eggs',
    words:
      'egg omelette, eggs omelette, egg white omelette whole, egg masala omelette, omelette egg, egg plain omelette, egg cheese omelette',
    units: { piece: 60 },
    usual: 2,
    from: { egg: 100, onion: 20, tomato: 10, oil: 7, salt: 1.2 },
    makes: 125,
  },
  eggWhiteOmelette: {
    name: 'Egg white omelette',
    words:
      'egg whites omelette, white omelette, egg white bhurji, egg whites bhurji, scrambled egg whites, egg white scramble',
    units: { piece: 36 },
    usual: 3,
    from: { eggWhite: 99, onion: 10, oil: 5, salt: 1 },
    makes: 110,
  },
  cheeseOmelette: {
    name: 'Cheese omelette',
    words:
      'cheese masala omelette, omelette with cheese, cheese egg omelette, stuffed omelette, spanish omelette, mushroom omelette, chicken omelette, frittata, omelette cheese',
    units: { piece: 145 },
    from: { egg: 100, cheese: 25, onion: 15, butter: 7, salt: 1 },
    makes: 145,
  },
  paneerKofta: {
    name: 'Paneer kofta',
    words:
      'paneer kofta curry, nargisi kofta veg, shaam savera, paneer pasanda, paneer korma, paneer kurma, paneer kali mirch, paneer tawa masala, paneer angara, paneer handi, paneer patiala, paneer amritsari, paneer bhurji gravy, paneer makhanwala, paneer makhan wala, paneer tikka butter masala, kaju paneer, paneer kolhapuri, paneer hyderabadi, paneer ghee roast, paneer toofani, paneer rasgulla sabzi, paneer xacuti, paneer chettinad, paneer kofte, handi paneer',
    units: { katori: 155 },
    from: { paneer: 220, tomato: 180, onion: 120, cashews: 20, oil: 25, cream: 25, spices: 6, salt: 6 },
    makes: 660,
  },
});
