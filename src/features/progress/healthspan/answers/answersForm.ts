import type { HealthspanAnswers } from '../../../../api/progress/healthspan';

type Activity = NonNullable<HealthspanAnswers['activity']>;

/** Each answer on its own; what isn't there hasn't been given. */
export type AnswersForm = {
  frequency?: Activity['frequency'];
  intensity?: NonNullable<Activity['intensity']>;
  duration?: NonNullable<Activity['duration']>;
  smoking?: NonNullable<HealthspanAnswers['smoking']>;
  bpMedication?: boolean;
};

export const formOf = ({ activity, smoking, bpMedication }: HealthspanAnswers): AnswersForm => ({
  frequency: activity?.frequency,
  intensity: activity?.intensity ?? undefined,
  duration: activity?.duration ?? undefined,
  smoking: smoking ?? undefined,
  bpMedication: bpMedication ?? undefined,
});

/** Only then it matters how hard and how long. */
export const exercises = ({ frequency }: AnswersForm) => frequency !== undefined && frequency !== 'never';

const activityOf = ({ frequency, intensity, duration }: AnswersForm): Activity | undefined => {
  if (frequency === 'never') return { frequency, intensity: null, duration: null };
  return frequency && intensity && duration ? { frequency, intensity, duration } : undefined;
};

/** What the member has `chosen` in a form. How often, how hard and how long they exercise mean something only together. */
export const ownAnswers = (
  { frequency, intensity, duration }: AnswersForm,
  chosen: AnswersForm,
): AnswersForm =>
  (chosen.frequency ?? chosen.intensity ?? chosen.duration)
    ? { ...chosen, frequency, intensity, duration }
    : chosen;

/** What can be saved; null while nothing is answered, or a question about the exercise is still open. */
export const answersOf = (form: AnswersForm): HealthspanAnswers | null => {
  const { smoking, bpMedication } = form;
  const activity = activityOf(form);
  if (exercises(form) && !activity) return null;
  const answers: HealthspanAnswers = {
    ...(smoking && { smoking }),
    ...(bpMedication !== undefined && { bpMedication }),
    ...(activity && { activity }),
  };
  return Object.keys(answers).length ? answers : null;
};
