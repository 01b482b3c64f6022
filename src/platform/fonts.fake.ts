import type { LoadFonts } from './fonts';

export const loadFonts: LoadFonts = async () => {};
