import type { SharingFlags } from '../../../api/account/sharing';
import type { translate as Translate } from '../../../i18n/translate';

const AREAS = [
  ['steps', 'ui.coaching.professionalRelationship.shareSteps'],
  ['foodLogs', 'ui.coaching.professionalRelationship.shareFoodLogs'],
  ['sleepRecovery', 'ui.coaching.professionalRelationship.shareSleepRecovery'],
  ['workouts', 'ui.coaching.professionalRelationship.shareWorkouts'],
  ['bodyProgress', 'ui.coaching.professionalRelationship.shareBodyProgress'],
] as const;

/** What a professional can see, in words. */
export const sharedAreas = (sharing: SharingFlags, translate: typeof Translate) =>
  AREAS.filter(([flag]) => sharing[flag])
    .map(([, key]) => translate(key))
    .join(', ') || translate('ui.coaching.professionalRelationship.nothingShared');
