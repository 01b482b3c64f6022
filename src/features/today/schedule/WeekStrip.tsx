import { StyleSheet, View } from 'react-native';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { dateInWords } from '../../../lib/dates/dateInWords';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, themed } from '../../../ui/theme/theme';

/** Monday first. */
const LETTERS: TextKey[] = [
  'ui.today.schedule.dayMon',
  'ui.today.schedule.dayTue',
  'ui.today.schedule.dayWed',
  'ui.today.schedule.dayThu',
  'ui.today.schedule.dayFri',
  'ui.today.schedule.daySat',
  'ui.today.schedule.daySun',
];

type WeekStripProps = {
  /** Seven dates. */
  week: string[];
  today: string;
  selected: string;
  onSelect: (date: string) => void;
};

export function WeekStrip({ week, today, selected, onSelect }: WeekStripProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.strip}>
      {week.map((date, index) => {
        const isSelected = date === selected;
        const letter = LETTERS[index];
        return (
          <PressSurface
            key={date}
            selected={isSelected}
            aria-label={dateInWords(date, { weekday: 'long', month: 'long', day: 'numeric' })}
            onPress={() => onSelect(date)}
            radius={radius.md}
            pressedOpacity={0.8}
            style={[styles.day, isSelected && styles.selected]}
            contentStyle={styles.content}
          >
            <Text style={[styles.letter, isSelected && styles.onSelected]}>
              {letter && translate(letter)}
            </Text>
            <Text style={[styles.number, isSelected && styles.onSelected]}>{Number(date.slice(8))}</Text>
            <View
              style={[
                styles.dot,
                date === today && styles.today,
                date === today && isSelected && styles.todaySelected,
              ]}
            />
          </PressSurface>
        );
      })}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    strip: { flexDirection: 'row', gap: 6 },
    day: { flex: 1, borderWidth: 1, borderColor: colors.outlineVariant, backgroundColor: colors.surface },
    selected: { borderColor: colors.primary, backgroundColor: colors.primary },
    content: { alignItems: 'center', gap: 2, paddingVertical: 10 },
    letter: { fontFamily: fonts.bodySemi, fontSize: 12, lineHeight: 16, color: colors.textSecondary },
    number: { fontFamily: fonts.bodyBold, fontSize: 16, lineHeight: 22, color: colors.textPrimary },
    onSelected: { color: colors.onPrimary },
    dot: { width: 5, height: 5, borderRadius: 3 },
    today: { backgroundColor: colors.primary },
    todaySelected: { backgroundColor: colors.onPrimary },
  }),
);
