import { Text, type TextProps } from 'react-native-svg';
import { indianScriptOf } from '../../i18n/scripts';
import { indianFace } from '../text/indianLetters';
import { fonts, useTheme } from '../theme/theme';
import { useChartLetters } from './useChartLetters';

/** Indian letters have signs above and below for which there must be room, too. */
const LARGEST_INDIAN = 13;
/** How much higher than Latin ones they stand, in sizes of these letters. */
const RAISED = 0.15;

type ChartLabelProps = Omit<TextProps, 'fontFamily' | 'y'> & {
  y: number;
  fontFamily?: string;
  /** How much larger than drawn there is room for. */
  most?: number;
  children: string;
};

/** A text within a drawing. */
export function ChartLabel({ most, y, fontFamily = fonts.body, children, ...place }: ChartLabelProps) {
  const { colors } = useTheme();
  const script = indianScriptOf(children);
  const latin = useChartLetters(most);
  const letters = script ? Math.min(latin, LARGEST_INDIAN) : latin;
  return (
    <Text
      fontSize={letters}
      fill={colors.textMuted}
      {...place}
      {...(script ? indianFace(script, fontFamily) : { fontFamily })}
      y={script ? y - RAISED * letters : y}
    >
      {children}
    </Text>
  );
}
