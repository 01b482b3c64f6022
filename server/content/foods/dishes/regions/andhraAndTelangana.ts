import { dishes } from '../../dish';

export const andhraAndTelangana = dishes({
  pulihora: {
    name: 'Pulihora',
    words:
      'pulihora rice, chintapandu pulihora, tamarind rice, puliyogare, puliogare, puliyodharai, puliyodarai, puliyothare, puli sadam, puli sadham, huli anna, huli anna rice, mamidikaya pulihora, raw mango rice, mango rice, mavinkayi chitranna, nimmakaya pulihora, gongura rice, avakaya annam, avakai rice, pickle rice, gojjavalakki, gojju avalakki, huli avalakki',
    units: { bowl: 240, katori: 150 },
    from: {
      rice: 100,
      oil: 15,
      peanuts: 14,
      chanaDal: 5,
      tamarind: 12,
      jaggery: 3,
      mustardSeeds: 1,
      salt: 4,
    },
    makes: 310,
  },
  tomatoPappu: {
    name: 'Tomato pappu',
    words:
      'ou tenga dal, tenga dal, tengar dal, palakura pappu, gongura pappu, mamidikaya pappu, dosakaya pappu, thotakura pappu, tomato dal, mudda pappu, muddapappu, pappu annam dal, pappu kura, andhra dal, andhra pappu, parippu, parippu curry, paruppu, nei parippu, kandhi pappu, pesara pappu, paruppu masiyal, parippu kuzhambu, dal palak, palak dal tadka, keerai paruppu, methi dal, lasooni dal, lauki dal, dal lauki, dudhi dal, doodhi chana dal, lauki chana dal, kaddu dal, aam dal, tok dal, aamer dal, masoor with vegetables, lagan nu dal, dal methi',
    units: { katori: 155 },
    from: { toorDal: 150, tomato: 100, spinach: 60, ghee: 8, oil: 10, garlic: 6, mustardSeeds: 2, salt: 8 },
    makes: 830,
  },
  gonguraPachadi: {
    name: 'Gongura pachadi',
    words:
      'gongura chutney, gongura pickle, gongura, avakaya, avakai, avakkai, aavakaya, aavakai, mango avakaya, mamidikaya pachadi, dosakaya pachadi, beerakaya pachadi, ridge gourd chutney, allam pachadi, allam chutney, ginger chutney, ginger pachadi, inji curry, puli inji, puliyinji, inji puli, inji thokku, tomato pachadi, tomato thokku, vankaya pachadi, kottimeera pachadi, nuvvula pachadi, palli chutney, vengaya chutney, onion chutney, kara chutney, red chutney, kaara chutney, kaaram chutney, chammanthi, ulli chammanthi, schezwan chutney, thokku, tokku, ugadi pachadi',
    units: { tbsp: 16, tsp: 6 },
    usual: 2,
    from: {
      leafyGreens: 200,
      oil: 30,
      tamarind: 10,
      garlic: 10,
      greenChilli: 10,
      jaggery: 8,
      sesame: 8,
      salt: 8,
    },
    makes: 260,
  },
  mangoPickle: {
    name: 'Mango pickle',
    words:
      'oorugai, urugai, oorukai, uppinakai, uppinakayi, uppinkai, achaar, aachar, lonche, loncha, athanu, athana, chundo, chunda, chhundo, aam ka achar, nimbu achar, lemon pickle, lime pickle, garlic pickle, gajar ka achar, gobhi shalgam achar, mirch ka achar, mirchi achar, chilli pickle, mixed pickle, prawn pickle, fish pickle, chicken pickle, meen achar, vadu mangai, maavadu, maavadu pickle, kadumanga, kadugu manga, manga achar, naranga achar, amla pickle, bamboo shoot pickle, acchar',
    units: { tsp: 9, tbsp: 20 },
    from: { rawMango: 80, mustardOil: 18, spices: 8, salt: 12 },
    makes: 112,
  },
  prawnFry: {
    name: 'Prawn fry',
    words:
      'royyala vepudu, prawns fry, jhinga fry, golden fried prawns, eral varuval, eral thokku, eral roast, chemmeen roast, chemmeen fry, prawn roast, prawns roast, chilli prawns, garlic prawns, butter garlic prawns, prawn tawa, tandoori prawns, sungta fry, kolambi fry, yetti fry, chingri bhaja, chingri bhapa, prawn 65, prawn pepper fry, prawn sukka, prawn ghee, tempura prawns',
    units: { katori: 120, piece: 12 },
    from: { prawns: 500, onion: 60, oil: 38, garlic: 10, spices: 7, salt: 6 },
    makes: 450,
  },
  muttonSukka: {
    name: 'Mutton sukka',
    words:
      'eeral fry, eeral varuval, mutton chukka, mutton sukha, sukka mutton, mutton fry, mutton vepudu, mamsam vepudu, mutton varuval, mutton pepper fry, mutton roast fry, erachi ularthiyathu, mutton ularthiyathu, kari varuval, mutton ghee roast, tala gosht, talawa gosht, tala hua gosht, mutton liver fry, liver fry, kaleji, kaleji fry, bheja fry, boti fry, mutton tikka, chettinad mutton fry',
    units: { katori: 140, piece: 30 },
    from: { mutton: 500, onion: 90, oil: 38, garlic: 10, coconut: 20, spices: 10, salt: 7 },
    makes: 490,
  },
  chickenDryFry: {
    name: 'Chicken dry fry',
    words:
      'kodi vepudu, chicken vepudu, chicken pepper fry, pepper chicken fry, chicken roast dry, chicken varuval, kozhi varuval, chicken ularthiyathu, chicken fry dry, chicken sukka dry, chicken dry, chicken tawa, chicken majestic, chicken kondattam, chicken perattal, chicken ghee roast dry, pallipalayam chicken, chinthamani chicken, naadan chicken fry',
    units: { katori: 140, piece: 45 },
    from: { chicken: 500, onion: 80, oil: 35, garlic: 10, curryLeaves: 3, spices: 10, salt: 7 },
    makes: 490,
  },
  qubaniKaMeetha: {
    name: 'Qubani ka meetha',
    words: 'khubani ka meetha, qubani, apricot dessert, kaddu ki kheer, jelly, jello, fruit jelly',
    units: { katori: 110 },
    from: { raisins: 90, sugar: 30, cream: 20 },
    makes: 240,
  },
  pootharekulu: {
    name: 'Pootharekulu',
    words: 'putharekulu, pootha rekulu, poota rekulu, paper sweet',
    units: { piece: 28 },
    usual: 2,
    from: { riceFlour: 30, sugar: 40, ghee: 25, cashews: 8 },
    makes: 100,
  },
  keemaSamosa: {
    name: 'Keema samosa',
    words:
      'erachi pathiri, chatti pathiri, irachi pathiri, lukhmi, mutton samosa, chicken samosa, meat samosa, beef samosa, minced meat samosa, kheema samosa, mutton puff pastry, malabar samosa',
    units: { piece: 65 },
    from: { maida: 100, mutton: 150, onion: 50, oil: 45, spices: 4, salt: 4 },
    makes: 300,
  },
  vegetablePuff: {
    name: 'Vegetable puff',
    words:
      'veg puff, veg patties, puff, puffs, curry puff, aloo patties, aloo patty puff, paneer puff, paneer patties, mushroom puff, bakery patties, patties, patty, pattice, egg puffs',
    units: { piece: 85 },
    from: { maida: 100, butter: 45, potato: 90, greenPeas: 15, salt: 2 },
    makes: 240,
  },
});
