import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { type ReadinessBand, recoverReadinessQuery } from '../../../api/health/recovery';
import type { ProgramProgress } from '../../../api/training/programs';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { Grid } from '../../../ui/layout/Grid';
import { Text } from '../../../ui/text/Text';
import { fonts, themed, typography, useTheme } from '../../../ui/theme/theme';

const BANDS = {
  ready: { text: 'ui.train.programProgress.bandReady', color: 'successText' },
  moderate: { text: 'ui.train.programProgress.bandModerate', color: 'warningText' },
  rest: { text: 'ui.train.programProgress.bandRest', color: 'dangerText' },
} as const satisfies Record<ReadinessBand, object>;

/** Training, food and recovery in this week of a programme, as far as there is something to say. */
export function WeekTiles({ progress }: { progress: ProgramProgress }) {
  const { colors } = useTheme();
  const translate = useTranslate();
  const { data: readiness } = useQuery(recoverReadinessQuery());
  const { nutritionLoggedDays: meals } = progress;
  const planned = progress.plannedPerWeek ?? 0;
  const done = Math.min(planned, progress.completedSessionsThisWeek ?? 0);
  const band = BANDS[readiness?.band ?? ('' as ReadinessBand)];
  return (
    // The longest word fits, and three of them into the narrowest phone.
    <Grid minItemWidth={100}>
      {planned > 0 && (
        <Tile
          label={translate('ui.train.programProgress.tileTraining')}
          value={translate('ui.train.programProgress.trainingValue', { done, planned })}
        />
      )}
      {meals && meals.elapsed > 0 && (
        <Tile
          label={translate('ui.train.programProgress.tileNutrition')}
          value={`${Math.round((meals.logged / meals.elapsed) * 100)}%`}
          color={colors.accentText}
        />
      )}
      {band && (
        <Tile
          label={translate('ui.train.programProgress.tileRecovery')}
          value={translate(band.text)}
          color={colors[band.color]}
        />
      )}
    </Grid>
  );
}

function Tile({ label, value, color }: { label: string; value: string; color?: string }) {
  const styles = useStyles();
  return (
    <Card accessible aria-label={`${label}, ${value}`} style={styles.tile}>
      <Text style={styles.label}>{label}</Text>
      <Text style={[styles.value, color ? { color } : null]}>{value}</Text>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    tile: { flexGrow: 1, gap: 2, padding: 12 },
    label: { ...typography.meta, color: colors.textSecondary },
    value: { fontFamily: fonts.displayBold, fontSize: 16, lineHeight: 22, color: colors.textPrimary },
  }),
);
