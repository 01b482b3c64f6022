import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';

/** How an exercise is done well, step by step. */
export function FormGuide({ steps }: { steps: readonly string[] }) {
  const styles = useStyles();
  const translate = useTranslate();
  if (steps.length === 0) {
    return <Text style={styles.none}>{translate('ui.train.exerciseDetail.noFormGuide')}</Text>;
  }
  return (
    <View style={styles.guide}>
      <Heading>{translate('ui.train.exerciseDetail.formGuideTitle')}</Heading>
      {steps.map((step, index) => (
        <View key={step} style={styles.step}>
          <View style={styles.circle}>
            <Text style={styles.number}>{index + 1}</Text>
          </View>
          <Text style={styles.text}>{step}</Text>
        </View>
      ))}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    guide: { gap: 12 },
    step: { flexDirection: 'row', gap: 12 },
    circle: {
      minWidth: 28,
      minHeight: 28,
      alignSelf: 'flex-start',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 999,
      backgroundColor: colors.accent,
    },
    number: { fontFamily: fonts.bodyBold, fontSize: 14, color: colors.textOnAccent },
    text: { ...typography.bodySmall, flex: 1, paddingTop: spacing.xs, color: colors.textPrimary },
    none: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
