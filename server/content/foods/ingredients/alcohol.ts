import { defineIngredients } from '../ingredient';

/** Most of their energy comes from neither protein, carbohydrates nor fat. */
export const alcohol = defineIngredients({
  spirits: {
    name: 'Whisky',
    words: `whiskey, scotch, rum, vodka, gin, brandy, tequila, bourbon whiskey, feni, spirits, daru, sharab,
      mahua, old monk, desi daru, urrak`,
    units: { ml: 0.95 },
    usual: 60,
    packet: 180,
    per100g: [235, 0, 0, 0, 0],
  },
  beer: {
    name: 'Beer',
    words: `lager, draught beer, craft beer, wheat beer, strong beer, rice beer, apong, handia, zutho, chhang,
      toddy, kallu`,
    units: { glass: 330, cup: 330, ml: 1 },
    packet: 650,
    per100g: [43, 0.4, 3.5, 0, 0],
  },
  wine: {
    name: 'Wine',
    words: 'red wine, white wine, rose wine, sparkling wine, champagne, prosecco',
    units: { glass: 150, cup: 150, ml: 1 },
    packet: 750,
    per100g: [83, 0.1, 2.7, 0, 0],
  },
  breezer: {
    name: 'Flavoured alcoholic drink',
    words: `old fashioned, bloody mary, pina colada, daiquiri, cosmopolitan, mimosa, hard seltzer, spritzer,
      aperol spritz, lit, vodka redbull, whisky cola, breezer, alcopop, cocktail, mojito, sangria,
      margarita, cider, long island iced tea, whisky sour, screwdriver`,
    units: { glass: 250, ml: 1 },
    packet: 275,
    per100g: [70, 0, 9, 0, 0],
  },
});
