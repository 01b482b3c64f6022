import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { BRAND_NAME } from '../../lib/brand';
import { Text } from '../text/Text';
import { fonts, radius, spacing, themed } from '../theme/theme';

export type StepProgressBarProps = {
  step: number;
  total: number;
  /** Replaces "Step 3 of 8". */
  caption?: string;
  /** From 0 to 1; replaces step/total. */
  progress?: number;
  showBrand?: boolean;
};

export function StepProgressBar({
  step,
  total,
  caption,
  progress = step / total,
  showBrand = true,
}: StepProgressBarProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const text = caption ?? translate('ui.components.stepProgressBar.stepOf', { step, total });
  const width = `${Math.min(1, Math.max(0, progress)) * 100}%` as const;
  return (
    <View style={styles.bar}>
      <View
        accessible
        role="progressbar"
        aria-label={text}
        aria-valuemin={0}
        aria-valuemax={total}
        aria-valuenow={step}
        style={styles.track}
      >
        <View style={[styles.fill, { width }]} />
      </View>
      <View style={styles.line}>
        {/* Screen readers hear it as the name of the bar. */}
        <Text aria-hidden style={[styles.text, styles.caption]}>
          {text}
        </Text>
        {showBrand && <Text style={styles.text}>{BRAND_NAME}</Text>}
      </View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    bar: { gap: spacing.sm },
    track: { height: 3, borderRadius: radius.pill, overflow: 'hidden', backgroundColor: colors.border },
    fill: { height: '100%', borderRadius: radius.pill, backgroundColor: colors.accent },
    line: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.sm },
    text: { fontFamily: fonts.bodySemi, fontSize: 13, lineHeight: 18 },
    caption: { flexShrink: 1, color: colors.accentText },
  }),
);
