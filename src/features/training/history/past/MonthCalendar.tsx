import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { capitalized } from '../../../../lib/capitalized';
import { monthWeeks } from '../../../../lib/dates/months';
import { weekdaysFrom } from '../../../../lib/dates/weekdays';
import { IconButton } from '../../../../ui/buttons/IconButton';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Card } from '../../../../ui/cards/Card';
import { Text } from '../../../../ui/text/Text';
import { fonts, keepsColors, radius, spacing, themed, typography } from '../../../../ui/theme/theme';
import { dayOf, monthName, shortMonthName, yearOf } from './historyMonth';

type MonthCalendarProps = {
  month: string;
  today: string;
  /** Those with a finished workout. */
  activeDays: ReadonlySet<number>;
  /** There may be more of them: none is marked until all are known. */
  loading: boolean;
  selectedDay: number | null;
  onSelectDay: (day: number | null) => void;
  /** Months to go, back or forward. */
  onStep: (step: number) => void;
};

const FIRST_WEEKDAY = 'mon';

/** Forty buttons, which a letter typed above them must not draw anew. */
export const MonthCalendar = memo(function MonthCalendar({
  month,
  today,
  activeDays,
  loading,
  selectedDay,
  onSelectDay,
  onStep,
}: MonthCalendarProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const year = yearOf(month);
  const shortName = shortMonthName(month);
  return (
    <>
      <View style={styles.header}>
        <IconButton
          icon="chevron-left"
          variant="plain"
          size={32}
          accessibilityLabel={translate('ui.train.workoutHistory.prevMonth')}
          onPress={() => onStep(-1)}
        />
        <Text role="heading" aria-level={2} style={styles.title}>
          {year === yearOf(today)
            ? translate('ui.train.workoutHistory.monthlyConsistency', { month: shortName })
            : translate('ui.train.workoutHistory.monthlyConsistencyYear', { month: shortName, year })}
        </Text>
        <IconButton
          icon="chevron-right"
          variant="plain"
          size={32}
          accessibilityLabel={translate('ui.train.workoutHistory.nextMonth')}
          onPress={() => onStep(1)}
        />
        <Text style={styles.activeDays}>
          {!loading && translate('ui.train.workoutHistory.activeDays', { count: activeDays.size })}
        </Text>
      </View>
      <Card style={styles.card}>
        <View aria-hidden style={styles.week}>
          {weekdaysFrom(FIRST_WEEKDAY).map((weekday) => (
            <Text key={weekday} style={styles.weekday}>
              {translate(`ui.train.workoutHistory.weekday${capitalized(weekday)}`)}
            </Text>
          ))}
        </View>
        {monthWeeks(month, FIRST_WEEKDAY).map((week, row) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place in the month
          <View key={row} style={styles.week}>
            {week.map((date, place) => {
              const day = date && dayOf(date);
              return day ? (
                <DayCell
                  // biome-ignore lint/suspicious/noArrayIndexKey: a day is its place in the week
                  key={place}
                  month={month}
                  day={day}
                  active={!loading && activeDays.has(day)}
                  selected={day === selectedDay}
                  onPress={() => onSelectDay(day === selectedDay ? null : day)}
                />
              ) : (
                // biome-ignore lint/suspicious/noArrayIndexKey: an empty place has nothing but its weekday
                <View key={place} style={styles.blank} />
              );
            })}
          </View>
        ))}
      </Card>
    </>
  );
});

type DayCellProps = {
  month: string;
  day: number;
  active: boolean;
  selected: boolean;
  onPress: () => void;
};

function DayCell({ month, day, active, selected, onPress }: DayCellProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <PressSurface
      aria-label={translate(
        active ? 'ui.train.workoutHistory.dayActiveA11y' : 'ui.train.workoutHistory.dayA11y',
        { month: monthName(month), day },
      )}
      selected={selected}
      onPress={onPress}
      hitSlop={GAP / 2}
      radius={radius.sm}
      pressedOpacity={0.8}
      style={[styles.day, active && [keepsColors, styles.activeDay], selected && styles.selectedDay]}
      contentStyle={styles.dayContent}
    >
      <Text maxFontSizeMultiplier={1.2} style={[styles.number, active && styles.activeNumber]}>
        {day}
      </Text>
    </PressSurface>
  );
}

const SIZE = 34;
const GAP = 8;

const useStyles = themed((colors) =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'center', marginHorizontal: -spacing.sm },
    title: { ...typography.label, fontFamily: fonts.bodySemi, flexShrink: 1, color: colors.textPrimary },
    activeDays: {
      ...typography.meta,
      fontSize: 12,
      letterSpacing: 0,
      flexGrow: 1,
      flexShrink: 1,
      marginRight: spacing.sm,
      textAlign: 'right',
      color: colors.textSecondary,
    },
    card: { gap: GAP },
    week: { flexDirection: 'row', justifyContent: 'space-between' },
    weekday: { ...typography.caption, width: SIZE, textAlign: 'center', color: colors.textMuted },
    blank: { width: SIZE, height: SIZE },
    day: {
      width: SIZE,
      height: SIZE,
      borderWidth: 2,
      borderColor: 'transparent',
      backgroundColor: colors.surfaceRaised,
    },
    activeDay: { backgroundColor: colors.accent },
    selectedDay: { borderColor: colors.textPrimary },
    dayContent: { alignItems: 'center', justifyContent: 'center' },
    number: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.textMuted },
    activeNumber: { color: colors.textOnAccent },
  }),
);
