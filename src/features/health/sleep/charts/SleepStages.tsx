import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Text } from '../../../../ui/text/Text';
import { useTextScale } from '../../../../ui/theme/textScale';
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

const CELL_WIDTH = 128;

export function StageLegend({ stages }: { stages: SleepStages }) {
  const styles = useStyles();
  const stageColors = useStageColors();
  const translate = useTranslate();
  const shares = stageShares(stages);
  const cell = [layout.cell, { flexBasis: CELL_WIDTH * useTextScale() }];
  return (
    <View style={layout.legend}>
      {STAGES.map((stage) => (
        <View key={stage} style={cell}>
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
    </View>
  );
}

const layout = StyleSheet.create({
  bar: { flexDirection: 'row', width: '100%', overflow: 'hidden' },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm, rowGap: spacing.xs },
  cell: { flexDirection: 'row', alignItems: 'center', flexGrow: 1, flexShrink: 1, gap: 6 },
  dot: { width: 10, height: 10, borderRadius: radius.pill },
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    name: { ...typography.meta, flexShrink: 1, color: colors.textSecondary },
    minutes: { color: colors.textPrimary },
  }),
);
