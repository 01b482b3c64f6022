import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { capitalized } from '../../../../lib/capitalized';
import { WEEKDAY_KEYS } from '../../../../lib/dates/weekdays';
import { Card } from '../../../../ui/cards/Card';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { trainedWeekdays } from './shownMonth';

/** On which weekdays the member trained in a month. */
export function WeekdayCard({ activeDates }: { activeDates: string[] }) {
  const styles = useStyles();
  const translate = useTranslate();
  const trained = trainedWeekdays(activeDates);
  return (
    <Card style={styles.card}>
      <Heading>{translate('ui.timeline.timelineMonth.consistencyCalendar')}</Heading>
      <View style={styles.week}>
        {WEEKDAY_KEYS.map((weekday, day) => (
          <View key={weekday} style={styles.day}>
            <Text style={styles.quiet}>
              {translate(`ui.timeline.timelineMonth.weekday${capitalized(weekday)}`)}
            </Text>
            <View
              accessible
              role="img"
              aria-label={translate(
                trained.has(day)
                  ? 'ui.timeline.timelineMonth.trainedA11y'
                  : 'ui.timeline.timelineMonth.noSessionA11y',
              )}
              style={[styles.dot, trained.has(day) && styles.trained]}
            />
          </View>
        ))}
      </View>
      <Text style={styles.quiet}>{translate('ui.timeline.timelineMonth.calendarCaption')}</Text>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    week: { flexDirection: 'row', justifyContent: 'space-between' },
    day: { flex: 1, alignItems: 'center', gap: spacing.xs },
    quiet: { ...typography.meta, color: colors.textSecondary },
    dot: { width: 14, height: 14, borderRadius: 7, backgroundColor: colors.surfaceHigh },
    trained: { backgroundColor: colors.accent },
  }),
);
