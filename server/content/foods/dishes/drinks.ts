import { dishes } from '../dish';

export const drinks = dishes({
  chai: {
    name: 'Chai with milk and sugar',
    words:
      'cha, chaha, chaya, theneer, chai, tea, masala chai, adrak chai, milk tea, ginger tea, cutting chai, elaichi chai, chai with sugar, tea with sugar, tea with milk, tea with milk and sugar',
    units: { cup: 150, glass: 200 },
    from: { milk: 75, sugar: 7, teaLeaves: 2, ginger: 1 },
    makes: 150,
  },
  sugarlessChai: {
    name: 'Chai without sugar',
    units: { cup: 150, glass: 200 },
    from: { milk: 75, teaLeaves: 2, ginger: 1 },
    makes: 150,
  },
  blackTea: {
    name: 'Black tea',
    words: 'kattan chaya, kattan chai, black chai, kattan kaapi, green tea, lemon tea, herbal tea, tulsi tea',
    units: { cup: 150, glass: 200 },
    from: { teaLeaves: 2, lemon: 3 },
    makes: 150,
  },
  milkCoffee: {
    name: 'Coffee with milk and sugar',
    words: 'coffee, filter coffee, filter kaapi, kaapi, milk coffee, coffee with milk, kapi',
    units: { cup: 150, glass: 200 },
    from: { milk: 90, sugar: 7, coffeePowder: 2 },
    makes: 150,
  },
  blackCoffee: {
    name: 'Black coffee',
    words:
      'cold brew, cold brew coffee, iced black coffee, iced americano, long black, decaf black coffee, americano, espresso',
    units: { cup: 150, glass: 200 },
    from: { coffeePowder: 2 },
    makes: 150,
  },
  coldCoffee: {
    name: 'Cold coffee',
    words: 'iced coffee',
    units: { glass: 250 },
    from: { milk: 200, sugar: 15, iceCream: 25, coffeePowder: 2 },
    makes: 250,
    isRaw: true,
  },
  sweetLassi: {
    name: 'Sweet lassi',
    words:
      'piyush, lassi with malai, malai lassi, makkhan lassi, rose lassi, dry fruit lassi, kesar pista lassi, lassi, lassi sweet, meethi lassi, punjabi lassi, mango lassi',
    units: { glass: 250 },
    from: { curd: 170, milk: 30, sugar: 20 },
    makes: 250,
    isRaw: true,
  },
  saltedLassi: {
    name: 'Salted lassi',
    words: 'namkeen lassi, salt lassi, lassi salted',
    units: { glass: 250 },
    from: { curd: 170, cumin: 0.5, salt: 1.5 },
    makes: 250,
    isRaw: true,
  },
  buttermilk: {
    name: 'Buttermilk',
    words:
      'sambharam, sambaram, morum vellam, spiced buttermilk, majjige neeru, chaas, butter milk, chhaas, chaach, majjiga, mattha, masala chaas, moru, neer mor, taak',
    units: { glass: 250 },
    from: { curd: 80, cumin: 0.5, salt: 1.5, coriander: 1 },
    makes: 250,
    isRaw: true,
  },
  nimbuPani: {
    name: 'Nimbu pani',
    words:
      'naranga vellam, naranga sarbath, nimbe juice, elumichai juice, nimmakaya juice, virgin mojito, mojito virgin, mocktail, blue lagoon, fruit mocktail, mint cooler, lemon mint cooler, lemonade, lime soda, fresh lime soda sweet, sweet lime soda, sweet fresh lime soda, lime soda sweet, nimbu soda, masala soda, masala nimbu soda, nimbu paani, limbu pani, limbu sharbat, lebur shorbot, neembu pani, shikanjvi, fresh lime soda, lemon water, shikanji, lime juice, fresh lime, lemon juice',
    units: { glass: 250 },
    from: { lemon: 20, sugar: 15, salt: 0.8 },
    makes: 250,
    isRaw: true,
  },
  haldiMilk: {
    name: 'Haldi milk',
    words: 'haldi doodh, turmeric milk, golden milk',
    units: { glass: 250, cup: 150 },
    from: { milk: 240, turmeric: 1, sugar: 6 },
    makes: 240,
  },
  chocolateMilk: {
    name: 'Malted milk',
    words:
      'chocolate milk, hot chocolate, hot cocoa, health drink, malted milk drink, malt with milk, chocolate powder milk, ragi malt with milk',
    units: { glass: 250, cup: 150 },
    from: { milk: 230, sugar: 12, cocoa: 4 },
    makes: 245,
  },
  bananaShake: {
    name: 'Banana shake',
    words:
      'banana milkshake, banana smoothie, milkshake, smoothie, mango shake, mango milkshake, fruit smoothie, chikoo shake',
    units: { glass: 250 },
    from: { milk: 170, banana: 75, sugar: 8 },
    makes: 250,
    isRaw: true,
  },
  wheyShake: {
    name: 'Whey shake with milk',
    words: 'protein shake, whey shake, protein shake with milk, whey with milk',
    units: { glass: 280 },
    from: { milk: 250, whey: 33 },
    makes: 280,
    isRaw: true,
  },
  orangeJuice: {
    name: 'Fresh orange juice',
    words: 'orange juice, mosambi juice, sweet lime juice, fresh juice',
    units: { glass: 250 },
    from: { orange: 260 },
    makes: 250,
    isRaw: true,
  },
  carrotJuice: {
    name: 'Carrot and beetroot juice',
    words: 'carrot juice, beetroot juice, abc juice, vegetable juice',
    units: { glass: 250 },
    from: { carrot: 130, beetroot: 60, apple: 80 },
    makes: 250,
    isRaw: true,
  },
  sugarcaneJuice: {
    name: 'Sugarcane juice',
    words:
      'ganne ka juice, ganna juice, ganne ka ras, ganna ras, ganna ka ras, ganneka ras, usacha ras, sherdi no ras, cane juice, sugar cane juice, karumbu juice, cheruku rasam, kabbina halu, aakher rosh',
    units: { glass: 250 },
    from: { sugar: 30, lemon: 5, ginger: 1 },
    makes: 250,
    isRaw: true,
  },
  massGainerWithMilk: {
    name: 'Mass gainer with milk',
    words:
      'mass gainer, mass gainer shake, weight gainer shake, weight gainer, gainer shake, banana protein shake, protein smoothie, banana peanut butter shake, peanut butter shake, peanut butter banana shake, peanut butter smoothie, peanut butter banana smoothie, protein shake with banana',
    units: { glass: 350, piece: 175 },
    from: { milk: 230, banana: 90, whey: 25, peanutButter: 10 },
    makes: 350,
    isRaw: true,
  },
  greenSmoothie: {
    name: 'Green smoothie',
    words:
      'green juice, spinach smoothie, palak juice, lauki juice, wheatgrass juice, karela juice, amla juice, aloe vera juice, celery juice, cucumber juice, tomato juice, ash gourd juice, wheatgrass shot, safed petha juice',
    units: { glass: 220 },
    from: { spinach: 50, cucumber: 120, apple: 50, lemon: 5 },
    makes: 230,
    isRaw: true,
  },
  watermelonJuice: {
    name: 'Watermelon juice',
    words: 'tarbooz juice, muskmelon juice, papaya juice, watermelon cooler, tarbuj juice, kharbuja juice',
    units: { glass: 250 },
    from: { watermelon: 260 },
    makes: 250,
    isRaw: true,
  },
  kahwa: {
    name: 'Kahwa',
    words:
      'kashmiri kahwa, kehwa, kawa, qahwa, kahwah, sulaimani, sulaimani tea, sulaimani chai, suleimani, lal cha, lal chai, laal cha, lebu cha, black tea with sugar, lemon tea with sugar, lemon tea with honey, green tea with honey, honey lemon tea, black coffee with sugar, kadha, kaadha, kashayam, tulsi kadha, ginger lemon tea, nimbu chai, lemon chai, masala lemon tea, liker cha, liquor tea, black chai with sugar',
    units: { cup: 150, glass: 200 },
    from: { teaLeaves: 2, sugar: 7, almonds: 1.5 },
    makes: 155,
  },
});
