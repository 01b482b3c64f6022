import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { ProgressRing } from '../../../ui/charts/ProgressRing';
import { ProgressBar } from '../../../ui/recover/ProgressBar';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';

const SHARE = 0.75;

/** A picture of the app in the present colours, silent but for its name: nothing in it is the member's. */
export function ThemePreview() {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View accessible role="img" aria-label={translate('ui.more.appearance.previewA11y')}>
      <Card aria-hidden style={styles.card}>
        <View style={styles.row}>
          <View style={styles.texts}>
            <Text style={styles.title}>{translate('ui.more.appearance.sampleWorkout')}</Text>
            <Text style={styles.note}>{translate('ui.more.appearance.sampleNote')}</Text>
          </View>
          <View style={styles.mark} />
        </View>
        <View style={styles.row}>
          <ProgressRing progress={SHARE} size={72} strokeWidth={8}>
            <Text maxFontSizeMultiplier={1} style={styles.share}>
              75%
            </Text>
          </ProgressRing>
          <View style={styles.texts}>
            <Text style={styles.figure}>3.2</Text>
            <ProgressBar progress={SHARE} />
          </View>
        </View>
        <View style={styles.button}>
          <Text style={styles.buttonLabel}>{translate('ui.more.appearance.sampleCta')}</Text>
        </View>
      </Card>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md, pointerEvents: 'none' },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    texts: { flex: 1, gap: spacing.xs },
    title: { ...typography.h3, color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textSecondary },
    mark: { width: 32, height: 6, borderRadius: radius.pill, backgroundColor: colors.accent },
    share: { fontFamily: fonts.bodyBold, color: colors.textPrimary },
    figure: { ...typography.metricLarge, fontSize: 28, lineHeight: 34, color: colors.textPrimary },
    button: {
      minHeight: touch.min,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.accent,
    },
    buttonLabel: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.textOnAccent },
  }),
);
