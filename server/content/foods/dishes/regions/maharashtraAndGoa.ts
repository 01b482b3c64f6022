import { dishes } from '../../dish';

export const maharashtraAndGoa = dishes({
  pithla: {
    name: 'Pithla',
    words:
      'pitla, pithale, jhunka, zunka, zhunka, besan pithla, pithla besan, jhunka besan, besan ki kadhi thick, tavang pithla, besan curry, besan sabzi, senagapindi kura, besan ghol',
    units: { katori: 160 },
    from: { besan: 100, onion: 80, oil: 28, garlic: 8, greenChilli: 5, turmeric: 2, salt: 6 },
    makes: 600,
  },
  thalipeeth: {
    name: 'Thalipeeth',
    words:
      'bhajani thalipeeth, upasache thalipeeth, bhajni thalipeeth, thalipith, thaalipeeth, thalipit, upvas thalipeeth, sabudana thalipeeth, upvasache thalipeeth, sarva pindi, sarvapindi, tapala chekka, tapelantu, roti vegetable',
    units: { piece: 95 },
    usual: 2,
    isBread: true,
    from: { jowar: 50, besan: 30, atta: 30, onion: 50, oil: 22, coriander: 5, salt: 3 },
    makes: 230,
  },
  puranPoli: {
    name: 'Puran poli',
    words:
      'kai holige, kobbari holige, kadale bele holige, satori, khoya poli, mawa poli, pooran poli, puranpoli, puran puri, vedmi, holige, obbattu, obbatlu, bobbatlu, bobbattu, bhakshalu, boli, poli sweet, paruppu boli, thengai boli, coconut holige, kayi holige, kai obbattu, bele obbattu, upputtu, gulachi poli, gul poli, til poli, tilgul poli, khavyachi poli, sweet paratha, cheeni paratha, chini ka paratha, sugar paratha, gur ka paratha, gud ka paratha, gud roti, gur ki roti',
    units: { piece: 80 },
    from: { chanaDal: 70, jaggery: 75, maida: 40, atta: 40, ghee: 18 },
    makes: 300,
  },
  sabudanaVada: {
    name: 'Sabudana vada',
    words:
      'sabudana vade, sabudana tikki, sago vada, sabudana wada, sabudane ke vade, sabudana pakora, sabudana cutlet, vrat ki tikki, farali pattice, farali patties, farali pattis, upvas batata vada, vrat ke pakode, kuttu ke pakode, kuttu pakora, singhare ke pakode, kuttu ke pakore',
    units: { piece: 45 },
    usual: 2,
    from: { sabudana: 80, potato: 150, peanuts: 35, oil: 38, greenChilli: 4, salt: 3 },
    makes: 340,
  },
  faraliChivda: {
    name: 'Farali chivda',
    words:
      'farali chevda, vrat namkeen, falahari namkeen, falahari chivda, batata chivda, aloo lachha, aloo lachha namkeen, potato sticks, potato salli, salli, falahari mixture',
    units: { katori: 40, tbsp: 8 },
    packet: 100,
    usual: 0.6,
    from: { potato: 200, peanuts: 25, oil: 32, sugar: 6, salt: 2 },
    makes: 110,
  },
  chivda: {
    name: 'Chivda',
    words:
      'poha chivda, poha chiwda, chiwda, chevda, chuda namkeen, poha mixture, makai chivda, cornflakes chivda, cornflakes mixture, diet chivda, diwali chivda, bhuja, churmura mix, aval mixture, atukulu mixture, roasted poha',
    units: { katori: 35, tbsp: 7 },
    packet: 100,
    from: { flattenedRice: 100, peanuts: 30, roastedChana: 10, oil: 24, sugar: 6, salt: 3 },
    makes: 165,
  },
  bhakarwadi: {
    name: 'Bhakarwadi',
    words:
      'bakarwadi, bhakarvadi, mini samosa dry, dry samosa, dry kachori, sukhi kachori, mini kachori, farsan kachori, lilva kachori',
    units: { piece: 14, katori: 50 },
    usual: 4,
    packet: 100,
    from: { maida: 60, besan: 40, coconut: 20, sesame: 10, oil: 35, sugar: 8, spices: 5, salt: 3 },
    makes: 162,
  },
  chakli: {
    name: 'Chakli',
    words:
      'kadboli, kadaboli, chakri, chakali, murukku, murukulu, murukkulu, jantikalu, janthikalu, chakkuli, chakkali, butter murukku, thenkuzhal, mullu murukku, kai murukku, kara murukku, rice murukku, murku, muruku',
    units: { piece: 14, katori: 50 },
    usual: 3,
    packet: 100,
    from: { riceFlour: 80, uradDal: 20, oil: 36, sesame: 3, salt: 3 },
    makes: 140,
  },
  solKadhi: {
    name: 'Sol kadhi',
    words: 'solkadhi, solkadi, sol kadi, kokum kadhi, kokam kadhi, kokum coconut drink, birinda saaru',
    units: { glass: 200, katori: 150 },
    from: { coconutMilk: 60, garlic: 2, greenChilli: 1, salt: 1.5 },
    makes: 210,
    isRaw: true,
  },
  goanFishCurry: {
    name: 'Goan fish curry',
    words:
      'meen peera, mathi peera, bangude pulimunchi, meen pulimunchi, marvai sukka, meen kuzhambu thick, fish curry rice goan, xitt kodi curry, xitt kodi, kingfish curry, surmai curry, pomfret curry, paplet curry, rawas curry, bombil curry, recheado, fish recheado, ambot tik, caldin, fish caldin, prawn balchao, balchao, fish moilee, meen moilee, fish molee, moilee, meen kulambu, meen kuzhambu, meen kolambu, fish kulambu, nellore chepala pulusu, chepala pulusu, chapala pulusu, fish pulusu, meen vevichathu, meen mulakittathu, meen mulakitta curry, kottayam fish curry, kerala fish curry, karimeen curry, malvani fish curry, malvani curry, macchi kadi, fish gassi, kane curry, mangalorean fish curry, meenu saaru, fish in coconut milk, fish saaru, meen pollichathu curry',
    units: { katori: 170, piece: 90 },
    from: {
      rohu: 500,
      coconut: 60,
      coconutOil: 18,
      onion: 60,
      tamarind: 10,
      turmeric: 2,
      spices: 7,
      salt: 8,
    },
    makes: 880,
  },
  surmaiFry: {
    name: 'Surmai fry',
    words:
      'nethili varuval, korameenu vepudu, endu chepala vepudu, bombil fry, bombay duck fry, bombil, rawas fry, tawa fish, tawa fry fish, fish tawa fry, meen varuval, meen fry, meen varuthathu, meen varathathu, meen pollichathu, karimeen pollichathu, karimeen fry, karimeen, vanjaram fry, nethili fry, nethallu fry, anchovy fry, kane fry, kane rava fry, chepa vepudu, chepala vepudu, chapa vepudu, macha bhaja, machha bhaja, macher bhaja, maach bhaja, mach bhaja, machhi fry, rohu fry, basa fry, fish roast, patra ni machhi, patra ni macchi, apollo fish, fish 65, mandeli fry, halwa fry fish, paplet fry, seer fish fry',
    units: { piece: 80 },
    from: { rohu: 500, riceFlour: 15, coconutOil: 38, lemon: 8, spices: 6, salt: 6 },
    makes: 420,
  },
  muttonDhansak: {
    name: 'Mutton dhansak',
    words:
      'dhansak, dhansaak, chicken dhansak, haleem, mutton haleem, chicken haleem, hyderabadi haleem, harees, hareesa, khichda mutton, mutton khichda, dalcha gosht, salli boti, sali boti, jardaloo salli boti',
    units: { bowl: 240, katori: 170, piece: 60 },
    from: { mutton: 300, dalia: 60, chanaDal: 50, masoorDal: 30, ghee: 40, onion: 100, spices: 8, salt: 9 },
    makes: 800,
  },
  akuri: {
    name: 'Akuri',
    words:
      'parsi akuri, anda ghotala, egg ghotala, ros omelette, ros omlet, sali par edu, egg kheema, egg keema, shakshuka, anda masala dry',
    units: { katori: 140 },
    from: { egg: 200, onion: 50, tomato: 60, butter: 16, milk: 15, salt: 3 },
    makes: 300,
  },
  bunMaska: {
    name: 'Bun maska',
    words:
      'bun butter, maska bun, brun maska, bun with butter, butter bun, maska pav, pav butter, butter pav, masala pav, cream bun, cream roll, bun jam, jam bun, bun omelette butter, garlic bun',
    units: { piece: 75 },
    from: { pav: 60, butter: 13 },
    makes: 73,
  },
  kheemaPav: {
    name: 'Kheema pav',
    words:
      'keema pav, kheema pao, keema pao, mutton keema pav, chorizo pav, chorizo pao, choris pao, ros omelette pav, omelette pav, anda pav, egg pav, bhurji pav, samosa pav, bhajiya pav, cutlet pav, misal with pav, usal pav, ragda pav, bun samosa',
    units: { piece: 230 },
    from: { mutton: 90, pav: 80, onion: 35, tomato: 25, oil: 10, spices: 2, salt: 2 },
    makes: 235,
  },
  sannas: {
    name: 'Sannas',
    words:
      'khotto, vellayappam, kallappam, vella appam, kadambuttu, kadubuttu, kadambattu, otti, akki otti, nooputtu rice, sanna, sana, vattayappam, vatteppam, vattappam, kori rotti, poi, poee, goan poi, pao poi, undo, vade kombdi, kombdi vade, malvani vade, malwani vade',
    units: { piece: 60 },
    usual: 2,
    isBread: true,
    from: { rice: 100, coconutMilk: 30, sugar: 6, salt: 1 },
    makes: 225,
  },
  peanutKoshimbir: {
    name: 'Peanut koshimbir',
    words: 'khamang kakdi, kakdi koshimbir, gajar koshimbir, khamang kakadi, carrot koshimbir',
    units: { katori: 110 },
    from: { cucumber: 200, peanuts: 20, curd: 30, oil: 4, salt: 2 },
    makes: 250,
    isRaw: true,
  },
  thecha: {
    name: 'Thecha',
    words:
      'bhang ki chutney, bhang chutney, kachri ki chutney, kachri chutney, lal mirch ki chutney, lehsun ki chutney, hirvi mirchi thecha, kharda, mirchi thecha, lasun chutney, lehsun chutney, lahsun chutney, garlic chutney, dry garlic chutney, solapuri chutney, kandi podi, idli podi, gun powder, gunpowder, milagai podi, molagapodi, idli karam podi, karam podi, karam, podi, chutney powder, chutney pudi, karivepaku podi, kobbari podi, flaxseed chutney, javas chutney, til chutney, karalu chutney, dry coconut chutney, chammanthi podi',
    units: { tsp: 6, tbsp: 15 },
    usual: 2,
    from: { roastedChana: 40, peanuts: 20, garlic: 20, coconut: 20, spices: 10, oil: 8, salt: 4 },
    makes: 115,
  },
  bhatWithVaranAndGhee: {
    name: 'Bhat with varan and ghee',
    words: 'varan bhaat tup, varan bhat tup, varan bhaat toop, sadha varan bhaat, dal bhaat ghee',
    units: { bowl: 350 },
    from: { rice: 70, toorDal: 35, ghee: 6, turmeric: 1, salt: 3 },
    makes: 350,
  },
  coconutBarfi: {
    name: 'Coconut barfi',
    words:
      'nariyal barfi, coconut ladoo, coconut laddu, nariyal ladoo, nariyal ke laddu, khopra pak, kopra pak, thengai barfi, coconut burfi, kobbari louz, kobbari laddu, kobbari mithai, kobbari burelu, narkel naru, narkeler naru, narikol laru, narikolor laru, narkel ladoo, naru, laru, mawa modak, dodol, dodhol, coconut candy, coconut barfee, elaneer barfi',
    units: { piece: 28 },
    usual: 2,
    from: { coconut: 150, sugar: 80, khoya: 30, ghee: 4 },
    makes: 225,
  },
  iraniChai: {
    name: 'Irani chai',
    words:
      'dum chai, hyderabadi chai, irani tea, parsi choi, special chai, malai chai, gud wali chai, gur wali chai, jaggery tea, jaggery chai, tandoori chai, kulhad chai, kullad chai, double chai, strong chai, kadak chai',
    units: { cup: 150, glass: 200 },
    from: { milk: 90, sugar: 8, teaLeaves: 3 },
    makes: 150,
  },
});
