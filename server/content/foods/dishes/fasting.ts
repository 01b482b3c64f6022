import { dishes } from '../dish';

/** For days without grain, onion and table salt. */
export const fasting = dishes({
  kuttuKiPuri: {
    name: 'Kuttu ki puri',
    words:
      'kuttu poori, singhara puri, singhare ki puri, singhade ki puri, rajgira puri, rajgire ki puri, vrat ki puri, vrat ki poori, falahari puri, kuttu ki pudi',
    units: { piece: 33 },
    usual: 3,
    isBread: true,
    from: { buckwheat: 100, potato: 60, oil: 32, salt: 1 },
    makes: 205,
  },
  kuttuKiRoti: {
    name: 'Kuttu ki roti',
    words:
      'samak dosa, sama dosa, samak chilla, sama ka cheela, kuttu paratha, singhara roti, singhare ki roti, rajgira paratha, rajgira roti, rajgire ka paratha, rajgire ki roti, kuttu ka cheela, kuttu ka chilla, vrat ka cheela, vrat ki roti, kuttu dosa, vrat ka dosa, singhare ka cheela',
    units: { piece: 65, roti: 65 },
    usual: 2,
    isBread: true,
    from: { buckwheat: 100, potato: 50, oil: 14, salt: 1 },
    makes: 195,
  },
  samakRice: {
    name: 'Samak rice',
    words:
      'vrat pulao, jonna annam, korralu annam, korra annam, samak, samak ke chawal, sama rice, sama ke chawal, samvat rice, samvat ke chawal, samo rice, samo, moraiyo, morio, moriyo, mordhan, bhagar, varai, varai bhat, bhagar rice, vrat ke chawal, barnyard millet, barnyard millet rice, foxtail millet rice, thinai rice, millet rice, kodo rice, kodo millet, kodo millet rice, little millet rice, samai sadam, samai rice, varagu rice, varagu sadam, cooked millet, millet pulao, samak pulao, samak khichdi, samvat khichdi, vrat ki khichdi, moraiya khichdi, jhangora, jhangora rice',
    units: { katori: 150 },
    usual: 1.3,
    from: { foxtailMillet: 100, ghee: 6, salt: 1 },
    makes: 320,
  },
  danyachiAmti: {
    name: 'Danyachi amti',
    words:
      'shengdana amti, danyachi aamti, peanut curry, shengdanyachi amti, upvas amti, vrat ki kadhi, farali kadhi, rajgira kadhi, singhara kadhi',
    units: { katori: 150 },
    from: { peanuts: 100, ghee: 10, cumin: 2, greenChilli: 4, jaggery: 6, salt: 5 },
    makes: 600,
  },
  rajgiraLadoo: {
    name: 'Rajgira ladoo',
    words:
      'avalose unda, ariyunda, pori vilangai, rajgira laddu, rajgire ke laddu, rajgira chikki, ramdana laddu, ramdana ladoo, ramdane ke laddu, amaranth ladoo, murmura ladoo, murmura laddu, murmure ke laddu, murmura chikki, puffed rice ladoo, puffed rice laddu, muri laddu, murir moa, joynagarer moa, moa, pori urundai, puri urundai, lai ke laddu, chura laddu, maramarala laddu, borugula undalu, mandakki unde, ukhra, mudhi moa',
    units: { piece: 22 },
    usual: 2,
    from: { puffedRice: 55, jaggery: 65, ghee: 5 },
    makes: 122,
  },
  dhaniyaPanjiri: {
    name: 'Dhaniya panjiri',
    words:
      'dhania panjiri, dhaniye ki panjiri, janmashtami panjiri, atte ki panjiri, panjeeri, atta panjiri, kasar, sheera panjiri, gond panjiri, katlu, batrisu, suthoura, sonth panjiri',
    units: { tbsp: 12, katori: 75 },
    usual: 3,
    from: { atta: 70, ghee: 45, sugar: 50, almonds: 12, makhana: 8 },
    makes: 183,
  },
  panchamrit: {
    name: 'Panchamrit',
    words:
      'charnamrit, charanamrit, panchamrut, panchamritham, prasad, makhan mishri, mishri, mishri makhan, batasha, batashe, kheel batasha, elaichi dana',
    units: { tbsp: 15, katori: 120 },
    usual: 2,
    from: { curd: 50, milk: 100, sugar: 15, honey: 10, ghee: 3 },
    makes: 178,
    isRaw: true,
  },
  sabudanaPapad: {
    name: 'Sabudana papad',
    words:
      'aloo papad, vrat papad, rice papad, chawal papad, khichiya papad, khichiya, fried papad, papad fried, fryums, far far, vadam, vathal, rice vadam, javvarisi vadam, appadam, appalam fried, masala papad, pappadam, pappadum, pappad, papadam, poppadom, papar, papad bhaja, papad roasted with ghee, fried papadam, kurdai, kurdai fried',
    units: { piece: 13 },
    from: { papad: 100, oil: 22 },
    makes: 120,
  },
});
