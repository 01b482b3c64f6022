import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { AmountPill } from '../AmountPill';
import type { FoodChoice } from '../nutrients/nutrientMaths';
import { FigureLine, PortionRow } from './PortionRow';
import { asUnit, isSameAmount, type Portion, portionText, quickAmounts, shortPortion } from './portions';
import { type ReviewedFood, shownItem } from './reviewedFoods';

type FoodCardProps = {
  food: ReviewedFood;
  onChoose: (choice: FoodChoice) => void;
  onSetPortion: (portion: Portion) => void;
  onDelete: () => void;
  onOpenPortion: () => void;
  onOpenRename: () => void;
};

const tagKey = ({ item, change }: ReviewedFood) => {
  if (item.added === 'ai') return 'ui.fuel.confirmFoodEstimate.addedEstimated';
  if (item.added === 'manual') return 'ui.fuel.confirmFoodEstimate.addedManual';
  if (change === 'estimated') return 'ui.fuel.confirmFoodEstimate.changedEstimated';
  return change === 'renamed' ? 'ui.fuel.confirmFoodEstimate.changedRenamed' : undefined;
};

/** A food of the meal with its portion, as the member corrects it. */
export function FoodCard({
  food,
  onChoose,
  onSetPortion,
  onDelete,
  onOpenPortion,
  onOpenRename,
}: FoodCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const item = shownItem(food);
  const isRemoved = food.choice === 'removed';
  const removal = translate(
    isRemoved ? 'ui.fuel.confirmFoodEstimate.addBack' : 'ui.fuel.confirmFoodEstimate.remove',
  );
  const tag = tagKey(food);
  return (
    <Card role="group" aria-label={item.name} style={styles.card}>
      <View style={styles.head}>
        <PressSurface
          aria-label={translate('ui.fuel.confirmFoodEstimate.changeFoodA11y', { name: item.name })}
          disabled={isRemoved}
          onPress={onOpenRename}
          radius={radius.sm}
          pressedOpacity={0.7}
          style={[styles.name, isRemoved && styles.removed]}
          contentStyle={styles.nameContent}
        >
          <Text style={styles.nameText}>
            <Text style={styles.dot}>● </Text>
            {item.name}
          </Text>
          {!isRemoved && <Icon name="pencil" size={14} color={colors.textSecondary} />}
        </PressSurface>
        {item.added ? (
          <TextLink
            label={translate('ui.fuel.confirmFoodEstimate.remove')}
            spokenLabel={translate('ui.fuel.confirmFoodEstimate.deleteFoodA11y', { name: item.name })}
            onPress={onDelete}
          />
        ) : (
          <TextLink
            label={removal}
            spokenLabel={`${removal}, ${item.name}`}
            onPress={() => onChoose(isRemoved ? 'main' : 'removed')}
          />
        )}
      </View>
      {tag && <Text style={[styles.tag, isRemoved && styles.removed]}>{translate(tag)}</Text>}
      {!isRemoved && (
        <>
          <PortionRow item={item} onPress={onOpenPortion} />
          <FigureLine
            label={translate('ui.fuel.confirmFoodEstimate.estimate')}
            value={translate('ui.fuel.confirmFoodEstimate.estimateValue', {
              calories: item.calories,
              protein: item.proteinG,
            })}
          />
          <QuickPortions portion={item} onSetPortion={onSetPortion} />
        </>
      )}
    </Card>
  );
}

function QuickPortions({
  portion,
  onSetPortion,
}: { portion: Portion } & Pick<FoodCardProps, 'onSetPortion'>) {
  const styles = useStyles();
  const unit = asUnit(portion.unit);
  return (
    <View style={styles.amounts}>
      {quickAmounts(unit).map((amount) => (
        <AmountPill
          key={amount}
          label={shortPortion(amount, unit)}
          spokenLabel={portionText(amount, unit)}
          selected={isSameAmount(amount, portion.amount)}
          onPress={() => onSetPortion({ amount, unit })}
        />
      ))}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.xs },
    head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
    // Faded text by text: what lies within a faded card would be too pale to read and to press.
    removed: { opacity: 0.5 },
    name: { flexShrink: 1 },
    nameContent: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: touch.min },
    nameText: { ...typography.h3, flexShrink: 1, color: colors.textPrimary },
    dot: { color: colors.accentText },
    tag: { ...typography.meta, color: colors.accentText },
    amounts: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingTop: spacing.sm },
  }),
);
