import { Keyboard } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { AnswerGroup } from '../../../ui/fields/AnswerGroup';
import { OptionRow } from '../../../ui/fields/OptionRow';
import type { IconName } from '../../../ui/Icon';
import { WizardLayout } from '../../../ui/screen/WizardLayout';
import { BaselineMeasures } from './measures/BaselineMeasures';
import { ageFromDob } from './measures/birthDate';
import { possibleHeight, possibleWeight } from './measures/bodyMeasures';
import { DateOfBirthCard } from './measures/DateOfBirthCard';
import { HeightCard } from './measures/HeightCard';
import { WeightCard } from './measures/WeightCard';
import { useOnboardingWizard } from './wizard/OnboardingWizardProvider';
import { useWizardStep } from './wizard/useWizardStep';

const GENDERS = [
  ['male', 'user'],
  ['female', 'venus'],
  ['other', 'circle-x'],
] as const satisfies [string, IconName][];

export const AboutYouScreen = () => {
  const translate = useTranslate();
  const { state, update } = useOnboardingWizard();
  const { goOn, ...place } = useWizardStep('AboutYou');
  const title = translate('ui.onboarding.aboutYou.title');

  const continueOn = () => {
    // A weight or a height may still be half typed: its field only learns later that it lost the focus.
    update({ weightKg: possibleWeight(state.weightKg), heightCm: possibleHeight(state.heightCm) });
    Keyboard.dismiss();
    goOn();
  };

  return (
    <WizardLayout
      {...place}
      title={title}
      subtitle={translate('ui.onboarding.aboutYou.subtitle')}
      onNext={continueOn}
      nextDisabled={!state.gender || !state.dateOfBirth}
    >
      <AnswerGroup single title={title} titleHidden>
        {GENDERS.map(([gender, icon]) => (
          <OptionRow
            key={gender}
            icon={icon}
            title={translate(`ui.onboarding.aboutYou.${gender}`)}
            selected={state.gender === gender}
            onPress={() => update({ gender })}
          />
        ))}
      </AnswerGroup>
      <DateOfBirthCard
        value={state.dateOfBirth}
        onChange={(dateOfBirth) => update({ dateOfBirth, age: ageFromDob(dateOfBirth) ?? undefined })}
      />
      <WeightCard valueKg={state.weightKg} onChange={(weightKg) => update({ weightKg })} />
      <HeightCard valueCm={state.heightCm} onChange={(heightCm) => update({ heightCm })} />
      <BaselineMeasures />
    </WizardLayout>
  );
};
