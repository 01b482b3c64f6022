import { dishes } from '../dish';

/** What a café, a bakery or a delivery brings. */
export const cafe = dishes({
  mocha: {
    name: 'Mocha',
    words:
      'cafe mocha, caffe mocha, mochaccino, iced mocha, caramel latte, vanilla latte, hazelnut latte, caramel macchiato, flavoured latte, pumpkin spice latte, chai latte, matcha latte, iced vanilla latte',
    units: { cup: 250, glass: 300 },
    from: { milk: 210, sugar: 18, cocoa: 4, coffeePowder: 3 },
    makes: 250,
  },
  cappuccino: {
    name: 'Cappuccino',
    words:
      'macchiato, cafe au lait, latte, cafe latte, caffe latte, flat white, iced latte, cortado, capuccino, cappucino, coffee latte, iced cappuccino, skinny latte',
    units: { cup: 200, glass: 280 },
    from: { milk: 175, sugar: 4, coffeePowder: 3 },
    makes: 200,
  },
  frappe: {
    name: 'Frappe',
    words:
      'coffee frappe, frappuccino, caramel frappe, cold coffee with ice cream, mocha frappe, chocolate shake, chocolate milkshake, cookie shake, thick shake, thickshake, vanilla shake, vanilla milkshake, strawberry milkshake, butterscotch shake, milkshake with ice cream, bubble tea, boba, boba tea',
    units: { glass: 300 },
    from: { milk: 190, iceCream: 80, sugar: 16, cocoa: 3, coffeePowder: 1 },
    makes: 290,
    isRaw: true,
  },
  pancake: {
    name: 'Pancake',
    words:
      'pancakes, american pancakes, banana pancake, oats pancake, chocolate pancake, plain pancakes, protein pancakes, fluffy pancakes, pan cake, pan cakes',
    units: { piece: 60 },
    usual: 2,
    from: { maida: 100, milk: 120, egg: 50, butter: 15, sugar: 15 },
    makes: 275,
  },
  waffle: {
    name: 'Waffle',
    words:
      'waffles, belgian waffle, chocolate waffle, honey waffle, waffle with maple syrup, chocolate crepe',
    units: { piece: 120 },
    from: { maida: 90, milk: 80, egg: 50, butter: 35, sugar: 25, milkChocolate: 20 },
    makes: 265,
  },
  croissant: {
    name: 'Croissant',
    words:
      'butter croissant, almond croissant, chocolate croissant, danish, danish pastry, cinnamon roll, pain au chocolat',
    units: { piece: 65 },
    from: { maida: 100, butter: 50, milk: 30, sugar: 12, salt: 1 },
    makes: 180,
  },
  doughnut: {
    name: 'Doughnut',
    words:
      'donut, doughnuts, donuts, glazed donut, chocolate donut, chocolate doughnut, eclair, chocolate eclair pastry, churros, churro, cream puff',
    units: { piece: 60 },
    from: { maida: 100, sugar: 35, oil: 28, milk: 40, egg: 15 },
    makes: 190,
  },
  brownie: {
    name: 'Brownie',
    words:
      'chocolate brownie, walnut brownie, brownies, choco lava cake, choco lava, lava cake, chocolate cake, chocolate truffle cake, truffle pastry, chocolate pastry, dark chocolate brownie, fudge, chocolate truffle',
    units: { piece: 75, slice: 75 },
    from: { maida: 60, sugar: 90, butter: 60, darkChocolate: 70, egg: 80, walnuts: 15 },
    makes: 345,
  },
  creamCake: {
    name: 'Cream cake',
    words:
      'pastry, cream pastry, black forest, black forest cake, black forest pastry, pineapple pastry, pineapple cake, birthday cake, red velvet, red velvet cake, red velvet pastry, butterscotch pastry, butterscotch cake, blueberry pastry, vanilla pastry, fruit cake cream, swiss roll, tres leches, rasmalai cake, eggless cake',
    units: { piece: 80, slice: 80 },
    from: { maida: 70, sugar: 90, egg: 60, oil: 25, cream: 130 },
    makes: 350,
  },
  muffin: {
    name: 'Muffin',
    words:
      'muffins, cupcake, cupcakes, tea cake, banana bread, banana cake, carrot cake, plum cake, dry fruit cake, christmas cake, rum cake, fruit cake, mawa cake, sponge, chocolate muffin, blueberry muffin, marble cake, suji cake, rava cake, wheat cake, pound cake, walnut cake, date cake',
    units: { piece: 55, slice: 55 },
    from: { maida: 100, sugar: 80, egg: 70, oil: 45, milk: 40 },
    makes: 310,
  },
  cheesecake: {
    name: 'Cheesecake',
    words:
      'cheese cake, blueberry cheesecake, baked cheesecake, new york cheesecake, tiramisu, mango cheesecake, apple pie, lemon tart, fruit tart, chocolate tart, tart, pie, banoffee pie',
    units: { slice: 110, piece: 110 },
    from: { cheese: 60, cream: 130, sugar: 75, egg: 50, glucoseBiscuit: 60, butter: 25 },
    makes: 385,
  },
  bagel: {
    name: 'Bagel',
    words:
      'cream cheese bagel, bagel with cream cheese, pretzel, focaccia, sourdough, sourdough toast, sourdough bread, ciabatta, baguette, pita, pita bread, english muffin, tortilla, lavash',
    units: { piece: 80, slice: 45 },
    from: { maida: 100, oil: 4, yeast: 1, salt: 2 },
    makes: 147,
  },
  avocadoToast: {
    name: 'Avocado toast',
    words: 'avocado sandwich, avo toast, guacamole toast, bruschetta, avocado toast with egg',
    units: { piece: 95, slice: 95 },
    usual: 2,
    from: { brownBread: 60, avocado: 100, oliveOil: 6, tomato: 25, salt: 1 },
    makes: 190,
  },
  clubSandwich: {
    name: 'Club sandwich',
    words:
      'veg club sandwich, sub, veg sub, veg sub sandwich, submarine sandwich, panini, veg panini, paneer sub, coleslaw sandwich, mayo sandwich, veg mayo sandwich, veg mayonnaise sandwich, russian salad sandwich, corn cheese sandwich, veg cheese sandwich, veg cheese grilled sandwich, cheese chutney sandwich, bombay masala cheese toast sandwich, spinach corn sandwich',
    units: { piece: 200 },
    from: { bread: 84, cheese: 25, mayonnaise: 14, cucumber: 30, tomato: 30, lettuce: 10, butter: 4 },
    makes: 195,
  },
  eggMayoSandwich: {
    name: 'Egg mayo sandwich',
    words:
      'eggs benedict, hot dog, chicken hot dog, hotdog, sausage roll, egg mayonnaise sandwich, boiled egg sandwich, egg club sandwich, tuna sandwich, chicken mayo sandwich, chicken sub, chicken panini, chicken mayonnaise sandwich, chicken tikka sandwich, chicken grilled sandwich, ham sandwich, salami sandwich, bacon sandwich, fish sandwich, tuna mayo sandwich',
    units: { piece: 160 },
    from: { bread: 60, egg: 75, mayonnaise: 12, lettuce: 10, salt: 0.5 },
    makes: 155,
  },
  chickenBurger: {
    name: 'Chicken burger',
    words:
      'chicken cheese burger, crispy chicken burger, fish burger, mutton burger, beef burger, hamburger, cheeseburger, cheese burger, egg burger',
    units: { piece: 190 },
    from: { pav: 70, chicken: 80, maida: 12, oil: 14, mayonnaise: 12, lettuce: 12, cheese: 5, salt: 1.5 },
    makes: 195,
  },
  chickenPizza: {
    name: 'Chicken pizza',
    words:
      'chicken tikka pizza, pepperoni pizza, non veg pizza, bbq chicken pizza, chicken cheese pizza, pizza chicken',
    units: { slice: 100 },
    whole: 500,
    usual: 2,
    from: { maida: 160, cheese: 95, tomato: 60, chicken: 90, onion: 30, oil: 12, salt: 3 },
    makes: 400,
  },
  friedChicken: {
    name: 'Fried chicken',
    words:
      'crispy chicken, crispy fried chicken, chicken bucket, fried chicken bucket, drumsticks chicken, chicken drumstick, chicken leg piece, chicken leg, leg piece, broasted chicken, schnitzel',
    units: { piece: 80 },
    usual: 2,
    from: { chicken: 500, maida: 70, egg: 30, oil: 62, spices: 6, salt: 8 },
    makes: 570,
  },
  flavouredMilk: {
    name: 'Flavoured milk',
    words:
      'rose milk, badam milk, badam doodh, kesar milk, kesar doodh, kesar badam milk, kesariya doodh, chocolate drink, thandai, sardai, masala doodh, masala milk, pista milk, elaichi milk, strawberry milk, cold cocoa, malt drink, malted drink, dates milk, date milk, khajoor shake, dates shake, date shake, khajur milk, dry fruit shake, dry fruit milkshake, badam shake, kaju shake, anjeer shake, anjeer milkshake, kaju anjeer shake',
    units: { glass: 230, cup: 150 },
    packet: 200,
    from: { milk: 215, sugar: 12, almonds: 6 },
    makes: 225,
  },
  chickenWings: {
    name: 'Chicken wings',
    words:
      'wings, hot wings, bbq wings, chicken lollipop, chicken lollipops, drums of heaven, chicken strips, chicken tenders',
    units: { piece: 42 },
    usual: 4,
    from: { chicken: 500, maida: 50, egg: 30, oil: 60, spices: 6, salt: 8 },
    makes: 550,
  },
  nuggets: {
    name: 'Chicken nuggets',
    words:
      'nuggets, chicken popcorn, popcorn chicken, fish finger, fish fingers, chicken fingers, chicken bites',
    units: { piece: 19, katori: 100 },
    usual: 6,
    from: { chicken: 300, maida: 50, cornflour: 30, egg: 20, oil: 48, salt: 5 },
    makes: 395,
  },
  fruitCustard: {
    name: 'Fruit custard',
    words:
      'custard, caramel custard, caramel pudding, mango custard, trifle, trifle pudding, lagan nu custard, fruit cream, fruit salad with custard, fruit salad with ice cream, banana custard, custard with fruits, vanilla pudding',
    units: { katori: 140, bowl: 220 },
    from: { milk: 220, sugar: 24, cornflour: 10, banana: 50, apple: 50, pomegranate: 20 },
    makes: 355,
  },
  fishAndChips: {
    name: 'Fish and chips',
    words: 'fish with fries, fish n chips, fried fish and chips, chicken and chips, chicken and fries basket',
    units: { piece: 280 },
    from: { rohu: 150, maida: 30, potato: 200, oil: 34, lemon: 5, salt: 3 },
    makes: 280,
  },
});
