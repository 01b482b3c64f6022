import { StyleSheet, View } from 'react-native';
import type { HealthDashboard, HealthMetricKey } from '../../../api/health/healthMetrics';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatNumber } from '../../../lib/formatNumber';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { CardHeader } from '../../../ui/cards/CardHeader';
import { ProgressRing } from '../../../ui/charts/ProgressRing';
import { Icon, type IconName } from '../../../ui/Icon';
import { FittedText } from '../../../ui/text/FittedText';
import { Text } from '../../../ui/text/Text';
import {
  type ColorRoles,
  fonts,
  radius,
  spacing,
  themed,
  touch,
  typography,
  useTheme,
} from '../../../ui/theme/theme';
import { dayLabel } from './dayLabel';

type RingField = 'activeCalories' | 'steps' | 'activeMinutes';

const RINGS = [
  { field: 'activeCalories', label: 'ui.recover.health.kcal', unit: 'kcal', color: 'orange', icon: 'flame' },
  { field: 'steps', label: 'ui.recover.health.steps', unit: '', color: 'accent', icon: 'footprints' },
  { field: 'activeMinutes', label: 'ui.recover.health.minutes', unit: 'min', color: 'cyan', icon: 'clock' },
] as const satisfies {
  field: RingField;
  label: TextKey;
  unit: string;
  color: keyof ColorRoles;
  icon: IconName;
}[];

type TodayActivityCardProps = {
  data: HealthDashboard;
  today: string;
  onOpen: (metric: HealthMetricKey) => void;
};

export function TodayActivityCard({ data: { activity, goals }, today, onOpen }: TodayActivityCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const distance = activity?.distanceMeters;
  return (
    <Card style={styles.card}>
      <CardHeader
        title={translate('ui.recover.health.activity')}
        note={activity ? dayLabel(activity.date, today, translate) : translate('ui.recover.health.today')}
      />
      <View style={styles.rings}>
        {RINGS.map(({ field, label, unit, color, icon }) => (
          <RingStat
            key={field}
            label={translate(label)}
            unit={unit}
            color={colors[color]}
            icon={icon}
            value={activity?.[field]}
            goal={goals?.[field] ?? 0}
            onPress={() => onOpen(field)}
          />
        ))}
      </View>
      {distance != null && (
        <PressSurface
          onPress={() => onOpen('distance')}
          radius={radius.sm}
          ringOffset={-2}
          pressedOpacity={0.7}
          style={styles.distance}
          contentStyle={styles.distanceContent}
        >
          <Icon name="compass" size={18} color={colors.textSecondary} />
          <Text style={styles.distanceText}>
            {translate('ui.recover.health.distance', { km: (distance / 1000).toFixed(2) })}
          </Text>
          <Icon name="chevron-right" size={18} color={colors.textMuted} />
        </PressSurface>
      )}
      {!activity && <Text style={styles.note}>{translate('ui.recover.health.noActivity')}</Text>}
    </Card>
  );
}

type RingStatProps = {
  label: string;
  unit: string;
  color: string;
  icon: IconName;
  value: number | null | undefined;
  goal: number;
  onPress: () => void;
};

function RingStat({ label, unit, color, icon, value, goal, onPress }: RingStatProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      aria-label={`${label}: ${value ?? '-'} / ${goal} ${unit}`.trim()}
      onPress={onPress}
      radius={radius.md}
      pressedOpacity={0.8}
      style={styles.stat}
      contentStyle={styles.statContent}
    >
      <ProgressRing
        size={64}
        strokeWidth={7}
        progress={goal > 0 ? (value ?? 0) / goal : 0}
        color={color}
        trackColor={colors.surfaceHigh}
      >
        <Icon name={icon} size={18} color={color} />
      </ProgressRing>
      <FittedText style={styles.value}>{value == null ? '—' : formatNumber(value)}</FittedText>
      <FittedText style={styles.goal}>{`/${formatNumber(goal)} ${unit}`.trim()}</FittedText>
      <Text style={styles.label}>{label}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    rings: { flexDirection: 'row', gap: spacing.xs },
    stat: { flex: 1, minWidth: 0 },
    statContent: { alignItems: 'center', paddingVertical: spacing.xs },
    value: {
      maxWidth: '100%',
      marginTop: spacing.xs,
      fontFamily: fonts.bodyBold,
      fontSize: 18,
      lineHeight: 24,
      color: colors.textPrimary,
    },
    goal: { ...typography.meta, maxWidth: '100%', color: colors.textMuted },
    label: { ...typography.meta, color: colors.textSecondary, textAlign: 'center' },
    distance: {
      borderTopWidth: 1,
      borderTopColor: colors.border,
      borderRadius: 0,
      marginBottom: -spacing.sm,
    },
    distanceContent: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: touch.min },
    distanceText: { ...typography.bodySmall, flex: 1, color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textMuted },
  }),
);
