import { StyleSheet, View } from 'react-native';
import type { Recipe } from '../../../api/nutrition/recipes';
import { useTranslate } from '../../../i18n/useTranslate';
import { CheckboxField } from '../../../ui/fields/CheckboxField';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

/** Places in the list of ingredients. */
export type Ticks = ReadonlySet<number>;

type IngredientChecklistProps = {
  ingredients: NonNullable<Recipe['ingredients']>;
  ticked: Ticks;
  onTick: (ticked: Ticks) => void;
};

/** What lies on the table already is ticked off. */
export function IngredientChecklist({ ingredients, ticked, onTick }: IngredientChecklistProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const tick = (place: number, isTicked: boolean) => {
    const next = new Set(ticked);
    if (isTicked) next.add(place);
    else next.delete(place);
    onTick(next);
  };
  return (
    <View>
      <SectionHeader
        title={translate('ui.fuel.recipeDetail.ingredientsHeading', { number: ingredients.length })}
      />
      {ingredients.map(({ name, quantity }, place) => (
        <CheckboxField
          // biome-ignore lint/suspicious/noArrayIndexKey: a recipe may name an ingredient twice
          key={place}
          label={`${name}, ${quantity}`}
          checked={ticked.has(place)}
          onChange={(isTicked) => tick(place, isTicked)}
        >
          <View style={styles.line}>
            <Text style={[styles.name, ticked.has(place) && styles.ticked]}>{name}</Text>
            <Text style={styles.quantity}>{quantity}</Text>
          </View>
        </CheckboxField>
      ))}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: spacing.md },
    name: { ...typography.body, flex: 1, color: colors.textPrimary },
    ticked: { opacity: 0.65 }, // any paler, and it can't be read
    quantity: { ...typography.bodySmall, maxWidth: '45%', color: colors.textSecondary, textAlign: 'right' },
  }),
);
