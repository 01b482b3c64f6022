import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { Eyebrow } from '../../../../ui/cards/Eyebrow';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { isLow, type MonthStats } from './historyMonth';

type HistoryRecommendationProps = { stats: MonthStats; onOpenAnalytics: () => void };

export function HistoryRecommendation({ stats, onOpenAnalytics }: HistoryRecommendationProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { workouts, consistency } = stats;
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Icon name="sparkles" size={18} color={colors.aiText} />
        <Eyebrow color={colors.aiText}>{translate('ui.train.workoutHistory.recommendationEyebrow')}</Eyebrow>
      </View>
      <Text style={styles.text}>
        {isLow(consistency)
          ? translate('ui.train.workoutHistory.recommendationLow', { workouts, percent: consistency })
          : translate('ui.train.workoutHistory.recommendationOk', { count: workouts })}
      </Text>
      <Button
        size="compact"
        variant="secondary"
        label={translate('ui.train.workoutHistory.viewAnalytics')}
        onPress={onOpenAnalytics}
        style={styles.button}
      />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      gap: spacing.sm + spacing.xs,
      padding: spacing.md,
      borderWidth: 1,
      borderRadius: radius.card,
      borderColor: colors.aiBorder,
      backgroundColor: colors.aiSurface,
    },
    head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    text: { ...typography.bodySmall, color: colors.textPrimary },
    button: { alignSelf: 'flex-start' },
  }),
);
