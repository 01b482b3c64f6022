import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { type Healthspan, healthspanQuery } from '../../../api/progress/healthspan';
import { useTranslate } from '../../../i18n/useTranslate';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { usePullToRefresh } from '../../../ui/screen/usePullToRefresh';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { AgeTiles } from './AgeTiles';
import { EstimatesStopped } from './EstimatesStopped';
import { FitnessCard } from './estimates/FitnessCard';
import { HeartAgeCard } from './estimates/HeartAgeCard';
import { placeOfAdvice } from './estimates/placeOfAdvice';
import { RiskCard } from './estimates/RiskCard';
import { ReadingsAndTrends } from './ReadingsAndTrends';

/** How old fitness and heart look, and what each estimate rests on or still lacks. */
export function HealthspanScreen() {
  const styles = useStyles();
  const translate = useTranslate();
  const { goBack } = useNavigation();
  const answer = useQuery(healthspanQuery());
  const { data, refetch } = answer;
  const refresh = usePullToRefresh([answer]);
  const failed = shouldShowError(answer);
  return (
    <ScreenContainer
      title={translate('ui.progress.healthspan.title')}
      subtitle={translate('ui.progress.healthspan.subtitle')}
      onBack={goBack}
      {...(data && !failed && refresh)}
    >
      {failed ? (
        <ErrorState message={translate('ui.progress.healthspan.loadError')} onRetry={refetch} />
      ) : data ? (
        <>
          <AgeTiles age={data.age} fitness={data.fitness} heart={data.heart} />
          {data.fitness.status === 'consent_withdrawn' ? <EstimatesStopped /> : <Estimates {...data} />}
          <SectionHeader title={translate('ui.progress.healthspan.readingsAndTrends')} />
          <ReadingsAndTrends />
          <Text style={styles.sources}>{translate('ui.progress.healthspan.sourcesFootnote')}</Text>
        </>
      ) : (
        <SkeletonCard lines={5} />
      )}
    </ScreenContainer>
  );
}

function Estimates({ age, sex, fitness, heart, risk }: Healthspan) {
  const translate = useTranslate();
  const advice = placeOfAdvice({ age, heart, risk });
  return (
    <>
      <SectionHeader title={translate('ui.progress.healthspan.fitnessAge')} />
      <FitnessCard fitness={fitness} sex={sex} />
      <SectionHeader title={translate('ui.progress.healthspan.riskTitle')} />
      <RiskCard risk={risk} sex={sex} hasAdvice={advice === 'risk'} />
      <SectionHeader title={translate('ui.progress.healthspan.heartAge')} />
      <HeartAgeCard heart={heart} sex={sex} hasAdvice={advice === 'heart'} />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ sources: { ...typography.meta, color: colors.textMuted } }),
);
