import { useTranslate } from '../../../i18n/useTranslate';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { AdviceCard } from './AdviceCard';
import { RecentTrainingCard } from './RecentTrainingCard';
import { WeightTrendCard } from './WeightTrendCard';

/** What the member did lately, and whether the plan still fits. */
export function ProgressReviewScreen() {
  const translate = useTranslate();
  return (
    <ScreenContainer
      title={translate('progress.review.title')}
      subtitle={translate('progress.review.subtitle')}
    >
      <RecentTrainingCard />
      <WeightTrendCard />
      <AdviceCard />
    </ScreenContainer>
  );
}
