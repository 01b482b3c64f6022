import type { WeekPlan } from '../../../api/training/plans';
import { useTranslate } from '../../../i18n/useTranslate';
import { ActionCard } from '../../../ui/cards/ActionCard';

/** Nothing is left to train until the programme's next week begins. */
export function WeekDoneCard({ week }: { week: WeekPlan | null | undefined }) {
  const translate = useTranslate();
  return (
    <ActionCard
      eyebrow={translate('ui.train.weekPlan.weekOf', {
        week: week?.weekNumber ?? 1,
        total: week?.totalWeeks ?? 1,
      })}
      title={translate('ui.train.weekPlan.weekDoneTitle')}
      text={translate('ui.train.weekPlan.weekDoneBody')}
    />
  );
}
