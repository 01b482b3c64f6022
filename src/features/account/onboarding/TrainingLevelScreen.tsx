import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainingLevel } from '../../../lib/account/assessmentOptions';
import { AnswerGroup } from '../../../ui/fields/AnswerGroup';
import { LevelCard } from '../../../ui/fields/LevelCard';
import { WizardLayout } from '../../../ui/screen/WizardLayout';
import { useOnboardingWizard } from './wizard/OnboardingWizardProvider';
import { useWizardStep } from './wizard/useWizardStep';
import type { FitnessLevelChoice } from './wizard/wizardState';

/** The cards in their order, each with the level that it trains at. */
const LEVELS: [FitnessLevelChoice, TrainingLevel][] = [
  ['beginner', 'beginner'],
  ['intermediate', 'intermediate'],
  ['advanced', 'advanced'],
  ['athlete', 'advanced'],
];

export const TrainingLevelScreen = () => {
  const translate = useTranslate();
  const { state, update } = useOnboardingWizard();
  const { goOn, ...place } = useWizardStep('TrainingLevel');
  const title = translate('ui.onboarding.trainingLevel.title');
  const chosen = state.fitnessLevelChoice ?? state.trainingLevel;
  return (
    <WizardLayout
      {...place}
      title={title}
      subtitle={translate('ui.onboarding.trainingLevel.subtitle')}
      onNext={goOn}
      nextDisabled={!state.trainingLevel}
    >
      <AnswerGroup single title={title} titleHidden>
        {LEVELS.map(([choice, trainingLevel]) => (
          <LevelCard
            key={choice}
            title={translate(`ui.onboarding.trainingLevel.${choice}Title`)}
            tag={translate(`ui.onboarding.trainingLevel.${choice}Tag`)}
            description={translate(`ui.onboarding.trainingLevel.${choice}Description`)}
            selected={choice === chosen}
            onPress={() => update({ trainingLevel, fitnessLevelChoice: choice })}
          />
        ))}
      </AnswerGroup>
    </WizardLayout>
  );
};
