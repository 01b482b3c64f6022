import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { currentMealPlanQuery } from '../../../api/nutrition/mealPlans';
import { dueMedicationsQuery, medicationsQuery } from '../../../api/reminders/medications';
import { remindersQuery } from '../../../api/reminders/reminders';
import { nextWorkoutQuery } from '../../../api/training/plans';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Pill, type PillTone } from '../../../ui/cards/Pill';
import { askAgain } from '../../../ui/screen/askAgain';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { ShortLabel } from '../../../ui/text/ShortLabel';
import { Text } from '../../../ui/text/Text';
import { useListLineLimit, useTextScale } from '../../../ui/theme/textScale';
import { fonts, radius, restOfLine, spacing, themed, typography } from '../../../ui/theme/theme';
import { useTrainingToday } from '../../suggestions/useTrainingToday';
import { type ScheduleEvent, type ScheduleTag, scheduleEvents, TAG_NAMES } from './scheduleEvents';

type DayEventsProps = { date: string; today: string; onAddReminder: () => void };

export function DayEvents({ date, today, onAddReminder }: DayEventsProps) {
  const translate = useTranslate();
  const reminders = useQuery(remindersQuery());
  const next = useQuery(nextWorkoutQuery());
  const mealPlan = useQuery(currentMealPlanQuery());
  const due = useQuery(dueMedicationsQuery(today));
  const { data: medicines } = useQuery(medicationsQuery());
  const { toDo, nextWorkout } = useTrainingToday();
  if (reminders.isLoading || next.isLoading) return <SkeletonCard lines={2} />;

  const ofToday = date === today && { doses: due.data?.items, nextWorkout: toDo && nextWorkout };
  const events = scheduleEvents({ reminders: reminders.data, mealPlan: mealPlan.data, ...ofToday }, date);
  // Without reminders and workout, what is left would pass for the whole day.
  const hasPlan = reminders.data !== undefined || next.data !== undefined;
  if (!events.length || !hasPlan) {
    // What couldn't be read may hold something.
    const missing = (date === today ? [reminders, mealPlan, next, due] : [reminders, mealPlan]).filter(
      ({ data }) => data === undefined,
    );
    if (missing.some(({ isLoading }) => isLoading)) return <SkeletonCard lines={2} />;
    if (missing.length) {
      return <ErrorState message={translate('ui.today.schedule.loadError')} onRetry={askAgain(missing)} />;
    }
    return (
      <EmptyState
        title={translate('ui.today.schedule.emptyTitle')}
        subtitle={translate('ui.today.schedule.emptySubtitle')}
        actionLabel={translate('ui.today.schedule.addReminder')}
        onAction={onAddReminder}
      />
    );
  }
  return (
    <>
      {/* Else the day would look as if there were nothing to take. */}
      {date === today && shouldShowError(due) && medicines?.length !== 0 && (
        <ErrorState message={translate('ui.more.reminders.medicineLoadError')} onRetry={due.refetch} />
      )}
      {events.map((event) => (
        <EventRow key={event.key} event={event} />
      ))}
    </>
  );
}

const TONES: Record<ScheduleTag, PillTone> = {
  workout: 'accent',
  nutrition: 'success',
  hydration: 'water',
  medicine: 'warning',
  progress: 'warning',
  reminder: 'ai',
};

const TIME_WIDTH = 66;
/** Most names need no more. */
const TITLE_WIDTH = 110;

function EventRow({ event }: { event: ScheduleEvent }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const width = TIME_WIDTH * useTextScale();
  const lines = useListLineLimit();
  const { timeLabel: time, title, subtitle, opens } = event;
  const tag = translate(TAG_NAMES[event.tag]);
  return (
    <View style={styles.row}>
      <View aria-hidden style={[styles.time, { width }]}>
        <ShortLabel style={styles.timeText}>{time}</ShortLabel>
      </View>
      <PressSurface
        aria-label={translate('ui.today.schedule.eventA11y', { time, title, tag })}
        onPress={() => dispatch(opens())}
        radius={radius.card}
        pressedOpacity={0.85}
        style={styles.event}
      >
        <Card style={styles.card}>
          <View style={styles.head}>
            <Text numberOfLines={lines} style={styles.title}>
              {title}
            </Text>
            <Pill tone={TONES[event.tag]} label={tag} />
          </View>
          <Text numberOfLines={lines} style={styles.subtitle}>
            {subtitle}
          </Text>
        </Card>
      </PressSurface>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
    time: { paddingTop: spacing.md },
    timeText: {
      fontFamily: fonts.bodySemi,
      fontSize: 13,
      lineHeight: 20,
      color: colors.textSecondary,
    },
    event: { flex: 1 },
    card: { gap: spacing.xs },
    // A long name in large letters has the line to itself.
    head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
    title: {
      fontFamily: fonts.bodySemi,
      fontSize: 15,
      lineHeight: 22,
      ...restOfLine,
      flexBasis: TITLE_WIDTH,
      color: colors.textPrimary,
    },
    subtitle: { ...typography.meta, color: colors.textSecondary },
  }),
);
