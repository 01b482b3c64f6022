import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Text } from '../../../ui/text/Text';
import { type ColorRoles, fonts, keepsColors, radius, touch, useTheme } from '../../../ui/theme/theme';
import { type CycleDayLog, hasDetails, isPeriodDay } from '../diary/cycleDoc';
import { dayLabel } from '../diary/cycleTexts';

/** Seven columns leave no room for larger figures. */
export const CALENDAR_TEXT_LIMIT = 1.3;

type DayCellProps = {
  date: string;
  log: CycleDayLog | undefined;
  today: string;
  predicted: boolean;
  /** Undefined in a calendar that chooses no day. */
  selected: boolean | undefined;
  onPress: (date: string) => void;
};

const lookOf = ({ date, log, today, predicted, selected }: DayCellProps, colors: ColorRoles) => {
  if (selected || isPeriodDay(log)) {
    return { circle: [keepsColors, { backgroundColor: colors.tertiary }], number: colors.onTertiary };
  }
  if (log?.flow === 'spotting') {
    return {
      circle: [keepsColors, { backgroundColor: colors.tertiaryContainer }],
      number: colors.onTertiaryContainer,
    };
  }
  if (predicted) {
    return { circle: [styles.predicted, { borderColor: colors.tertiary }], number: colors.onSurface };
  }
  return { circle: null, number: date > today ? colors.onSurfaceVariant : colors.onSurface };
};

/** Drawn anew only when something of its day changes: a month has thirty of them. */
export const DayCell = memo(function DayCell(props: DayCellProps) {
  const { date, log, today, predicted, selected, onPress } = props;
  const { colors } = useTheme();
  const translate = useTranslate();
  const isToday = date === today;
  const isFuture = date > today;
  const look = lookOf(props, colors);
  return (
    <PressSurface
      aria-label={dayLabel(
        date,
        log,
        { today: isToday, predicted: predicted && !isPeriodDay(log) },
        translate,
      )}
      selected={selected}
      disabled={isFuture}
      onPress={() => onPress(date)}
      radius={radius.md}
      ringOffset={-2}
      pressedOpacity={0.75}
      style={styles.cell}
      contentStyle={styles.content}
    >
      <View style={[styles.circle, look.circle]}>
        <Text
          maxFontSizeMultiplier={CALENDAR_TEXT_LIMIT}
          style={[
            styles.number,
            isToday && styles.today,
            isFuture && !predicted && styles.future,
            { color: look.number },
          ]}
        >
          {Number(date.slice(-2))}
        </Text>
        {isToday ? (
          <View style={[styles.bar, { backgroundColor: look.number }]} />
        ) : (
          hasDetails(log) && <View style={[styles.dot, { backgroundColor: look.number }]} />
        )}
      </View>
    </PressSurface>
  );
});

const styles = StyleSheet.create({
  cell: { flex: 1, minHeight: touch.min },
  content: { alignItems: 'center', justifyContent: 'center' },
  circle: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  predicted: { borderWidth: 1.5, borderStyle: 'dashed' },
  number: { fontFamily: fonts.bodyMedium, fontSize: 15 },
  today: { fontFamily: fonts.bodyBold },
  future: { opacity: 0.7 },
  bar: { position: 'absolute', bottom: 5, width: 14, height: 2, borderRadius: 1 },
  dot: { position: 'absolute', bottom: 4, width: 4, height: 4, borderRadius: 2 },
});
