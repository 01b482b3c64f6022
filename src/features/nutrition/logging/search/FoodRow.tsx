import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Macros } from '../../../../api/nutrition/mealLogs';
import { useTranslate } from '../../../../i18n/useTranslate';
import { roundToHundredths } from '../../../../lib/roundToHundredths';
import { IconButton } from '../../../../ui/buttons/IconButton';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Text } from '../../../../ui/text/Text';
import { useListLineLimit } from '../../../../ui/theme/textScale';
import { fonts, radius, restOfLine, themed, typography } from '../../../../ui/theme/theme';
import { HeartButton } from './HeartButton';

type FoodRowProps<Food> = {
  food: Food;
  /** Says which list the food comes from. */
  lineKey?: 'ui.fuel.logMeal.savedLine' | 'ui.fuel.logMeal.recentLine' | 'ui.fuel.logMeal.recipeLine';
  onPress: (food: Food) => void;
  onLog: (food: Food) => void;
  isLogging: boolean;
  /** Whether it is among the saved meals; without it the row has no heart. */
  isSaved?: boolean;
  onToggleSaved?: (food: Food) => void;
};

function Row<Food extends { name: string } & Macros>({
  food,
  lineKey,
  onPress,
  onLog,
  isLogging,
  isSaved,
  onToggleSaved,
}: FoodRowProps<Food>) {
  const styles = useStyles();
  const translate = useTranslate();
  const { name } = food;
  const lines = useListLineLimit();
  const kcal = roundToHundredths(food.calories);
  const macros = translate('ui.fuel.logMeal.macroLine', {
    protein: roundToHundredths(food.proteinG),
    carbs: roundToHundredths(food.carbsG),
    fat: roundToHundredths(food.fatG),
  });
  return (
    <View role="group" aria-label={name} style={styles.row}>
      <PressSurface
        once
        aria-label={translate('ui.fuel.logMeal.foodA11y', { name, kcal })}
        onPress={() => onPress(food)}
        radius={radius.card}
        pressedOpacity={0.7}
        style={styles.food}
        contentStyle={styles.foodContent}
      >
        <View style={styles.texts}>
          <Text numberOfLines={lines} style={styles.name}>
            {name}
          </Text>
          <Text numberOfLines={lines} style={styles.line}>
            {lineKey ? translate(lineKey, { macros }) : macros}
          </Text>
        </View>
        <Text style={styles.kcal}>{translate('ui.fuel.logMeal.kcalValue', { value: kcal })}</Text>
      </PressSurface>
      {onToggleSaved && (
        <HeartButton
          isFilled={isSaved ?? false}
          label={translate(isSaved ? 'ui.fuel.logMeal.removeFromSaved' : 'ui.fuel.logMeal.saveToSaved')}
          hint={food.name}
          onPress={() => onToggleSaved(food)}
        />
      )}
      <IconButton
        once
        icon="plus"
        size={36}
        accessibilityLabel={translate('ui.fuel.logMeal.logA11y', { name })}
        disabled={isLogging}
        onPress={() => onLog(food)}
      />
    </View>
  );
}

/** A food that is logged with one tap. Drawn anew only when a property changes: there may be hundreds. */
export const FoodRow = memo(Row) as typeof Row;

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingRight: 10,
      borderRadius: radius.card,
      backgroundColor: colors.surface,
    },
    food: { flex: 1, minWidth: 0 },
    // In larger text the calories go below the name, which would otherwise be cut off after a few letters.
    foodContent: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      alignContent: 'center',
      columnGap: 8,
      minHeight: 64,
      paddingLeft: 14,
      paddingVertical: 8,
    },
    texts: { ...restOfLine, flexBasis: 150 },
    name: { ...typography.h3, fontSize: 15, lineHeight: 22, color: colors.textPrimary },
    line: { ...typography.meta, color: colors.textSecondary },
    kcal: { fontFamily: fonts.bodySemi, fontSize: 13, lineHeight: 18, color: colors.textSecondary },
  }),
);
