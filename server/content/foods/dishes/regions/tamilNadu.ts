import { dishes } from '../../dish';

export const tamilNadu = dishes({
  venPongal: {
    name: 'Ven pongal',
    words:
      'pongal, khara pongal, ghee pongal, venn pongal, milagu pongal, rava pongal, millet pongal, thinai pongal, samai pongal, kattu pongal, huggi khara, katte pongali, katte pongal, arisi paruppu sadam, arisiyum paruppum sadam',
    units: { bowl: 230, katori: 150 },
    from: { rice: 100, moongDal: 50, ghee: 24, cashews: 8, cumin: 2, ginger: 3, salt: 5 },
    makes: 540,
  },
  rasamRice: {
    name: 'Rasam rice',
    words:
      'rasam sadam, rasam sadham, rasam saadam, rasam saadham, charu annam, saaru anna, rasam annam, pepper rasam rice, pappu charu annam, dal rasam rice',
    units: { bowl: 380, katori: 180 },
    from: { rice: 100, toorDal: 8, tomato: 50, ghee: 5, tamarind: 5, sambarPowder: 3, salt: 5 },
    makes: 480,
  },
  dalRice: {
    name: 'Dal rice',
    words:
      'paruppu sadam, paruppu sadham, paruppu saadam, pappu annam, dal bhaat, daal bhaat, dali bhata, dali bhat, dal bhat, bele anna, ghee dal rice, paruppu sadam ghee, keerai sadam, keerai sadham',
    units: { bowl: 370, katori: 180 },
    from: { rice: 75, toorDal: 28, ghee: 5, turmeric: 1, salt: 4 },
    makes: 370,
  },
  coconutRice: {
    name: 'Coconut rice',
    words:
      'thengai sadam, thengai sadham, kobbari annam, kayi sasive anna, coconut milk rice, thengai paal sadam, nei choru, neichoru, ghee rice kerala, ulundu sadam, ellu sadam, til rice, sesame rice, karuveppilai sadam, curry leaf rice, podi sadam',
    units: { bowl: 240, katori: 150 },
    from: { rice: 100, coconut: 40, oil: 9, cashews: 6, chanaDal: 4, salt: 3 },
    makes: 335,
  },
  vathaKuzhambu: {
    name: 'Vatha kuzhambu',
    words:
      'vathal kuzhambu, vatha kulambu, vathakuzhambu, kara kuzhambu, kara kulambu, puli kuzhambu, puli kulambu, kuzhambu, kulambu, kozhambu, sundakkai vatha kuzhambu, poondu kuzhambu, vendakkai puli kuzhambu, pulusu, vankaya pulusu, bendakaya pulusu, pulusu kura, vendakkai kulambu, milagu kuzhambu, theeyal, ulli theeyal, puliyinji curry',
    units: { katori: 130 },
    from: { onion: 150, okra: 100, tamarind: 25, oil: 35, tomato: 80, sambarPowder: 14, salt: 8 },
    makes: 620,
  },
  kuzhiPaniyaram: {
    name: 'Kuzhi paniyaram',
    words:
      'vellai paniyaram, masala paniyaram, paniyaram, kuzhipaniyaram, kuli paniyaram, kara paniyaram, paddu, gundponglu, gunta ponganalu, gunta punugulu, ponganalu, appe, appam pan, masala appe, rava appe, paniaram, guliappa, appey',
    units: { piece: 24 },
    usual: 6,
    from: { rice: 150, uradDal: 45, onion: 50, oil: 22, salt: 4 },
    makes: 470,
  },
  adai: {
    name: 'Adai',
    words:
      'adai dosa, adai dosai, paruppu adai, adai avial, mixed dal dosa, mix dal dosa, dal dosa, protein dosa, murungai keerai adai, keerai adai, adai avial plate',
    units: { piece: 100 },
    usual: 2,
    from: { rice: 80, chanaDal: 50, toorDal: 40, uradDal: 15, oil: 22, salt: 4 },
    makes: 420,
  },
  kothuParotta: {
    name: 'Kothu parotta',
    words:
      'muttai parotta, muttai kothu parotta, kothu parotha, kotthu parotta, koththu parotta, kottu parotta, egg kothu parotta, chicken kothu parotta, mutton kothu parotta, chilli parotta, chili parotta, mutton kothu, ceylon parotta, bun parotta stuffed, veechu parotta egg, kothu',
    units: { bowl: 290, piece: 290 },
    from: { maida: 110, egg: 75, chicken: 40, onion: 50, tomato: 30, oil: 28, spices: 3, salt: 3 },
    makes: 330,
  },
  parotta: {
    name: 'Parotta',
    words:
      'ulte tawe ka paratha, ulta tawa ka paratha, mughlai roti, roomali paratha, malabar parotta, kerala parotta, porotta, porota, malabar porotta, kerala porotta, barotta, coin parotta, bun parotta, veechu parotta, laccha paratha, lachha parotta, warqi paratha, ulta tawa paratha, romali parotta',
    units: { piece: 85 },
    usual: 2,
    isBread: true,
    from: { maida: 100, oil: 20, sugar: 2, salt: 1 },
    makes: 158,
  },
  sundal: {
    name: 'Sundal',
    words:
      'kondakadalai sundal, konda kadalai sundal, chana sundal, channa sundal, kadalai sundal, pattani sundal dry, thenga manga pattani sundal, karamani sundal, peanut sundal, usli, guggillu, senagala guggillu, verkadalai sundal, boiled peanuts, boiled groundnuts, ubli moongfali, navratri sundal, kala chana sundal, sookhe kale chane, sukha kala chana, sukhe kale chane, ashtami chana',
    units: { katori: 90 },
    from: { chickpeas: 100, coconut: 20, oil: 6, mustardSeeds: 1, curryLeaves: 1, salt: 3 },
    makes: 245,
  },
  crabCurry: {
    name: 'Crab curry',
    words:
      'crab masala, nandu kuzhambu, nandu masala, nandu kulambu, crab roast, njandu curry, njandu roast, kurlya curry, kurli curry, crab xec xec, kekda, kekda curry, kankda tarkari, kakra, kankra, squid fry, squid roast, koonthal roast, koonthal, calamari, squid curry, kallumakkaya, mussels fry, mussel roast, clam curry, tisrya, teesryo, shellfish curry, lobster curry',
    units: { katori: 160, piece: 60 },
    from: { crab: 450, coconut: 40, onion: 120, tomato: 80, oil: 32, garlic: 10, spices: 7, salt: 6 },
    makes: 740,
  },
  lemonSevai: {
    name: 'Lemon sevai',
    words:
      'sevai, idiyappam upma, coconut sevai, thengai sevai, rice sevai, elumichai sevai, tomato sevai, shavige, shavige bath, akki shavige, tamarind sevai, curd semiya, bagala bath, bagalabath, lemon semiya, rice noodles, santhagai, otthu shavige',
    units: { bowl: 220, katori: 130 },
    from: { riceFlour: 100, oil: 13, peanuts: 8, chanaDal: 4, lemon: 8, salt: 3 },
    makes: 305,
  },
  jigarthanda: {
    name: 'Jigarthanda',
    words:
      'jigar thanda, falooda, faluda, kulfi falooda, rose falooda, royal falooda, rose milk with ice cream, sundae, ice cream sundae, gadbad, gadbad ice cream, banana split, fruit ice cream',
    units: { glass: 260, katori: 150 },
    from: { fullCreamMilk: 160, sugar: 20, iceCream: 60, vermicelli: 5, almonds: 3 },
    makes: 250,
  },
  panakam: {
    name: 'Panakam',
    words:
      'panha, buransh juice, buransh sharbat, raw mango panna, panagam, paanagam, panaka, sukku coffee, chukku kaapi, sukku kaapi, karupatti coffee, karuppatti kaapi, jaggery water, gud sharbat, rooh sharbat, rose sharbat, sharbat, sherbet, nannari sarbath, nannari sharbat, kulukki sarbath, kulukki sarbat, sarbath, sarbat, bel sharbat, bael sharbat, khus sharbat, kokum sharbat, kokum juice, kokam sharbat, phalse ka sharbat, phalsa sharbat, variyali sharbat, aam panna, panna, kairi panha, kairi panhe, aam jhora, aam pora sharbat, ampora shorbot, gondhoraj ghol sweet, lemon squash, orange squash, squash, mango drink, sattu sharbat sweet, kacchi keri sharbat, pudina sharbat, bela pana, bela panna',
    units: { glass: 230 },
    packet: 200,
    from: { sugar: 25, rawMango: 15, lemon: 5, salt: 0.4 },
    makes: 240,
    isRaw: true,
  },
  southIndianMeals: {
    name: 'South Indian meals',
    words:
      'falahari thali, satvik thali, navratri thali, langar, langar thali, gurudwara langar, khichdi bhog, bhog, bhog thali, temple prasad meal, chappan bhog, meals, full meals, veg meals, andhra meals, andhra thali, kerala meals, tamil meals, mini meals, saapadu, banana leaf meals, banana leaf meal, oota, south indian thali, unlimited meals, rice meals, lunch thali, marathi thali, maharashtrian thali, rajasthani thali, bengali thali, punjabi thali, special thali, deluxe thali, north indian thali, veg thali full, assamese thali, odia thali, vrat thali, maharaja thali, mini thali, jain thali',
    units: { piece: 800 },
    from: {
      rice: 105,
      toorDal: 30,
      curd: 80,
      greenBeans: 80,
      potato: 60,
      coconut: 12,
      oil: 22,
      tamarind: 5,
      papad: 12,
      pickle: 8,
      spices: 4,
      salt: 6,
    },
    makes: 800,
  },
});
