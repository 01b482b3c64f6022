import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { BottomSheet } from '../dialogs/BottomSheet';
import { useLastNonNull } from '../dialogs/useLastNonNull';
import { Text } from '../text/Text';
import { fonts, radius, spacing, themed, typography } from '../theme/theme';
import { LEARN_MORE, type LearnMoreTopic } from './learnMore';

type LearnMoreSheetProps = {
  /** The sheet is open as long as there is one. */
  topic: LearnMoreTopic | null;
  onClose: () => void;
};

/** Explains how the app works out what it shows. */
export function LearnMoreSheet({ topic, onClose }: LearnMoreSheetProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const shown = useLastNonNull(topic);
  const content = shown && LEARN_MORE[shown](translate);
  return (
    <BottomSheet
      visible={topic !== null}
      title={content?.title ?? ''}
      closeIcon
      gap={14}
      paddingX={20}
      onClose={onClose}
    >
      {content && (
        <>
          <Text style={styles.description}>{content.description}</Text>
          <View style={styles.facts}>
            {content.facts.map(({ label, value }, index) => (
              <View key={label} style={[styles.fact, index > 0 && styles.divided]}>
                <Text style={styles.label}>{label}</Text>
                <Text style={styles.value}>{value}</Text>
              </View>
            ))}
          </View>
          {content.calculation && (
            <View style={styles.calculation}>
              <Text style={styles.calculationLabel}>{content.calculation.label}</Text>
              <Text style={styles.calculationText}>{content.calculation.text}</Text>
            </View>
          )}
          {content.note && <Text style={styles.note}>{content.note}</Text>}
        </>
      )}
    </BottomSheet>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    description: { ...typography.body, fontSize: 14, lineHeight: 20, color: colors.textSecondary },
    facts: { borderRadius: radius.md, overflow: 'hidden' },
    fact: { flexDirection: 'row', gap: 12, paddingVertical: 10 },
    divided: { borderTopWidth: 1, borderTopColor: colors.border },
    label: { width: 120, fontSize: 13, lineHeight: 18, color: colors.textSecondary },
    value: { flex: 1, fontFamily: fonts.bodySemi, fontSize: 13, lineHeight: 18, color: colors.textPrimary },
    calculation: {
      gap: spacing.xs,
      padding: spacing.md,
      borderRadius: radius.md,
      backgroundColor: colors.surfaceRaised,
    },
    calculationLabel: {
      fontFamily: fonts.bodySemi,
      fontSize: 12,
      letterSpacing: 0.6,
      textTransform: 'uppercase',
      color: colors.textSecondary,
    },
    calculationText: { fontSize: 14, lineHeight: 20, color: colors.textPrimary },
    note: { ...typography.meta, lineHeight: 18, color: colors.textMuted },
  }),
);
