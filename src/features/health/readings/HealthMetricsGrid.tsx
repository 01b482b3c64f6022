import { StyleSheet, View } from 'react-native';
import type { HealthDashboard, HealthMetricKey } from '../../../api/health/healthMetrics';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { FittedText } from '../../../ui/text/FittedText';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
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
    <View style={grid.tiles}>
      {readingsOf(data, colors, translate).map((reading) => (
        <MetricTile
          key={reading.metric}
          reading={reading}
          today={today}
          onPress={() => onOpen(reading.metric)}
        />
      ))}
    </View>
  );
}

/** Two to a row on any phone, until larger text needs the whole of it. */
const NARROWEST_TILE = 140;

type MetricTileProps = { reading: Reading; today: string; onPress: () => void };

function MetricTile({ reading, today, onPress }: MetricTileProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { icon, color, title, shown, whenEmpty } = reading;
  return (
    <PressSurface
      role="button"
      aria-label={`${title}: ${shown ? `${shown.value} ${shown.unit}`.trim() : whenEmpty}`}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.88}
      style={[styles.tile, { flexBasis: NARROWEST_TILE * useTextScale() }]}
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

const grid = StyleSheet.create({ tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });

const useStyles = themed((colors) =>
  StyleSheet.create({
    tile: { flexGrow: 1, minWidth: 0, backgroundColor: colors.surfaceContainer },
    content: { flex: 1, minHeight: 124, padding: 12 },
    title: { ...typography.label, marginTop: spacing.sm, color: colors.textSecondary },
    value: { ...typography.h2, fontVariant: ['tabular-nums'], color: colors.textPrimary },
    unit: { ...typography.meta, color: colors.textSecondary },
    note: { ...typography.meta, color: colors.textMuted },
  }),
);
