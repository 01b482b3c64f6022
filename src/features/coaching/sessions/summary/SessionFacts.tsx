import { StyleSheet, View } from 'react-native';
import type { CoachBooking } from '../../../../api/coaching/bookings';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { formatDate } from '../../../../lib/dates/formatDate';
import { Card } from '../../../../ui/cards/Card';
import { Pill, type PillTone } from '../../../../ui/cards/Pill';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { formatDay } from '../../page/sessionFormats';
import type { SessionKind } from '../sessionState';

const TONES: Record<SessionKind, PillTone> = {
  cancelled: 'neutral',
  upcoming: 'accent',
  completed: 'success',
};

const ROLES: Record<CoachBooking['serviceType'], TextKey> = {
  nutrition: 'ui.coaching.sessionSummary.roleNutrition',
  fitness: 'ui.coaching.sessionSummary.roleFitness',
  combined: 'ui.coaching.sessionSummary.roleProfessional',
};

const CANCELLED_BY: Record<NonNullable<CoachBooking['cancelledBy']>, TextKey> = {
  member: 'bookingChanges.cancelled.byMember',
  coach: 'bookingChanges.cancelled.byCoach',
  admin: 'bookingChanges.cancelled.byAdmin',
};

/** Who, what and when, and by whom it was cancelled. */
export function SessionFacts({ booking, kind }: { booking: CoachBooking; kind: SessionKind }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { colors } = useTheme();
  const { serviceType, offeringLabel, scheduledAt, durationMinutes, cancelledBy, cancelledAt } = booking;
  const time = formatDate(scheduledAt, 'en-US', { hour: 'numeric', minute: '2-digit' });
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <Pill tone={TONES[kind]} label={translate(`ui.coaching.sessionSummary.${kind}Tag`)} />
        <Text style={styles.text}>{formatDay(scheduledAt)}</Text>
      </View>
      <Text style={styles.name}>{booking.professionalFullName}</Text>
      <Text style={styles.text}>
        {translate(ROLES[serviceType] ?? 'ui.coaching.sessionSummary.roleProfessional')}
      </Text>
      <Text style={styles.text}>
        {translate('ui.coaching.sessionSummary.serviceLine', { service: offeringLabel })}
      </Text>
      <View style={[styles.divided, styles.when]}>
        <Icon name="clock" size={16} color={colors.textSecondary} />
        <Text style={styles.text}>
          {translate('ui.coaching.sessionSummary.durationTime', { minutes: durationMinutes, time })}
        </Text>
      </View>
      {kind === 'cancelled' && (
        <View style={styles.divided}>
          <Text style={styles.text}>
            {translate(cancelledBy ? CANCELLED_BY[cancelledBy] : 'bookingChanges.cancelled.unknown')}
          </Text>
          {cancelledAt && (
            <Text style={styles.text}>
              {translate('bookingChanges.cancelled.on', { date: formatDay(cancelledAt) })}
            </Text>
          )}
        </View>
      )}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.xs },
    top: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing.sm },
    name: { ...typography.h2, color: colors.textPrimary },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    divided: {
      marginTop: spacing.sm,
      paddingTop: spacing.sm,
      borderTopWidth: 1,
      borderTopColor: colors.border,
    },
    when: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  }),
);
