import { useTextScale } from '../theme/textScale';

/** The size of the letters in a drawing, which no phone enlarges by itself. `most`: as far as there is room for it. */
export const useChartLetters = (most = 1.5) => 10 * Math.min(useTextScale(), most);
