import { dishes } from '../../dish';

export const karnataka = dishes({
  bisiBeleBath: {
    name: 'Bisi bele bath',
    words:
      'bisibelebath, bisi bele bhath, bisi bele huli anna, bisibele, bisi bele, bbb, bisi bela bath, sambar rice, sambar sadam, sambar sadham, sambhar rice, sambar saadam, kadambam, kadamba sadam',
    units: { bowl: 310, katori: 170 },
    from: {
      rice: 100,
      toorDal: 60,
      carrot: 40,
      greenBeans: 40,
      greenPeas: 20,
      ghee: 18,
      peanuts: 10,
      tamarind: 8,
      sambarPowder: 12,
      salt: 8,
    },
    makes: 740,
  },
  neerDosa: {
    name: 'Neer dosa',
    words: 'neer dose, neeru dosa, neer dosai, water dosa',
    units: { piece: 45 },
    usual: 4,
    from: { rice: 100, coconut: 12, oil: 5, salt: 2 },
    makes: 300,
  },
  setDosa: {
    name: 'Set dosa',
    words:
      'sponge dosa, kal dosa, kal dosai, benne dosa set, chow chow dosa, curd dosa, menthya dosa, vendhaya dosai, sset dose, poha dosa',
    units: { piece: 62 },
    usual: 3,
    from: { rice: 140, uradDal: 35, flattenedRice: 20, oil: 14, salt: 3 },
    makes: 410,
  },
  benneDosa: {
    name: 'Benne dosa',
    words:
      'davangere benne dosa, davanagere benne dosa, butter dosa, butter masala dosa, ghee roast, ghee roast dosa, ghee dosa, ghee masala dosa, podi dosa, ghee podi dosa, cheese dosa, cheese masala dosa, egg dosa, mutta dosai, muttai dosai, kari dosa, kari dosai, paneer dosa, paneer masala dosa, schezwan dosa, upma dosa, pesarattu upma, mla pesarattu, upma pesarattu',
    units: { piece: 130 },
    from: { rice: 150, uradDal: 45, potato: 60, butter: 50, salt: 4 },
    makes: 480,
  },
  thatteIdli: {
    name: 'Thatte idli',
    words:
      'mallige idli, mallige idly, tatte idli, thatte idly, thatta idli, kotte kadubu, kotte idli, moode, khotte, kanchipuram idli, kancheepuram idli, ramassery idli, ramasseri idli',
    units: { piece: 105 },
    usual: 2,
    from: { rice: 150, uradDal: 50, salt: 3 },
    makes: 520,
  },
  ragiIdli: {
    name: 'Ragi idli',
    words:
      'ragi idly, millet idli, jowar idli, bajra idli, brown rice idli, oats idli, vegetable idli, ragi idlis, sprouts idli, moong idli, moong dal idli, quinoa idli, thinai idli, siridhanya idli, kambu idli',
    units: { piece: 45 },
    usual: 3,
    from: { ragi: 110, rice: 40, uradDal: 50, salt: 3 },
    makes: 510,
  },
  saagu: {
    name: 'Saagu',
    words:
      'sagu, veg saagu, vegetable saagu, saagu masala, vegetable kurma, veg kurma south, parotta salna, salna, veg salna, empty salna, chalna, vadacurry, vada curry, vadakari, vada kari, bombay saagu, mixed kurma, kootu curry, sodhi, ishtew',
    units: { katori: 140 },
    from: {
      potato: 120,
      carrot: 80,
      greenBeans: 60,
      greenPeas: 40,
      coconut: 30,
      oil: 15,
      roastedChana: 8,
      spices: 4,
      salt: 6,
    },
    makes: 540,
  },
  ennegayi: {
    name: 'Ennegayi',
    words:
      'badanekayi ennegayi, badanekai yennegai, vankaya pachi karam, ennegai, ennegay, yennegai, yennegayi, badanekai ennegai, badanekayi ennegai, gutti vankaya, gutti vankaya kura, gutti vankaya curry, stuffed brinjal, stuffed brinjal curry, bagara baingan, baghara baingan, ennai kathirikai, ennai kathirikkai kuzhambu, ennai kathirikai kulambu, mirchi ka salan, mirch ka salan, salan',
    units: { katori: 150 },
    from: {
      brinjal: 400,
      peanuts: 45,
      sesame: 15,
      coconut: 20,
      oil: 40,
      onion: 50,
      tamarind: 8,
      spices: 5,
      salt: 6,
    },
    makes: 620,
  },
  huli: {
    name: 'Huli',
    words:
      'poosanikai kootu, kootu kerala, kootu, koottu, poricha kootu, keerai kootu, cabbage kootu, pappu koora, majjige pulusu, gojju, menthya gojju, kuttu curry, gassi, vegetable gassi, tovve, thovve, togari bele saaru, hesarukalu saaru, hesaru kaalu saaru, kaalu saaru, avarekalu saaru, avarekaalu, soppu palya dal, poricha kuzhambu, olan, khatkhate, khatkhatem, kalan, erissery, erisseri, elissery, mathanga erissery, pumpkin erissery, dalitoy, dali thoy, dalithoy',
    units: { katori: 155 },
    from: {
      toorDal: 70,
      greenBeans: 80,
      pumpkin: 80,
      brinjal: 50,
      coconut: 35,
      oil: 8,
      sambarPowder: 6,
      salt: 7,
    },
    makes: 700,
  },
  goliBaje: {
    name: 'Goli baje',
    words:
      'golibaje, mangalore bajji, mysore bajji, mangaluru bajji, maida bonda, maida bajji, punugulu, punugu, punukulu, punugullu, idli batter bonda, dosa batter punugulu, uppu bonda, ulundu bonda, urad bonda, vella bonda',
    units: { piece: 15, katori: 90 },
    usual: 7,
    from: { maida: 60, rice: 30, uradDal: 20, curd: 60, oil: 35, coconut: 8, salt: 3 },
    makes: 245,
  },
  koriGassi: {
    name: 'Kori gassi',
    words:
      'kori gasi, kozhi kurma, chicken kurma, chicken gassi, chicken stew, chicken ishtu, kozhi stew, chicken in coconut milk, malabar chicken curry, kerala chicken curry, thengai paal kozhi, chicken caldin, country chicken curry',
    units: { katori: 170, piece: 85 },
    from: { chicken: 450, coconutMilk: 180, onion: 120, coconutOil: 18, garlic: 10, spices: 8, salt: 8 },
    makes: 880,
  },
  kesariBath: {
    name: 'Kesari bath',
    words:
      'kesaribath, kesaribhath, pineapple kesari, pineapple sheera, ravva kesari, chow chow bath sweet, sajjige sweet, satyanarayan prasad, suji halwa prasad, rawa sheera, sanja, sooji ka halwa, suji sheera, sheero',
    units: { katori: 115 },
    from: { suji: 100, ghee: 55, sugar: 110, cashews: 10 },
    makes: 460,
  },
  chowChowBath: {
    name: 'Chow chow bath',
    words: 'chowchow bath, chow chow bhath, khara bath kesari bath',
    units: { piece: 240 },
    from: { suji: 50, sugar: 22, ghee: 16, oil: 6, onion: 15, cashews: 4, salt: 2 },
    makes: 240,
  },
});
