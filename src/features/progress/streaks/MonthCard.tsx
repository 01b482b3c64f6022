import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { capitalized } from '../../../lib/capitalized';
import { ENGLISH_MONTHS } from '../../../lib/dates/englishNames';
import { localDateString } from '../../../lib/dates/localDate';
import { monthAfter, monthOf, monthWeeks } from '../../../lib/dates/months';
import { WEEKDAY_KEYS } from '../../../lib/dates/weekdays';
import { IconButton } from '../../../ui/buttons/IconButton';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { Heading } from '../../../ui/text/Heading';
import { spokenLabelProps } from '../../../ui/text/spokenLabelProps';
import { Text } from '../../../ui/text/Text';
import {
  fonts,
  keepsColors,
  restOfLine,
  spacing,
  themed,
  typography,
  useTheme,
} from '../../../ui/theme/theme';
import { LegendDot } from '../charts/LegendDot';
import { heatColor, numberColor } from './activeDays';

/** Seven columns leave no room for larger figures. */
const TEXT_LIMIT = 1.3;

/** A month with its active days, and the ones before and after it. */
export function MonthCard({ counts }: { counts: ReadonlyMap<string, number> }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const [month, setMonth] = useState(() => monthOf(localDateString()));
  const turn = (by: number) => setMonth((shown) => monthAfter(shown, by));
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <Heading style={styles.title}>{translate('ui.more.streakTracker.calendarTitle')}</Heading>
        <View style={styles.turning}>
          <IconButton
            variant="plain"
            icon="chevron-left"
            accessibilityLabel={translate('ui.more.streakTracker.previousMonthA11y')}
            onPress={() => turn(-1)}
          />
          <Pill
            tone="accent"
            label={`${translate(`ui.more.streakTracker.month${ENGLISH_MONTHS[Number(month.slice(5)) - 1]!}`)} ${month.slice(0, 4)}`}
          />
          <IconButton
            variant="plain"
            icon="chevron-right"
            accessibilityLabel={translate('ui.more.streakTracker.nextMonthA11y')}
            onPress={() => turn(1)}
          />
        </View>
      </View>
      <View>
        <View aria-hidden style={styles.week}>
          {WEEKDAY_KEYS.map((weekday) => (
            <Text key={weekday} maxFontSizeMultiplier={TEXT_LIMIT} style={styles.weekday}>
              {translate(`ui.more.streakTracker.weekday${capitalized(weekday)}`)}
            </Text>
          ))}
        </View>
        {monthWeeks(month, 'mon').map((week, row) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a week is its place in the month
          <View key={row} style={styles.week}>
            {week.map((date, column) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a day is its place in the week
              <View key={column} style={styles.cell}>
                {date && <Day date={date} count={counts.get(date) ?? 0} />}
              </View>
            ))}
          </View>
        ))}
      </View>
      <View style={styles.legend}>
        <LegendDot color={colors.success} label={translate('ui.more.streakTracker.loggedActivity')} />
        <LegendDot color={colors.surfaceHigh} label={translate('ui.more.streakTracker.restDay')} />
      </View>
    </Card>
  );
}

function Day({ date, count }: { date: string; count: number }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const day = String(Number(date.slice(8)));
  return (
    <View style={[styles.day, keepsColors, { backgroundColor: heatColor(count, colors) }]}>
      <Text
        {...spokenLabelProps(
          count ? `${day}, ${translate('ui.more.streakTracker.loggedActivity')}` : day,
          day,
        )}
        maxFontSizeMultiplier={TEXT_LIMIT}
        style={[styles.number, { color: numberColor(count, colors) }]}
      >
        {day}
      </Text>
    </View>
  );
}

const DAY = 36;

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.xs },
    title: restOfLine,
    turning: { flexDirection: 'row', alignItems: 'center', marginHorizontal: -spacing.sm },
    week: { flexDirection: 'row' },
    weekday: { ...typography.meta, flex: 1, textAlign: 'center', color: colors.textMuted },
    cell: { flex: 1, alignItems: 'center', paddingVertical: 3, minHeight: DAY + 6 },
    day: { width: DAY, height: DAY, alignItems: 'center', justifyContent: 'center', borderRadius: DAY / 2 },
    number: { fontFamily: fonts.bodyMedium, fontSize: 14 },
    legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: spacing.md },
  }),
);
