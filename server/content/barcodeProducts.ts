import type { BarcodeProduct } from '../../src/api/nutrition/barcodes';

type Product = Extract<BarcodeProduct, { found: true }>['product'];

const product = (
  name: string,
  [brand, servingSize]: [brand: string | null, servingSize: string | null],
  basis: Product['basis'],
  [calories, proteinG, carbsG, fatG]: [number, number, number, number],
): Product => ({ name, brand, servingSize, basis, calories, proteinG, carbsG, fatG });

/**
 * Invented, to try the scanner with. Codes that begin with 2 are left to shops for their own use, so that no
 * packet in a kitchen has one of them.
 */
export const BARCODE_PRODUCTS: Record<string, Product> = {
  '2000000000015': product('Millet muesli', ['Green Terrace', '45 g'], 'serving', [171, 4.9, 28.4, 4.2]),
  '2000000000022': product('Toned milk', ['Morning Pail', '200 ml'], 'serving', [118, 6.4, 9.6, 6]),
  '2000000000039': product('Roasted makhana', ['Lotus Lane', '25 g'], 'serving', [103, 2.3, 17.1, 2.8]),
  '2000000000046': product('Peanut butter', ['Green Terrace', '32 g'], 'serving', [190, 7.4, 6.7, 16]),
  '2000000000053': product(
    'Ragi biscuits',
    ['Corner Oven', '4 biscuits, 30 g'],
    'serving',
    [138, 2.2, 20.4, 5.3],
  ),
  '2000000000060': product('Greek yogurt', ['Morning Pail', '100 g'], 'serving', [77, 9, 4, 2.8]),
  '2000000000077': product('Whole wheat bread', ['Corner Oven', null], '100g', [250, 11, 44, 3.5]),
  '2000000000084': product('Masala oats', ['Green Terrace', null], '100g', [376, 11.5, 65, 7.8]),
  '2000000000091': product('Soya chunks', [null, null], '100g', [345, 52, 33, 0.8]),
  '2000000000107': product('Mango drink', [null, '200 ml'], 'serving', [110, 0.2, 27, 0.1]),
  '20000011': product('Dark chocolate', ['Lotus Lane', '20 g'], 'serving', [118, 1.6, 9.2, 8.5]),
  '20000028': product('Salted peanuts', [null, '30 g'], 'serving', [176, 7.7, 4.9, 15]),
};
