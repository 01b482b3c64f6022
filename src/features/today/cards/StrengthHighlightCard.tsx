import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { type ProgressInsights, progressInsightsQuery } from '../../../api/progress/progress';
import { useTranslate } from '../../../i18n/useTranslate';
import { openInTab } from '../../../navigation/openInTab';
import { clock } from '../../../platform/clock';
import { TextLink } from '../../../ui/buttons/TextLink';
import { ActionCard } from '../../../ui/cards/ActionCard';
import { spacing, useTheme } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { useKeptText } from './useKeptText';

const SEEN = 'today.progress.seen';
const MAX_AGE_MS = 7 * 24 * 3_600_000;

/** The member's newest gain in strength, for a week. `id` is another one as soon as more is lifted. */
const strengthUpdate = (insights: ProgressInsights | undefined, now: Date) => {
  const update = insights?.cards.find(({ kind }) => kind === 'strength')?.strength;
  if (!update || now.getTime() - Date.parse(update.lastAt) > MAX_AGE_MS) return null;
  return { ...update, id: `${update.exerciseName}:${update.toKg}` };
};

/** Tells once of a gain in strength. */
export function StrengthHighlightCard() {
  const { colors } = useTheme();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const { wt, wtUnit } = useMeasureUnits();
  const [seen, keepSeen] = useKeptText(SEEN);
  const { data: insights } = useQuery({ ...progressInsightsQuery(), staleTime: 300_000 });
  const update = strengthUpdate(insights, clock.now());
  if (!update || seen === undefined || seen === update.id) return null;
  const { id, exerciseName, fromKg, toKg, improvements, weeks } = update;
  return (
    <ActionCard
      eyebrow={translate('ui.today.today.progressEyebrow')}
      eyebrowColor={colors.successText}
      title={translate('ui.today.today.strengthHeadline', {
        exercise: exerciseName,
        from: wt(fromKg),
        to: wt(toKg),
        unit: wtUnit,
      })}
      text={translate('ui.today.today.strengthBody', { improvements, count: weeks })}
    >
      <View style={styles.links}>
        <TextLink
          label={translate('ui.today.today.gotIt')}
          spokenLabel={translate('ui.today.today.gotItA11y')}
          onPress={() => keepSeen(id)}
        />
        <TextLink
          label={translate('ui.today.today.insightsLink')}
          onPress={() => dispatch(openInTab('More', 'ProgressSection', { screen: 'ProgressInsights' }))}
        />
      </View>
    </ActionCard>
  );
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.lg, rowGap: spacing.md },
});
