import { StyleSheet, View } from 'react-native';
import type { TrainingAnalytics } from '../../../../api/training/analytics';
import { useTranslate } from '../../../../i18n/useTranslate';
import { exerciseWord } from '../../../../lib/training/exerciseWords';
import { Card } from '../../../../ui/cards/Card';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../../ui/theme/theme';

export function MuscleShares({ shares }: { shares: TrainingAnalytics['muscleDistribution'] }) {
  const styles = useStyles();
  const translate = useTranslate();
  const largest = Math.max(1, ...shares.map(({ percent }) => percent));
  return (
    <View style={styles.section}>
      <Heading>{translate('ui.train.trainingAnalytics.muscleHeading')}</Heading>
      <Card style={styles.card}>
        {shares.length === 0 ? (
          <Text style={styles.text}>{translate('ui.train.trainingAnalytics.noSets')}</Text>
        ) : (
          <>
            {shares.map(({ muscleGroup, percent }) => (
              <View key={muscleGroup} style={styles.share}>
                <View style={styles.line}>
                  <Text style={styles.name}>{exerciseWord(muscleGroup)}</Text>
                  <Text style={styles.percent}>{`${Math.round(percent)}%`}</Text>
                </View>
                <View style={styles.track}>
                  <View style={[styles.bar, { width: `${(percent / largest) * 100}%` }]} />
                </View>
              </View>
            ))}
            <Text style={styles.text}>{translate('ui.train.trainingAnalytics.muscleNote')}</Text>
          </>
        )}
      </Card>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    section: { gap: spacing.sm },
    card: { gap: 12 },
    share: { gap: 6 },
    line: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.sm },
    name: { ...typography.label, flexShrink: 1, color: colors.textPrimary },
    percent: { fontFamily: fonts.bodySemi, fontVariant: ['tabular-nums'], color: colors.textSecondary },
    track: { height: 4, borderRadius: 2, backgroundColor: colors.surfaceHigh },
    bar: { height: 4, borderRadius: 2, backgroundColor: colors.accent },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
