import { StyleSheet, View } from 'react-native';
import type { TrainingAnalytics } from '../../../../api/training/analytics';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Eyebrow } from '../../../../ui/cards/Eyebrow';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';

type Acwr = TrainingAnalytics['acwr'];

const STATUS_KEYS: Record<NonNullable<Acwr>['status'], TextKey> = {
  low: 'ui.train.trainingAnalytics.acwrLow',
  optimal: 'ui.train.trainingAnalytics.acwrOptimal',
  high: 'ui.train.trainingAnalytics.acwrHigh',
};

/** Whether last week was more than the member is used to. */
export function LoadBalance({ acwr }: { acwr: Acwr }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Icon name="sparkles" size={18} color={colors.aiText} />
        <Eyebrow color={colors.aiText}>
          {translate('ui.train.trainingAnalytics.recommendationEyebrow')}
        </Eyebrow>
      </View>
      <Text style={styles.text}>
        {translate(acwr ? STATUS_KEYS[acwr.status] : 'ui.train.trainingAnalytics.acwrMissing')}
      </Text>
      {acwr && <Text style={styles.note}>{translate('ui.train.trainingAnalytics.acwrNote')}</Text>}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      gap: spacing.sm,
      padding: spacing.md,
      borderWidth: 1,
      borderRadius: radius.card,
      borderColor: colors.aiBorder,
      backgroundColor: colors.aiSurface,
    },
    head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    text: { ...typography.bodySmall, color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
