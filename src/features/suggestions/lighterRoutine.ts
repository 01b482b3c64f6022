import { translate } from '../../i18n/translate';
import { routineSeconds, wholeMinutes } from '../health/practices/content/guidedRoutine';
import { GUIDED_ROUTINES } from '../health/practices/content/guidedRoutines';

/** What a lighter day has in place of the workout. */
export const LIGHTER_ROUTINE_ID = 'shoulder-hamstring-mobility';

export const lighterRoutineLabel = () => {
  const routine = GUIDED_ROUTINES.find(({ id }) => id === LIGHTER_ROUTINE_ID);
  if (!routine) return translate('ui.lib.useDailyReview.gentleMobility');
  const minutes = Math.max(1, wholeMinutes(routineSeconds(routine)));
  return translate('ui.lib.useDailyReview.routineLabel', { title: routine.title, minutes });
};
