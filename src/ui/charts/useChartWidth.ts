import { useWindowDimensions } from 'react-native';
import { layout, spacing } from '../theme/theme';

/** The room in a card of a page. */
export const useChartWidth = () =>
  Math.min(useWindowDimensions().width, layout.maxContentWidth) - 2 * layout.screenPadding - 2 * spacing.md;
