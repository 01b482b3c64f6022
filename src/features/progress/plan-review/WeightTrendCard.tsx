import { View } from 'react-native';
import { type ProgressOverview, progressOverviewQuery } from '../../../api/progress/progress';
import { useTranslate } from '../../../i18n/useTranslate';
import { QueryView } from '../../../ui/screen/QueryView';
import { Text } from '../../../ui/text/Text';
import { FactCard, useFactStyles } from './FactCard';
import { signedChange, weightTrend } from './reviewFacts';

export function WeightTrendCard() {
  const translate = useTranslate();
  return (
    <FactCard icon="trending-up" title={translate('progress.weightTrend')}>
      <QueryView query={progressOverviewQuery()}>
        {({ weightHistory }) => <LatestWeight weightHistory={weightHistory} />}
      </QueryView>
    </FactCard>
  );
}

function LatestWeight({ weightHistory }: Pick<ProgressOverview, 'weightHistory'>) {
  const styles = useFactStyles();
  const translate = useTranslate();
  const trend = weightTrend(weightHistory);
  if (!trend) return <Text style={styles.quiet}>{translate('progress.review.noWeighIns')}</Text>;
  return (
    <View style={styles.row}>
      <Text style={styles.strong}>{`${trend.kg} kg`}</Text>
      <Text style={[styles.quiet, !trend.change && styles.unchanged]}>
        {trend.change === null
          ? translate('progress.review.oneWeighIn')
          : translate('ui.progress.progressReview.sinceLastWeighIn', { delta: signedChange(trend.change) })}
      </Text>
    </View>
  );
}
