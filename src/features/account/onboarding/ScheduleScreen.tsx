import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { SESSION_LENGTHS } from '../../../lib/account/assessmentOptions';
import { WEEKDAY_KEYS, type Weekday } from '../../../lib/dates/weekdays';
import { AnswerGroup } from '../../../ui/fields/AnswerGroup';
import { Chip } from '../../../ui/fields/Chip';
import { Stepper } from '../../../ui/pickers/Stepper';
import { WizardLayout } from '../../../ui/screen/WizardLayout';
import { useOnboardingWizard } from './wizard/OnboardingWizardProvider';
import { useWizardStep } from './wizard/useWizardStep';

const DAY_NAMES: Record<Weekday, TextKey> = {
  mon: 'ui.onboarding.schedule.dayMon',
  tue: 'ui.onboarding.schedule.dayTue',
  wed: 'ui.onboarding.schedule.dayWed',
  thu: 'ui.onboarding.schedule.dayThu',
  fri: 'ui.onboarding.schedule.dayFri',
  sat: 'ui.onboarding.schedule.daySat',
  sun: 'ui.onboarding.schedule.daySun',
};

export const ScheduleScreen = () => {
  const translate = useTranslate();
  const { state, update, toggleListValue } = useOnboardingWizard();
  const { step, total, onBack, goOn } = useWizardStep('Schedule');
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
        unit={translate('ui.onboarding.schedule.daysUnit', { count: state.trainingDaysPerWeek })}
        min={1}
        max={7}
        value={state.trainingDaysPerWeek}
        onChange={(trainingDaysPerWeek) => update({ trainingDaysPerWeek })}
      />
      <AnswerGroup chips title={translate('ui.onboarding.schedule.whichDays')}>
        {WEEKDAY_KEYS.map((day) => (
          <Chip
            key={day}
            label={translate(DAY_NAMES[day])}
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
