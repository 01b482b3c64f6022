import { area } from './frame/area';

export const barcodes = area('/nutrition/barcode', ({ notBuilt }) => {
  notBuilt('GET', '/:code');
});
