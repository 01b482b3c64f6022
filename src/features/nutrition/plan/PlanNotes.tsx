import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { ErrorText } from '../../../ui/text/ErrorText';
import { CoachNotice } from '../../coaching/coached-plan/CoachNotice';

/** Why no new plan was made. */
export function PlanFault({ text }: { text: string }) {
  return (
    <Card>
      <ErrorText text={text} />
    </Card>
  );
}

export function ManagedByCoach() {
  const translate = useTranslate();
  return (
    <Card>
      <CoachNotice text={translate('coachPlan.mealPlanManaged')} />
    </Card>
  );
}
