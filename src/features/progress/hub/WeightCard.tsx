import { StyleSheet, View } from 'react-native';
import type { ProgressOverview } from '../../../api/progress/progress';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { useChartWidth } from '../../../ui/charts/useChartWidth';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { WeightGoalChart } from '../charts/WeightGoalChart';
import { CardTop } from './CardTop';

/** All weigh-ins as one line, and the goal it is to reach. */
export function WeightCard({ weightHistory, goal }: Pick<ProgressOverview, 'weightHistory' | 'goal'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const { wt, weightWithTenths } = useMeasureUnits();
  const width = useChartWidth();
  const [first, last] = [weightHistory[0], weightHistory.at(-1)];
  const target = goal && goal.percent !== null ? goal.targetWeightKg : null;
  // Who has just told what they weigh has no older figure of their scale called the current one.
  const currentKg = last && (goal?.currentWeightKg ?? last.weightKg);
  const current =
    currentKg && translate('ui.more.progressOverview.currentWeight', { weight: weightWithTenths(currentKg) });
  return (
    <Card style={styles.card}>
      <CardTop title={translate('ui.more.progressOverview.bodyWeight')}>
        {target !== null && (
          <Text style={styles.note}>
            {translate('ui.more.progressOverview.goalWeight', { weight: weightWithTenths(target) })}
          </Text>
        )}
      </CardTop>
      {first && first !== last ? (
        <>
          <WeightGoalChart
            points={weightHistory.map(({ loggedAt, weightKg }) => ({
              at: loggedAt,
              value: wt(weightKg),
            }))}
            goal={target === null ? null : wt(target)}
            width={width}
            height={96}
            accessibilityLabel={translate('ui.more.progressOverview.weightChartA11y', {
              count: weightHistory.length,
            })}
          />
          <View style={styles.ends}>
            <Text style={styles.note}>
              {translate('ui.more.progressOverview.startWeight', {
                weight: weightWithTenths(first.weightKg),
              })}
            </Text>
            <Text style={styles.note}>{current}</Text>
          </View>
        </>
      ) : (
        <Text style={styles.text}>{current ?? translate('ui.more.progressOverview.noWeighIns')}</Text>
      )}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    ends: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.md },
    note: { ...typography.meta, color: colors.textSecondary },
    text: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
