import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { INJURIES, isHeartCondition } from '../../../lib/account/assessmentOptions';
import { optionLabel } from '../../../lib/account/optionLabels';
import type { OnboardingRoutes } from '../../../navigation/routes';
import { Button } from '../../../ui/buttons/Button';
import { AnswerGroup } from '../../../ui/fields/AnswerGroup';
import { Chip } from '../../../ui/fields/Chip';
import { WizardLayout } from '../../../ui/screen/WizardLayout';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { ConditionRows } from '../answers/ConditionRows';
import { HealthConsentCard } from './HealthConsentCard';
import { HeartNotice } from './HeartNotice';
import { consentFor, consentMissing } from './healthConsent';
import { useOnboardingWizard } from './wizard/OnboardingWizardProvider';
import { useWizardStep } from './wizard/useWizardStep';

export const SafetyScreen = ({ navigation }: NativeStackScreenProps<OnboardingRoutes, 'Safety'>) => {
  const styles = useStyles();
  const translate = useTranslate();
  const { state, update, toggleListValue } = useOnboardingWizard();
  const { goOn, ...place } = useWizardStep('Safety');
  const { medicalConditions, injuries } = state;

  return (
    <WizardLayout
      {...place}
      hideFooter
      title={translate('ui.onboarding.safety.title')}
      subtitle={translate('ui.onboarding.safety.subtitle')}
    >
      <AnswerGroup
        title={translate('ui.onboarding.safety.medicalConditions')}
        help={translate('ui.onboarding.safety.medicalHelp')}
      >
        <ConditionRows
          chosen={medicalConditions}
          onChange={(chosen) => update({ medicalConditions: chosen })}
        />
      </AnswerGroup>
      {medicalConditions.some(isHeartCondition) && <HeartNotice />}
      <AnswerGroup chips title={translate('ui.onboarding.safety.injuriesTitle')}>
        {INJURIES.map((injury) => (
          <Chip
            key={injury}
            variant="outlined"
            label={optionLabel(injury)}
            selected={injuries.includes(injury)}
            onPress={() => toggleListValue('injuries', injury)}
          />
        ))}
      </AnswerGroup>
      <HealthConsentCard
        given={state.healthDataConsent === true}
        onChange={(healthDataConsent) => update({ healthDataConsent })}
      />
      <Button
        label={translate('ui.onboarding.safety.continue')}
        disabled={consentMissing(state)}
        onPress={() => {
          update(consentFor(state));
          goOn();
        }}
      />
      <Button
        variant="text"
        label={translate('ui.onboarding.safety.continueWithout')}
        onPress={() => navigation.navigate('HealthDataSkip')}
      />
      <Text style={styles.footNote}>{translate('ui.onboarding.safety.footNote')}</Text>
    </WizardLayout>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    footNote: { ...typography.meta, color: colors.textSecondary, textAlign: 'center' },
  }),
);
