import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { capitalized } from '../../../lib/capitalized';
import { monthWeeks } from '../../../lib/dates/months';
import { weekdaysFrom } from '../../../lib/dates/weekdays';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, themed, touch, typography } from '../../../ui/theme/theme';
import { ComplianceDot } from './ComplianceMarks';
import type { ComplianceBand } from './compliance';
import { complianceLabelKey } from './complianceLook';
import { monthNameKey } from './monthNames';

const FIRST_WEEKDAY = 'sun';

/** Seven columns leave no room for larger figures. */
const TEXT_LIMIT = 1.3;

type MonthGridProps = {
  month: string;
  today: string;
  selected: string | null;
  bands: ReadonlyMap<string, ComplianceBand>;
  onPressDay: (date: string) => void;
};

export function MonthGrid({ month, today, selected, bands, onPressDay }: MonthGridProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View>
      <View aria-hidden style={styles.week}>
        {weekdaysFrom(FIRST_WEEKDAY).map((weekday) => (
          <Text key={weekday} maxFontSizeMultiplier={TEXT_LIMIT} style={styles.weekday}>
            {translate(`ui.fuel.nutritionCalendar.weekday${capitalized(weekday)}`)}
          </Text>
        ))}
      </View>
      {monthWeeks(month, FIRST_WEEKDAY).map((week, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a week is its place in the month
        <View key={row} style={styles.week}>
          {week.map((date, column) =>
            date ? (
              <DayCell
                key={date}
                date={date}
                band={bands.get(date) ?? 'none'}
                isToday={date === today}
                isSelected={date === selected}
                onPress={onPressDay}
              />
            ) : (
              // biome-ignore lint/suspicious/noArrayIndexKey: an empty place has nothing but its weekday
              <View key={column} style={styles.cell} />
            ),
          )}
        </View>
      ))}
    </View>
  );
}

type DayCellProps = {
  date: string;
  band: ComplianceBand;
  isToday: boolean;
  isSelected: boolean;
  onPress: (date: string) => void;
};

/** Drawn anew only when something of its day changes. */
const DayCell = memo(function DayCell({ date, band, isToday, isSelected, onPress }: DayCellProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const day = Number(date.slice(-2));
  const month = translate(monthNameKey(date));
  const hasBand = band !== 'none';
  return (
    <PressSurface
      aria-label={
        hasBand
          ? translate('ui.fuel.nutritionCalendar.dayComplianceA11y', {
              month,
              day,
              compliance: translate(complianceLabelKey(band)),
            })
          : translate('ui.fuel.nutritionCalendar.dayA11y', { month, day })
      }
      selected={isSelected}
      onPress={() => onPress(date)}
      radius={radius.sm}
      ringOffset={-2}
      pressedOpacity={0.7}
      style={styles.cell}
      contentStyle={styles.content}
    >
      <View style={[styles.box, isToday && styles.todayBox, isSelected && styles.selectedBox]}>
        <Text maxFontSizeMultiplier={TEXT_LIMIT} style={[styles.number, isSelected && styles.selectedNumber]}>
          {day}
        </Text>
      </View>
      <View style={styles.dot}>{hasBand && <ComplianceDot band={band} />}</View>
    </PressSurface>
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    week: { flexDirection: 'row' },
    weekday: { ...typography.meta, flexBasis: `${100 / 7}%`, textAlign: 'center', color: colors.textMuted },
    cell: { width: `${100 / 7}%`, minHeight: touch.min + 4 },
    content: { alignItems: 'center', paddingVertical: 4, gap: 3 },
    box: {
      minWidth: 34,
      minHeight: 32,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
      borderWidth: 1.5,
      borderColor: 'transparent',
    },
    todayBox: { borderColor: colors.textMuted },
    selectedBox: { borderColor: colors.accent, backgroundColor: colors.accentSoft },
    number: { fontFamily: fonts.bodyMedium, fontSize: 15, color: colors.textPrimary },
    selectedNumber: { fontFamily: fonts.bodyBold, color: colors.accentText },
    dot: { height: 8 },
  }),
);
