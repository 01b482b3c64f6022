import { useQuery } from '@tanstack/react-query';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { availabilityQuery } from '../../../api/coaching/professionals';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import { Button } from '../../../ui/buttons/Button';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { useRunAt } from '../../../ui/time/useRunAt';

type DayTimesProps = {
  professionalId: string;
  /** The professional's first. */
  name: string;
  day: string;
  chosen: string | null;
  onChoose: (time: string) => void;
  /** What the times are called by a screen reader. */
  label: string;
  /** Also on a day on which none is left. */
  showsTakenTimes?: boolean;
};

/** The times of one day, to choose one that is free. */
export function DayTimes({
  professionalId,
  name,
  day,
  chosen,
  onChoose,
  label,
  showsTakenTimes = false,
}: DayTimesProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { colors } = useTheme();
  const answer = useQuery(availabilityQuery(professionalId, day));
  useRunAt(answer.data?.slots.find(({ available }) => available)?.time, answer.refetch);
  if (shouldShowError(answer)) {
    return (
      <View style={styles.failure}>
        <Text role="alert" aria-live="assertive" style={styles.warning}>
          {translate('coachBooking.timesFailed')}
        </Text>
        <Button
          size="compact"
          variant="secondary"
          label={translate('coachBooking.timesRetry')}
          loading={answer.isFetching}
          onPress={answer.refetch}
        />
      </View>
    );
  }
  if (!answer.data) {
    return (
      <ActivityIndicator
        color={colors.accent}
        aria-label={translate('ui.components.skeleton.loading')}
        style={styles.spinner}
      />
    );
  }
  const { closed, slots } = answer.data;
  if (closed) return <Text style={styles.note}>{translate('coachBooking.closedDay', { name })}</Text>;
  const hasFree = slots.some(({ available }) => available);
  return (
    <>
      {(hasFree || showsTakenTimes) && slots.length > 0 && (
        <View role="radiogroup" aria-label={label} style={styles.times}>
          {slots.map(({ time, available }) => {
            const text = formatTimeOfDay(time);
            const selected = time === chosen;
            return (
              <PressSurface
                key={time}
                role="radio"
                aria-label={
                  available ? text : translate('ui.coaching.rescheduleSession.takenA11y', { time: text })
                }
                selected={selected}
                disabled={!available}
                onPress={() => onChoose(time)}
                hitSlop={(touch.min - HEIGHT) / 2}
                radius={radius.sm}
                pressedOpacity={0.85}
                style={[styles.time, selected && styles.chosen, !available && styles.taken]}
                contentStyle={styles.timeContent}
              >
                <Text style={[styles.timeText, selected && styles.chosenText]}>{text}</Text>
              </PressSurface>
            );
          })}
        </View>
      )}
      <Text style={styles.note}>
        {translate(hasFree ? 'coachBooking.timesInYourZone' : 'coachBooking.noTimesDay')}
      </Text>
    </>
  );
}

const HEIGHT = 44;

const useStyles = themed((colors) =>
  StyleSheet.create({
    failure: { alignItems: 'flex-start', gap: spacing.sm },
    warning: { ...typography.bodySmall, color: colors.warningText },
    spinner: { marginVertical: spacing.md },
    note: { ...typography.meta, color: colors.textSecondary },
    times: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    time: {
      minWidth: 84,
      minHeight: HEIGHT,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.surface,
    },
    chosen: { borderColor: colors.accent, backgroundColor: colors.secondaryContainer },
    taken: { opacity: 0.4 },
    timeContent: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
    timeText: { ...typography.bodySmall, fontFamily: fonts.bodyMedium, color: colors.textPrimary },
    chosenText: { fontFamily: fonts.bodySemi, color: colors.onSecondaryContainer },
  }),
);
