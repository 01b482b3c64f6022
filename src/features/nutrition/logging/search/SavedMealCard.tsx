import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SavedMeal } from '../../../../api/nutrition/savedMeals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { roundToHundredths } from '../../../../lib/roundToHundredths';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Text } from '../../../../ui/text/Text';
import { useListLineLimit } from '../../../../ui/theme/textScale';
import { radius, themed, typography } from '../../../../ui/theme/theme';
import { HeartButton } from './HeartButton';

type SavedMealCardProps = {
  meal: SavedMeal;
  onLog: (meal: SavedMeal) => void;
  onRemove: (meal: SavedMeal) => void;
};

/** One of two side by side. */
export const SavedMealCard = memo(function SavedMealCard({ meal, onLog, onRemove }: SavedMealCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { name } = meal;
  const lines = useListLineLimit();
  const kcal = roundToHundredths(meal.calories);
  return (
    <View style={styles.card}>
      <PressSurface
        once
        aria-label={translate('ui.fuel.logMeal.logSavedA11y', { name, kcal })}
        onPress={() => onLog(meal)}
        radius={radius.card}
        pressedOpacity={0.7}
        style={styles.meal}
        contentStyle={styles.texts}
      >
        <Text numberOfLines={lines} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={2} style={styles.line}>
          {translate('ui.fuel.logMeal.savedCardMacros', { kcal, protein: roundToHundredths(meal.proteinG) })}
        </Text>
      </PressSurface>
      <HeartButton
        isFilled
        label={translate('ui.fuel.logMeal.removeSavedA11y', { name })}
        onPress={() => onRemove(meal)}
      />
    </View>
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      // Two of them and the gap between fill a row.
      flexBasis: '48%',
      flexGrow: 1,
      maxWidth: '50%',
      flexDirection: 'row',
      alignItems: 'center',
      paddingRight: 6,
      borderRadius: radius.card,
      backgroundColor: colors.surface,
    },
    meal: { flex: 1, minWidth: 0 },
    texts: { justifyContent: 'center', minHeight: 64, paddingLeft: 12, paddingVertical: 8 },
    name: { ...typography.label, color: colors.textPrimary },
    line: { ...typography.meta, color: colors.textSecondary },
  }),
);
