import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { TextField } from '../../../../ui/fields/TextField';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { ChipRow } from '../../form/ChipRow';
import { FormCard } from '../../form/FormCard';
import type { MedicineCardProps } from './TimesCard';

const MEALS = [
  { timing: 'before_food', name: 'ui.more.medicationForm.beforeFood' },
  { timing: 'after_food', name: 'ui.more.medicationForm.afterFood' },
] as const;

export function DetailsCard({ draft: { dosage, mealTiming }, change }: MedicineCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <FormCard
      title={translate('ui.more.medicationForm.medicineDetails')}
      mark={translate('ui.more.medicationForm.optional')}
    >
      <TextField
        label={translate('ui.more.medicationForm.doseLabel')}
        placeholder={translate('ui.more.medicationForm.dosePlaceholder')}
        helper={translate('ui.more.medicationForm.doseHelper')}
        maxLength={80}
        value={dosage}
        onChangeText={(text) => change({ dosage: text })}
      />
      <View style={styles.meals}>
        <Text style={styles.label}>{translate('ui.more.medicationForm.mealTiming')}</Text>
        <ChipRow
          choices={MEALS.map(({ timing, name }) => ({
            label: translate(name),
            selected: timing === mealTiming,
            onPress: () => change({ mealTiming: timing === mealTiming ? null : timing }),
          }))}
        />
      </View>
    </FormCard>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    meals: { gap: spacing.sm },
    label: { ...typography.label, color: colors.textSecondary },
  }),
);
