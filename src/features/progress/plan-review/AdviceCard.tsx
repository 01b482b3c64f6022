import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { isManagedByCoach, planCoach } from '../../../api/coaching/coachPlan';
import { currentPlanQuery } from '../../../api/training/plans';
import { currentRecommendationQuery } from '../../../api/training/recommendations';
import { useTranslate } from '../../../i18n/useTranslate';
import { openInTab } from '../../../navigation/openInTab';
import { Button } from '../../../ui/buttons/Button';
import { EarlyTapGuard } from '../../../ui/buttons/EarlyTapGuard';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { Text } from '../../../ui/text/Text';
import { CoachNotice } from '../../coaching/coached-plan/CoachNotice';
import { useProgressNavigation } from '../progressNavigation';
import { FactCard, useFactStyles } from './FactCard';
import { adviceOf } from './reviewFacts';
import { useCheckPlan } from './useCheckPlan';

/** What the plan advises at present, or the way to ask for it. */
export function AdviceCard() {
  const styles = useFactStyles();
  const translate = useTranslate();
  const { navigate } = useProgressNavigation();
  const { dispatch, isFocused } = useNavigation();
  const planAnswer = useQuery(currentPlanQuery());
  const answer = useQuery(currentRecommendationQuery());
  const [outcome, setOutcome] = useState<'sent' | 'blocked'>();
  const plan = planAnswer.data;
  const recommendation = answer.data;
  const isCoached = outcome !== undefined || planCoach(plan).managed || isManagedByCoach(recommendation);
  const { check, isChecking } = useCheckPlan({
    onChecked: (checked) => {
      if (isCoached || isManagedByCoach(checked)) setOutcome('sent');
      else if (isFocused()) navigate('WhyThisChanged', { recommendation: checked });
    },
    onBlocked: () => setOutcome('blocked'),
  });
  const hasPlan = plan?.status === 'generated';
  // Without a recommendation the card speaks of the plan, and has to know whether there is one.
  const needed = recommendation === null && plan === undefined ? planAnswer : answer;

  return (
    <FactCard icon="sparkles" title={translate('progress.review.yourRecommendation')}>
      {shouldShowError(needed) ? (
        <ErrorState message={translate('progress.review.error')} onRetry={needed.refetch} />
      ) : needed.data === undefined ? (
        <PageSpinner />
      ) : recommendation ? (
        <>
          <Text style={styles.strong}>{adviceOf(recommendation)}</Text>
          <Text numberOfLines={2} style={styles.quiet}>
            {recommendation.rationale}
          </Text>
          {isCoached && (
            <CoachNotice
              text={translate(outcome === 'sent' ? 'coachPlan.reviewSent' : 'coachPlan.reviewsForYou')}
            />
          )}
          <EarlyTapGuard>
            <Button
              variant="secondary"
              label={translate('progress.review.whyThisChanged')}
              onPress={() => navigate('WhyThisChanged', { recommendation })}
            />
          </EarlyTapGuard>
        </>
      ) : (
        <>
          <Text style={styles.quiet}>
            {translate(
              hasPlan
                ? 'ui.progress.progressReview.checkPrompt'
                : 'ui.progress.progressReview.generatePlanFirst',
            )}
          </Text>
          {isCoached && <CoachNotice text={translate('coachPlan.reviewsForYou')} />}
          {!hasPlan && !isCoached && (
            <Button
              label={translate('ui.train.train.browsePrograms')}
              onPress={() => dispatch(openInTab('Train', 'ProgramsMarketplace'))}
            />
          )}
          {hasPlan && outcome !== 'blocked' && (
            <Button
              label={translate(isCoached ? 'coachPlan.askForReview' : 'progress.review.check')}
              loading={isChecking}
              onPress={check}
            />
          )}
        </>
      )}
    </FactCard>
  );
}
