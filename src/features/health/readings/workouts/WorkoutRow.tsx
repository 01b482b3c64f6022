import { StyleSheet, View } from 'react-native';
import type { DeviceWorkout } from '../../../../api/health/deviceSync';
import { useTranslate } from '../../../../i18n/useTranslate';
import { formatShortDate } from '../../../../lib/dates/formatShortDate';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { useListLineLimit } from '../../../../ui/theme/textScale';
import { radius, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { kindOf, workoutFacts } from './workoutTexts';

export function WorkoutRow({ workout }: { workout: DeviceWorkout }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const lines = useListLineLimit();
  const translate = useTranslate();
  const { label, icon } = kindOf(workout.activity);
  const when = formatShortDate(
    workout.startedAt,
    { weekday: 'short', hour: 'numeric', minute: '2-digit' },
    'en',
  );
  return (
    <View style={styles.row}>
      <View style={styles.badge}>
        <Icon name={icon} size={18} color={colors.accent} />
      </View>
      <View style={styles.lines}>
        <Text numberOfLines={lines} style={styles.title}>
          {workout.title?.trim() || translate(label)}
        </Text>
        <Text style={styles.facts}>{workoutFacts(workout, translate)}</Text>
        <Text numberOfLines={lines} style={styles.source}>
          {translate('ui.recover.watchWorkouts.whenFrom', { when, source: workout.deviceName })}
        </Text>
      </View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: 12 },
    badge: {
      width: 36,
      height: 36,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.accentSoft,
    },
    lines: { flex: 1 },
    title: { ...typography.label, color: colors.textPrimary },
    facts: { ...typography.meta, color: colors.textSecondary },
    source: { ...typography.meta, color: colors.textMuted },
  }),
);
