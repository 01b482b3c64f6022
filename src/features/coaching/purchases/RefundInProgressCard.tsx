import { StyleSheet, View } from 'react-native';
import type { Purchase } from '../../../api/coaching/purchases';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatRupees } from '../../../lib/money';
import { Card } from '../../../ui/cards/Card';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';
import { itemName, purchaseDay } from './purchaseTexts';

export function RefundInProgressCard({ purchase }: { purchase: Purchase }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { refundedCents, requestedAt } = purchase.refund!;
  return (
    <Card variant="outlined" style={styles.card}>
      <Text style={styles.caption}>{translate('ui.more.purchaseHistory.refundInProgress')}</Text>
      <View style={styles.row}>
        <Text style={styles.name}>{itemName(purchase, translate)}</Text>
        <Text style={styles.amount}>{`+${formatRupees(refundedCents)}`}</Text>
      </View>
      <View style={styles.row}>
        <Text style={styles.text}>{translate('ui.more.purchaseHistory.started')}</Text>
        <Text style={styles.text}>{purchaseDay(requestedAt)}</Text>
      </View>
      <Text style={styles.text}>{translate('purchases.refund.pending.detail')}</Text>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.xs, borderColor: colors.accent },
    caption: { ...typography.meta, fontFamily: fonts.bodySemi, color: colors.accentText },
    row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing.sm },
    name: { ...typography.h3, flexShrink: 1, color: colors.textPrimary },
    amount: { ...typography.h3, color: colors.successText },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
