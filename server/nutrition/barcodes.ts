import type { BarcodeProduct } from '../../src/api/nutrition/barcodes';
import { BARCODE_PRODUCTS } from '../content/barcodeProducts';
import { area } from '../frame/area';

/** Readers fill a short code up with zeros, or leave them out. */
const bare = (code: string) => code.trim().replace(/^0+/, '');

const products = new Map(Object.entries(BARCODE_PRODUCTS).map(([code, product]) => [bare(code), product]));

export const barcodes = area('/nutrition/barcode', ({ get }) => {
  get('/:code', ({ params }): BarcodeProduct => {
    const product = products.get(bare(params.code));
    return product ? { found: true, product } : { found: false };
  });
});
