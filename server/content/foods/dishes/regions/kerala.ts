import { dishes } from '../../dish';

export const kerala = dishes({
  keralaRice: {
    name: 'Kerala rice',
    words:
      'choru, chor, chorru, matta rice, rosematta rice, kuthari choru, kuthari, sadam, saadam, sadham, soru, annam, anna, bhat, bhata, bhaath, ukda chawal, usna chawal, ukadiche tandul, parboiled rice, boiled chawal, kuthu arisi, puzhungal arisi, sona masoori rice, sona masuri, steamed basmati, xitt, xit, sheeth, xeet, chak, tandul, tandulacha bhaat, sadha bhat, komal saul',
    units: { katori: 150 },
    usual: 1.5,
    from: { rice: 100 },
    makes: 280,
  },
  kappa: {
    name: 'Kappa',
    words:
      'kappa puzhukku, boiled tapioca, tapioca, boiled kappa, kappa vevichathu, kappa vevichatu, chenda kappa, maravalli kilangu, kizhangu, kappa mashed, tapioca curry, puzhukku, chakka puzhukku, chakka vevichathu',
    units: { katori: 200, bowl: 250 },
    from: { tapioca: 500, coconut: 40, coconutOil: 8, turmeric: 1, salt: 5 },
    makes: 620,
  },
  kappaBiryani: {
    name: 'Kappa biryani',
    words: 'ellum kappayum, ellum kappa, kappa irachi, kappa beef, kappa with beef',
    units: { bowl: 300 },
    from: { tapioca: 400, beef: 300, coconut: 40, coconutOil: 25, onion: 80, spices: 6, salt: 8 },
    makes: 860,
  },
  avial: {
    name: 'Avial',
    words:
      'aviyal, avial curry, veg avial, kichadi, pachadi kerala, pineapple pachadi, beetroot pachadi, vellarikka pachadi, vellarikka kichadi, madhura curry, mezhukkupuratti, mezhukkupuratti beans, mezhukkupiratti, kaya mezhukkupuratti',
    units: { katori: 140 },
    from: {
      yam: 80,
      rawBanana: 70,
      greenBeans: 70,
      carrot: 60,
      drumstick: 60,
      coconut: 60,
      curd: 50,
      coconutOil: 14,
      salt: 6,
    },
    makes: 520,
  },
  moruCurry: {
    name: 'Moru curry',
    words:
      'moru kachiyathu, moru kachiyath, kachiya moru, pulissery, pulisseri, mampazha pulissery, mambazha pulissery, kalan curry, kaalan, moor kulambu, mor kulambu, more kuzhambu, mor kuzhambu, majjige huli, majjiga pulusu, majjiga charu, kadhi without pakora, plain kadhi, sindhi kadhi, kadhi gujarati',
    units: { katori: 150 },
    from: { curd: 350, coconut: 40, coconutOil: 10, turmeric: 1, cumin: 2, mustardSeeds: 1, salt: 7 },
    makes: 640,
  },
  vegetableStew: {
    name: 'Vegetable stew',
    words:
      'veg stew, kerala stew, vegetable ishtu, veg ishtu, ishtu, istew, stew, appam stew curry, potato stew, coconut milk stew, thai curry, thai green curry, green thai curry, red thai curry, thai red curry, veg thai curry',
    units: { katori: 170, bowl: 230 },
    from: {
      potato: 150,
      carrot: 80,
      greenBeans: 60,
      greenPeas: 40,
      coconutMilk: 180,
      coconutOil: 8,
      ginger: 6,
      salt: 6,
    },
    makes: 620,
  },
  beefFry: {
    name: 'Beef fry',
    words:
      'beef ularthiyathu, beef ularthiyath, beef olathiyathu, beef roast, beef dry fry, beef dry roast, beef ularthu, bdf, buff fry, buff chilli, chilli beef, beef chilli, beef steak, steak, buff sukuti, sukuti, nadan beef fry, beef pepper fry, beef vindaloo dry',
    units: { katori: 140, piece: 30 },
    from: { beef: 500, coconut: 30, onion: 80, coconutOil: 25, spices: 10, salt: 7 },
    makes: 480,
  },
  beefCurry: {
    name: 'Beef curry',
    words:
      'beef, beef masala, buff curry, beef stew, beef ishtu, nadan beef curry, beef kurma, erachi curry, irachi curry, beef varattiyathu, tenderloin curry, beef korma, buff',
    units: { katori: 170, piece: 40 },
    from: { beef: 500, onion: 150, tomato: 100, coconutOil: 35, garlic: 12, spices: 9, salt: 8 },
    makes: 790,
  },
  eggRoast: {
    name: 'Egg roast',
    words:
      'guddu kura, kodiguddu tomato, kodiguddu tomato kura, mutta curry, mutta roast, motta curry, nadan mutta curry, muttai kulambu, muttai kuzhambu, muttai curry, kodiguddu pulusu, kodi guddu kura, guddu pulusu, kodiguddu kura, dimer jhol, dimer kosha, dim kosha, dimer curry, dim curry, dim er jhol, anda tarkari, ande ki sabzi, anda tariwala, anda rassa, andyache kalvan, mottai kulambu, mutta kurma, egg roast masala, egg kurma, egg korma, kerala egg curry, egg gravy, egg chettinad, egg sambar, egg pulusu, mota curry',
    units: { piece: 110, katori: 180 },
    usual: 2,
    from: { egg: 200, onion: 160, tomato: 100, coconutOil: 26, garlic: 6, spices: 6, salt: 6 },
    makes: 520,
  },
  idiyappam: {
    name: 'Idiyappam',
    words:
      'idiappam, idiyapam, nool puttu, noolappam, noolputtu, string hopper, string hoppers, nooputtu, idiyappams, nool appam',
    units: { piece: 45 },
    usual: 3,
    isBread: true,
    from: { riceFlour: 100, coconut: 8, oil: 2, salt: 1 },
    makes: 230,
  },
  pazhamPori: {
    name: 'Pazham pori',
    words:
      'pazhampori, ethakka appam, banana fritters, kele ke pakode, kela bhajiya, vazhakkappam, vazhaikkai bajji, vazhakkai bajji, vazhaikai bajji, aratikaya bajji, raw banana bajji, raw banana fritters, ethakkappam, kaya bajji, unnakaya, unnakkaya, pazham nirachathu, kela pakora, balekai bajji',
    units: { piece: 65 },
    usual: 2,
    from: { banana: 300, maida: 70, sugar: 12, coconutOil: 40 },
    makes: 420,
  },
  adaPradhaman: {
    name: 'Ada pradhaman',
    words:
      'hesaru bele payasa, kadlebele payasa, chakka varatti, pradhaman, ada pradaman, parippu pradhaman, parippu payasam, chakka pradhaman, ada payasam, jaggery payasam, payasam jaggery, bellam paramannam, paramannam, gasagase payasa, gasagase payasam, hayagreeva, hayagriva, moong dal payasam, paruppu payasam, pasi paruppu payasam, kadalai paruppu payasam, bele payasa, moong dal kheer, godhumai payasam, banana pradhaman, pazha pradhaman, gur ki kheer, gud ki kheer, rasiya, rasiaw, rasiao, nolen gurer payesh, gur payesh, akki payasa',
    units: { katori: 150, glass: 180 },
    from: { rice: 60, jaggery: 120, coconutMilk: 200, ghee: 14, cashews: 12, coconut: 10 },
    makes: 600,
  },
  paladaPayasam: {
    name: 'Palada payasam',
    words:
      'palada, paal payasam, pal payasam, palpayasam, paalada, palada pradhaman, semiya payasam, semia payasam, seviyan, sevaiya, seviyaan, seviya, meethi seviya, seviyan kheer, sevai kheer, sewai, sewaiyan, meethi seviyan, meethi sewai, sevaiyan, vermicelli payasam, vermicelli kheer, vermicelli pudding, payesh, chaler payesh, khiri, chaula khiri, payas, paayox, payox, paramanna, shavige payasa, semolina kheer, suji kheer, chawal ki kheer, phirni, firni, chak hao kheer, chakhao kheer, black rice kheer, muzaffar, qimami sewai, kimami sewai, doodh seviyan, doodh sewai, kheer puri kheer, elaneer payasam, tender coconut payasam, tender coconut pudding',
    units: { katori: 140, glass: 180 },
    from: { rice: 40, fullCreamMilk: 600, sugar: 65, cashews: 8, ghee: 5 },
    makes: 560,
  },
  onamSadya: {
    name: 'Onam sadya',
    words:
      'sadya, sadhya, onasadya, ona sadya, vishu sadya, kerala sadya, onam sadhya, sadya meal, onasadhya, wedding meal, wedding feast, shaadi ka khana, wedding dinner, buffet, buffet dinner, buffet lunch, party dinner, bhandara, prasad thali, bhoj, niramish bhog thali, wazwan, trami, dham full',
    units: { piece: 1120 },
    from: {
      rice: 110,
      toorDal: 30,
      greenBeans: 90,
      yam: 60,
      pumpkin: 60,
      rawBanana: 60,
      coconut: 45,
      curd: 70,
      coconutOil: 18,
      ghee: 8,
      bananaChips: 15,
      papad: 8,
      jaggery: 40,
      milk: 90,
      pickle: 8,
      salt: 8,
    },
    makes: 1120,
  },
  fishBiryani: {
    name: 'Fish biryani',
    words:
      'meen biryani, prawn biryani, prawns biryani, jhinga biryani, chemmeen biryani, fish pulao, seafood biryani, hilsa biryani, ilish pulao, prawn pulao, chingri pulao',
    units: { bowl: 300 },
    from: { rice: 300, rohu: 450, onion: 180, ghee: 30, oil: 30, curd: 80, spices: 8, salt: 14 },
    makes: 1400,
  },
  sheerKhurma: {
    name: 'Sheer khurma',
    words:
      'sheer korma sweet, sheer qorma, sheerkhurma, shir khurma, eid seviyan, shahi seviyan, khurma sheer',
    units: { katori: 150, bowl: 200 },
    from: { fullCreamMilk: 550, vermicelli: 35, dates: 30, sugar: 35, ghee: 10, almonds: 12, pistachios: 6 },
    makes: 540,
  },
});
