import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { nextWorkoutQuery } from '../../../api/training/plans';
import { useTranslate } from '../../../i18n/useTranslate';
import { openInTab } from '../../../navigation/openInTab';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { radius } from '../../../ui/theme/theme';
import { WeekPlanCard, weekHeading } from './WeekPlanCard';

/** The running week of the member's programme; it opens the programme. */
export function WeekPlanButton() {
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const { week, plan } = useQuery(nextWorkoutQuery()).data ?? {};
  if (!week || week.finished) return null;
  return (
    <PressSurface
      accessibilityHint={weekHeading(week, translate).join(', ')}
      aria-label={translate('ui.train.weekPlan.openWeek')}
      onPress={() => {
        if (plan?.programId) dispatch(openInTab('Train', 'ProgramDetail', { programId: plan.programId }));
      }}
      radius={radius.card}
      pressedOpacity={0.85}
    >
      <WeekPlanCard week={week} compact />
    </PressSurface>
  );
}
