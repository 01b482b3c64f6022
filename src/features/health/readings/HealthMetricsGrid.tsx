import { StyleSheet } from 'react-native';
import type { HealthDashboard, HealthMetricKey } from '../../../api/health/healthMetrics';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Grid } from '../../../ui/layout/Grid';
import { FittedText } from '../../../ui/text/FittedText';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { dayLabel } from './dayLabel';
import { ReadingBadge } from './ReadingBadge';
import { type Reading, readingsOf } from './readings';

type HealthMetricsGridProps = {
  data: HealthDashboard;
  today: string;
  onOpen: (metric: HealthMetricKey) => void;
};

export function HealthMetricsGrid({ data, today, onOpen }: HealthMetricsGridProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  return (
    // Two to a row on any phone, until larger text needs the whole of it.
    <Grid minItemWidth={140}>
      {readingsOf(data, colors, translate).map((reading) => (
        <MetricTile
          key={reading.metric}
          reading={reading}
          today={today}
          onPress={() => onOpen(reading.metric)}
        />
      ))}
    </Grid>
  );
}

type MetricTileProps = { reading: Reading; today: string; onPress: () => void };

function MetricTile({ reading, today, onPress }: MetricTileProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { icon, color, title, shown, whenEmpty } = reading;
  return (
    <PressSurface
      aria-label={`${title}: ${shown ? `${shown.value} ${shown.unit}`.trim() : whenEmpty}`}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.88}
      style={styles.tile}
      contentStyle={styles.content}
    >
      <ReadingBadge icon={icon} color={color} />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {shown ? (
        <>
          <FittedText style={styles.value}>
            {shown.value}
            {shown.unit ? <Text style={styles.unit}> {shown.unit}</Text> : null}
          </FittedText>
          <Text style={styles.note}>{dayLabel(shown.date, today, translate)}</Text>
        </>
      ) : (
        <Text style={styles.note}>{whenEmpty}</Text>
      )}
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    tile: { flexGrow: 1, backgroundColor: colors.surfaceContainer },
    content: { flex: 1, minHeight: 124, padding: 12 },
    title: { ...typography.label, marginTop: spacing.sm, color: colors.textSecondary },
    value: { ...typography.h2, fontVariant: ['tabular-nums'], color: colors.textPrimary },
    unit: { ...typography.meta, color: colors.textSecondary },
    note: { ...typography.meta, color: colors.textMuted },
  }),
);
