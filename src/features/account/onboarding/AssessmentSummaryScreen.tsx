import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { OnboardingRoutes } from '../../../navigation/routes';
import { Card } from '../../../ui/cards/Card';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { WizardLayout } from '../../../ui/screen/WizardLayout';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { preferenceRows, type SummaryRow, safetySummary } from './assessmentSummary';
import { consentMissing } from './healthConsent';
import { useOnboardingWizard } from './wizard/OnboardingWizardProvider';
import { useWizardStep } from './wizard/useWizardStep';

type AssessmentSummaryScreenProps = NativeStackScreenProps<OnboardingRoutes, 'AssessmentSummary'>;

export const AssessmentSummaryScreen = ({ navigation }: AssessmentSummaryScreenProps) => {
  const styles = useStyles();
  const translate = useTranslate();
  const { state, submit, isSubmitting } = useOnboardingWizard();
  const { step, total, onBack } = useWizardStep('AssessmentSummary');
  const safety = safetySummary(state);

  const { mutate: send } = useMutation({
    mutationFn: submit,
    onSuccess: () => {
      // The member may have gone back to an answer in the meantime.
      if (navigation.isFocused()) navigation.reset({ routes: [{ name: 'PlanGenerating' }] });
    },
    onError: (failure) =>
      showFailure(
        failure,
        translate('ui.onboarding.assessmentSummary.finishFailedTitle'),
        translate('ui.onboarding.assessmentSummary.finishFailedBody'),
      ),
  });
  const confirm = () => {
    // A browser's own "forward" leads here past the question for consent. Without it the answers would be dropped, and
    // somebody with a heart condition would get the plan of a healthy member.
    if (consentMissing(state)) navigation.popTo('Safety');
    else send();
  };

  return (
    <WizardLayout
      step={step}
      total={total}
      caption={translate('onboarding.summary.step')}
      title={translate('onboarding.summary.title')}
      subtitle={translate('onboarding.summary.subtitle')}
      onBack={onBack}
      onNext={confirm}
      nextLabel={translate('ui.onboarding.assessmentSummary.confirmGenerate')}
      nextLoading={isSubmitting}
    >
      <Card style={styles.card}>
        <Rows rows={preferenceRows(state)} />
      </Card>
      <Card style={styles.card}>
        <Heading>{translate('onboarding.summary.safety')}</Heading>
        <Rows rows={safety.rows} />
        <Text style={safety.rows.length ? styles.smallPrint : styles.value}>{safety.note}</Text>
      </Card>
    </WizardLayout>
  );
};

const Rows = ({ rows }: { rows: SummaryRow[] }) => {
  const styles = useStyles();
  return rows.map(({ label, value }) => (
    <View key={label}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  ));
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    label: { ...typography.meta, color: colors.textMuted },
    value: { ...typography.body, color: colors.textPrimary },
    smallPrint: { ...typography.meta, color: colors.textMuted },
  }),
);
