import { StyleSheet, View } from 'react-native';
import type { ProfessionalOffering } from '../../../api/coaching/professionals';
import type { SessionCredit } from '../../../api/coaching/sessionCredits';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatRupees } from '../../../lib/money';
import { OptionRow } from '../../../ui/fields/OptionRow';
import { spacing } from '../../../ui/theme/theme';
import { BodyText } from '../page/BodyText';
import { formatDay } from '../page/sessionFormats';
import { leftOnCredit } from './bookingChoices';

type CreditChoiceProps = {
  credit: SessionCredit;
  service: ProfessionalOffering;
  isUsed: boolean;
  onToggle: () => void;
};

export function CreditChoice({ credit, service, isUsed, onToggle }: CreditChoiceProps) {
  const translate = useTranslate();
  const leftCents = leftOnCredit(credit, service);
  return (
    <View style={styles.choice}>
      <OptionRow
        accessibilityRole="checkbox"
        trailing="checkbox"
        title={translate('bookingChanges.checkout.useCredit')}
        subtitle={translate('bookingChanges.checkout.creditSubtitle', {
          amount: formatRupees(credit.amountCents),
          date: formatDay(credit.expiresAt),
        })}
        selected={isUsed}
        onPress={onToggle}
      />
      {isUsed && (
        <BodyText
          text={
            leftCents > 0
              ? translate('bookingChanges.checkout.leftover', {
                  price: formatRupees(service.totalCents),
                  leftover: formatRupees(leftCents),
                })
              : translate('bookingChanges.checkout.covers')
          }
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ choice: { gap: spacing.sm } });
