import { StyleSheet, View } from 'react-native';
import type { TrainingAnalytics } from '../../../../api/training/analytics';
import { useTranslate } from '../../../../i18n/useTranslate';
import { TextLink } from '../../../../ui/buttons/TextLink';
import { Card } from '../../../../ui/cards/Card';
import { Pill } from '../../../../ui/cards/Pill';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../../ui/theme/theme';

type WeeklyConsistencyProps = {
  consistency: TrainingAnalytics['consistency'];
  onOpenPreferences: () => void;
};

export function WeeklyConsistency({ consistency, onOpenPreferences }: WeeklyConsistencyProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { percent, completedThisWeek: completed, plannedPerWeek: planned } = consistency;
  return (
    <View style={styles.section}>
      <Heading>{translate('ui.train.trainingAnalytics.consistencyHeading')}</Heading>
      {percent === null ? (
        <Card style={styles.card}>
          <Text style={styles.figure}>-</Text>
          <Text style={styles.text}>
            {translate('ui.train.trainingAnalytics.noPlan', { count: completed })}
          </Text>
          <View style={styles.link}>
            <TextLink
              label={translate('ui.train.trainingAnalytics.openPreferences')}
              onPress={onOpenPreferences}
            />
          </View>
        </Card>
      ) : (
        <Card style={styles.card}>
          <View style={styles.row}>
            <Text style={[styles.figure, styles.percent]}>{`${percent}%`}</Text>
            <Pill
              tone="success"
              label={translate('ui.train.trainingAnalytics.consistencyBadge', { completed, planned })}
            />
          </View>
          <Text style={styles.text}>
            {translate('ui.train.trainingAnalytics.consistencyBody', { completed, planned })}
          </Text>
        </Card>
      )}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    section: { gap: spacing.sm },
    card: { gap: spacing.sm },
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      columnGap: spacing.md,
      rowGap: spacing.xs,
    },
    figure: { fontFamily: fonts.displayBold, fontSize: 32, lineHeight: 40, color: colors.textPrimary },
    percent: { color: colors.successText },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    link: { alignSelf: 'flex-start', paddingTop: spacing.xs },
  }),
);
