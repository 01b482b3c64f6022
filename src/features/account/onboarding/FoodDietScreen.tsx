import { useTranslate } from '../../../i18n/useTranslate';
import { ALLERGENS, toggleAllergen } from '../../../lib/account/assessmentOptions';
import { DIET_TYPES, optionLabel } from '../../../lib/account/optionLabels';
import { AnswerGroup } from '../../../ui/fields/AnswerGroup';
import { Chip } from '../../../ui/fields/Chip';
import { OptionRow } from '../../../ui/fields/OptionRow';
import { WizardLayout } from '../../../ui/screen/WizardLayout';
import { useOnboardingWizard } from './wizard/OnboardingWizardProvider';
import { useWizardStep } from './wizard/useWizardStep';

export const FoodDietScreen = () => {
  const translate = useTranslate();
  const { state, update } = useOnboardingWizard();
  const { goOn, ...place } = useWizardStep('FoodDiet');
  const title = translate('ui.onboarding.foodDiet.title');
  return (
    <WizardLayout
      {...place}
      title={title}
      subtitle={translate('ui.onboarding.foodDiet.subtitle')}
      onNext={goOn}
      nextDisabled={!state.dietType}
    >
      <AnswerGroup single title={title} titleHidden>
        {DIET_TYPES.map(({ value, subtitle }) => (
          <OptionRow
            key={value}
            trailing="radio"
            title={optionLabel(value)}
            subtitle={subtitle}
            selected={state.dietType === value}
            onPress={() => update({ dietType: value })}
          />
        ))}
      </AnswerGroup>
      <AnswerGroup
        chips
        title={translate('ui.onboarding.foodDiet.allergiesTitle')}
        help={translate('ui.onboarding.foodDiet.allergiesHint')}
      >
        {ALLERGENS.map((allergen) => (
          <Chip
            key={allergen}
            variant={allergen === 'None' ? 'solid' : 'danger'}
            label={optionLabel(allergen)}
            selected={state.allergens.includes(allergen)}
            onPress={() => update({ allergens: toggleAllergen(state.allergens, allergen) })}
          />
        ))}
      </AnswerGroup>
    </WizardLayout>
  );
};
