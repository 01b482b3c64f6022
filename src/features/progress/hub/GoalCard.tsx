import { StyleSheet, View } from 'react-native';
import type { HiddenWay, ProgressOverview } from '../../../api/progress/progress';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { ProgressRing } from '../../../ui/charts/ProgressRing';
import { FittedText } from '../../../ui/text/FittedText';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { useProgressNavigation } from '../progressNavigation';
import { goalParagraph, progressHeadline } from './goalTexts';

const WHY_HIDDEN = {
  targetIsLow: 'ui.more.progressOverview.goalTooLow',
  couldHarm: 'ui.more.progressOverview.askDoctorFirst',
  consentWithdrawn: 'ui.more.progressOverview.wayStopped',
} satisfies Record<HiddenWay, TextKey>;

/** How far the member has come towards their goal weight, or what it takes to know that. */
export function GoalCard({ goal }: Pick<ProgressOverview, 'goal'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const units = useMeasureUnits();
  const { navigate } = useProgressNavigation();
  if (!goal) {
    return (
      <Card style={styles.card}>
        <Text style={styles.text}>{translate('ui.more.progressOverview.logWeightToStart')}</Text>
        <Button
          size="compact"
          label={translate('ui.more.progressOverview.logWeight')}
          onPress={() => navigate('LogWeight')}
          style={styles.button}
        />
      </Card>
    );
  }
  if (goal.percent === null && goal.targetWeightKg !== null) {
    const isWithdrawn = goal.hiddenBecause === 'consentWithdrawn';
    return (
      <Card style={styles.card}>
        <Text style={styles.text}>{translate(WHY_HIDDEN[goal.hiddenBecause])}</Text>
        <Button
          size="compact"
          variant="secondary"
          label={translate(
            isWithdrawn ? 'ui.more.privacySettings.title' : 'ui.more.progressOverview.setGoalWeight',
          )}
          onPress={() => navigate(isWithdrawn ? 'PrivacySettings' : 'MyGoals')}
          style={styles.button}
        />
      </Card>
    );
  }
  if (goal.percent === null) {
    return (
      <Card style={styles.card}>
        <Text style={styles.text}>
          {translate('ui.more.progressOverview.currentWeightSetGoal', {
            weight: units.weightWithTenths(goal.currentWeightKg),
          })}
        </Text>
        <Button
          size="compact"
          variant="secondary"
          label={translate('ui.more.progressOverview.setGoalWeight')}
          onPress={() => navigate('MyGoals')}
          style={styles.button}
        />
      </Card>
    );
  }
  const percent = `${goal.percent}%`;
  return (
    <Card style={styles.way}>
      <ProgressRing size={RING} strokeWidth={9} progress={goal.percent / 100}>
        <FittedText style={styles.percent}>{percent}</FittedText>
        <FittedText style={styles.caption}>{translate('ui.more.progressOverview.goal')}</FittedText>
      </ProgressRing>
      <View style={styles.lines}>
        <Text style={styles.headline}>{translate(progressHeadline(goal.percent))}</Text>
        <Text style={styles.text}>{goalParagraph(goal, units)}</Text>
      </View>
    </Card>
  );
}

const RING = 104;
const IN_RING = RING - 34;

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    button: { alignSelf: 'flex-start' },
    way: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    percent: { ...typography.h2, maxWidth: IN_RING, color: colors.textPrimary },
    caption: { ...typography.meta, maxWidth: IN_RING, color: colors.textSecondary },
    lines: { flex: 1, minWidth: 0, gap: spacing.xs },
    headline: { ...typography.h3, color: colors.textPrimary },
    text: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
