import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { Weekday } from '../../../lib/dates/weekdays';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, themed } from '../../../ui/theme/theme';

const DAYS = [
  { day: 'mon', letter: 'ui.train.workoutSettings.letterMon', name: 'ui.train.workoutSettings.dayMon' },
  { day: 'tue', letter: 'ui.train.workoutSettings.letterTue', name: 'ui.train.workoutSettings.dayTue' },
  { day: 'wed', letter: 'ui.train.workoutSettings.letterWed', name: 'ui.train.workoutSettings.dayWed' },
  { day: 'thu', letter: 'ui.train.workoutSettings.letterThu', name: 'ui.train.workoutSettings.dayThu' },
  { day: 'fri', letter: 'ui.train.workoutSettings.letterFri', name: 'ui.train.workoutSettings.dayFri' },
  { day: 'sat', letter: 'ui.train.workoutSettings.letterSat', name: 'ui.train.workoutSettings.daySat' },
  { day: 'sun', letter: 'ui.train.workoutSettings.letterSun', name: 'ui.train.workoutSettings.daySun' },
] as const;

type DayButtonsProps = { days: readonly Weekday[]; onToggle: (day: Weekday) => void };

export function DayButtons({ days, onToggle }: DayButtonsProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.row}>
      {DAYS.map(({ day, letter, name }) => {
        const selected = days.includes(day);
        return (
          <PressSurface
            key={day}
            role="button"
            aria-label={translate(name)}
            selected={selected}
            onPress={() => onToggle(day)}
            hitSlop={REACH}
            radius={SIZE / 2}
            ringOffset={1}
            pressedOpacity={0.7}
            style={[styles.day, selected && styles.selected]}
            contentStyle={styles.content}
          >
            <Text maxFontSizeMultiplier={1.2} style={[styles.letter, selected && styles.selectedLetter]}>
              {translate(letter)}
            </Text>
          </PressSurface>
        );
      })}
    </View>
  );
}

const SIZE = 38;
/** Seven fingers' width don't fit beside each other on a narrow phone; the targets meet in the middle. */
const REACH = { top: 6, bottom: 6, left: 2, right: 2 };

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', justifyContent: 'space-between' },
    day: {
      width: SIZE,
      height: SIZE,
      borderWidth: 1,
      borderColor: colors.outlineVariant,
      borderRadius: radius.pill,
    },
    selected: { borderColor: colors.primary, backgroundColor: colors.primary },
    content: { alignItems: 'center', justifyContent: 'center' },
    letter: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.textPrimary },
    selectedLetter: { color: colors.onPrimary },
  }),
);
