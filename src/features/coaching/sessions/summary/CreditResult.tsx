import { StyleSheet, View } from 'react-native';
import type { BookingChange } from '../../../../api/coaching/bookings';
import { useTranslate } from '../../../../i18n/useTranslate';
import { formatRupees } from '../../../../lib/money';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../../ui/theme/theme';
import { formatDay } from '../../page/sessionFormats';

/** What the member has got for the session that they have just cancelled. */
export function CreditResult({ credit }: BookingChange) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View role="status" aria-live="polite" style={styles.card}>
      {credit ? (
        <>
          <Text style={styles.title}>{translate('bookingChanges.credit.title')}</Text>
          <Text style={styles.text}>
            {translate('bookingChanges.credit.amount', { amount: formatRupees(credit.amountCents) })}
          </Text>
          <Text style={styles.text}>
            {translate('bookingChanges.credit.expires', { date: formatDay(credit.expiresAt) })}
          </Text>
        </>
      ) : (
        <Text style={styles.text}>{translate('bookingChanges.credit.none')}</Text>
      )}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      gap: spacing.xs,
      padding: spacing.md,
      borderRadius: radius.card,
      backgroundColor: colors.successSoft,
    },
    title: { ...typography.bodySmall, fontFamily: fonts.bodySemi, color: colors.successText },
    text: { ...typography.bodySmall, color: colors.successText },
  }),
);
