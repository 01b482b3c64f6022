import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { type CoachBooking, sessionRatingQuery } from '../../../../api/coaching/bookings';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../../ui/theme/theme';
import { formatDay } from '../../page/sessionFormats';
import { Stars } from '../rating/Stars';

export function RatingRow({ booking }: { booking: CoachBooking }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<MoreRoutes>>();
  const { data: rating } = useQuery(sessionRatingQuery(booking.id));
  if (rating === undefined) return null;
  const onRate = () =>
    navigate('RateSession', {
      bookingId: booking.id,
      coachName: booking.professionalFullName,
      context: translate('ui.coaching.sessionSummary.rateContext', {
        service: booking.offeringLabel,
        day: formatDay(booking.scheduledAt),
        minutes: booking.durationMinutes,
      }),
    });
  if (!rating) {
    return (
      <Button
        variant="secondary"
        label={translate('ui.coaching.sessionSummary.rateThisSession')}
        onPress={onRate}
      />
    );
  }
  return (
    <PressSurface
      once
      aria-label={translate('ui.coaching.sessionSummary.ratingA11y', { stars: rating.stars })}
      onPress={onRate}
      radius={radius.card}
      pressedOpacity={0.85}
      style={styles.row}
      contentStyle={styles.content}
    >
      <Text style={styles.label}>{translate('ui.coaching.sessionSummary.yourRating')}</Text>
      <Stars count={rating.stars} />
      <Text style={styles.edit}>{translate('ui.coaching.sessionSummary.edit')}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { backgroundColor: colors.surfaceContainer },
    content: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      gap: spacing.sm,
      minHeight: touch.min,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
    },
    label: { ...typography.bodySmall, flexGrow: 1, color: colors.textPrimary },
    edit: { ...typography.bodySmall, fontFamily: fonts.bodySemi, color: colors.accentText },
  }),
);
