import { dishes } from '../../dish';

export const bengalAndOdisha = dishes({
  koshaMangsho: {
    name: 'Kosha mangsho',
    words:
      'mutton dak bungalow, golbari kosha, mansha kasa, mangsho kasha, mangsho, mangsho kosha, mutton kosha, kasha mangsho, khasi mangsho, mangshor jhol, pathar jhol, mutton jhol, mudhi mansa, mansa tarkari, mansa, mutton besara, champaran mutton, ahuna mutton, handi mutton, bhuna gosht, mutton bhuna, bhuna mutton, mutton roast, mutton rezala, mutton do pyaza',
    units: { katori: 175, piece: 60 },
    from: {
      mutton: 500,
      onion: 220,
      curd: 60,
      mustardOil: 60,
      garlic: 14,
      ginger: 10,
      spices: 10,
      sugar: 4,
      salt: 8,
    },
    makes: 740,
  },
  alooPosto: {
    name: 'Aloo posto',
    words:
      'alu posto, posto, jhinge posto, jhinge aloo posto, potol posto, aloo jhinge posto, posto bata, posto bora, khus khus aloo',
    units: { katori: 140 },
    from: { potato: 400, poppySeeds: 45, mustardOil: 28, greenChilli: 5, salt: 5 },
    makes: 480,
  },
  shukto: {
    name: 'Shukto',
    words:
      'besara, veg besara, kumro chechki, pui shaker chorchori, palong shaker ghonto, thor ghonto, sukto, labra, chorchori, chachchari, panch mishali tarkari, ghanto, ghonto, santula, ghanta, ghanta tarkari, mochar ghonto, mocha ghonto, lau ghonto, bandhakopir ghonto, dalna, lau chingri, chhechki',
    units: { katori: 150 },
    from: {
      rawBanana: 80,
      potato: 80,
      bitterGourd: 50,
      drumstick: 60,
      brinjal: 80,
      pumpkin: 80,
      mustardOil: 18,
      milk: 50,
      salt: 6,
    },
    makes: 560,
  },
  dhokarDalna: {
    name: 'Dhokar dalna',
    words:
      'dhoka dalna, chanar dalna, chhanar dalna, phulkopir dalna, aloo phulkopir dalna, echorer dalna, dimer dalna, chhena tarkari, badi tarkari',
    units: { katori: 160 },
    from: { chanaDal: 100, potato: 150, mustardOil: 40, tomato: 60, ginger: 8, spices: 4, salt: 7 },
    makes: 620,
  },
  begunBhaja: {
    name: 'Begun bhaja',
    words:
      'baingan bhaja, brinjal slices fried, baigana bhaja, beguni, baingani, aloo bhaja, alu bhaja, potol bhaja, jhuri aloo bhaja, kakrol bhaja, uchche bhaja, vangyache kaap, batatyache kaap, tarua, baingan tarua',
    units: { piece: 35 },
    usual: 2,
    from: { brinjal: 300, besan: 15, mustardOil: 38, turmeric: 2, salt: 4 },
    makes: 260,
  },
  luchi: {
    name: 'Luchi',
    words:
      'bedmi, bedmi poori, bedmi aloo puri, luchis, loochi, nuchi, maida puri, radhaballavi, radha ballabhi, koraishutir kochuri, kochuri, dal puri, bedmi puri, bedai, bedvi, matar kachori bengali',
    units: { piece: 25 },
    usual: 4,
    isBread: true,
    from: { maida: 100, oil: 20, salt: 1 },
    makes: 143,
  },
  alooDum: {
    name: 'Aloo dum',
    words:
      'alu dom, aloo dom, alu dam, alur dom, alu dum, alur dum, aloor dom, aludam, niramish alur dom, kashmiri dum aloo, dum aloo kashmiri, dum olav',
    units: { katori: 150 },
    from: { potato: 450, tomato: 80, curd: 30, mustardOil: 35, ginger: 8, spices: 5, salt: 6 },
    makes: 600,
  },
  macherJhol: {
    name: 'Macher jhol',
    words:
      'korameenu, korameenu pulusu, kakka curry, gaad, muji gaad curry, machher jhol, macher jhal, macher kalia, machher kalia, rui macher jhol, rui macher kalia, katla kalia, doi maach, doi machh, machha tarkari, macha jhola, macha besara, machha besara, machha besar, maccher jhol, rui mach, katla mach, katla fish curry, muri ghonto, pabda macher jhal, pabda, tangra, tangra jhal, machli jhor, bhetki, bhetki paturi, maach bhaat curry, macha',
    units: { katori: 170, piece: 90 },
    from: { rohu: 500, potato: 120, mustardOil: 42, tomato: 80, ginger: 8, turmeric: 3, spices: 5, salt: 8 },
    makes: 900,
  },
  shorsheIlish: {
    name: 'Shorshe ilish',
    words:
      'sorshe ilish, ilish, hilsa, ilish bhapa, bhapa ilish, ilish macher jhol, hilsa curry, ilisha besara, hilsa fry, ilish bhaja, shorshe maach, sorse bata maach, sardine curry, mathi curry, mackerel curry, bangda curry, bangda fry, mackerel fry, sardine fry, mathi fry, ayala curry, ayala fry, bangude, bangude fry, salmon curry, sorshe bata mach',
    units: { piece: 95, katori: 160 },
    from: { oilyFish: 500, mustardSeeds: 25, mustardOil: 35, curd: 40, greenChilli: 8, turmeric: 3, salt: 7 },
    makes: 680,
  },
  chingriMalaiCurry: {
    name: 'Chingri malai curry',
    words:
      'chingri malaikari, chingri, chingudi, chingudi tarkari, chingudi malai, golda chingri, daab chingri, prawn malai curry, prawn moilee, chemmeen curry, chemmeen, konju curry, royyala kura, royyala iguru, eral kuzhambu, sungta curry, kolambi rassa, kolambi, prawn gassi, yetti gassi, prawn ghee roast',
    units: { katori: 160 },
    from: { prawns: 400, coconutMilk: 160, onion: 80, mustardOil: 25, ginger: 8, spices: 4, salt: 6 },
    makes: 640,
  },
  cholarDal: {
    name: 'Cholar dal',
    words: 'cholar daal, narkel diye cholar dal, chholar dal',
    units: { katori: 150 },
    from: { chanaDal: 150, coconut: 25, ghee: 14, sugar: 10, ginger: 5, turmeric: 2, salt: 7 },
    makes: 780,
  },
  dalma: {
    name: 'Dalma',
    words:
      'dal with vegetables, dali dalma, daalma, odia dalma, dal veg, dali, mug dal with vegetables, dal aloo, koottu dal',
    units: { katori: 180 },
    from: {
      toorDal: 130,
      pumpkin: 100,
      rawBanana: 60,
      brinjal: 60,
      potato: 60,
      ghee: 14,
      coconut: 12,
      cumin: 3,
      salt: 7,
    },
    makes: 900,
  },
  khichuri: {
    name: 'Khichuri',
    words: 'bhoger khichuri, khichudi, bhuni khichuri, labra khichuri, khechudi, khechedi',
    units: { bowl: 280, katori: 150 },
    from: {
      rice: 100,
      moongDal: 100,
      potato: 100,
      cauliflower: 60,
      greenPeas: 30,
      ghee: 20,
      ginger: 6,
      salt: 7,
    },
    makes: 980,
  },
  ghugni: {
    name: 'Ghugni',
    words:
      'aloo kabli, alu kabli, bara ghuguni, ghuguni, ghoogni, ghugni chaat, matar ghugni, ragda, chana ghugni, safed matar, matar chaat, matra, matar chole, vatana usal, vatana, pattani sundal',
    units: { katori: 150 },
    from: { driedPeas: 150, onion: 70, tomato: 60, mustardOil: 20, ginger: 6, spices: 5, salt: 7 },
    makes: 620,
  },
  pakhala: {
    name: 'Pakhala',
    words:
      'pakhala bhata, pakhal, dahi pakhala, panta bhat, panta bhaat, poita bhat, bore baasi, geel bhat, pazhaya sadam, pazhankanji, pazhaya soru, saddi annam, fermented rice, ambil',
    units: { bowl: 400 },
    from: { rice: 100, curd: 50, salt: 4 },
    makes: 560,
  },
  chakuliPitha: {
    name: 'Chakuli pitha',
    words:
      'dibba rotti, minapa rotti, dibba roti, dhirde, dhirda, amboli, aamboli, panki, chilka roti, chilra, marchu, rice pancake, chakuli, chakuli pithas, saru chakuli, budha chakuli, chitau pitha, chitou, ghavan, ghavne, chitoi pitha, dhuska, dhooska',
    units: { piece: 60 },
    usual: 2,
    from: { rice: 150, uradDal: 60, oil: 16, salt: 4 },
    makes: 470,
  },
  sweetPitha: {
    name: 'Sweet pitha',
    words:
      'kumbilappam, chakka ada, paal kozhukattai, yomari, chandrapuli pitha, kachi pitha, pittha, pitthe, bagiya, bagia, dal pittha, chawal ka pittha, pithha, arisa pitha, manda pitha, kakara pitha, kakara, poda pitha, enduri pitha, patishapta, pati shapta, puli pithe, pithe, pithe puli, dudh puli, gokul pithe, patoleo, patoli, ela ada, elayappam, ila ada, ukadiche modak, modak, steamed modak, kozhukattai, kozhukkatta, sweet kozhukattai, kudumulu, kadubu, fara sweet, mandaka pitha',
    units: { piece: 50 },
    usual: 2,
    from: { riceFlour: 100, coconut: 80, jaggery: 80, ghee: 8 },
    makes: 370,
  },
  chhenaPoda: {
    name: 'Chhena poda',
    words: 'chena poda, chhenapoda, bebinca, baked rasgulla, rasabali, chhena jhili, chena jhili',
    units: { piece: 80 },
    from: { paneer: 250, sugar: 90, suji: 20, ghee: 10, cashews: 8 },
    makes: 370,
  },
  sandesh: {
    name: 'Sandesh',
    words:
      'belgrami, kacha golla, chandrapuli, chhena mudki, sondesh, nolen gurer sandesh, kanchagolla, kancha golla, kheer kadam, kalakand, kalakhand, milk cake, ajmeri kalakand, chhana murki, makha sandesh, jolbhora',
    units: { piece: 35 },
    usual: 2,
    from: { paneer: 150, sugar: 60, khoya: 40 },
    makes: 225,
  },
  chomChom: {
    name: 'Chom chom',
    words:
      'cham cham, chum chum, chomchom, pantua, langcha, ledikeni, rajbhog, raj bhog, chhena gaja, kamala bhog, khir kadam, malai chop',
    units: { piece: 55 },
    usual: 2,
    from: { paneer: 100, khoya: 15, sugar: 95, maida: 8, ghee: 6 },
    makes: 300,
  },
  mishtiDoi: {
    name: 'Mishti doi',
    words:
      'kharvas, kharwas, ginna, junnu, posu, bovvu payasam, misti doi, meetha dahi, meethi dahi, sweet curd, sweet yogurt, sweet dahi, bhapa doi, flavoured yogurt, fruit yogurt, strawberry yogurt, mango yogurt, yogurt parfait',
    units: { katori: 110, cup: 100 },
    from: { fullCreamMilk: 220, curd: 20, sugar: 32 },
    makes: 210,
  },
  jhalMuri: {
    name: 'Jhal muri',
    words:
      'mirchi mandakki, masala mandakki, jhalmuri, masala muri, muri makha, muri mixture, churmuri, girmit, mandakki usli, masala puffed rice, bhadang, murmura chivda, murmura namkeen, masala murmura',
    units: { bowl: 60, katori: 35 },
    from: { puffedRice: 50, peanuts: 12, onion: 25, tomato: 15, mustardOil: 7, bhujia: 8, salt: 1 },
    makes: 118,
  },
  alooChop: {
    name: 'Aloo chop',
    words:
      'urulai bonda, urulaikizhangu bonda, masala bonda, vegetable bonda, veg bonda, kat vada, alur chop, alu chop, vegetable chop, veg chop, mochar chop, beetroot chop, telebhaja, batata vada, aloo bonda, potato bonda, bonda, mysore bonda, aloo vada, batata wada, ram laddu, raam laddoo',
    units: { piece: 60 },
    usual: 2,
    from: { potato: 250, besan: 60, oil: 35, greenChilli: 4, ginger: 4, salt: 4 },
    makes: 350,
  },
  fishChop: {
    name: 'Fish chop',
    words:
      'amritsari machhi, machhi pakora, machli pakora, fish cutlet, macher chop, fish kabiraji, fish orly, fish pakora, amritsari fish, amritsari machli, prawn cutlet, chicken cutlet, mutton cutlet, keema cutlet, mutton chop, egg devil, dimer devil, dimer chop, egg chop, beef cutlet, koliwada, fish koliwada, prawn koliwada',
    units: { piece: 65 },
    usual: 2,
    from: { rohu: 250, potato: 70, egg: 25, maida: 25, oil: 36, onion: 30, spices: 4, salt: 4 },
    makes: 370,
  },
  chickenChaap: {
    name: 'Chicken chaap',
    words:
      'murgi kosha, kosha murgi, kosha chicken, chicken dak bungalow, dak bungalow chicken, kukuda jhol, kukuda kasa, kukuda tarkari, kukura mangxo, murgi mangsho, chicken rezala, chicken kosha, murgir jhol, chicken jhol, murgir mangsho, mughlai chicken, chicken changezi, chicken lababdar, chicken mughlai, afghani chicken, malai chicken, methi chicken, chicken do pyaza, chicken bharta',
    units: { katori: 170, piece: 90 },
    from: {
      chicken: 500,
      curd: 80,
      onion: 130,
      cashews: 20,
      mustardOil: 40,
      garlic: 10,
      ginger: 8,
      spices: 7,
      salt: 8,
    },
    makes: 830,
  },
  mughlaiParatha: {
    name: 'Mughlai paratha',
    words: 'moglai porota, egg paratha, anda paratha, egg parotta, baida roti, egg lacha',
    units: { piece: 170 },
    from: { maida: 70, egg: 60, onion: 25, oil: 24, salt: 1.5 },
    makes: 180,
  },
  dahiBaraAlooDum: {
    name: 'Dahi bara aloo dum',
    words: 'dahibara aludum, dahi bara alu dum, dahibara, dahi bara',
    units: { piece: 300 },
    from: { uradDal: 45, oil: 14, curd: 60, potato: 90, onion: 15, spices: 2, salt: 4 },
    makes: 330,
  },
  dahiChura: {
    name: 'Dahi chura',
    words:
      'dahi chura gur, dahi chuda, dahi chuda gur, doi chira, doi chire, chira doi, doi chira gur, dahi poha, dahi chivda, jolpan, chuda dahi, chura dahi, chida doi, poha with curd, dahi chura with gur, dahi aval',
    units: { bowl: 270 },
    from: { flattenedRice: 60, curd: 180, jaggery: 20 },
    makes: 270,
    isRaw: true,
  },
});
