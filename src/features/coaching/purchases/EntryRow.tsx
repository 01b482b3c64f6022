import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatRupees } from '../../../lib/money';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Pill } from '../../../ui/cards/Pill';
import { spokenLabelProps } from '../../../ui/text/spokenLabelProps';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';
import type { MoneyTimelineEntry } from './moneyTimeline';
import { itemName, purchaseDay } from './purchaseTexts';

type EntryRowProps = {
  entry: MoneyTimelineEntry;
  /** What the session credit is worth that the member has got for it. */
  creditedCents: number | undefined;
  /** To the request, for a payment that still has no session. */
  onViewRequest: (() => void) | undefined;
};

export function EntryRow({ entry, creditedCents, onViewRequest }: EntryRowProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { kind, purchase, at, amountCents } = entry;
  const isRefund = kind === 'refund';
  const item = itemName(purchase, translate);
  const sideFact = isRefund ? translate(`purchases.refund.${entry.refundStatus}.label`) : purchase.couponCode;
  const amount = formatRupees(amountCents);
  const money = () => {
    if (!isRefund) {
      const spoken = translate('ui.more.purchaseHistory.paidA11y', { amount });
      return { written: `−${amount}`, spoken, look: styles.charge };
    }
    if (entry.refundStatus === 'failed') {
      const spoken = translate('ui.more.purchaseHistory.noMoneyReturnedA11y');
      return { written: '—', spoken, look: styles.nothing };
    }
    const spoken = translate('ui.more.purchaseHistory.moneyBackA11y', { amount });
    return { written: `+${amount}`, spoken, look: styles.back };
  };
  const { written, spoken, look } = money();
  return (
    <View style={styles.row}>
      <View style={styles.top}>
        <Text style={styles.title}>
          {isRefund ? translate('ui.more.purchaseHistory.refundTitle', { item }) : item}
        </Text>
        <Text {...spokenLabelProps(spoken, written)} style={[styles.amount, look]}>
          {written}
        </Text>
      </View>
      <Text style={styles.text}>{[purchaseDay(at), sideFact].filter(Boolean).join(' · ')}</Text>
      {isRefund ? (
        <RefundNotes entry={entry} />
      ) : (
        <>
          {creditedCents !== undefined && (
            <>
              <Pill tone="accent" label={translate('bookingChanges.history.credited')} />
              <Text style={styles.text}>
                {translate('bookingChanges.history.creditedDetail', { amount: formatRupees(creditedCents) })}
              </Text>
            </>
          )}
          {purchase.activationFailed && (
            <>
              <Pill tone="warning" label={translate('purchases.activationFailed.label')} />
              <Text style={styles.text}>{translate('purchases.activationFailed.detail')}</Text>
              {onViewRequest && (
                <TextLink
                  label={translate('ui.coaching.professionalRelationship.viewRequest')}
                  onPress={onViewRequest}
                />
              )}
            </>
          )}
        </>
      )}
    </View>
  );
}

function RefundNotes({ entry }: { entry: Extract<MoneyTimelineEntry, { kind: 'refund' }> }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { refundStatus, amountCents, purchase } = entry;
  return (
    <>
      {refundStatus !== 'pending' && (
        <>
          <Pill
            tone={refundStatus === 'processed' ? 'success' : 'danger'}
            label={translate(`purchases.refund.${refundStatus}.label`)}
          />
          <Text style={styles.text}>{translate(`purchases.refund.${refundStatus}.detail`)}</Text>
        </>
      )}
      {purchase.refund?.isPartial && refundStatus !== 'failed' && (
        <Text style={styles.text}>
          {translate('purchases.refund.partial', { amount: formatRupees(amountCents) })}
        </Text>
      )}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { gap: spacing.xs, padding: spacing.md },
    top: { flexDirection: 'row', gap: spacing.sm },
    title: { ...typography.bodySmall, flex: 1, fontFamily: fonts.bodySemi, color: colors.textPrimary },
    amount: { ...typography.bodySmall, fontFamily: fonts.bodySemi },
    charge: { color: colors.textPrimary },
    back: { color: colors.successText },
    nothing: { color: colors.textMuted },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
