import { useTranslate } from '../../../i18n/useTranslate';
import { SESSION_LENGTHS } from '../../../lib/account/assessmentOptions';
import { capitalized } from '../../../lib/capitalized';
import { WEEKDAY_KEYS } from '../../../lib/dates/weekdays';
import { AnswerGroup } from '../../../ui/fields/AnswerGroup';
import { Chip } from '../../../ui/fields/Chip';
import { Stepper } from '../../../ui/pickers/Stepper';
import { WizardLayout } from '../../../ui/screen/WizardLayout';
import { useOnboardingWizard } from './wizard/OnboardingWizardProvider';
import { useWizardStep } from './wizard/useWizardStep';

export const ScheduleScreen = () => {
  const translate = useTranslate();
  const { state, update, toggleListValue } = useOnboardingWizard();
  const { step, total, onBack, goOn } = useWizardStep('Schedule');
  // Whoever taps the days has told how many they are.
  const daysPerWeek = state.trainingDaysPerWeek ?? (state.preferredTrainingDays.length || undefined);
  return (
    <WizardLayout
      step={step}
      total={total}
      caption={translate('ui.onboarding.schedule.caption', { step, total })}
      title={translate('ui.onboarding.schedule.title')}
      subtitle={translate('ui.onboarding.schedule.subtitle')}
      onBack={onBack}
      onNext={goOn}
    >
      <Stepper
        label={translate('ui.onboarding.schedule.daysPerWeek')}
        unit={translate('ui.onboarding.schedule.daysUnit', { count: daysPerWeek })}
        min={1}
        max={7}
        value={daysPerWeek}
        onChange={(trainingDaysPerWeek) => update({ trainingDaysPerWeek })}
      />
      <AnswerGroup chips title={translate('ui.onboarding.schedule.whichDays')}>
        {WEEKDAY_KEYS.map((day) => (
          <Chip
            key={day}
            label={translate(`ui.onboarding.schedule.day${capitalized(day)}`)}
            selected={state.preferredTrainingDays.includes(day)}
            onPress={() => toggleListValue('preferredTrainingDays', day)}
          />
        ))}
      </AnswerGroup>
      <AnswerGroup chips title={translate('ui.onboarding.schedule.sessionLength')}>
        {SESSION_LENGTHS.map((minutes) => (
          <Chip
            key={minutes}
            label={translate('ui.onboarding.schedule.minutes', { minutes })}
            selected={state.sessionLengthMinutes === minutes}
            onPress={() => update({ sessionLengthMinutes: minutes })}
          />
        ))}
      </AnswerGroup>
    </WizardLayout>
  );
};
