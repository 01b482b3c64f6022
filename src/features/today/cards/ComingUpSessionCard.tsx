import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { bookingsQuery, type CoachBooking } from '../../../api/coaching/bookings';
import { dateLocale, translate } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { addDays } from '../../../lib/dates/calendarDates';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import { formatDate } from '../../../lib/dates/formatDate';
import { localDateString } from '../../../lib/dates/localDate';
import { openInTab } from '../../../navigation/openInTab';
import { clock } from '../../../platform/clock';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useRedrawAt } from '../../../ui/time/useRedrawAt';
import { openProposal } from '../../coaching/sessions/sessionState';

const endOf = ({ scheduledAt, durationMinutes }: CoachBooking) =>
  new Date(Date.parse(scheduledAt) + durationMinutes * 60_000).toISOString();

/** Of the sessions that aren't over the one that begins first, be it a running one. */
const nextBooking = (bookings: readonly CoachBooking[] = [], now: Date) =>
  bookings
    .filter((booking) => booking.status === 'confirmed' && endOf(booking) > now.toISOString())
    .reduce<CoachBooking | null>(
      (next, booking) => (next && next.scheduledAt <= booking.scheduledAt ? next : booking),
      null,
    );

/** A session's time, with its day unless that is today. */
const sessionWhen = (scheduledAt: string, now: Date) => {
  const time = formatTimeOfDay(scheduledAt);
  const [day, today] = [localDateString(scheduledAt), localDateString(now)];
  if (day === today) return time;
  if (day === addDays(today, 1)) return translate('ui.today.today.tomorrowAt', { time });
  const date = formatDate(scheduledAt, dateLocale('en-GB'), {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
  });
  return translate('ui.today.today.dateAt', { date, time });
};

/** The next session with a professional. */
export function ComingUpSessionCard() {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const { data: bookings } = useQuery({ ...bookingsQuery(), retry: false });
  const now = clock.now();
  const booking = nextBooking(bookings, now);
  useRedrawAt(booking && endOf(booking));
  if (!booking) return null;
  const { offeringLabel: offering, professionalFullName: professional } = booking;
  const when = sessionWhen(booking.scheduledAt, now);
  const spoken = translate('ui.today.today.comingUpA11y', { offering, when, professional });
  // Whoever has missed the notice would go there in vain.
  const proposal = openProposal(booking, now.getTime()) && translate('bookingChanges.proposal.badge');
  return (
    <PressSurface
      aria-label={proposal ? `${spoken}, ${proposal}` : spoken}
      onPress={() => dispatch(openInTab('More', 'CoachSessions'))}
      radius={radius.card}
      pressedOpacity={0.85}
    >
      <Card style={styles.card}>
        <View style={styles.row}>
          <Text style={styles.title}>{translate('ui.today.today.comingUp')}</Text>
          <Icon name="chevron-right" color={colors.textMuted} />
        </View>
        <View style={styles.row}>
          <Icon name="calendar" color={colors.accent} />
          <View style={styles.lines}>
            <Text numberOfLines={1} style={styles.name}>
              {offering}
            </Text>
            <Text numberOfLines={1} style={styles.text}>
              {when} · {professional}
            </Text>
          </View>
          <Text style={styles.view}>{translate('ui.today.today.view')}</Text>
        </View>
        {proposal && <Pill tone="warning" icon="clock" label={proposal} />}
      </Card>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm + spacing.xs },
    title: { ...typography.h3, flex: 1, color: colors.textPrimary },
    lines: { flex: 1, gap: 2 },
    name: { fontFamily: fonts.bodyBold, fontSize: 15, lineHeight: 22, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
    view: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.accentText },
  }),
);
