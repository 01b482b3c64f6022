import { apiClient } from '../http/client';
import { path } from '../http/path';
import type { Macros } from './mealLogs';

export type BarcodeProduct =
  | { found: false; product?: null }
  | {
      found: true;
      product: Macros & {
        name: string;
        brand?: string | null;
        servingSize?: string | null;
        /** What the figures are for. */
        basis: 'serving' | '100g';
      };
    };

export const lookupBarcode = async (code: string) =>
  (await apiClient.get<BarcodeProduct>(path`/nutrition/barcode/${code}`)).data;
