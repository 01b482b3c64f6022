import { dishes } from '../../dish';

/** Uttar Pradesh, Bihar and Jharkhand. */
export const gangesPlain = dishes({
  littiWithGhee: {
    name: 'Litti with ghee',
    words: 'ghee litti, litti ghee',
    units: { piece: 85 },
    usual: 2,
    from: { atta: 100, sattu: 45, onion: 15, mustardOil: 5, ghee: 25, salt: 2 },
    makes: 230,
  },
  sattuParatha: {
    name: 'Sattu paratha',
    words:
      'sattu ke parathe, makuni, makuni paratha, sattu roti, dal paratha, chana dal paratha, moong dal paratha, besan paratha',
    units: { piece: 115 },
    from: { atta: 100, sattu: 50, onion: 20, mustardOil: 20, greenChilli: 3, salt: 3 },
    makes: 240,
  },
  thekua: {
    name: 'Thekua',
    words:
      'khajuria, thekuwa, tikari, shakarpara, shakarpare, shakkarpara, shankarpali, shankarpale, shakkarpare, gur para, nankhatai, nan khatai, khurmi, khurma, kulkul, kulkuls, kalkals, diamond cuts, maida biscuits, rose cookies, achappam, achu murukku, gulabi puvvulu, kuzhalappam',
    units: { piece: 26 },
    usual: 3,
    from: { atta: 100, jaggery: 45, ghee: 35, coconut: 8 },
    makes: 182,
  },
  tehri: {
    name: 'Tehri',
    words:
      'empty biryani, plain biryani, plain kuska, tahri, tahari, tehari, veg tehri, masala rice, masala bhat, masale bhat, vangi bath, vangi bhat, vaangi bath, bagara rice, bagara annam, kuska, kushka, biryani rice, tomato rice, tomato bath, thakkali sadam, thakkali sadham, tomato bhat, pudina rice, mint rice, corn rice, carrot rice, palak rice, capsicum rice, mushroom rice, gutti vankaya rice, onion rice, peanut rice, tawa pulao, schezwan pulao, mexican rice',
    units: { bowl: 270, katori: 150 },
    from: { rice: 100, potato: 50, cauliflower: 25, greenPeas: 20, onion: 25, oil: 14, spices: 3, salt: 4 },
    makes: 345,
  },
  nihari: {
    name: 'Nihari',
    words:
      'mutton nihari, nalli nihari, nahari, mutton paya, paya, paaya, aattukal paya, aatukaal paya, attukal paya, kharode, nalli, beef nihari, chicken nihari',
    units: { bowl: 250, katori: 170, piece: 60 },
    from: { mutton: 500, atta: 25, ghee: 40, onion: 80, ginger: 12, spices: 10, salt: 10 },
    makes: 900,
  },
  muttonKorma: {
    name: 'Mutton korma',
    words:
      'korma, qorma, gosht korma, lamb korma, shahi korma, mutton qorma, mutton kurma, mutton changezi, mutton rara, rara gosht, rara mutton, keema kofta, kofta curry mutton, nargisi kofta, mutton kofta, mutton stew korma',
    units: { katori: 170, piece: 60 },
    from: { mutton: 500, curd: 100, onion: 150, cashews: 20, ghee: 50, spices: 9, salt: 8 },
    makes: 780,
  },
  galoutiKebab: {
    name: 'Galouti kebab',
    words:
      'taash kebab, tujj, seekh tujj, galauti kebab, galawat kebab, tunday kebab, tunde kebab, kakori kebab, shami kebab, shaami kebab, mutton kebab, mutton seekh kebab, seekh kebab mutton, chapli kebab, keema tikki, kola urundai, mutton kola urundai, mutton balls, keema balls, patthar ka gosht, pathar ka gosht, boti kebab, reshmi kebab',
    units: { piece: 45 },
    usual: 3,
    from: { mutton: 500, chanaDal: 50, ghee: 45, onion: 60, spices: 8, salt: 7 },
    makes: 560,
  },
  alooRasedar: {
    name: 'Aloo rasedar',
    words:
      'aloo rasa, aloo rassa, aloo jhol, dubki wale aloo, aloo tamatar, aloo tamatar ki sabzi, rasewale aloo, aloo tariwala, vrat wale aloo, aloo soup sabzi, puri masala, poori masala, potato masala, potato kurma, batata rassa, batatyacha rassa, aloo curry with gravy, aloo gravy, dahi aloo, aloo baingan, aloo tarkari, aloo parwal, aloo parval',
    units: { katori: 160 },
    from: { potato: 400, tomato: 120, oil: 24, cumin: 3, spices: 4, salt: 7 },
    makes: 760,
  },
  nimona: {
    name: 'Nimona',
    words:
      'matar ka nimona, matar curry, hare matar ki sabzi, green peas curry, peas curry, chura matar, chuda matar, matar chura, hare matar ki ghugni, choliya, hara chana sabzi',
    units: { katori: 150 },
    from: { greenPeas: 400, potato: 100, mustardOil: 28, onion: 50, tomato: 50, spices: 4, salt: 6 },
    makes: 640,
  },
  kadhiBari: {
    name: 'Kadhi bari',
    words: 'kadhi badi, karhi bari, dubki kadhi, dapka kadhi',
    units: { katori: 170 },
    from: { curd: 350, besan: 100, oil: 40, turmeric: 2, cumin: 2, salt: 8 },
    makes: 950,
  },
  khaja: {
    name: 'Khaja',
    words:
      'silao khaja, khajas, madatha khaja, kakinada khaja, balushahi, balu shahi, badusha, badhusha, baalushahi, chirote, chiroti, lavang latika, launglata, lavang lata, goja, jibe gaja, gaja, sutarfeni, sutarfeni sweet, pheni, feni sweet, pootharekulu sweet, surti ghari, ghari, mawa kachori, mava kachori, chandrakala, chandrakala sweet, suryakala',
    units: { piece: 45 },
    from: { maida: 100, ghee: 45, sugar: 85 },
    makes: 250,
  },
  tilkut: {
    name: 'Tilkut',
    words:
      'til kut, gaya tilkut, til ke laddu, til ladoo, tilgul ladoo, til gud laddu, til bugga, tilkuta, ellu urundai, nuvvula undalu, nuvvula laddu, til ki laddoo, rewri, revdi, rewdi, til revdi, ellunde, yellu bella, til laru, tilor laru, tiler naru',
    units: { piece: 22 },
    usual: 2,
    from: { sesame: 100, jaggery: 95, ghee: 3 },
    makes: 198,
  },
  petha: {
    name: 'Petha',
    words:
      'agra petha, angoori petha, kesar petha, murabba, amla murabba, amle ka murabba, parwal ki mithai, candied fruit, amla candy',
    units: { piece: 35 },
    usual: 2,
    from: { bottleGourd: 100, sugar: 85 },
    makes: 125,
  },
  malpua: {
    name: 'Malpua',
    words: 'malpoa, mal pua, malpuva, maalpua, malpua with rabri, amalu, bhabra',
    units: { piece: 55 },
    usual: 2,
    from: { maida: 80, milk: 120, ghee: 35, sugar: 70, khoya: 20 },
    makes: 285,
  },
  shahiTukda: {
    name: 'Shahi tukda',
    words:
      'shahi tukra, shahi tukray, double ka meetha, double ka mitha, bread halwa, bread pudding, bread ka meetha, bread and butter pudding, bread rasmalai, pudding',
    units: { piece: 90, katori: 120 },
    from: { bread: 56, ghee: 20, fullCreamMilk: 180, sugar: 35, almonds: 5 },
    makes: 200,
  },
  makhanMalai: {
    name: 'Makhan malai',
    words: 'malaiyo, daulat ki chaat, nimish, mango mousse, chocolate mousse, mousse, souffle, panna cotta',
    units: { katori: 80 },
    from: { cream: 60, milk: 60, sugar: 20, pistachios: 3 },
    makes: 130,
  },
  tamatarChaat: {
    name: 'Tamatar chaat',
    words:
      'bhalla papdi chaat, bhalla papdi, papdi bhalla, dahi bhalla papdi, bhalla chaat, banarasi tamatar chaat, kashi chaat, palak patta chaat, palak chaat, palak patte ki chaat, tokri chaat, basket chaat, kachori chaat, samosa chaat, samosa chole, samosa ragda, aloo tikki chaat, tikki chaat, tikki chole, chole tikki, aloo tikki chole, ragda pattice, ragda patties, ragda pattis, ragda petis, dahi kachori, raj kachori, matar kachori chaat, khakhra chaat, dahi samosa',
    units: { piece: 230, katori: 150 },
    from: {
      potato: 100,
      driedPeas: 20,
      oil: 14,
      curd: 35,
      maida: 12,
      tamarind: 6,
      sugar: 4,
      bhujia: 5,
      salt: 3,
    },
    makes: 235,
  },
  namakPara: {
    name: 'Namak para',
    words:
      'khari, khari biscuit, khara biscuit, namak pare, namakpara, namak paare, nimki, nimkin, mathri, mathiya, matthi, mathi snack, methi mathri, thethri, kucho nimki, kuchi nimki, nippattu, thattai, thatai, chekkalu, chegodilu, chegodi, sakinalu, sakinaalu, ribbon pakoda, ribbon murukku, ola pakoda, karasev, tikha sev, papdi, papri, farsi puri, khasta mathri, kodubale, kodbale, seedai, cheedai, uppu seedai, poshtik mathri',
    units: { piece: 12, katori: 45 },
    usual: 4,
    packet: 100,
    from: { maida: 100, oil: 36, cumin: 2, salt: 2 },
    makes: 138,
  },
  tamatarMatarMakhana: {
    name: 'Tamatar matar makhana',
    words:
      'makhana curry, makhana matar, kaju curry, kaju masala, khoya kaju, khoya matar, kaju makhana, makhana sabzi, phool makhana sabzi',
    units: { katori: 150 },
    from: {
      makhana: 40,
      cashews: 50,
      greenPeas: 60,
      tomato: 150,
      onion: 80,
      ghee: 20,
      cream: 30,
      spices: 4,
      salt: 6,
    },
    makes: 560,
  },
  alooWadi: {
    name: 'Aloo wadi',
    words:
      'aloo vadi, aloo badi, aloo bari, badi ki sabzi, wadi ki sabzi, vadi ki sabzi, mangodi, mangodi ki sabzi, aloo mangodi, rasaje, moong vadi, badi, baudi, bori diye torkari, badi chura',
    units: { katori: 150 },
    from: { uradDal: 50, potato: 250, tomato: 80, onion: 50, mustardOil: 28, spices: 4, salt: 6 },
    makes: 640,
  },
  ghevar: {
    name: 'Ghevar',
    words: 'ghewar, malai ghevar, mawa ghevar, rabri ghevar, ghebar',
    units: { piece: 85 },
    from: { maida: 60, ghee: 40, sugar: 60, milk: 40 },
    makes: 195,
  },
});
