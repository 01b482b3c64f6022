import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { FittedText } from '../../../ui/text/FittedText';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, themed, typography } from '../../../ui/theme/theme';
import { shortWeekday, wholeDate } from './dateNames';
import type { PlanDay } from './planDays';

/** Seven chips side by side leave no room for larger letters. */
const TEXT_LIMIT = 1.15;

type DayStripProps = { days: readonly PlanDay[]; shown?: number; onChoose: (day: number) => void };

export function DayStrip({ days, shown, onChoose }: DayStripProps) {
  const styles = useStyles();
  return (
    <View style={styles.strip}>
      {days.map(({ number, date }) => {
        const selected = number === shown;
        return (
          <PressSurface
            key={number}
            aria-label={wholeDate(date)}
            selected={selected}
            onPress={() => onChoose(number)}
            radius={radius.md}
            pressedOpacity={0.8}
            style={[styles.chip, selected && styles.shownChip]}
            contentStyle={styles.content}
          >
            <FittedText maxFontSizeMultiplier={1} style={[styles.weekday, selected && styles.shownText]}>
              {shortWeekday(date)}
            </FittedText>
            <Text maxFontSizeMultiplier={TEXT_LIMIT} style={[styles.day, selected && styles.shownText]}>
              {Number(date.slice(-2))}
            </Text>
          </PressSurface>
        );
      })}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    strip: { flexDirection: 'row', gap: 6 },
    chip: { flex: 1, borderWidth: 1.5, borderColor: 'transparent', backgroundColor: colors.surface },
    shownChip: { borderColor: colors.accent, backgroundColor: colors.accentSoft },
    content: { alignItems: 'center', justifyContent: 'center', minHeight: 60, gap: 2 },
    weekday: { ...typography.meta, letterSpacing: 0, color: colors.textSecondary },
    day: { fontFamily: fonts.bodyBold, fontSize: 17, lineHeight: 22, color: colors.textPrimary },
    shownText: { color: colors.accentText },
  }),
);
