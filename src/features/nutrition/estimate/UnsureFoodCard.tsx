import { StyleSheet, View } from 'react-native';
import type { FoodEstimateItem } from '../../../api/nutrition/foodEstimates';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';
import { AmountPill } from '../AmountPill';
import type { FoodChoice } from '../nutrients/nutrientMaths';
import { PortionRow } from './PortionRow';

type UnsureFoodCardProps = {
  item: FoodEstimateItem & Required<Pick<FoodEstimateItem, 'alt'>>;
  choice: FoodChoice;
  onChoose: (choice: FoodChoice) => void;
  onOpenPortion: () => void;
};

/** A food that may be two things: the member says which. */
export function UnsureFoodCard({ item, choice, onChoose, onOpenPortion }: UnsureFoodCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const options: { choice: FoodChoice; label: string }[] = [
    { choice: 'main', label: item.name },
    { choice: 'alt', label: item.alt.name },
    { choice: 'removed', label: translate('ui.fuel.confirmFoodEstimate.remove') },
  ];
  return (
    <Card style={styles.card}>
      <Text style={styles.eyebrow}>{translate('ui.fuel.confirmFoodEstimate.notSure')}</Text>
      <Heading level={3}>{item.alt.question}</Heading>
      <Text style={styles.hint}>{translate('ui.fuel.confirmFoodEstimate.pickOne')}</Text>
      <View style={styles.options}>
        {options.map((option) => (
          <AmountPill
            key={option.choice}
            label={option.label}
            selected={option.choice === choice}
            onPress={() => onChoose(option.choice)}
          />
        ))}
      </View>
      {choice !== 'removed' && <PortionRow item={item} onPress={onOpenPortion} />}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm, borderWidth: 1, borderColor: colors.warning },
    eyebrow: { ...typography.caption, fontFamily: fonts.bodyBold, color: colors.warningText },
    hint: { ...typography.bodySmall, color: colors.textSecondary },
    options: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingVertical: spacing.xs },
  }),
);
