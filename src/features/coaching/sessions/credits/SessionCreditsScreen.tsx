import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { creditHistoryQuery, type SessionCredit } from '../../../../api/coaching/sessionCredits';
import type { translate as Translate } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { formatRupees } from '../../../../lib/money';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { Card } from '../../../../ui/cards/Card';
import { Pill } from '../../../../ui/cards/Pill';
import { EmptyState } from '../../../../ui/screen/EmptyState';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { Skeleton } from '../../../../ui/screen/Skeleton';
import { usePullToRefresh } from '../../../../ui/screen/usePullToRefresh';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../../ui/theme/theme';
import { formatDay } from '../../page/sessionFormats';

type Props = NativeStackScreenProps<MoreRoutes, 'SessionCredits'>;

export function SessionCreditsScreen({ navigation }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const answer = useQuery(creditHistoryQuery());
  const pull = usePullToRefresh([answer]);
  const failed = shouldShowError(answer);
  const credits = failed ? undefined : answer.data;
  const available = (credits ?? [])
    .filter(({ status }) => status === 'available')
    .reduce((sum, { amountCents }) => sum + amountCents, 0);
  return (
    <ScreenContainer title={translate('bookingChanges.history.title')} onBack={navigation.goBack} {...pull}>
      {/* Not beneath the title, which stays: in large letters it fills half a small screen. */}
      <Text style={styles.about}>{translate('bookingChanges.history.subtitle')}</Text>
      {failed && <ErrorState onRetry={answer.refetch} />}
      {!failed && !credits && (
        <>
          <Skeleton height={96} />
          <Skeleton height={96} />
        </>
      )}
      {credits?.length === 0 && (
        <EmptyState
          title={translate('bookingChanges.history.emptyTitle')}
          subtitle={translate('bookingChanges.history.emptySubtitle')}
        />
      )}
      {available > 0 && (
        <Text style={styles.total}>
          {translate('bookingChanges.history.availableTotal', { total: formatRupees(available) })}
        </Text>
      )}
      {credits?.map((credit) => (
        <CreditCard key={credit.id} credit={credit} />
      ))}
    </ScreenContainer>
  );
}

const PILLS = {
  available: { key: 'bookingChanges.history.statusAvailable', tone: 'success' },
  used: { key: 'bookingChanges.history.statusUsed', tone: 'accent' },
  expired: { key: 'bookingChanges.history.statusExpired', tone: 'neutral' },
} as const;

/** What has become of it, or until when something can. */
const creditLine = (credit: SessionCredit, translate: typeof Translate) => {
  const { status, usedFor, usedAt, createdAt, expiresAt } = credit;
  if (status === 'expired') {
    return translate('bookingChanges.history.expiredOn', { date: formatDay(expiresAt) });
  }
  if (status !== 'used') return translate('bookingChanges.history.useBy', { date: formatDay(expiresAt) });
  if (!usedFor) return translate('bookingChanges.history.usedOn', { date: formatDay(usedAt ?? createdAt) });
  const { coachName: coach, scheduledAt } = usedFor;
  return translate('bookingChanges.history.usedFor', { coach, date: formatDay(scheduledAt) });
};

function CreditCard({ credit }: { credit: SessionCredit }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { amountCents, status, reason, source, createdAt } = credit;
  const pill = PILLS[status];
  const main = status === 'available' ? styles.usable : styles.over;
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <Text style={[styles.amount, main]}>{formatRupees(amountCents)}</Text>
        {pill && <Pill tone={pill.tone} label={translate(pill.key)} />}
      </View>
      <Text style={styles.text}>
        {translate(
          reason === 'reschedule_declined'
            ? 'bookingChanges.history.fromDeclined'
            : 'bookingChanges.history.fromCancelled',
          { coach: source.coachName, date: formatDay(source.scheduledAt) },
        )}
      </Text>
      <Text style={[styles.use, main]}>{creditLine(credit, translate)}</Text>
      <Text style={styles.text}>
        {translate('bookingChanges.history.issued', { date: formatDay(createdAt) })}
      </Text>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    about: { ...typography.bodySmall, color: colors.textSecondary },
    total: { ...typography.h3, color: colors.successText },
    card: { gap: spacing.xs },
    top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
    amount: { ...typography.h2, flexGrow: 1 },
    usable: { color: colors.textPrimary },
    over: { color: colors.textSecondary },
    use: { ...typography.bodySmall, fontFamily: fonts.bodySemi },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
