import { dishes } from '../../dish';

/** Madhya Pradesh and Chhattisgarh. */
export const centre = dishes({
  bhutteKaKees: {
    name: 'Bhutte ka kees',
    words:
      'bhutte ka kis, bhutta kees, makai nu kees, corn kees, makki ka kees, corn curry, corn sabzi, makai sabzi, corn masala, creamed corn',
    units: { katori: 140 },
    from: { corn: 350, milk: 150, ghee: 22, mustardSeeds: 2, salt: 4 },
    makes: 440,
  },
  angakarRoti: {
    name: 'Angakar roti',
    words:
      'angakar, chawal ki roti, chausela, chaurela, chila chawal, chawal ka chila, rice chilla, chawal ka cheela, rice cheela, cheela rice, dal paniya, paniya',
    units: { piece: 70 },
    usual: 2,
    isBread: true,
    from: { riceFlour: 100, oil: 8, salt: 1 },
    makes: 200,
  },
  indoriPoha: {
    name: 'Indori poha',
    words:
      'avalakki oggarane, avalakki bath, poha sev, poha with sev, sev poha, indori sev poha, tarri poha, tari poha, nagpuri tarri poha, chana poha, dadpe pohe, matar poha, poha matar, sprouts poha, egg poha, soya poha, aval upma, avalakki, oggarane avalakki, atukula upma, atukulu upma, vegetable poha, veg poha',
    units: { bowl: 185, katori: 110 },
    from: { flattenedRice: 100, onion: 40, oil: 12, peanuts: 8, bhujia: 12, turmeric: 1, salt: 2 },
    makes: 325,
  },
  mawaBati: {
    name: 'Mawa bati',
    words:
      'mava bati, mawa baati, kala jamun, kala jamoon, dry jamun, dry gulab jamun, khopra patties sweet, chenna balls fried, rasabali fried',
    units: { piece: 50 },
    usual: 2,
    from: { khoya: 110, maida: 20, ghee: 22, sugar: 95 },
    makes: 275,
  },
  garadu: {
    name: 'Garadu',
    words:
      'garadu fry, fried yam, suran fry, jimikand fry, zimikand fry, ratalu fry, kand fry, kandmool, senai fry, senai roast, chena fry, arbi fry dry, chatpati arbi, masala arbi, sookhi arbi, cheppankizhangu fry, seppankizhangu roast, seppankilangu fry, chamadumpa vepudu, chamagadda fry, kochu bhaja, sweet potato fries, shakarkandi chaat, sweet potato chaat',
    units: { katori: 120 },
    from: { yam: 450, oil: 30, chaatMasala: 3, lemon: 8, salt: 3 },
    makes: 420,
  },
  khopraPattice: {
    name: 'Khopra pattice',
    words:
      'khopra patties, kopra patties, coconut patties, coconut pattice, pattice stuffed, stuffed tikki, paneer tikki, dahi ke kebab, hara bhara kebab, veg kebab, veg seekh kebab, corn tikki, rajma tikki, soya tikki, beetroot tikki, beetroot cutlet, poha cutlet, rajma kebab, soya kebab, oats tikki, cheese balls, corn cheese balls, cheese corn balls, paneer cutlet, arancini, mozzarella sticks, cheese sticks, bread roll, bread rolls, potato bread roll',
    units: { piece: 50 },
    usual: 2,
    from: { potato: 180, coconut: 30, paneer: 30, cornflour: 20, oil: 26, greenChilli: 4, salt: 4 },
    makes: 255,
  },
  spinachAndChanaDal: {
    name: 'Spinach and chana dal',
    words:
      'palak chana dal, chana bhaji, chane ki bhaji, saag dal, chana saag, chana dal palak, aamat, jimikand ki sabzi, iddhar, idhar, ijhar',
    units: { katori: 150 },
    from: { spinach: 300, chanaDal: 90, oil: 20, garlic: 8, tomato: 50, salt: 6 },
    makes: 620,
  },
});
