import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { progressOverviewQuery } from '../../../api/progress/progress';
import { useTranslate } from '../../../i18n/useTranslate';
import { Text } from '../../../ui/text/Text';
import { FactCard, useFactStyles } from './FactCard';
import { signedChange, weightTrend } from './reviewFacts';

export function WeightTrendCard() {
  const styles = useFactStyles();
  const translate = useTranslate();
  const { data } = useQuery(progressOverviewQuery());
  const trend = weightTrend(data?.weightHistory ?? []);
  return (
    <FactCard icon="trending-up" title={translate('progress.weightTrend')}>
      {trend ? (
        <View style={styles.row}>
          <Text style={styles.strong}>{`${trend.kg} kg`}</Text>
          <Text style={styles.quiet}>
            {trend.change === null
              ? translate('progress.review.oneWeighIn')
              : translate('ui.progress.progressReview.sinceLastWeighIn', {
                  delta: signedChange(trend.change),
                })}
          </Text>
        </View>
      ) : (
        <Text style={styles.quiet}>{translate('progress.review.noWeighIns')}</Text>
      )}
    </FactCard>
  );
}
