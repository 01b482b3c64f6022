import { useTranslate } from '../../../i18n/useTranslate';
import { GOAL_OPTIONS } from '../../../lib/account/assessmentOptions';
import { optionLabel } from '../../../lib/account/optionLabels';
import { AnswerGroup } from '../../../ui/fields/AnswerGroup';
import { Chip } from '../../../ui/fields/Chip';
import { WizardLayout } from '../../../ui/screen/WizardLayout';
import { useOnboardingWizard } from './wizard/OnboardingWizardProvider';
import { useWizardStep } from './wizard/useWizardStep';

export const GoalsScreen = () => {
  const translate = useTranslate();
  const { state, toggleListValue } = useOnboardingWizard();
  const { goOn, ...place } = useWizardStep('Goals');
  const title = translate('ui.onboarding.goals.title');
  return (
    <WizardLayout
      {...place}
      title={title}
      subtitle={translate('ui.onboarding.goals.subtitle')}
      onNext={goOn}
      nextDisabled={state.goals.length === 0}
    >
      <AnswerGroup chips title={title} titleHidden>
        {GOAL_OPTIONS.map((goal) => (
          <Chip
            key={goal}
            label={optionLabel(goal)}
            selected={state.goals.includes(goal)}
            onPress={() => toggleListValue('goals', goal)}
          />
        ))}
      </AnswerGroup>
    </WizardLayout>
  );
};
