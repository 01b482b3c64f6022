import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { DailySuggestion } from '../../../lib/suggestions/suggestion';
import { openInTab } from '../../../navigation/openInTab';
import { Button } from '../../../ui/buttons/Button';
import { EarlyTapGuard } from '../../../ui/buttons/EarlyTapGuard';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { useTheme } from '../../../ui/theme/theme';
import { LIGHTER_ROUTINE_ID } from '../../suggestions/lighterRoutine';
import { useReviewStyles } from './reviewStyles';
import type { Outcomes } from './useReview';

type ReviewSummaryProps = { ideas: DailySuggestion[]; outcomes: Outcomes; onBack: () => void };

/** What the member has said, and the lighter routine for whoever chose it. */
export function ReviewSummary({ ideas, outcomes, onBack }: ReviewSummaryProps) {
  const { colors } = useTheme();
  const styles = useReviewStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  // What a coach decides counts as neither.
  const count = (outcome: string) => Object.values(outcomes).filter((each) => each === outcome).length;
  const total = ideas.length;
  const isLighterToday = ideas.some(({ key, kind }) => kind === 'lighter_day' && outcomes[key] === 'used');
  return (
    <>
      <Pill tone="success" label={translate('ui.today.dailyReview.doneReviewed', { done: total, total })} />
      <Heading size="h1">{translate('ui.today.dailyReview.allSet')}</Heading>
      <Text style={styles.text}>
        {translate('ui.today.dailyReview.usedSkipped', { used: count('used'), skipped: count('skipped') })}
      </Text>
      <Card style={styles.rows}>
        <Heading level={3}>{translate('ui.today.dailyReview.todaysReview')}</Heading>
        {ideas.map(({ key, title }) => (
          <View key={key} style={styles.row}>
            <Text style={styles.label}>
              {outcomes[key] === 'used'
                ? translate('ui.today.dailyReview.used')
                : translate('ui.today.dailyReview.skipped')}
            </Text>
            <Text style={[styles.value, { color: colors.accentText }]}>{title}</Text>
          </View>
        ))}
      </Card>
      <Text style={styles.note}>{translate('ui.today.dailyReview.nextReviewNote')}</Text>
      <EarlyTapGuard style={styles.buttons}>
        <View style={styles.link}>
          <TextLink
            role="link"
            label={translate('ui.today.dailyReview.savedInHistory')}
            onPress={() => dispatch(openInTab('More', 'ProgressSection', { screen: 'DecisionHistory' }))}
          />
        </View>
        {isLighterToday && (
          <Button
            label={translate('ui.today.dailyReview.startGentleMobility')}
            onPress={() => dispatch(openInTab('Recover', 'GuidedSession', { routineId: LIGHTER_ROUTINE_ID }))}
          />
        )}
        <Button
          variant={isLighterToday ? 'secondary' : 'primary'}
          label={translate('ui.today.dailyReview.backToToday')}
          onPress={onBack}
        />
      </EarlyTapGuard>
    </>
  );
}
