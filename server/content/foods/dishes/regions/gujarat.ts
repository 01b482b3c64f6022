import { dishes } from '../../dish';

export const gujarat = dishes({
  undhiyu: {
    name: 'Undhiyu',
    words: 'undhiyo, undhiu, surti undhiyu, oondhiyu, kathiyawadi undhiyu, ubadiyu',
    units: { katori: 160 },
    from: {
      yam: 120,
      sweetPotato: 80,
      brinjal: 80,
      clusterBeans: 120,
      rawBanana: 50,
      besan: 40,
      methi: 30,
      coconut: 25,
      oil: 60,
      salt: 7,
    },
    makes: 640,
  },
  dalDhokli: {
    name: 'Dal dhokli',
    words:
      'tuver dhokli, gavar dhokli, daal dhokli, varan phal, varanfal, chakolya, dal dhokri, dal pitha, dal pithi, dal ki dulhan, pithi wali dal',
    units: { bowl: 300, katori: 160 },
    from: { toorDal: 90, atta: 90, peanuts: 15, ghee: 16, oil: 8, jaggery: 12, tomato: 50, salt: 8 },
    makes: 950,
  },
  muthiya: {
    name: 'Muthiya',
    words:
      'muthia, muthiyas, lauki muthiya, dudhi muthia, dudhi muthiya, methi muthiya, methi muthia, rasiya muthia, steamed muthiya, fara, farra, phara, faraa, kothimbir vadi, kothimbir wadi, kothimbir vade, patra, patrode, pathrode, patrel, alu vadi, aluvadi, aloo vadi leaves, aluwadi, arbi patra, rikwach, bafauri',
    units: { piece: 25, katori: 110 },
    usual: 5,
    from: { atta: 50, besan: 50, bottleGourd: 110, curd: 20, oil: 20, sesame: 4, salt: 4 },
    makes: 255,
  },
  khandvi: {
    name: 'Khandvi',
    words: 'khandavi, patuli, suralichi vadi, suralichya vadya',
    units: { piece: 15, katori: 90 },
    usual: 6,
    from: { besan: 100, curd: 150, oil: 16, coconut: 10, mustardSeeds: 2, salt: 4 },
    makes: 420,
  },
  handvo: {
    name: 'Handvo',
    words: 'handwo, handva, handavo, ondhwo, vegetable handvo, gujarati handvo, mixed dal handvo',
    units: { piece: 75 },
    usual: 2,
    from: { rice: 100, chanaDal: 40, curd: 60, bottleGourd: 100, oil: 35, sesame: 6, salt: 4 },
    makes: 460,
  },
  sevKhamani: {
    name: 'Sev khamani',
    words:
      'sev usal, surti khamani, khamani, locho, surti locho, amiri khaman, vaghareli idli, masala idli, fried idli, idli fry, idli upma, podi idli, idli podi fry, kaima idli',
    units: { katori: 110, bowl: 180 },
    from: { chanaDal: 100, oil: 22, bhujia: 15, sugar: 8, coconut: 6, salt: 4 },
    makes: 320,
  },
  bajraNoRotlo: {
    name: 'Bajra no rotlo',
    words:
      'sajja rotte, sajja roti, bajra rotlo, rotlo, bajri no rotlo, bajri rotlo, bajre ka rotla, rotla, jowar no rotlo, makai no rotlo',
    units: { roti: 100, piece: 100 },
    isBread: true,
    from: { bajra: 100, ghee: 4, salt: 1 },
    makes: 155,
  },
  wheatBhakri: {
    name: 'Wheat bhakri',
    words:
      'gehu ki bhakri, gujarati bhakri, biscuit bhakri, bhakhri, masala bhakri, ghau ni bhakri, dhebra, bajri na dhebra, dhebras, koki, sindhi koki, besan masala roti, besan ki roti, missi paratha, masala roti, masala paratha, ajwain paratha',
    units: { piece: 50, roti: 50 },
    usual: 2,
    isBread: true,
    from: { atta: 100, ghee: 16, salt: 1 },
    makes: 150,
  },
  methiNaGota: {
    name: 'Methi na gota',
    words:
      'methi gota, gota, dakor na gota, methi pakora, methi ke pakode, methi bhajiya, palak pakora, palak pakoda, kumbhaniya bhajiya, kande bhaji, kanda bhajji',
    units: { piece: 22 },
    usual: 5,
    from: { besan: 100, methi: 50, curd: 20, oil: 42, sugar: 6, salt: 4 },
    makes: 260,
  },
  ringanNuShaak: {
    name: 'Ringan nu shaak',
    words:
      'ringan sabzi, ringan batata nu shaak, ringan no olo, ringan olo, olo, bharela ringan, sambhariya, bharwa baingan, bharwan baingan, bharleli vangi, bharli vangi, vangyache bharit, vangi, vangi masala, vangi batata, bharit, vankaya kura, vankaya vepudu, kathirikai, kathirikkai poriyal, kathirikai kulambu, badnekayi palya, badanekai, baingan masala, baigan bharta, baigan',
    units: { katori: 135 },
    from: { brinjal: 500, peanuts: 20, oil: 32, onion: 60, spices: 4, salt: 6 },
    makes: 520,
  },
  gujaratiDal: {
    name: 'Gujarati dal',
    words:
      'ambe dal, kairichi dal, maash dal, kairi dal, khatti meethi dal, khati mithi dal, osaman, amti, aamti, ambat varan, chinch gulachi amti, katachi amti, katachi aamti, goda masala amti, khatti dal, pappu charu, pappucharu, trevti dal, sindhi dal, dal pakwan dal',
    units: { katori: 160 },
    from: { toorDal: 110, jaggery: 15, peanuts: 10, ghee: 10, tomato: 60, tamarind: 5, cumin: 2, salt: 8 },
    makes: 850,
  },
  chorafali: {
    name: 'Chorafali',
    words:
      'chora fali, papdi gathiya fafda, mathia, mathiya gujarati, cholafali, sev mamra, sev murmura, sev puffed rice',
    units: { piece: 10, katori: 35 },
    usual: 5,
    from: { besan: 100, oil: 42, salt: 3 },
    makes: 145,
  },
  gujiya: {
    name: 'Gujiya',
    words:
      'karigadabu, karjikai sweet, gujia, gujhiya, ghujia, gunjia, gunjiya, ghughra, ghooghra, karanji, karanjis, kajjikayalu, kajjikaya, karjikai, karjikayi, karchikai, somas, somasi, nevri, nevryo, pedakiya, perakiya, mawa gujiya, khoya gujiya, fried modak, talniche modak, mava ghughra',
    units: { piece: 50 },
    usual: 2,
    from: { maida: 100, khoya: 70, sugar: 50, ghee: 45, coconut: 15, raisins: 6 },
    makes: 278,
  },
  dalPakwan: {
    name: 'Dal pakwan',
    words: 'daal pakwan, pakwan',
    units: { piece: 250 },
    from: { chanaDal: 55, maida: 45, oil: 24, onion: 15, tamarind: 4, salt: 4 },
    makes: 260,
  },
  aamras: {
    name: 'Aamras',
    words: 'aam ras, amras, mango pulp, keri no ras, mango puree, mango smoothie bowl, aamrakhand',
    units: { katori: 150, bowl: 200 },
    from: { mango: 280, sugar: 16, milk: 20 },
    makes: 300,
    isRaw: true,
  },
  basundi: {
    name: 'Basundi',
    words:
      'rabri, rabdi, kesar rabri, lachha rabri, sitaphal rabri, sitaphal basundi, angoori rabdi, angoor rabdi, angoori basundi, therattipal, condensed milk sweet, lachhedar rabdi',
    units: { katori: 120 },
    from: { fullCreamMilk: 600, sugar: 45, almonds: 10, pistachios: 4 },
    makes: 350,
  },
  khichu: {
    name: 'Khichu',
    words:
      'uppu kozhukattai, kara kozhukattai, ammini kozhukattai, arisi upma, arisi rava upma, pundi, pundi gatti, undrallu, uppu undrallu, rice rava upma, khichi, papdi no lot, papad no lot, rice khichu, kheechu, khichiya dough, ukad, tandlachi ukad',
    units: { katori: 150 },
    from: { riceFlour: 100, oil: 14, cumin: 2, salt: 3 },
    makes: 360,
  },
  doodhpak: {
    name: 'Doodhpak',
    words: 'dudhpak, doodh pak, dudh pak',
    units: { katori: 150 },
    from: { rice: 20, fullCreamMilk: 500, sugar: 45, almonds: 8 },
    makes: 420,
  },
});
