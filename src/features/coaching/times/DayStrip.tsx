import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { dateLocale } from '../../../i18n/translate';
import type { DayChoice } from '../../../lib/coaching/bookingDays';
import { formatDate } from '../../../lib/dates/formatDate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { HorizontalScroll } from '../../../ui/screen/HorizontalScroll';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';

type DayStripProps = {
  days: DayChoice[];
  chosen: string | null;
  onChoose: (key: string) => void;
  /** What the choice is about, for a screen reader. */
  label: string;
  /** How the first day is called in place of its date, and whether its tile says so, too. */
  today?: { name: string; isShown?: boolean };
  /** Stands before the days. */
  children?: ReactNode;
};

/** Days to choose one of. */
export function DayStrip({ days, chosen, onChoose, label, today, children }: DayStripProps) {
  return (
    <HorizontalScroll role="radiogroup" aria-label={label} apart={2}>
      {children}
      {days.map(({ key, date }, index) => {
        const inWords = (options: Intl.DateTimeFormatOptions) => formatDate(date, dateLocale(), options);
        const name = index === 0 ? today?.name : undefined;
        return (
          <DayTile
            key={key}
            top={(today?.isShown && name) || inWords({ weekday: 'short' })}
            bottom={inWords({ day: '2-digit' })}
            spoken={name ?? inWords({ weekday: 'long', day: 'numeric', month: 'long' })}
            selected={key === chosen}
            onPress={() => onChoose(key)}
          />
        );
      })}
    </HorizontalScroll>
  );
}

type DayTileProps = { top: string; bottom: string; spoken: string; selected: boolean; onPress: () => void };

export function DayTile({ top, bottom, spoken, selected, onPress }: DayTileProps) {
  const styles = useStyles();
  return (
    <PressSurface
      role="radio"
      aria-label={spoken}
      selected={selected}
      onPress={onPress}
      radius={radius.md}
      ringOffset={0}
      pressedOpacity={0.85}
      style={[styles.tile, selected && styles.chosenTile]}
      contentStyle={styles.tileContent}
    >
      <Text style={[styles.top, selected && styles.onAccent]}>{top}</Text>
      <Text style={[styles.bottom, selected && styles.onAccent]}>{bottom}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    tile: { minWidth: 52, minHeight: 56, backgroundColor: colors.surface },
    chosenTile: { backgroundColor: colors.accent },
    tileContent: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: spacing.sm },
    top: { ...typography.meta, fontSize: 12, lineHeight: 16, color: colors.textSecondary },
    bottom: { ...typography.bodySmall, fontFamily: fonts.bodyBold, color: colors.textPrimary },
    onAccent: { color: colors.textOnAccent },
  }),
);
