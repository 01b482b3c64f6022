import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { FittedText } from '../../../ui/text/FittedText';
import { spacing, themed, typography } from '../../../ui/theme/theme';

const STEPS = ['stepRequested', 'stepAccepted', 'stepPay', 'stepBooked'] as const;

/** How far a request has come on its way to a session. */
export function RequestStepBar({ step }: { step: number }) {
  const styles = useStyles();
  const translate = useTranslate();
  const labels = STEPS.map((key) => translate(`ui.components.guidanceParts.${key}`));
  const spokenStep = Math.max(step, 1);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={translate('ui.components.guidanceParts.stepA11y', {
        step: spokenStep,
        label: labels[spokenStep - 1]!,
      })}
      aria-valuemin={0}
      aria-valuemax={STEPS.length}
      aria-valuenow={step}
      style={styles.steps}
    >
      {labels.map((label, index) => (
        <View key={label} style={styles.step}>
          <View style={[styles.bar, index < step && styles.filled]} />
          <FittedText style={styles.label}>{label}</FittedText>
        </View>
      ))}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    steps: { flexDirection: 'row', gap: spacing.sm },
    step: { flex: 1, gap: spacing.xs },
    bar: { height: 4, borderRadius: 2, backgroundColor: colors.surfaceHigh },
    filled: { backgroundColor: colors.accent },
    label: { ...typography.meta, fontSize: 12, lineHeight: 16, color: colors.textSecondary },
  }),
);
