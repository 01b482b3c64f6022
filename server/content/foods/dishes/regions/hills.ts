import { dishes } from '../../dish';

/** Kashmir, Ladakh, Himachal Pradesh and Uttarakhand. */
export const hills = dishes({
  muttonYakhni: {
    name: 'Mutton yakhni',
    words:
      'yakhni, gosht yakhni, aab gosht, safed maas, mutton stew, mutton ishtu, chha gosht, chicken yakhni, mutton korma white, dhaniwal korma',
    units: { katori: 180, piece: 60 },
    from: { mutton: 500, curd: 250, ghee: 40, onion: 60, spices: 6, salt: 8 },
    makes: 850,
  },
  nadruYakhni: {
    name: 'Nadru yakhni',
    words:
      'nadur yakhni, lotus stem yakhni, nadru, kamal kakdi sabzi, kamal kakdi, kamal kakdi curry, al yakhni, lauki yakhni, bhein sabzi, bhey sabzi',
    units: { katori: 150 },
    from: { lotusStem: 400, curd: 250, oil: 35, spices: 4, salt: 6 },
    makes: 720,
  },
  haakh: {
    name: 'Haakh',
    words:
      'aluchi bhaji, aluche phadphade, nadur haak, bhaji palebhaji, palebhaji, shepuchi bhaji, methichi bhaji, palakachi bhaji, dhekia xaak, xaak bhaji, kosu xaak, lal shak, laal shaak, palong shak, pui saag, dhekia, haak, haakh saag, monj haakh, monje haakh, kashmiri saag, kandali saag, lingdi, lingdu, lingri sabzi, lai saag, saag bhaja, palong saag, lal saag, laal saag, chaulai saag, bathua saag, poi saag, pui shaak, saga bhaja, kosala saga, sag, bhaji saag, tambdi bhaji, methi bhaji, ambadi bhaji, shepu bhaji, keerai poriyal, keerai masiyal, keerai kadaiyal, soppina palya, cheera thoran, thotakura fry, palakura fry, leafy sabzi',
    units: { katori: 130 },
    from: { leafyGreens: 500, mustardOil: 24, garlic: 8, greenChilli: 4, salt: 5 },
    makes: 420,
  },
  tabakMaaz: {
    name: 'Tabak maaz',
    words:
      'tabakh maaz, qabargah, fried mutton ribs, mutton ribs, mutton chops, mutton chop fry, lamb chops, barra kebab',
    units: { piece: 60 },
    usual: 2,
    from: { mutton: 500, ghee: 45, milk: 60, spices: 4, salt: 6 },
    makes: 400,
  },
  kashmiriPaneer: {
    name: 'Kashmiri paneer',
    words:
      'chaman, lyodur tschaman, tsaman, tchaman, chaman qaliya, methi chaman, palak chaman, ruwangan chaman, paneer yakhni, methi malai paneer, paneer do pyaza',
    units: { katori: 150 },
    from: { paneer: 220, tomato: 80, milk: 150, mustardOil: 20, spices: 5, salt: 6 },
    makes: 520,
  },
  modurPulao: {
    name: 'Modur pulao',
    words:
      'narali bhat, narali bhaat, sakhar bhat, sakhar bhaat, meetha bhaat, mitha bhat, sweet bhaat, kashmiri pulao, zarda, meethe chawal, meetha chawal, mithe chawal, sweet rice, kesari rice, navratan pulao, zarda pulao, basanti pulao, mishti pulao, kanika, tahar',
    units: { katori: 150, bowl: 250 },
    from: { rice: 100, sugar: 30, ghee: 14, cashews: 10, raisins: 10 },
    makes: 320,
  },
  madra: {
    name: 'Madra',
    words:
      'chana madra, chane ka madra, rajma madra, himachali dham, dham, sepu vadi, sepu badi, khatta chana, chana khatta, teliya mah, rehdu, maani',
    units: { katori: 160 },
    from: { chickpeas: 130, curd: 220, ghee: 25, spices: 5, salt: 7 },
    makes: 700,
  },
  babru: {
    name: 'Babru',
    words: 'babroo, bhaturu, bhatooru, bedvi roti, swala, swale, maah ki roti',
    units: { piece: 70 },
    usual: 2,
    isBread: true,
    from: { atta: 100, uradDal: 40, oil: 26, salt: 2 },
    makes: 225,
  },
  alooKeGutke: {
    name: 'Aloo ke gutke',
    words:
      'batatyacha kis, ratalyacha kis, gutke, aloo gutka, alu gutke, pahadi aloo, bhuna aloo, sukhe aloo, sookhe aloo, aloo fry dry, urulai roast, urulaikizhangu fry, potato roast, roast potatoes, aloo vepudu, bangaladumpa vepudu, batata kachri, batatya kachrya, hash brown, potato wedges',
    units: { katori: 140 },
    from: { potato: 500, mustardOil: 28, cumin: 3, spices: 4, salt: 5 },
    makes: 480,
  },
  manduaRoti: {
    name: 'Mandua roti',
    words: 'madua roti, mandue ki roti, koda roti, kodo ki roti, ragi rotti, nachnichi bhakri',
    units: { roti: 60, piece: 60 },
    usual: 2,
    isBread: true,
    from: { ragi: 70, atta: 30, ghee: 4, salt: 1 },
    makes: 150,
  },
  kafuli: {
    name: 'Kafuli',
    words:
      'kaapa, kapa, kafli, dhapdi, palak ka kaapa, phaanu leaves, palak kadhi, saag kadhi, soppu saaru, bassaru, uppu saaru, massoppu, masoppu',
    units: { katori: 160 },
    from: { spinach: 450, riceFlour: 20, mustardOil: 18, garlic: 6, curd: 40, salt: 6 },
    makes: 620,
  },
  gahatKiDal: {
    name: 'Gahat ki dal',
    words:
      'kulthi, bhatt dal, bhatt ki dal, bhat ki dal, gahath, kulath dal, kulthi dal, horsegram, horse gram curry, horse gram dal, horsegram dal, chainsoo, chainsu, phaanu, phanu, bhatt ki churkani, bhat ki churkani, dubuk, dubke, dubka, ras, pahadi dal, kollu rasam, kollu kuzhambu, hurali saaru, kulith pithla, kulith pithi, ulavacharu, ulava charu',
    units: { katori: 160 },
    from: { wholeUrad: 130, mustardOil: 22, riceFlour: 15, garlic: 6, ginger: 5, spices: 4, salt: 7 },
    makes: 800,
  },
  jhangoraKiKheer: {
    name: 'Jhangora ki kheer',
    words:
      'jhangore ki kheer, samak ki kheer, vrat ki kheer, millet kheer, makhana kheer, makhane ki kheer, sabudana kheer, sabudane ki kheer, kheer samvat',
    units: { katori: 140 },
    from: { foxtailMillet: 40, fullCreamMilk: 600, sugar: 45, almonds: 8 },
    makes: 560,
  },
  balMithai: {
    name: 'Bal mithai',
    words:
      'lauki barfi, gulkand barfi, chocolate peda, rose barfi, kesar barfi, lal peda, gaya lal peda, kandi peda, kunda peda, misti, mishti, barfi, burfi, mithai, sweet, sweets, baal mithai, singori, singodi, chocolate barfi, doda barfi, dodha barfi, dodha, doda, khoya barfi, mawa barfi, milk barfi, plain barfi, malai barfi, kalakand barfi, pista barfi, anjeer barfi, peda, pedha, pede, mathura peda, mathura ke pede, dharwad peda, dharwad pedha, kesar peda, paal kova, palkova, pala kova, kova, milk peda, kunda, belgaum kunda, khurchan, gulab pak',
    units: { piece: 28 },
    usual: 2,
    from: { khoya: 200, sugar: 70 },
    makes: 250,
  },
  arsa: {
    name: 'Arsa',
    words:
      'bellam garelu, karupatti paniyaram, arsas, anarsa, anarse, anarasa, ariselu, arisalu, arisa, adhirasam, athirasam, kajjaya, kajjayalu, gulgula, gulgule, pua, pue, meetha pua, neyyappam, unniyappam, unni appam, uniyappam, paniyaram sweet, sweet paniyaram, sweet appam, mangalore buns, banana buns, buns, sukhiyan, sugiyan, sukiyan, suzhiyan, poornalu, poornam boorelu, boorelu, burelu, thethri sweet, dehati rasgulla',
    units: { piece: 40 },
    usual: 2,
    from: { riceFlour: 100, jaggery: 65, ghee: 32, sesame: 4 },
    makes: 215,
  },
  stuffedSiddu: {
    name: 'Stuffed siddu',
    words: 'sidu with ghee, bhatoru, patande, aktori, pataande, crepe, crepes',
    units: { piece: 95 },
    from: { atta: 100, poppySeeds: 15, walnuts: 10, ghee: 8, salt: 2 },
    makes: 190,
  },
  trout: {
    name: 'Trout',
    words: 'kullu trout, grilled trout, trout fry, muji gaad, fish with radish',
    units: { piece: 130 },
    from: { oilyFish: 500, mustardOil: 18, lemon: 10, salt: 5 },
    makes: 430,
  },
  gushtaba: {
    name: 'Gushtaba',
    words:
      'goshtaba, gustaba, rista, mutton kofta yakhni, meatballs, meat balls, chicken meatballs, mutton meatballs, kofta mutton',
    units: { piece: 60, katori: 180 },
    usual: 3,
    from: { mutton: 500, curd: 150, ghee: 40, spices: 6, salt: 8 },
    makes: 720,
  },
});
