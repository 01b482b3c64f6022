import type { EquipmentContext } from '../../../api/account/onboarding';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { AnswerGroup } from '../../../ui/fields/AnswerGroup';
import { SelectCard } from '../../../ui/fields/SelectCard';
import { WizardLayout } from '../../../ui/screen/WizardLayout';
import { useOnboardingWizard } from './wizard/OnboardingWizardProvider';
import { useWizardStep } from './wizard/useWizardStep';

const CONTEXTS: { context: EquipmentContext; title: TextKey; subtitle: TextKey }[] = [
  {
    context: 'full_gym',
    title: 'ui.onboarding.equipment.fullGymTitle',
    subtitle: 'ui.onboarding.equipment.fullGymSubtitle',
  },
  {
    context: 'home_dumbbells_bands',
    title: 'ui.onboarding.equipment.homeDumbbellsTitle',
    subtitle: 'ui.onboarding.equipment.homeDumbbellsSubtitle',
  },
  {
    context: 'home_bodyweight_only',
    title: 'ui.onboarding.equipment.homeBodyweightTitle',
    subtitle: 'ui.onboarding.equipment.homeBodyweightSubtitle',
  },
  {
    context: 'none_travel',
    title: 'ui.onboarding.equipment.noneTravelTitle',
    subtitle: 'ui.onboarding.equipment.noneTravelSubtitle',
  },
];

export const EquipmentScreen = () => {
  const translate = useTranslate();
  const { state, update } = useOnboardingWizard();
  const { step, total, onBack, goOn } = useWizardStep('Equipment');
  const title = translate('ui.onboarding.equipment.title');
  return (
    <WizardLayout
      step={step}
      total={total}
      caption={translate('ui.onboarding.equipment.caption', { step, total })}
      title={title}
      subtitle={translate('ui.onboarding.equipment.subtitle')}
      onBack={onBack}
      onNext={goOn}
      nextLabel={translate(
        state.equipmentContext ? 'ui.onboarding.equipment.continue' : 'ui.onboarding.equipment.skipForNow',
      )}
    >
      <AnswerGroup single title={title} titleHidden>
        {CONTEXTS.map((each) => (
          <SelectCard
            key={each.context}
            title={translate(each.title)}
            subtitle={translate(each.subtitle)}
            selected={state.equipmentContext === each.context}
            onPress={() => update({ equipmentContext: each.context })}
          />
        ))}
      </AnswerGroup>
    </WizardLayout>
  );
};
