import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { type ProgressInsights, progressInsightsQuery } from '../../../api/progress/progress';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { TextLink } from '../../../ui/buttons/TextLink';
import { LearnMoreLink } from '../../../ui/learnMore/LearnMoreLink';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { useDailyReview } from '../../suggestions/useDailyReview';
import { useProgressNavigation } from '../progressNavigation';
import { GoalInsight } from './GoalInsight';
import { LightWeekCard } from './LightWeekCard';
import { PlainInsight } from './PlainInsight';

/** What the member's own logs show, where they show enough. */
export function ProgressInsightsScreen() {
  const translate = useTranslate();
  const { goBack } = useProgressNavigation();
  const answer = useQuery(progressInsightsQuery());
  const failed = shouldShowError(answer);
  return (
    <ScreenContainer
      title={translate('ui.progress.progressInsights.title', { brand: BRAND_NAME })}
      subtitle={translate('ui.progress.progressInsights.subtitle')}
      onBack={goBack}
    >
      {failed ? (
        <ErrorState message={translate('ui.progress.progressInsights.loadError')} onRetry={answer.refetch} />
      ) : answer.data ? (
        <Insights {...answer.data} />
      ) : (
        <SkeletonCard lines={4} />
      )}
    </ScreenContainer>
  );
}

function Insights({ cards, disclaimer }: ProgressInsights) {
  const styles = useStyles();
  const translate = useTranslate();
  const { navigate } = useProgressNavigation();
  const { suggestions } = useDailyReview();
  const lightWeek = suggestions.find(({ kind }) => kind === 'light_week');
  return (
    <>
      {cards.map((card) =>
        card.kind === 'goal' ? (
          <GoalInsight key={card.id} card={card} />
        ) : (
          <PlainInsight key={card.id} card={card} />
        ),
      )}
      {cards.length === 0 && (
        <EmptyState
          title={translate('ui.progress.progressInsights.emptyTitle')}
          subtitle={translate('ui.progress.progressInsights.emptySubtitle')}
        />
      )}
      {lightWeek && <LightWeekCard key={lightWeek.key} suggestion={lightWeek} />}
      <View style={styles.link}>
        <TextLink
          role="link"
          label={translate('ui.progress.progressInsights.decisionHistoryLink')}
          onPress={() => navigate('DecisionHistory')}
        />
      </View>
      <Text style={styles.disclaimer}>{disclaimer}</Text>
      <View style={styles.link}>
        <LearnMoreLink topic="insights" />
      </View>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    link: { alignItems: 'flex-start' },
    disclaimer: { ...typography.meta, color: colors.textMuted },
  }),
);
