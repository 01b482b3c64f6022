import { INJURIES, MEDICAL_CONDITIONS, needsHealthConsent } from '../../../lib/account/assessmentOptions';
import type { AnswersToEdit } from './useAnswersToEdit';

/** A stored "heart condition" would otherwise be another one than "Heart Condition", and be reported twice. */
const asListed = (stored: readonly string[], options: readonly string[]) => [
  ...new Set(
    stored.map((value) => options.find((option) => option.toLowerCase() === value.toLowerCase()) ?? value),
  ),
];

/** What the form begins with. A consent counts only for health data: nobody gives one by having said "None". */
export const healthAnswersToEdit = (answers: AnswersToEdit) => {
  const given = {
    medicalConditions: asListed(answers.medicalConditions ?? [], MEDICAL_CONDITIONS),
    injuries: asListed(answers.injuries ?? [], INJURIES),
  };
  return { ...given, consented: needsHealthConsent(given) && answers.healthDataConsent === true };
};
