import { StyleSheet, View } from 'react-native';
import type { WeekPlan, WeekPlanDay } from '../../../api/training/plans';
import type { translate } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { WEEKDAY_KEYS, weekdayShortKey } from '../../../lib/dates/weekdays';
import { Card } from '../../../ui/cards/Card';
import { Icon, type IconName } from '../../../ui/Icon';
import { FittedText } from '../../../ui/text/FittedText';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { DayRow } from './DayRow';

/** Which week it is, and how much of it is done. */
export const weekHeading = (
  { days, finished, weekNumber, totalWeeks }: WeekPlan,
  texts: typeof translate,
) => {
  const workoutDays = days.filter(({ kind }) => kind === 'workout');
  return [
    finished
      ? texts('ui.train.weekPlan.finished')
      : texts('ui.train.weekPlan.weekOf', { week: weekNumber, total: totalWeeks }),
    texts('ui.train.weekPlan.doneCount', {
      done: workoutDays.filter(({ done }) => done).length,
      total: workoutDays.length,
    }),
  ];
};

type WeekPlanCardProps = {
  week: WeekPlan;
  /** Without the list of days. */
  compact?: boolean;
  onOpenWorkout?: (workoutId: string) => void;
};

/** One week of a programme at a glance. */
export function WeekPlanCard({ week, compact = false, onOpenWorkout }: WeekPlanCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { days, byWeekday } = week;
  const [title, count] = weekHeading(week, translate);
  return (
    <Card style={[styles.card, compact && styles.compact]}>
      <View style={styles.header}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.count}>{count}</Text>
      </View>
      <View aria-hidden={!compact} style={styles.strip}>
        {days.map((day, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a day is known by its place in the week
          <DayMark key={index} day={day} index={index} byWeekday={byWeekday} />
        ))}
      </View>
      {!compact && (
        <View>
          {days.map((day, index) => (
            <DayRow
              // biome-ignore lint/suspicious/noArrayIndexKey: as above
              key={index}
              day={day}
              index={index}
              byWeekday={byWeekday}
              first={index === 0}
              onOpenWorkout={onOpenWorkout}
            />
          ))}
        </View>
      )}
    </Card>
  );
}

type DayMarkProps = { day: WeekPlanDay; index: number; byWeekday: boolean };

function DayMark({ day, index, byWeekday }: DayMarkProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { kind, done, isToday } = day;
  const rest = kind === 'rest';
  const nameKey = weekdayShortKey(day.weekday ?? WEEKDAY_KEYS[index % WEEKDAY_KEYS.length]);
  const icon: IconName = done ? 'check' : rest ? 'moon' : 'dumbbell';
  const iconColor =
    done && !rest ? colors.textOnAccent : isToday && !rest ? colors.accentText : colors.textMuted;
  return (
    <View style={styles.day}>
      {/* Seven names share one line, also on a small phone with large text. */}
      <FittedText maxFontSizeMultiplier={1.25} style={[styles.dayName, isToday && styles.todayName]}>
        {byWeekday && nameKey ? translate(nameKey) : index + 1}
      </FittedText>
      <View
        style={[
          styles.mark,
          rest ? styles.restMark : done ? styles.doneMark : isToday ? styles.todayMark : styles.plainMark,
          isToday && styles.ring,
        ]}
      >
        <Icon name={icon} size={16} color={iconColor} />
      </View>
    </View>
  );
}

const MARK = 30;

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm + spacing.xs },
    compact: { gap: spacing.sm, paddingVertical: 12 },
    header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: spacing.sm },
    title: { ...typography.h3, flexGrow: 1, color: colors.textPrimary },
    count: { ...typography.meta, color: colors.textMuted },
    // Names that fill their columns must not run into one another.
    strip: { flexDirection: 'row', gap: 6 },
    day: { flex: 1, alignItems: 'center', gap: spacing.xs },
    dayName: {
      ...typography.caption,
      alignSelf: 'stretch',
      letterSpacing: 0,
      textAlign: 'center',
      color: colors.textMuted,
    },
    todayName: { fontFamily: fonts.bodyBold, color: colors.accentText },
    mark: {
      width: MARK,
      height: MARK,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 2,
      borderColor: 'transparent',
      borderRadius: MARK / 2,
    },
    plainMark: { backgroundColor: colors.surfaceHigh },
    todayMark: { backgroundColor: colors.accentSoft },
    doneMark: { backgroundColor: colors.accent },
    restMark: { borderWidth: 1, borderStyle: 'dashed', borderColor: colors.borderStrong },
    ring: { borderWidth: 2, borderColor: colors.accent },
  }),
);
