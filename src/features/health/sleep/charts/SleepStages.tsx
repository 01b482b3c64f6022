import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Grid } from '../../../../ui/layout/Grid';
import { Text } from '../../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { hm } from '../statistics/durations';
import { type SleepStages, stageShares } from '../statistics/nights';

const STAGES = ['awake', 'light', 'deep', 'rem'] as const;

const STAGE_NAMES = {
  awake: 'ui.components.recoveryCharts.stageAwake',
  light: 'ui.components.recoveryCharts.stageLight',
  deep: 'ui.components.recoveryCharts.stageDeep',
  rem: 'ui.components.recoveryCharts.stageRem',
} as const;

const useStageColors = themed((colors) => ({
  awake: colors.warning,
  light: colors.accent,
  deep: colors.aiAccent,
  rem: colors.cyan,
}));

/** A night in one bar, divided by its stages. */
export function StageBar({ stages, height = 12 }: { stages: SleepStages; height?: number }) {
  const { colors } = useTheme();
  const stageColors = useStageColors();
  const translate = useTranslate();
  if (STAGES.every((stage) => stages[stage] <= 0)) return null;
  return (
    <View
      accessible
      role="img"
      aria-label={translate('ui.components.recoveryCharts.stagesA11y', {
        stages: STAGES.map((stage) => `${translate(STAGE_NAMES[stage])} ${hm(stages[stage])}`).join(', '),
      })}
      style={[layout.bar, { height, borderRadius: height / 2, backgroundColor: colors.surfaceHigh }]}
    >
      {STAGES.map((stage) =>
        stages[stage] > 0 ? (
          <View key={stage} style={{ flex: stages[stage], backgroundColor: stageColors[stage] }} />
        ) : null,
      )}
    </View>
  );
}

export function StageLegend({ stages }: { stages: SleepStages }) {
  const styles = useStyles();
  const stageColors = useStageColors();
  const translate = useTranslate();
  const shares = stageShares(stages);
  return (
    <Grid minItemWidth={128} style={layout.legend}>
      {STAGES.map((stage) => (
        <View key={stage} style={layout.cell}>
          <View style={[layout.dot, { backgroundColor: stageColors[stage] }]} />
          <Text style={styles.name}>
            {translate(STAGE_NAMES[stage])}{' '}
            <Text style={styles.minutes}>
              {hm(stages[stage])}
              {stage !== 'awake' && shares ? ` · ${shares[stage]}%` : ''}
            </Text>
          </Text>
        </View>
      ))}
    </Grid>
  );
}

const layout = StyleSheet.create({
  bar: { flexDirection: 'row', width: '100%', overflow: 'hidden' },
  legend: { rowGap: spacing.xs },
  cell: { flexDirection: 'row', alignItems: 'center', flexGrow: 1, gap: 6 },
  dot: { width: 10, height: 10, borderRadius: radius.pill },
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    name: { ...typography.meta, flexShrink: 1, color: colors.textSecondary },
    minutes: { color: colors.textPrimary },
  }),
);
