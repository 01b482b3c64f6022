import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { capitalized } from '../../../lib/capitalized';
import { monthAfter, monthWeeks } from '../../../lib/dates/months';
import { weekdaysFrom } from '../../../lib/dates/weekdays';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import type { CycleDays } from '../diary/cycleDoc';
import { monthTitle } from '../diary/cycleTexts';
import { CALENDAR_TEXT_LIMIT, DayCell } from './DayCell';

const FIRST_WEEKDAY = 'mon';

type CycleCalendarProps = {
  /** YYYY-MM. */
  month: string;
  onMonth: (month: string) => void;
  /** The latest that can be turned to. */
  lastMonth: string;
  today: string;
  days: CycleDays;
  predicted?: ReadonlySet<string>;
  /** For a calendar in which one day is chosen. */
  selected?: string | null;
  /** Days to come can't be pressed. */
  onSelectDay: (date: string) => void;
};

export function CycleCalendar({
  month,
  onMonth,
  lastMonth,
  today,
  days,
  predicted,
  selected,
  onSelectDay,
}: CycleCalendarProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View>
      <View style={styles.header}>
        <MonthButton
          icon="chevron-left"
          label={translate('ui.cycle.calendar.previousMonth')}
          onPress={() => onMonth(monthAfter(month, -1))}
        />
        <Heading aria-live="polite" style={styles.title}>
          {monthTitle(month)}
        </Heading>
        <MonthButton
          icon="chevron-right"
          label={translate('ui.cycle.calendar.nextMonth')}
          disabled={month >= lastMonth}
          onPress={() => onMonth(monthAfter(month, 1))}
        />
      </View>
      <View aria-hidden style={styles.week}>
        {weekdaysFrom(FIRST_WEEKDAY).map((weekday) => (
          <Text key={weekday} maxFontSizeMultiplier={CALENDAR_TEXT_LIMIT} style={styles.weekday}>
            {translate(`ui.timeline.timelineMonth.weekday${capitalized(weekday)}`)}
          </Text>
        ))}
      </View>
      {monthWeeks(month, FIRST_WEEKDAY).map((week) => (
        <View key={week.find(Boolean)} style={styles.week}>
          {week.map((date, weekday) =>
            date ? (
              <DayCell
                key={date}
                date={date}
                log={days[date]}
                today={today}
                predicted={predicted?.has(date) ?? false}
                selected={selected === undefined ? undefined : selected === date}
                onPress={onSelectDay}
              />
            ) : (
              // biome-ignore lint/suspicious/noArrayIndexKey: an empty place has nothing but its weekday
              <View key={weekday} style={styles.blank} />
            ),
          )}
        </View>
      ))}
    </View>
  );
}

type MonthButtonProps = {
  icon: 'chevron-left' | 'chevron-right';
  label: string;
  onPress: () => void;
  disabled?: boolean;
};

function MonthButton({ icon, label, onPress, disabled = false }: MonthButtonProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      radius={radius.pill}
      ringOffset={-3}
      pressedOpacity={0.6}
      style={[styles.monthButton, disabled && styles.disabled]}
      contentStyle={styles.monthButtonContent}
    >
      <Icon name={icon} size={22} color={colors.onSurface} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
    title: { flex: 1, textAlign: 'center' },
    monthButton: { minWidth: touch.min, minHeight: touch.min },
    monthButtonContent: { alignItems: 'center', justifyContent: 'center' },
    disabled: { opacity: 0.35 },
    week: { flexDirection: 'row' },
    weekday: { ...typography.meta, flex: 1, color: colors.textMuted, textAlign: 'center' },
    blank: { flex: 1, minHeight: touch.min },
  }),
);
