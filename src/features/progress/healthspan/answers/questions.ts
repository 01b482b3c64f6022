import type { TextKey } from '../../../../i18n/translate';
import type { AnswersForm } from './answersForm';

export type Option<Value> = { value: Value; title: TextKey; subtitle?: TextKey };

type Questions = {
  [Name in keyof AnswersForm]-?: { title: TextKey; options: Option<NonNullable<AnswersForm[Name]>>[] };
};

export const QUESTIONS: Questions = {
  frequency: {
    title: 'ui.progress.healthspanAnswers.frequencyQuestion',
    options: [
      { value: 'never', title: 'ui.progress.healthspanAnswers.frequencyNever' },
      { value: 'less_than_weekly', title: 'ui.progress.healthspanAnswers.frequencyLessThanWeekly' },
      { value: 'weekly', title: 'ui.progress.healthspanAnswers.frequencyWeekly' },
      { value: 'two_three_weekly', title: 'ui.progress.healthspanAnswers.frequencyTwoThreeWeekly' },
      { value: 'almost_daily', title: 'ui.progress.healthspanAnswers.frequencyAlmostDaily' },
    ],
  },
  intensity: {
    title: 'ui.progress.healthspanAnswers.intensityQuestion',
    options: [
      {
        value: 'easy',
        title: 'ui.progress.healthspanAnswers.intensityEasy',
        subtitle: 'ui.progress.healthspanAnswers.intensityEasySub',
      },
      {
        value: 'breathless',
        title: 'ui.progress.healthspanAnswers.intensityHard',
        subtitle: 'ui.progress.healthspanAnswers.intensityHardSub',
      },
      {
        value: 'near_exhaustion',
        title: 'ui.progress.healthspanAnswers.intensityVeryHard',
        subtitle: 'ui.progress.healthspanAnswers.intensityVeryHardSub',
      },
    ],
  },
  duration: {
    title: 'ui.progress.healthspanAnswers.durationQuestion',
    options: [
      { value: 'under_15', title: 'ui.progress.healthspanAnswers.durationUnder15' },
      { value: 'from_15_to_29', title: 'ui.progress.healthspanAnswers.duration15To29' },
      { value: 'from_30_to_60', title: 'ui.progress.healthspanAnswers.duration30To60' },
      { value: 'over_60', title: 'ui.progress.healthspanAnswers.durationOver60' },
    ],
  },
  smoking: {
    title: 'ui.progress.healthspanAnswers.smokingQuestion',
    options: [
      { value: 'never', title: 'ui.progress.healthspanAnswers.smokingNever' },
      { value: 'former', title: 'ui.progress.healthspanAnswers.smokingFormer' },
      { value: 'current', title: 'ui.progress.healthspanAnswers.smokingCurrent' },
    ],
  },
  bpMedication: {
    title: 'ui.progress.healthspanAnswers.bpMedicationQuestion',
    options: [
      { value: true, title: 'ui.progress.healthspanAnswers.yes' },
      { value: false, title: 'ui.progress.healthspanAnswers.no' },
    ],
  },
};
