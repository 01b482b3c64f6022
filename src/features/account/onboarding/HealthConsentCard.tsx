import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { Card } from '../../../ui/cards/Card';
import { CheckboxField } from '../../../ui/fields/CheckboxField';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

type HealthConsentCardProps = { given: boolean; onChange: (given: boolean) => void };

export const HealthConsentCard = ({ given, onChange }: HealthConsentCardProps) => {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.section}>
      <SectionHeader title={translate('ui.onboarding.safety.consentTitle')} />
      <Card style={styles.card}>
        <CheckboxField
          checked={given}
          onChange={onChange}
          label={translate('ui.onboarding.safety.consentLabel', { brand: BRAND_NAME })}
        >
          <Text style={styles.consent}>
            {translate('ui.onboarding.safety.consentText', { brand: BRAND_NAME })}
          </Text>
        </CheckboxField>
        <Text style={styles.note}>{translate('ui.onboarding.safety.consentOptional')}</Text>
        <Text style={styles.note}>{translate('ui.onboarding.safety.consentWithdraw')}</Text>
      </Card>
    </View>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    section: { gap: spacing.sm + spacing.xs, marginVertical: spacing.md },
    card: { gap: spacing.sm },
    consent: { ...typography.bodySmall, color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
