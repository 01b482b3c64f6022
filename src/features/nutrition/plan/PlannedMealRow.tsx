import { StyleSheet, View } from 'react-native';
import { mealItemCoach } from '../../../api/coaching/coachPlan';
import type { MealPlanItem } from '../../../api/nutrition/mealPlans';
import { useTranslate } from '../../../i18n/useTranslate';
import { capitalized } from '../../../lib/capitalized';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { CoachTag } from '../../coaching/coached-plan/CoachTag';

type PlannedMealRowProps = { item: MealPlanItem; onPress: () => void };

export function PlannedMealRow({ item, onPress }: PlannedMealRowProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { mealType, recipeName, calories } = item;
  const { fromCoach, note } = mealItemCoach(item);
  const meal = translate(`ui.fuel.mealPlan.meal${capitalized(mealType)}`);
  return (
    <PressSurface
      aria-label={translate('ui.fuel.mealPlan.itemA11y', { meal, recipe: recipeName, calories })}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.85}
      style={styles.row}
      contentStyle={styles.content}
    >
      <View style={styles.bar} />
      <View style={styles.texts}>
        <Text style={styles.meal}>{meal}</Text>
        <Text numberOfLines={2} style={styles.name}>
          {recipeName}
        </Text>
        {fromCoach && <CoachTag />}
        {note && <Text style={styles.note}>{translate('coachPlan.coachNote', { note })}</Text>}
      </View>
      <Text style={styles.calories}>{translate('ui.fuel.mealPlan.calValue', { value: calories })}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { backgroundColor: colors.surface },
    content: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: spacing.md, paddingLeft: 20 },
    bar: {
      position: 'absolute',
      left: 8,
      top: 12,
      bottom: 12,
      width: 4,
      borderRadius: 2,
      backgroundColor: colors.accent,
    },
    texts: { flex: 1, gap: 3 },
    meal: { ...typography.label, color: colors.accentText },
    name: { ...typography.h3, color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textSecondary },
    calories: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, color: colors.textSecondary },
  }),
);
