import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { todayMealLogsQuery } from '../../../api/nutrition/mealLogs';
import { currentMealPlanQuery } from '../../../api/nutrition/mealPlans';
import { nutritionTargetsQuery } from '../../../api/nutrition/nutritionTargets';
import { useNutritionTargets } from '../../../api/nutrition/useNutritionTargets';
import { useTranslate } from '../../../i18n/useTranslate';
import { capitalized } from '../../../lib/capitalized';
import { localDateString } from '../../../lib/dates/localDate';
import { nextMeal } from '../../../lib/nutrition/nextMeal';
import { plannedMealsOn } from '../../../lib/nutrition/plannedMealsOn';
import { openFirstScreen, openInTab } from '../../../navigation/openInTab';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { TextLink } from '../../../ui/buttons/TextLink';
import { useActionCardStyles } from '../../../ui/cards/ActionCard';
import { Card } from '../../../ui/cards/Card';
import { Eyebrow } from '../../../ui/cards/Eyebrow';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { usePresentHour } from '../../../ui/time/usePresentHour';
import { macrosLeft, proteinAimG } from './eatingToday';

/** What to eat next, by the hour, what was eaten, the day's target and the meal plan. */
export function NextMealCard() {
  const { colors } = useTheme();
  const actionCardStyles = useActionCardStyles();
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const targets = useNutritionTargets();
  const { data: logs } = useQuery(todayMealLogsQuery());
  const areTargetsKnown = !useQuery(nutritionTargetsQuery()).isPending;
  const { data: plan } = useQuery(currentMealPlanQuery());
  const hour = usePresentHour().getHours();
  const mealType = nextMeal(hour, logs ?? []);
  const meal = translate(`ui.today.today.meal${capitalized(mealType)}`);
  const today = plan ? plannedMealsOn(plan, localDateString(), localDateString) : [];
  const dishes = today.filter((item) => item.mealType === mealType);

  const proteinLine = () => {
    // Holds its place until it is known what was eaten.
    if (!logs || !areTargetsKnown) return ' ';
    const { protein: value } = macrosLeft(targets, logs);
    if (value === 0) return translate('ui.today.today.proteinReached');
    const aim = proteinAimG(value, mealType);
    return aim === undefined
      ? translate('ui.today.today.proteinLeft', { value })
      : translate('ui.today.today.proteinLeftAim', { value, aim, meal: meal.toLowerCase() });
  };
  const title = translate('ui.today.today.whatToEatNext', { meal });
  const protein = proteinLine();
  return (
    <Card style={styles.card}>
      <PressSurface
        aria-label={translate('ui.today.today.openFood')}
        onPress={() => openFirstScreen('Fuel')}
        radius={radius.sm}
        pressedOpacity={0.7}
        contentStyle={styles.upper}
      >
        <View style={styles.lines}>
          <Eyebrow color={colors.successText}>{translate('ui.today.today.upcomingMeal')}</Eyebrow>
          <Text style={styles.title}>{title}</Text>
          <Text style={actionCardStyles.text}>{protein}</Text>
          {targets.setByCoach && (
            <Text style={styles.coach}>
              {targets.coachName
                ? translate('coachPlan.targetsSetBy', { coach: targets.coachName })
                : translate('coachPlan.targetsSetByYourCoach')}
            </Text>
          )}
        </View>
        <Icon name="chevron-right" color={colors.textMuted} />
      </PressSurface>
      {dishes.length > 0 && (
        <Text style={actionCardStyles.text}>
          {translate('ui.today.today.plannedMealProtein', {
            recipe: dishes.map(({ recipeName }) => recipeName).join(', '),
            protein: Math.round(dishes.reduce((sum, { proteinG }) => sum + proteinG, 0)),
          })}
        </Text>
      )}
      <View style={[actionCardStyles.actions, styles.actions]}>
        <TextLink
          color={colors.successText}
          label={translate('ui.today.today.logMeal')}
          spokenLabel={translate('ui.today.today.logMealA11y')}
          onPress={() => dispatch(openInTab('Fuel', 'LogMeal', { mealType }))}
        />
        <TextLink
          color={colors.successText}
          label={translate('ui.today.today.seeRecipes')}
          spokenLabel={translate('ui.today.today.seeRecipesA11y')}
          onPress={() => dispatch(openInTab('Fuel', 'Recipes'))}
        />
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    upper: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    lines: { flex: 1, gap: spacing.xs },
    title: { ...typography.h3, color: colors.textPrimary },
    coach: { ...typography.meta, color: colors.textMuted },
    actions: { columnGap: spacing.lg },
  }),
);
