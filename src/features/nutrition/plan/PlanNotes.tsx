import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { CoachNotice } from '../../coaching/coached-plan/CoachNotice';

/** Why no new plan was made. */
export function PlanFault({ text }: { text: string }) {
  const styles = useStyles();
  return (
    <Card role="alert">
      <Text style={styles.fault}>{text}</Text>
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

const useStyles = themed((colors) =>
  StyleSheet.create({ fault: { ...typography.bodySmall, color: colors.dangerText } }),
);
