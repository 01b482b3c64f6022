import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { useTextScale } from '../../../../ui/theme/textScale';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { MEASURE_SVGS } from '../figure/measureSvgs';
import { MEASUREMENT_PARTS, type PartKey } from '../measurementParts';
import { TapedFigure } from './TapedFigure';

/** Of the name and a tip of two lines, with the room above them. */
const TEXT_HEIGHT = 80;
const SMALLEST_FIGURE = 56;

/** Where the tape goes, on the figure and in words; side by side where the keyboard leaves little room. */
export function PartGuide({ part, room }: { part: PartKey; room: number }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { label, tip } = MEASUREMENT_PARTS[part];
  const { height } = MEASURE_SVGS.bodyPlain;
  const isLow = room < height + TEXT_HEIGHT * useTextScale();
  return (
    <View aria-live="polite" style={[styles.guide, isLow && styles.low]}>
      <TapedFigure part={part} height={isLow ? Math.min(height, Math.max(SMALLEST_FIGURE, room)) : height} />
      <View style={isLow && styles.lowTexts}>
        <Heading size="h2" style={!isLow && styles.centered}>
          {translate(label)}
        </Heading>
        <Text style={[styles.tip, !isLow && styles.centered]}>{translate(tip)}</Text>
      </View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    guide: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
    low: { flexDirection: 'row', gap: spacing.md },
    lowTexts: { flex: 1 },
    centered: { textAlign: 'center' },
    tip: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
