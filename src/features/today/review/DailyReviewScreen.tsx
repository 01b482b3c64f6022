import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { activeLanguage } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import type { DailySuggestion } from '../../../lib/suggestions/suggestion';
import type { TodayRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Text } from '../../../ui/text/Text';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { useDailyReview } from '../../suggestions/useDailyReview';
import { ReviewStep } from './ReviewStep';
import { ReviewSummary } from './ReviewSummary';
import { useReviewStyles } from './reviewStyles';
import { useReview } from './useReview';

type DailyReviewScreenProps = NativeStackScreenProps<TodayRoutes, 'DailyReview'>;

/** Goes through the day's ideas one by one. Another day has its own, and so has another language. */
export function DailyReviewScreen({ navigation }: DailyReviewScreenProps) {
  const translate = useTranslate();
  const today = useLocalDate();
  const occasion = `${today} ${activeLanguage()}`;
  const { ready, suggestions } = useDailyReview();
  const [taken, setTaken] = useState<{ on: string; ideas: DailySuggestion[] }>();
  // Each answer takes an idea from the list of the day, but not from the one that is gone through.
  if (ready && taken?.on !== occasion) setTaken({ on: occasion, ideas: suggestions });
  const title = translate('ui.today.dailyReview.title');
  if (taken?.on !== occasion) {
    return (
      <ScreenContainer title={title}>
        <PageSpinner belowHeader />
      </ScreenContainer>
    );
  }
  return (
    <ScreenContainer title={title} onBack={navigation.goBack}>
      {taken.ideas.length ? (
        <Review key={occasion} today={today} ideas={taken.ideas} onBack={navigation.goBack} />
      ) : (
        <NothingToReview onBack={navigation.goBack} />
      )}
    </ScreenContainer>
  );
}

function NothingToReview({ onBack }: { onBack: () => void }) {
  const styles = useReviewStyles();
  const translate = useTranslate();
  return (
    <>
      <Text style={styles.text}>{translate('ui.today.dailyReview.nothingToReview')}</Text>
      <Button label={translate('ui.today.dailyReview.backToToday')} onPress={onBack} />
    </>
  );
}

type ReviewProps = { today: string; ideas: DailySuggestion[]; onBack: () => void };

function Review({ today, ideas, onBack }: ReviewProps) {
  const { step, outcomes, saving, answer } = useReview(today);
  const idea = ideas[step];
  if (!idea) return <ReviewSummary ideas={ideas} outcomes={outcomes} onBack={onBack} />;
  return (
    <ReviewStep
      idea={idea}
      number={step + 1}
      total={ideas.length}
      saving={saving}
      onAnswer={(outcome) => answer({ idea, outcome })}
    />
  );
}
