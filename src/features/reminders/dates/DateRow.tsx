import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatDayMonthYear } from '../../../lib/dates/englishDates';
import { DAY_NAMES } from '../../../lib/dates/weekdays';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { DateWheel } from '../../../ui/pickers/DateWheel';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { useLocalDate } from '../../../ui/time/useLocalDate';

type DateRowProps = {
  label: string;
  date: string;
  isOpen: boolean;
  onToggle: () => void;
  onChange: (date: string) => void;
};

/** A date that opens its wheel below. */
export function DateRow({ label, date, isOpen, onToggle, onChange }: DateRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const isToday = date === useLocalDate();
  const noon = new Date(`${date}T12:00:00`);
  const written = formatDayMonthYear(noon);
  const value = isToday
    ? translate('ui.components.reminderDateRange.rowToday', { date: written })
    : `${translate(`ui.components.reminderDateRange.weekday${DAY_NAMES[noon.getDay()]!}`)} ${written}`;
  return (
    <View>
      <PressSurface
        aria-label={translate('ui.components.reminderDateRange.rowA11y', { label, value })}
        aria-expanded={isOpen}
        onPress={onToggle}
        radius={radius.sm}
        pressedOpacity={0.85}
        style={styles.row}
        contentStyle={styles.content}
      >
        <Icon name="calendar" size={18} color={colors.accentText} />
        <View style={styles.words}>
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.value}>{value}</Text>
        </View>
        <View style={isOpen && styles.turned}>
          <Icon name="chevron-down" size={18} color={colors.textMuted} />
        </View>
      </PressSurface>
      {isOpen && <DateWheel value={date} onChange={onChange} />}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { minHeight: touch.min },
    content: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: spacing.sm },
    words: {
      flex: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
    },
    label: { ...typography.body, color: colors.textPrimary },
    value: { ...typography.label, color: colors.accentText },
    turned: { transform: [{ rotate: '180deg' }] },
  }),
);
