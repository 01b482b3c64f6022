import { StyleSheet, View } from 'react-native';
import type { MealLog, MealType } from '../../../api/nutrition/mealLogs';
import { dateLocale } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { capitalized } from '../../../lib/capitalized';
import { formatDate } from '../../../lib/dates/formatDate';
import { formatNumber } from '../../../lib/formatNumber';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Icon, type IconName } from '../../../ui/Icon';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';

const MEAL_GROUPS: readonly { mealType: MealType; icon: IconName }[] = [
  { mealType: 'breakfast', icon: 'sunrise' },
  { mealType: 'lunch', icon: 'sun' },
  { mealType: 'dinner', icon: 'moon' },
  { mealType: 'snack', icon: 'apple' },
];

type OnEdit = (meal: MealLog) => void;

export function DayMealsCard({ meals, onEdit }: { meals: readonly MealLog[]; onEdit: OnEdit }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const groups = MEAL_GROUPS.map((group) => ({
    ...group,
    meals: meals.filter(({ mealType }) => mealType === group.mealType),
  })).filter((group) => group.meals.length > 0);
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Heading level={3}>{translate('ui.fuel.nutritionCalendar.meals')}</Heading>
        <Text style={styles.small}>
          {translate('ui.fuel.nutritionCalendar.mealsLogged', { count: meals.length })}
        </Text>
      </View>
      {groups.map((group, index) => (
        <View key={group.mealType} style={[styles.group, index > 0 && styles.dividedGroup]}>
          <View style={styles.line}>
            <View style={styles.groupIcon}>
              <Icon name={group.icon} size={14} color={colors.textSecondary} />
            </View>
            <Text style={styles.groupLabel}>
              {translate(`ui.fuel.nutritionCalendar.meal${capitalized(group.mealType)}`)}
            </Text>
            <Text style={styles.small}>
              {translate('ui.fuel.nutritionCalendar.kcalValue', {
                value: formatNumber(group.meals.reduce((sum, { calories }) => sum + calories, 0)),
              })}
            </Text>
          </View>
          {group.meals.map((meal) => (
            <MealRow key={meal.id} meal={meal} onEdit={onEdit} />
          ))}
        </View>
      ))}
    </Card>
  );
}

/** Grams that the member never gave count as none, here as in the day's totals. */
const grams = (value: number | null) => formatNumber(Math.round((value ?? 0) * 10) / 10);

function MealRow({ meal, onEdit }: { meal: MealLog; onEdit: OnEdit }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { name, calories, proteinG, carbsG, fatG, loggedAt, source } = meal;
  const meta = translate('ui.fuel.nutritionCalendar.mealMeta', {
    time: formatDate(loggedAt, dateLocale('en'), { hour: 'numeric', minute: '2-digit' }),
    protein: grams(proteinG),
    carbs: grams(carbsG),
    fat: grams(fatG),
  });
  return (
    <PressSurface
      aria-label={translate('ui.fuel.nutritionCalendar.mealA11y', { name, kcal: calories })}
      onPress={() => onEdit(meal)}
      radius={radius.sm}
      pressedOpacity={0.6}
      contentStyle={styles.meal}
    >
      <View style={styles.mealTexts}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.small}>{meta}</Text>
        {source === 'ai_estimate' && (
          <View style={styles.estimate}>
            <Icon name="sparkles" size={13} color={colors.aiText} />
            <Text style={styles.estimateText}>{translate('ui.fuel.nutritionCalendar.aiEstimate')}</Text>
          </View>
        )}
      </View>
      <Text style={styles.calories}>{formatNumber(calories)}</Text>
      <Icon name="pencil" size={16} color={colors.textMuted} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
    small: { ...typography.meta, color: colors.textSecondary },
    group: { gap: spacing.xs },
    dividedGroup: { paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.border },
    groupIcon: {
      width: 26,
      height: 26,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 13,
      backgroundColor: colors.surfaceHigh,
    },
    groupLabel: { ...typography.label, flex: 1, color: colors.textPrimary },
    meal: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: touch.min, paddingVertical: 6 },
    mealTexts: { flex: 1, gap: 2 },
    name: { fontFamily: fonts.bodyMedium, fontSize: 15, lineHeight: 21, color: colors.textPrimary },
    estimate: { flexDirection: 'row', alignItems: 'center', gap: 4 },
    estimateText: { ...typography.meta, color: colors.aiText },
    calories: { fontFamily: fonts.bodySemi, fontSize: 15, lineHeight: 21, color: colors.textPrimary },
  }),
);
