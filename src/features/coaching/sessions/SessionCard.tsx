import { StyleSheet, View } from 'react-native';
import type { CoachBooking } from '../../../api/coaching/bookings';
import { useTranslate } from '../../../i18n/useTranslate';
import { firstName } from '../../../lib/firstName';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Pill } from '../../../ui/cards/Pill';
import { Text } from '../../../ui/text/Text';
import { radius, restOfLine, spacing, themed, typography } from '../../../ui/theme/theme';
import { formatSessionPrice, formatSessionTime } from '../page/sessionFormats';
import { SessionJoinCard } from './join/SessionJoinCard';
import { sessionJoinState } from './join/sessionJoinState';
import { openProposal, sessionKind } from './sessionState';

type SessionCardProps = { booking: CoachBooking; now: number; onPress: () => void };

export function SessionCard({ booking, now, onPress }: SessionCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { professionalFullName: name, offeringLabel, durationMinutes, priceCents, hasSummary } = booking;
  const kind = sessionKind(booking, now);
  const proposal = openProposal(booking, now) && translate('bookingChanges.proposal.badge');
  const spoken = translate('ui.coaching.coachSessions.sessionWithA11y', { name });
  return (
    <View style={styles.card}>
      <PressSurface
        once
        aria-label={proposal ? `${spoken}, ${proposal}` : spoken}
        onPress={onPress}
        radius={radius.card}
        ringOffset={0}
        pressedOpacity={0.85}
        contentStyle={styles.content}
      >
        <View style={styles.top}>
          <Text style={styles.name}>{name}</Text>
          <Pill
            tone={kind === 'cancelled' ? 'neutral' : 'success'}
            label={translate(`ui.coaching.coachSessions.${kind}`)}
          />
        </View>
        <Text style={styles.text}>
          {translate('ui.coaching.coachSessions.sessionMeta', {
            service: offeringLabel,
            minutes: durationMinutes,
            price: formatSessionPrice(priceCents),
          })}
        </Text>
        <Text style={styles.text}>{formatSessionTime(booking.scheduledAt)}</Text>
        {proposal && <Pill tone="warning" icon="clock" label={proposal} />}
        {hasSummary && (
          <Pill tone="accent" icon="check" label={translate('ui.coaching.coachSessions.summaryAvailable')} />
        )}
      </PressSurface>
      {/* Beside the button and not within it: a control in another one can't be reached by keyboards and screen readers. */}
      {sessionJoinState(booking, now) !== 'none' && (
        <View style={styles.join}>
          <SessionJoinCard compact booking={booking} coachName={firstName(name)} now={now} />
        </View>
      )}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { borderRadius: radius.card, backgroundColor: colors.surfaceContainer },
    content: { gap: spacing.xs, padding: spacing.md },
    top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
    name: { ...typography.h3, ...restOfLine, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
    join: {
      gap: spacing.sm,
      marginTop: -spacing.sm,
      paddingHorizontal: spacing.md,
      paddingBottom: spacing.md,
    },
  }),
);
