import { translate } from '../../i18n/translate';
import { TRAINING_LEVELS, type TrainingLevel } from '../account/assessmentOptions';

/** Each in the language of the moment it is read. */
export const TRAINING_LEVEL_LABEL: Readonly<Record<TrainingLevel, string>> = {
  get beginner() {
    return translate('ui.lib.trainingLevel.beginner');
  },
  get intermediate() {
    return translate('ui.lib.trainingLevel.intermediate');
  },
  get advanced() {
    return translate('ui.lib.trainingLevel.advanced');
  },
};

/** How the first completed workout felt corrects the level that the member gave at the start. */
export const levelAfterFirstWorkout = (
  level: TrainingLevel | null | undefined,
  feel: 'easy' | 'about_right' | 'hard',
): TrainingLevel => {
  const given = level ?? 'beginner';
  const step = { easy: 1, about_right: 0, hard: -1 }[feel];
  return TRAINING_LEVELS[TRAINING_LEVELS.indexOf(given) + step] ?? given;
};
