import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TodayRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { ActionCard } from '../../../ui/cards/ActionCard';
import { useDailyReview } from '../../suggestions/useDailyReview';

/** Asks whether the member wants to look at the day's ideas. */
export function DailyReviewPromptCard() {
  const translate = useTranslate();
  const { navigate } = useNavigation<NativeStackNavigationProp<TodayRoutes>>();
  const { suggestions } = useDailyReview();
  if (!suggestions.length) return null;
  const titles = suggestions.map(({ title }) => title).join(' · ');
  return (
    <ActionCard
      eyebrow={translate('ui.today.today.dailyReviewEyebrow')}
      title={translate('ui.today.today.suggestionsForToday', { count: suggestions.length })}
      text={translate('ui.today.today.suggestionsSummary', { titles })}
      aside={
        <Button
          size="compact"
          label={translate('ui.today.today.reviewOneMin')}
          onPress={() => navigate('DailyReview')}
        />
      }
    />
  );
}
