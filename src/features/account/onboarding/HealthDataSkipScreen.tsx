import { StyleSheet, View } from 'react-native';
import { useAuth } from '../../../auth/AuthProvider';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { Card } from '../../../ui/cards/Card';
import { InfoCard } from '../../../ui/cards/InfoCard';
import { Icon } from '../../../ui/Icon';
import { StateLayout } from '../../../ui/screen/StateLayout';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { NO_HEALTH_DATA } from './healthConsent';
import { useOnboardingWizard } from './wizard/OnboardingWizardProvider';
import { useWizardStep } from './wizard/useWizardStep';

const STARTER: [label: TextKey, value: TextKey][] = [
  ['ui.onboarding.healthDataSkip.easeInLabel', 'ui.onboarding.healthDataSkip.easeInValue'],
  ['ui.onboarding.healthDataSkip.pauseLabel', 'ui.onboarding.healthDataSkip.pauseValue'],
];

export const HealthDataSkipScreen = () => {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { user } = useAuth();
  const { update } = useOnboardingWizard();
  const { onBack, goOn } = useWizardStep('HealthDataSkip');
  const [name] = (user?.fullName ?? '').trim().split(/\s+/);
  const reviewConsent = () => onBack?.();

  return (
    <StateLayout
      flowLabel={translate('ui.onboarding.healthDataSkip.flowLabel')}
      flowIcon="shield-check"
      title={translate('ui.onboarding.healthDataSkip.title')}
      description={
        name
          ? translate('ui.onboarding.healthDataSkip.descriptionNamed', { name })
          : translate('ui.onboarding.healthDataSkip.description')
      }
      footnote={translate('ui.onboarding.healthDataSkip.footnote')}
      onBack={reviewConsent}
      showBrand
      actions={[
        {
          label: translate('ui.onboarding.healthDataSkip.chooseStarter'),
          onPress: () => {
            update(NO_HEALTH_DATA);
            goOn();
          },
        },
        {
          label: translate('ui.onboarding.healthDataSkip.reviewConsent'),
          variant: 'secondary',
          onPress: reviewConsent,
        },
      ]}
    >
      <InfoCard
        tone="accent"
        title={translate('ui.onboarding.healthDataSkip.personalizationOffTitle')}
        body={translate('ui.onboarding.healthDataSkip.personalizationOffBody')}
      />
      <Card style={styles.starter}>
        <View style={styles.heading}>
          <Icon name="leaf" size={20} color={colors.accentText} />
          <Text style={styles.title}>{translate('ui.onboarding.healthDataSkip.starterTitle')}</Text>
        </View>
        {STARTER.map(([label, value]) => (
          <View key={label} style={styles.line}>
            <Text style={[styles.text, styles.label]}>{translate(label)}</Text>
            <Text style={[styles.text, styles.value]}>{translate(value)}</Text>
          </View>
        ))}
        <Text style={styles.text}>{translate('ui.onboarding.healthDataSkip.ownPace')}</Text>
      </Card>
      <InfoCard
        tone="warning"
        title={translate('ui.onboarding.healthDataSkip.doctorTitle')}
        body={translate('ui.onboarding.healthDataSkip.doctorBody', { brand: BRAND_NAME })}
      />
    </StateLayout>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    starter: { gap: spacing.sm },
    heading: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    title: { ...typography.h3, flexShrink: 1, fontSize: 14, color: colors.textPrimary },
    line: { flexDirection: 'row', gap: spacing.sm },
    text: { ...typography.meta, color: colors.textSecondary },
    label: { width: 96 },
    value: { flex: 1, color: colors.textPrimary },
  }),
);
