import { dishes } from '../dish';

/** What is made quickly at home, and what people who train eat. */
export const everyday = dishes({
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
  frenchToast: {
    name: 'French toast',
    words: 'bombay toast, bread egg, egg bread, anda bread, bread anda, sweet french toast, egg dipped bread',
    units: { slice: 62, piece: 62 },
    usual: 2,
    from: { bread: 56, egg: 50, milk: 20, oil: 8, sugar: 4 },
    makes: 124,
  },
  breadUpma: {
    name: 'Bread upma',
    words:
      'bread poha, masala bread, bread bhurji, bread masala, masala toast, bread chilla, bread besan toast, besan toast, besan bread toast, rava toast, suji toast, veg toast, malai toast, bread malai, malai bread',
    units: { katori: 110, bowl: 170, slice: 55 },
    usual: 1.5,
    from: { bread: 112, onion: 40, tomato: 40, oil: 12, mustardSeeds: 1, salt: 2 },
    makes: 195,
  },
  rotiChura: {
    name: 'Roti chura',
    words:
      'phodnichi poli, fodnichi poli, roti upma, roti chivda, vaghareli rotli, vagharela rotla, vagharelo rotlo, chapati upma, roti churma, roti noodles, masala roti chura, phodnicha bhaat, phodnicha bhat, vaghareli bhat, vagharela bhaat, tadka rice, tadke wale chawal, fried leftover rice, masala chawal',
    units: { bowl: 190, katori: 120 },
    from: { atta: 100, onion: 40, oil: 15, peanuts: 8, mustardSeeds: 1, turmeric: 1, salt: 2 },
    makes: 220,
  },
  rotiWithMilk: {
    name: 'Roti with milk',
    words:
      'doodh roti, roti doodh, dudh roti, milk roti, roti milk, doodh bread, bread doodh, bread milk, milk bread bowl, doodh chawal, doodh bhaat, doodh bhat, dudh bhat, dudh bhaat, milk rice, paal sadam, doodh rusk',
    units: { bowl: 280 },
    from: { atta: 60, milk: 200, sugar: 6 },
    makes: 290,
  },
  rotiWithGheeAndSugar: {
    name: 'Roti with ghee and sugar',
    words:
      'ghee shakkar roti, roti ghee shakkar, ghee cheeni roti, ghee sugar roti, ghee gud roti, ghee gur roti, roti ghee gur, roti ghee gud, churi, choori',
    units: { roti: 52, piece: 52 },
    usual: 2,
    from: { atta: 100, ghee: 14, sugar: 20 },
    makes: 169,
  },
  overnightOats: {
    name: 'Overnight oats',
    words:
      'overnight oats with fruits, oats with fruits, oats with banana, banana oats, oats with milk and banana, protein oats, oats with nuts, oats smoothie, apple oats, oats bowl, fruit oats, oats with milk and fruits, smoothie bowl, acai bowl, muesli with milk, muesli milk, muesli and milk, milk muesli, granola with milk, granola milk, muesli with curd, granola with yogurt, muesli with yogurt, muesli bowl, granola bowl, chia pudding, chia seed pudding',
    units: { bowl: 270 },
    from: { oats: 45, milk: 160, banana: 50, honey: 7, almonds: 6 },
    makes: 268,
    isRaw: true,
  },
  oatsChilla: {
    name: 'Oats chilla',
    words:
      'oats cheela, oats chila, suji chilla, suji cheela, sooji cheela, rava cheela, atta cheela, atte ka cheela, veg chilla, mix veg chilla, ragi chilla, ragi cheela, jowar chilla, jowar cheela, besan suji chilla, oats besan chilla, tomato omelette, tomato omlet, eggless omelette, veg omelette, vegetable omelette',
    units: { piece: 75 },
    usual: 2,
    from: { oats: 60, besan: 40, onion: 40, tomato: 30, curd: 30, oil: 14, salt: 3 },
    makes: 310,
  },
  paneerChilla: {
    name: 'Paneer chilla',
    words:
      'paneer cheela, paneer stuffed chilla, paneer besan chilla, besan paneer chilla, paneer besan cheela, moong dal paneer chilla, moong paneer cheela, stuffed chilla, stuffed cheela',
    units: { piece: 105 },
    usual: 1.5,
    from: { besan: 100, paneer: 100, onion: 30, oil: 16, coriander: 4, salt: 3 },
    makes: 345,
  },
  boiledSoyaChunks: {
    name: 'Boiled soya chunks',
    words:
      'soaked soya chunks, cooked soya chunks, boiled soya, boiled nutri nuggets, nutri, soya chaap dry, boiled soya chunk',
    units: { katori: 90 },
    from: { soyaChunks: 100, salt: 2 },
    makes: 320,
  },
  soyaChaap: {
    name: 'Soya chaap',
    words:
      'chaap, malai chaap, tandoori chaap, afghani chaap, soya chaap masala, chaap masala, malai soya chaap, tandoori soya chaap, masala chaap, soya malai chaap, soya chaap curry, chaap gravy, chaap roll filling',
    units: { piece: 60, katori: 150 },
    usual: 3,
    from: { soyaChunks: 100, maida: 60, cream: 60, curd: 60, oil: 28, onion: 60, spices: 6, salt: 5 },
    makes: 560,
  },
  plainDal: {
    name: 'Plain dal',
    words:
      'boiled dal, steamed dal, sadi dal, saadi dal, sada dal, saada varan, sadha varan, varan, waran, dal without tadka, dal without ghee, dal without oil, dal ka pani, toor dal without tadka',
    units: { katori: 150 },
    from: { toorDal: 150, ghee: 3, turmeric: 2, salt: 8 },
    makes: 760,
  },
  boiledMoong: {
    name: 'Boiled moong',
    words:
      'boiled green moong, boiled sprouts, steamed sprouts, boiled moong dal, sprouts boiled, ubla moong, boiled rajma, boiled lobia, boiled lentils, boiled beans, ubla rajma, cooked sprouts, boiled mixed sprouts, steamed moong',
    units: { katori: 120 },
    from: { wholeMoong: 100, salt: 2 },
    makes: 290,
  },
  wholeMoongCurry: {
    name: 'Whole moong curry',
    words:
      'green moong curry, green gram curry, cherupayar curry, cherupayar, kanji payar, payar curry, payaru, payar thoran, vanpayar curry, van payar, moong sabut, sabut moong dal, moong curry, mag, mag nu shaak rasa, pacha payaru curry, hesarukalu curry, whole green moong, sabut masoor, sabut masoor dal, whole masoor, kali masoor, moth, moth dal, moth beans, matki bhaji, sprouted moong curry, mug dal, bhaja muger dal, bhaja moong dal, moong dal bengali, masur dal, musur dal, musurir dal',
    units: { katori: 150 },
    from: { wholeMoong: 150, oil: 16, onion: 60, tomato: 60, garlic: 5, spices: 3, salt: 8 },
    makes: 800,
  },
  masalaPeanuts: {
    name: 'Masala peanuts',
    words:
      'peanut masala, masala moongfali, peanut chaat, moongfali chaat, chana jor garam, chana jor, masala chana dry, chana masala namkeen',
    units: { katori: 60, tbsp: 10 },
    usual: 0.6,
    packet: 40,
    from: { peanuts: 70, onion: 25, tomato: 20, lemon: 5, salt: 1 },
    makes: 115,
  },
  saltedNuts: {
    name: 'Salted nuts',
    words:
      'masala peanut fried, congress kadlekai, nut cracker, coated peanuts, roasted salted peanuts, salted peanuts, salted cashews, roasted cashews, masala kaju, roasted almonds, salted almonds, roasted badam, roasted kaju, moong dal namkeen, chana dal namkeen, aloo bhujia namkeen, boondi namkeen, khara boondi, kara boondi, kharaboondi',
    units: { katori: 70, tbsp: 10 },
    usual: 0.4,
    packet: 40,
    from: { peanuts: 90, besan: 15, oil: 6, salt: 2 },
    makes: 110,
  },
  massGainerWithMilk: {
    name: 'Mass gainer with milk',
    words:
      'mass gainer, mass gainer shake, weight gainer shake, weight gainer, gainer shake, banana protein shake, protein smoothie, banana peanut butter shake, peanut butter shake, peanut butter banana shake, peanut butter smoothie, peanut butter banana smoothie, protein shake with banana',
    units: { glass: 350 },
    from: { milk: 230, banana: 90, whey: 25, peanutButter: 10 },
    makes: 350,
    isRaw: true,
  },
  greenSmoothie: {
    name: 'Green smoothie',
    words:
      'green juice, spinach smoothie, palak juice, lauki juice, wheatgrass juice, karela juice, amla juice, aloe vera juice, celery juice, cucumber juice, tomato juice, ash gourd juice, wheatgrass shot, safed petha juice',
    units: { glass: 220 },
    from: { spinach: 50, cucumber: 120, apple: 50, lemon: 5 },
    makes: 230,
    isRaw: true,
  },
  watermelonJuice: {
    name: 'Watermelon juice',
    words: 'tarbooz juice, muskmelon juice, papaya juice, watermelon cooler, tarbuj juice, kharbuja juice',
    units: { glass: 250 },
    from: { watermelon: 260 },
    makes: 250,
    isRaw: true,
  },
  kahwa: {
    name: 'Kahwa',
    words:
      'kashmiri kahwa, kehwa, kawa, qahwa, kahwah, sulaimani, sulaimani tea, sulaimani chai, suleimani, lal cha, lal chai, laal cha, lebu cha, black tea with sugar, lemon tea with sugar, lemon tea with honey, green tea with honey, honey lemon tea, black coffee with sugar, kadha, kaadha, kashayam, tulsi kadha, ginger lemon tea, nimbu chai, lemon chai, masala lemon tea, liker cha, liquor tea, black chai with sugar',
    units: { cup: 150, glass: 200 },
    from: { teaLeaves: 2, sugar: 7, almonds: 1.5 },
    makes: 155,
  },
  stuffedParatha: {
    name: 'Stuffed paratha',
    words:
      'muli paratha, mooli ka paratha, mooli ke parathe, cabbage paratha, matar paratha, lauki paratha, beetroot paratha, carrot paratha, palak paratha, bathua paratha, bathue ka paratha, pyaz paratha, pyaaz paratha, mix paratha, mix veg paratha, sabzi paratha',
    units: { piece: 115 },
    from: { atta: 100, cauliflower: 85, oil: 14, salt: 2, spices: 1 },
    makes: 220,
  },
  cheeseParatha: {
    name: 'Cheese paratha',
    words:
      'aloo cheese paratha, cheese aloo paratha, paneer cheese paratha, keema ka paratha, chicken paratha, chicken keema paratha, mutton paratha, cheese chilli paratha',
    units: { piece: 130 },
    from: { atta: 100, cheese: 50, potato: 45, oil: 12, salt: 1 },
    makes: 225,
  },
  parathaWithButter: {
    name: 'Paratha with butter',
    words: 'butter paratha, ghee paratha, paratha with ghee, desi ghee paratha',
    units: { piece: 65 },
    usual: 2,
    from: { atta: 100, oil: 10, butter: 16, salt: 1 },
    makes: 158,
  },
  masalaPuri: {
    name: 'Masala puri',
    words:
      'bathua puri, matar ki puri, matar puri, dal stuffed puri, cheese puri, palak puri, palak poori, methi puri, beetroot puri, besan puri, meethi puri, tikhi puri, tikhat meethachi puri, masala poori bread, stuffed puri, sooji puri, suji puri, mini puri',
    units: { piece: 27 },
    usual: 4,
    from: { atta: 100, spinach: 30, oil: 22, salt: 1 },
    makes: 160,
  },
  paneerKofta: {
    name: 'Paneer kofta',
    words:
      'paneer kofta curry, nargisi kofta veg, shaam savera, paneer pasanda, paneer korma, paneer kurma, paneer kali mirch, paneer tawa masala, paneer angara, paneer handi, paneer patiala, paneer amritsari, paneer bhurji gravy, paneer makhanwala, paneer makhan wala, paneer tikka butter masala, kaju paneer, paneer kolhapuri, paneer hyderabadi, paneer ghee roast, paneer toofani, paneer rasgulla sabzi, paneer xacuti, paneer chettinad, paneer kofte, handi paneer',
    units: { katori: 155 },
    from: { paneer: 220, tomato: 180, onion: 120, cashews: 20, oil: 25, cream: 25, spices: 6, salt: 6 },
    makes: 660,
  },
  vegetableKolhapuri: {
    name: 'Vegetable Kolhapuri',
    words:
      'veg kolhapuri, veg kadai, veg kadhai, kadhai veg, kadai veg, veg jalfrezi, vegetable jalfrezi, veg handi, veg makhanwala, veg maharaja, diwani handi, subz handi, veg jaipuri, veg hyderabadi, mixed veg gravy, veg patiala, tawa sabzi, tawa veg, restaurant sabzi, veg chettinad, mix veg restaurant, gravy sabzi, shahi sabzi, methi matar malai, methi malai matar, corn palak, palak corn, mushroom matar, corn capsicum, baby corn masala',
    units: { katori: 155 },
    from: {
      potato: 60,
      carrot: 70,
      cauliflower: 90,
      greenPeas: 60,
      capsicum: 50,
      onion: 90,
      tomato: 120,
      cashews: 12,
      oil: 36,
      cream: 15,
      spices: 6,
      salt: 6,
    },
    makes: 610,
  },
  kathalKiSabzi: {
    name: 'Kathal ki sabzi',
    words:
      'kathal, kathal masala, kathal curry, jackfruit curry, jackfruit sabzi, echorer torkari, echor, panasa katha tarkari, chakka curry, idichakka thoran, raw jackfruit sabzi, raw jackfruit curry, gujhia kathal, katahal ki sabzi, katahal, phanasachi bhaji, fanas bhaji',
    units: { katori: 150 },
    from: { jackfruit: 450, onion: 90, mustardOil: 38, tomato: 60, spices: 7, salt: 6 },
    makes: 560,
  },
  parwalKiSabzi: {
    name: 'Parwal ki sabzi',
    words:
      'parval sabzi, parwal fry, aloo parwal sabzi, potoler dorma, potoler dalna, potol dorma, aloo potol, kundru fry, kundru sabzi, tindora sabzi, tindora nu shaak, tondli bhaji, tondlichi bhaji, tendli, tendli upkari, dondakaya vepudu, dondakaya fry, kovakkai fry, kovakka mezhukkupuratti, kovakkai poriyal, ivy gourd fry, gawar ki sabzi, gawar phali, gavar phali ki sabzi, gavarichi bhaji, guvar nu shaak, gwar ki phali, sem ki sabzi, sem ki phali, avarakkai poriyal, chikkudukaya kura, snake gourd fry, potlakaya fry, pudalangai kootu, chichinda, tinde ki sabzi, tinda masala, dry sabzi, sookhi sabzi, sukhi sabzi, sukhi bhaji, seasonal sabzi, hari sabzi, green sabzi, kaddu, kaddu ki sabji, aloo beans, aloo beans ki sabzi, beans aloo, aloo patta gobi, aloo shimla mirch, shimla mirch aloo, aloo capsicum sabzi, aloo gajar matar, gajar matar aloo, gajar ki sabzi, shalgam ki sabzi, chow chow sabzi, mooli ki sabzi',
    units: { katori: 130 },
    from: { pointedGourd: 350, potato: 100, mustardOil: 30, turmeric: 2, spices: 4, salt: 5 },
    makes: 430,
  },
  idliWithSambar: {
    name: 'Idli with sambar',
    words:
      'sambar idli bowl, mini idli sambar, ghee sambar idli, button idli sambar, 14 idli, fourteen idli sambar, sambar dipped idli',
    units: { bowl: 330 },
    from: { rice: 35, uradDal: 12, toorDal: 14, carrot: 15, tomato: 15, ghee: 6, sambarPowder: 3, salt: 4 },
    makes: 330,
  },
  cookie: {
    name: 'Cookie',
    words:
      'cookies, butter cookie, butter cookies, chocolate chip cookie, chocolate chip cookies, choco chip cookie, choco chip cookies, choco chip biscuit, osmania biscuit, osmania biscuits, jeera biscuit, jeera biscuits, atta biscuit, atta biscuits, cashew biscuit, cashew cookies, kaju biscuit, almond biscuit, almond cookies, coconut cookies, coconut biscuit, oats cookies, oats cookie, oatmeal cookie, ragi cookies, ragi biscuit, ragi biscuits, naan khatai, nankhatai biscuit, shortbread, macaron, macaroon',
    units: { piece: 15 },
    usual: 2,
    packet: 100,
    from: { maida: 100, sugar: 50, butter: 55, almonds: 10 },
    makes: 200,
  },
  saltedBiscuit: {
    name: 'Salted biscuit',
    words:
      'salted biscuits, cracker, crackers, cream cracker, namkeen biscuit, salt biscuit, salty biscuit, oats biscuit, digestive, digestives, digestive biscuits',
    units: { piece: 7 },
    usual: 3,
    packet: 70,
    from: { maida: 100, oil: 22, sugar: 8, salt: 2 },
    makes: 122,
  },
  riceCake: {
    name: 'Rice cake',
    words:
      'rice cakes, rice crackers, puffed rice cake, multigrain cake cracker, quinoa puffs, makhana puffs, jowar puffs, ragi puffs, ragi chips, baked chips, protein chips, soya sticks, soya chips, roasted namkeen, roasted chivda, roasted mixture',
    units: { piece: 9, katori: 20 },
    usual: 2,
    packet: 40,
    from: { rice: 90, oil: 5, salt: 1 },
    makes: 94,
  },
  milkDalia: {
    name: 'Sweet dalia',
    words:
      'cracked wheat porridge, broken wheat porridge, meetha dalia, meetha daliya, mithi dalia, dalia kheer, milk dalia, doodh dalia, dalia with milk, doodh wala dalia, dalia porridge, suji porridge, rava porridge, wheat porridge, milk porridge, ragi porridge with milk',
    units: { bowl: 240, katori: 150 },
    from: { dalia: 45, milk: 220, sugar: 14 },
    makes: 300,
  },
  homeSprouts: {
    name: 'Moong sprouts',
    words:
      'sprouts, sprout, sprouted moong, ankurit moong, ankurit, mixed sprouts, matki sprouts, sprouted chana, sprouts moong, kala chana sprouts, raw sprouts',
    units: { katori: 90, bowl: 140, cup: 90 },
    // Sprouted at home for a day, with half the water of what is sold as bean sprouts.
    from: { wholeMoong: 100 },
    makes: 320,
    isRaw: true,
  },
  peanutButterToast: {
    name: 'Peanut butter toast',
    words:
      'peanut butter sandwich, peanut butter bread, bread peanut butter, bread with peanut butter, toast with peanut butter, peanut butter and jelly sandwich, peanut butter banana toast',
    units: { slice: 44, piece: 44 },
    usual: 2,
    from: { brownBread: 60, peanutButter: 28 },
    makes: 88,
  },
  fruitCurd: {
    name: 'Curd with sugar',
    words:
      'dahi cheeni, dahi chini, dahi shakkar, curd sugar, curd with sugar, dahi with sugar, meetha dahi homemade, dahi cheeni bowl',
    units: { katori: 155 },
    from: { curd: 150, sugar: 10 },
    makes: 160,
    isRaw: true,
  },
});
