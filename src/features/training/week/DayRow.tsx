import { StyleSheet, View } from 'react-native';
import type { WeekPlanDay } from '../../../api/training/plans';
import { useTranslate } from '../../../i18n/useTranslate';
import { weekdayLongKey } from '../../../lib/dates/weekdays';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { FittedText } from '../../../ui/text/FittedText';
import { spokenLabelProps } from '../../../ui/text/spokenLabelProps';
import { Text } from '../../../ui/text/Text';
import { useListLineLimit } from '../../../ui/theme/textScale';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';

type DayRowProps = {
  day: WeekPlanDay;
  /** From 0. */
  index: number;
  byWeekday: boolean;
  first: boolean;
  onOpenWorkout?: (workoutId: string) => void;
};

/** One day of the week plan; a button where it can open the day's workout. */
export function DayRow({ day, index, byWeekday, first, onOpenWorkout }: DayRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const lines = useListLineLimit();
  const translate = useTranslate();
  const { kind, name, note, workoutId, done, isToday } = day;
  const rest = kind === 'rest';
  const weekdayKey = byWeekday ? weekdayLongKey(day.weekday) : undefined;
  const label = weekdayKey
    ? translate(weekdayKey)
    : translate('ui.train.weekPlan.dayNumber', { number: index + 1 });
  const spoken = [
    `${label}: ${rest ? translate('ui.train.weekPlan.restDay') : name}`,
    ...(done ? [translate('ui.train.weekPlan.done')] : []),
  ].join(', ');
  const open = workoutId && onOpenWorkout ? () => onOpenWorkout(workoutId) : undefined;

  const content = (
    <>
      <View style={styles.label}>
        <FittedText style={[styles.dayName, isToday && styles.todayText]}>{label}</FittedText>
        {isToday && (
          <Text style={[styles.note, styles.todayText]}>{translate('ui.train.weekPlan.today')}</Text>
        )}
      </View>
      <View style={styles.lines}>
        <Text numberOfLines={lines} style={[styles.name, rest && styles.rest]}>
          {!rest
            ? name
            : name
              ? translate('ui.train.weekPlan.restNamed', { name })
              : translate('ui.train.weekPlan.restDay')}
        </Text>
        {note ? (
          <Text numberOfLines={Math.max(2, lines)} style={styles.note}>
            {note}
          </Text>
        ) : null}
      </View>
      {done ? (
        <View style={styles.done}>
          <Icon name="check" size={14} strokeWidth={3} color={colors.textOnAccent} />
        </View>
      ) : (
        open && <Icon name="chevron-right" color={colors.textMuted} />
      )}
    </>
  );

  const divider = !first && styles.divider;
  if (!open) {
    return (
      <View accessible {...spokenLabelProps(spoken, '')} style={[styles.row, divider]}>
        {content}
      </View>
    );
  }
  return (
    <PressSurface
      aria-label={spoken}
      onPress={open}
      radius={0}
      ringOffset={0}
      pressedOpacity={0.6}
      style={divider}
      contentStyle={styles.row}
    >
      {content}
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      minHeight: touch.min,
      paddingVertical: spacing.sm,
    },
    divider: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.border },
    label: { width: 92 },
    dayName: { ...typography.label, color: colors.textSecondary },
    todayText: { color: colors.accentText },
    lines: { flex: 1, gap: 2 },
    name: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, color: colors.textPrimary },
    rest: { fontFamily: fonts.body, color: colors.textMuted },
    note: { ...typography.meta, color: colors.textMuted },
    done: {
      width: 22,
      height: 22,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.accent,
    },
  }),
);
