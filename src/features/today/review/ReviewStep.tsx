import { View } from 'react-native';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import type { DailySuggestion, SuggestionKind } from '../../../lib/suggestions/suggestion';
import { Button } from '../../../ui/buttons/Button';
import { EarlyTapGuard } from '../../../ui/buttons/EarlyTapGuard';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { useReviewStyles } from './reviewStyles';
import type { Outcome } from './useReview';

/** What a yes and a no lead to. */
const NOTES: Record<SuggestionKind, TextKey> = {
  lighter_day: 'ui.today.dailyReview.defaultNote',
  light_week: 'ui.today.dailyReview.lightWeekNote',
  switch_program: 'ui.today.dailyReview.switchNote',
};

type ReviewStepProps = {
  idea: DailySuggestion;
  number: number;
  total: number;
  /** The answer that is being saved. */
  saving: Outcome | null;
  onAnswer: (outcome: Outcome) => void;
};

export function ReviewStep({ idea, number, total, saving, onAnswer }: ReviewStepProps) {
  const styles = useReviewStyles();
  const translate = useTranslate();
  const { key, kind, title, why, details } = idea;
  const button = (outcome: Outcome) => ({
    loading: saving === outcome,
    disabled: saving !== null && saving !== outcome,
    onPress: () => onAnswer(outcome),
  });
  return (
    <>
      <Pill tone="success" label={translate('ui.today.dailyReview.stepOf', { step: number, total })} />
      <Heading size="h1">{translate('ui.today.dailyReview.suggestionTitle', { title })}</Heading>
      <Text style={styles.text}>{translate('ui.today.dailyReview.why', { why })}</Text>
      <Card style={styles.rows}>
        {details.map(({ label, value }) => (
          <View key={label} style={styles.row}>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        ))}
      </Card>
      <Text style={styles.note}>{translate(NOTES[kind])}</Text>
      {/* The next idea comes up under the finger that has answered this one. */}
      <EarlyTapGuard subject={key} style={styles.buttons}>
        <Button label={translate('ui.today.dailyReview.useIt')} {...button('used')} />
        <Button variant="secondary" label={translate('ui.today.dailyReview.skip')} {...button('skipped')} />
      </EarlyTapGuard>
    </>
  );
}
