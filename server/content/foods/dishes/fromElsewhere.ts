import { dishes } from '../dish';

/** As India cooks and orders the food of other countries. */
export const fromElsewhere = dishes({
  caesarSalad: {
    name: 'Caesar salad',
    words:
      'caesar salad with chicken, chicken caesar salad, ceasar salad, cesar salad, chicken ceasar salad, chicken caesar, cobb salad, greek salad with chicken, salmon salad, tuna salad, egg salad',
    units: { bowl: 260, katori: 130 },
    from: { lettuce: 110, chickenBreast: 110, bread: 22, mayonnaise: 18, cheese: 12, oliveOil: 3 },
    makes: 250,
  },
  burrito: {
    name: 'Burrito',
    words:
      'veg burrito, bean burrito, burrito bowl, chicken burrito, chicken burrito bowl, quesadilla, veg quesadilla, chicken quesadilla, enchilada, enchiladas, rice bowl, paneer rice bowl, chicken rice bowl, teriyaki bowl, buddha bowl, biryani bowl',
    units: { piece: 290, bowl: 300 },
    from: {
      maida: 55,
      rice: 30,
      rajmaDry: 25,
      cheese: 25,
      tomato: 40,
      onion: 20,
      capsicum: 20,
      cream: 12,
      oil: 10,
      salt: 2,
    },
    makes: 310,
  },
  taco: {
    name: 'Taco',
    words: 'tacos, veg taco, chicken taco, mexican taco, taco veg',
    units: { piece: 95 },
    usual: 2,
    from: { cornMeal: 25, rajmaDry: 12, cheese: 12, tomato: 20, lettuce: 12, oil: 7, salt: 0.8 },
    makes: 105,
  },
  nachos: {
    name: 'Nachos',
    words: 'nachos with cheese, cheese nachos, nachos with tortilla chips, loaded nachos, corn chips',
    units: { bowl: 90, katori: 45, piece: 2.5 },
    packet: 60,
    from: { cornMeal: 60, oil: 18, cheese: 20, tomato: 20, salt: 1 },
    makes: 108,
  },
  falafel: {
    name: 'Falafel',
    words: 'falafels, falafel balls, falafel ball, chickpea patty, falafel patties',
    units: { piece: 20 },
    usual: 5,
    from: { chickpeas: 100, onion: 40, oil: 28, coriander: 10, salt: 3 },
    makes: 245,
  },
  falafelWrap: {
    name: 'Falafel wrap',
    words:
      'falafel roll, falafel sandwich, falafel pita, falafel plate, veg shawarma, paneer shawarma, hummus pita, hummus with pita, hummus and pita, pita with hummus, hummus pita bread',
    units: { piece: 220 },
    from: {
      maida: 60,
      chickpeas: 35,
      oil: 14,
      sesame: 6,
      curd: 20,
      lettuce: 20,
      tomato: 20,
      onion: 15,
      salt: 2,
    },
    makes: 230,
  },
  hummus: {
    name: 'Hummus',
    words: 'humus, houmous, baba ganoush, tahini, guacamole, dip, cheese dip, salsa, mint mayo',
    units: { tbsp: 16, katori: 110 },
    usual: 2,
    from: { chickpeas: 100, sesame: 25, oliveOil: 22, lemon: 15, garlic: 4, salt: 3 },
    makes: 330,
  },
  chickenShawarma: {
    name: 'Chicken shawarma',
    words:
      'shawarma, chicken shawarma roll, shawarma roll, chicken shwarma, shawerma, chicken shawarma wrap, chicken frankie, chicken kathi roll, kathi roll, chicken wrap, chicken tikka roll, mutton roll, mutton kathi roll, seekh roll, kebab roll, chicken kebab roll, beef roll, keema roll, mutton shawarma, beef shawarma, shawarma plate',
    units: { piece: 195 },
    from: { maida: 62, chicken: 95, onion: 30, curd: 10, oil: 12, mayonnaise: 4, spices: 2, salt: 1.5 },
    makes: 203,
  },
  sushi: {
    name: 'Sushi',
    words:
      'veg sushi, sushi roll, sushi rolls, salmon sushi, maki, california roll, nigiri, kimbap, gimbap, summer rolls, rice paper rolls, onigiri',
    units: { piece: 28 },
    usual: 8,
    from: { rice: 100, salmon: 40, cucumber: 30, sugar: 6, salt: 1 },
    makes: 330,
  },
  padThai: {
    name: 'Pad Thai',
    words:
      'padthai, veg pad thai, chicken pad thai, american chopsuey, american chop suey, chopsuey, chop suey, singapore noodles, schezwan noodles, chilli garlic noodles, singapuri noodles, pan fried noodles, chilly garlic noodles, burnt garlic noodles, street chowmein, egg noodles, egg chowmein, egg hakka noodles, mixed noodles',
    units: { bowl: 300 },
    from: {
      noodles: 100,
      egg: 30,
      cabbage: 40,
      carrot: 30,
      springOnion: 15,
      oil: 18,
      peanuts: 8,
      soySauce: 12,
      sugar: 6,
      salt: 2,
    },
    makes: 380,
  },
  ramenBowl: {
    name: 'Ramen bowl',
    words:
      'chicken ramen, ramen noodles, tonkotsu ramen, pho, chicken pho, miso ramen, veg ramen, korean ramen, korean noodles, buldak noodles, spicy korean noodles',
    units: { bowl: 420 },
    from: { noodles: 90, egg: 50, chicken: 50, springOnion: 15, oil: 12, soySauce: 15, salt: 3 },
    makes: 560,
  },
  honeyChilliPotato: {
    name: 'Honey chilli potato',
    words:
      'chilli potato, chilly potato, honey chilly potato, crispy chilli potato, crispy corn, crispy veg, crispy vegetables, crispy honey chilli potato, honey chilli cauliflower, honey chilli lotus stem, chilli mushroom, crispy chilli babycorn, chilli baby corn, crispy baby corn, baby corn fry, peri peri fries, cheese fries, loaded fries, poutine',
    units: { katori: 120, bowl: 200 },
    from: { potato: 300, cornflour: 40, oil: 45, honey: 20, capsicum: 30, sesame: 4, ketchup: 20, salt: 4 },
    makes: 390,
  },
  chilliChicken: {
    name: 'Chilli chicken',
    words:
      'chilly chicken, chili chicken, chicken manchurian, dragon chicken, schezwan chicken, garlic chicken, ginger chicken, lemon chicken, honey chicken, kung pao chicken, chicken manchurian gravy, chilli chicken dry, chilli chicken gravy, sweet and sour chicken, chicken hot garlic, chicken in hot garlic sauce, chilli fish, fish manchurian, chilli egg, egg manchurian',
    units: { katori: 150, bowl: 230, piece: 25 },
    from: {
      chicken: 450,
      cornflour: 45,
      egg: 30,
      capsicum: 80,
      onion: 80,
      oil: 50,
      soySauce: 20,
      ketchup: 15,
      salt: 4,
    },
    makes: 760,
  },
  chilliPaneer: {
    name: 'Chilli paneer',
    words:
      'chilly paneer, chili paneer, paneer chilli, chilli paneer dry, chilli paneer gravy, paneer manchurian, paneer 65, schezwan paneer, paneer majestic, crispy paneer, chilli tofu, chilli soya, soya chilli',
    units: { katori: 140, piece: 25 },
    from: {
      paneer: 200,
      cornflour: 25,
      capsicum: 80,
      onion: 60,
      oil: 32,
      soySauce: 15,
      ketchup: 15,
      salt: 3,
    },
    makes: 415,
  },
  vegetableManchurianGravy: {
    name: 'Vegetable Manchurian gravy',
    words:
      'manchurian gravy, veg manchurian gravy, gobi manchurian gravy, gobi manchurian with gravy, manchurian with gravy, veg in hot garlic sauce, hot garlic vegetables, exotic vegetables, veg balls in gravy, chinese vegetables',
    units: { katori: 160, bowl: 240 },
    from: {
      cabbage: 150,
      carrot: 80,
      maida: 35,
      cornflour: 20,
      oil: 32,
      soySauce: 15,
      ketchup: 15,
      garlic: 8,
      salt: 3,
    },
    makes: 560,
  },
  stirFriedVegetables: {
    name: 'Stir-fried vegetables',
    words:
      'stir fry, stir fry vegetables, stir fried veggies, veg stir fry, stir fry veggies, sauteed vegetables, saute vegetables, sauteed veggies, saute veggies, sauteed veg, saute veg, grilled vegetables, roasted vegetables, baked vegetables, vegetables stir fry, veggie stir fry, grilled veggies, roasted veggies, asparagus, zucchini, saute',
    units: { katori: 110, bowl: 200 },
    from: {
      broccoli: 80,
      capsicum: 60,
      carrot: 60,
      greenBeans: 60,
      mushroom: 50,
      oliveOil: 10,
      garlic: 4,
      salt: 2,
    },
    makes: 270,
  },
  lasagne: {
    name: 'Lasagne',
    words:
      'lasagna, veg lasagna, veg lasagne, chicken lasagna, baked pasta, mac n cheese, macaroni and cheese, macaroni cheese, chicken alfredo, alfredo, chicken pasta, chicken white sauce pasta, pink sauce pasta, pesto pasta, carbonara, spaghetti bolognese, bolognese, baked vegetables with cheese, vegetable au gratin, au gratin, risotto, mushroom risotto, gnocchi, ravioli',
    units: { bowl: 270, piece: 270 },
    from: { pasta: 90, cheese: 45, milk: 150, tomato: 80, mushroom: 40, butter: 14, maida: 8, salt: 3 },
    makes: 450,
  },
  chickenSausage: {
    name: 'Chicken sausage',
    words:
      'sausage, sausages, chicken sausages, salami, chicken salami, ham, bacon, pork sausage, pepperoni, frankfurter, goan sausage, chorizo',
    units: { piece: 40, slice: 15 },
    usual: 2,
    from: { chicken: 100, oil: 10, cornflour: 5, salt: 2 },
    makes: 110,
  },
  coleslaw: {
    name: 'Coleslaw',
    words:
      'russian salad, pasta salad, macaroni salad, waldorf salad, potato salad, creamy salad, mayo salad, coleslaw salad',
    units: { katori: 110, bowl: 180 },
    from: { cabbage: 120, carrot: 40, potato: 40, mayonnaise: 32, sugar: 2 },
    makes: 232,
  },
  greekSalad: {
    name: 'Greek salad',
    words:
      'caprese salad, feta salad, quinoa salad, quinoa veg salad, couscous salad, mediterranean salad, cheese salad, pasta veg salad, olive salad, garden salad with dressing, salad with dressing, salad with olive oil',
    units: { bowl: 220, katori: 120 },
    from: { cucumber: 70, tomato: 60, lettuce: 30, quinoa: 20, cheese: 18, oliveOil: 8, lemon: 6, salt: 1 },
    makes: 255,
    isRaw: true,
  },
});
