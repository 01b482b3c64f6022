import { dishes } from '../../dish';

/** Assam, Meghalaya, Manipur, Nagaland, Mizoram, Tripura, Arunachal Pradesh and Sikkim. */
export const northEast = dishes({
  alooPitika: {
    name: 'Aloo pitika',
    words:
      'aloo sheddho, alu sheddho, aloo seddho, aloo sheddo, begun pora, alu pitika, aloo makha, aloo bhate, alu bhorta, aloo chokha, mashed potato, aloo bhaat, pitika, alu sana, begun bhorta, aloo bharta',
    units: { katori: 130 },
    from: { potato: 300, onion: 30, mustardOil: 12, greenChilli: 3, coriander: 4, salt: 3 },
    makes: 345,
  },
  masorTenga: {
    name: 'Masor tenga',
    words: 'tenga, fish tenga, maasor tenga, assamese fish curry, nga thongba, nga kangsoi, sour fish curry',
    units: { katori: 180 },
    from: { rohu: 500, tomato: 200, mustardOil: 28, lemon: 15, turmeric: 2, salt: 7 },
    makes: 950,
  },
  khar: {
    name: 'Khar',
    words:
      'omita khar, papaya khar, amitar khar, kangsoi, kangshoi, chamthong, bai, chakhwi, mizo bai, boiled vegetables, boiled veg, bas tenga, ooti, steamed vegetables',
    units: { katori: 150 },
    from: { turnip: 300, leafyGreens: 100, greenBeans: 50, mustardOil: 8, ginger: 4, salt: 5 },
    makes: 560,
  },
  tilPitha: {
    name: 'Til pitha',
    words:
      'tel pitha, pitha, ghila pitha, tekeli pitha, bora saulor pitha, assamese pitha, narikol pitha, sunga pitha, pukhlein',
    units: { piece: 32 },
    usual: 2,
    from: { riceFlour: 100, sesame: 45, jaggery: 60, oil: 3 },
    makes: 200,
  },
  duckCurry: {
    name: 'Duck curry',
    words:
      'haahor mangxo, hanh mangxo, duck roast, tharavu roast, tharavu curry, duck mappas, duck with ash gourd, quail curry, rabbit curry',
    units: { katori: 170, piece: 70 },
    from: {
      duck: 500,
      onion: 120,
      bottleGourd: 150,
      mustardOil: 25,
      garlic: 10,
      ginger: 10,
      spices: 8,
      salt: 8,
    },
    makes: 800,
  },
  porkCurry: {
    name: 'Pork curry',
    words:
      'pork, pork bamboo shoot, pork bamboo, pork with bamboo, pork with bamboo shoot, smoked pork with bamboo shoot, smoked pork bamboo shoot, smoked pork, smoked pork curry, naga pork curry, naga pork, pork axone, pork with axone, axone pork, pork akhuni, pork anishi, dohneiiong, doh neiiong, vawksa rep, phagshapa, pork fry, chilli pork, wak me a mesang pura, pandi curry, coorg pork curry, pork vindaloo, vindaloo, sorpotel, pork sorpotel',
    units: { katori: 160, piece: 50 },
    from: { pork: 500, bambooShoot: 80, onion: 60, garlic: 12, ginger: 10, greenChilli: 8, salt: 7 },
    makes: 500,
  },
  dohkhlieh: {
    name: 'Dohkhlieh',
    words: 'doh khlieh, pork salad, wahan mosdeng',
    units: { katori: 130 },
    from: { pork: 350, onion: 100, greenChilli: 8, ginger: 8, salt: 4 },
    makes: 380,
  },
  jadoh: {
    name: 'Jadoh',
    words: 'ja doh, jadoh rice, pork rice, sawhchiar, pork pulao, pork fried rice, meat rice',
    units: { bowl: 280 },
    from: { rice: 300, pork: 280, onion: 100, oil: 20, ginger: 12, turmeric: 3, salt: 8 },
    makes: 1050,
  },
  galho: {
    name: 'Galho',
    words:
      'naga khichdi, naga galho, rice porridge, rice kanji, kanji, ganji, canjee, pej, chak angouba, thukpa rice',
    units: { bowl: 280, glass: 250 },
    from: { rice: 100, leafyGreens: 80, ginger: 6, garlic: 4, salt: 4 },
    makes: 850,
  },
  eromba: {
    name: 'Eromba',
    words:
      'khorisa, naga dal, anishi, kanghou, iromba, morok metpa, gudok, godak, mui borok, mosdeng serma, tungtap, fermented fish chutney, ngari chutney, hentak, singju, akhuni, axone, kinema, kinema curry, tungrymbai, hawaijar',
    units: { katori: 150 },
    from: { potato: 200, leafyGreens: 80, greenBeans: 80, oilyFish: 50, greenChilli: 10, salt: 4 },
    makes: 450,
  },
  thukpa: {
    name: 'Thukpa',
    words:
      'veg thukpa, vegetable thukpa, thenthuk, gyathuk, skyu, chutagi, noodle soup, veg noodle soup, vegetable noodle soup',
    units: { bowl: 380 },
    from: { noodles: 80, cabbage: 60, carrot: 40, greenBeans: 30, oil: 10, garlic: 6, soySauce: 8, salt: 4 },
    makes: 640,
  },
  chickenThukpa: {
    name: 'Chicken thukpa',
    words:
      'chicken noodle soup, pork thukpa, mutton thukpa, egg thukpa, beef thukpa, khow suey, chicken khow suey, laksa',
    units: { bowl: 400 },
    from: { noodles: 80, chicken: 120, cabbage: 50, carrot: 30, oil: 10, garlic: 6, soySauce: 8, salt: 4 },
    makes: 680,
  },
  selRoti: {
    name: 'Sel roti',
    words: 'selroti, putharo, pumaloi, khabzey, zhero',
    units: { piece: 55 },
    usual: 2,
    from: { riceFlour: 100, sugar: 25, ghee: 32, milk: 40 },
    makes: 190,
  },
  tingmo: {
    name: 'Tingmo',
    words:
      'lavas, rot, mokmok, steamed bun, ting momo, siddu, sidu, bao, bao bun, khambir, girda, lavasa, tsot, kulcha kashmiri, katlam, baqerkhani, sheermal, khamiri roti, khameeri roti, taftan, bakarkhani',
    units: { piece: 90 },
    isBread: true,
    from: { maida: 100, milk: 20, yeast: 1, oil: 3, salt: 1 },
    makes: 155,
  },
  shaphalay: {
    name: 'Shaphalay',
    words:
      'sha phaley, shabaley, meat patty, keema patty, chicken patty, chicken puff, keema puff, mutton puff, chicken patties, egg puff',
    units: { piece: 85 },
    from: { maida: 100, chicken: 90, onion: 40, oil: 32, butter: 8, salt: 2 },
    makes: 250,
  },
  gundrukSoup: {
    name: 'Gundruk soup',
    words:
      'gundruk, gundruk ko jhol, sinki, sisnu soup, nettle soup, churpi soup, lai xaak, laai xaak, mustard greens soup',
    units: { katori: 180, bowl: 250 },
    from: { leafyGreens: 150, onion: 40, tomato: 60, mustardOil: 12, salt: 5 },
    makes: 650,
  },
  butterTea: {
    name: 'Butter tea',
    words:
      'gur gur chai, noon chai, sheer chai, nun chai, kashmiri pink tea, pink tea, po cha, salt tea, pink chai',
    units: { cup: 180, glass: 200 },
    from: { milk: 90, butter: 3, teaLeaves: 3, salt: 0.8 },
    makes: 180,
  },
});
