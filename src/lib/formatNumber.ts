import { phoneEnglish } from './phoneEnglish';

/** With its thousands apart. */
export const formatNumber = (value: number, options?: Intl.NumberFormatOptions) =>
  value.toLocaleString(phoneEnglish, options);
