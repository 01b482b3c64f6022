import { StyleSheet } from 'react-native';
import type { MealPlan } from '../../../api/nutrition/mealPlans';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { ReasoningSheet } from '../../../ui/dialogs/ReasoningSheet';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

type SheetProps = { visible: boolean; onClose: () => void };

/** A new plan takes the place of the old one for good. */
export function RegenerateSheet({ visible, onClose, onConfirm }: SheetProps & { onConfirm: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={translate('ui.fuel.mealPlan.regenConfirmTitle')}
      gap={spacing.md}
    >
      <Text style={styles.body}>{translate('ui.fuel.mealPlan.regenConfirmBody')}</Text>
      <Button label={translate('ui.fuel.mealPlan.regenerate')} onPress={onConfirm} />
      <Button variant="secondary" label={translate('ui.fuel.mealPlan.keepCurrent')} onPress={onClose} />
    </BottomSheet>
  );
}

export function PlanReasonsSheet({
  plan: { rationale, createdAt },
  ...sheet
}: SheetProps & { plan: MealPlan }) {
  const translate = useTranslate();
  if (!rationale) return null;
  return (
    <ReasoningSheet
      {...sheet}
      title={translate('ui.fuel.mealPlan.whyTitle')}
      rationale={rationale}
      rows={[
        {
          label: translate('ui.fuel.mealPlan.basedOn'),
          value: translate('ui.fuel.mealPlan.basedOnValue'),
        },
      ]}
      generatedAt={createdAt}
      caveat={translate('ui.fuel.mealPlan.caveat')}
    />
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ body: { ...typography.body, color: colors.textSecondary } }),
);
