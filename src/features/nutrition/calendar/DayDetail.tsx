import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import type { MealLog } from '../../../api/nutrition/mealLogs';
import type { NormalizedNutritionTargets } from '../../../api/nutrition/normalizeNutritionTargets';
import { nutritionSummaryQuery } from '../../../api/nutrition/nutritionSummary';
import { dateLocale } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatDate } from '../../../lib/dates/formatDate';
import { Icon } from '../../../ui/Icon';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { Skeleton } from '../../../ui/screen/Skeleton';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { restOfLine, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { NutritionBreakdown } from '../nutrients/NutritionBreakdown';
import { ComplianceBadge } from './ComplianceMarks';
import { dayCompliance } from './compliance';
import { DayMealsCard } from './DayMealsCard';
import { DaySummaryCard } from './DaySummaryCard';

type DayDetailProps = {
  date: string;
  isToday: boolean;
  /** Null until they are known. */
  targets: NormalizedNutritionTargets | null;
  onEdit: (meal: MealLog) => void;
};

export function DayDetail({ date, isToday, targets, onEdit }: DayDetailProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const summary = useQuery(nutritionSummaryQuery(date));
  const { totals, meals = [], nutrients } = summary.data ?? {};
  const band =
    totals && targets && meals.length > 0
      ? dayCompliance(totals.calories, targets.calories, isToday)
      : 'none';
  const withNutrients = nutrients?.mealsWithNutrients ?? 0;
  return (
    <View style={styles.detail}>
      <View style={styles.header}>
        <Heading size="section" style={styles.title}>
          {formatDate(`${date}T12:00:00`, dateLocale('en'), {
            weekday: 'long',
            month: 'long',
            day: 'numeric',
          })}
        </Heading>
        {band !== 'none' && <ComplianceBadge compliance={band} />}
      </View>
      {shouldShowError(summary) ? (
        <ErrorState onRetry={summary.refetch} />
      ) : !totals || !targets ? (
        <Skeleton height={150} />
      ) : meals.length > 0 ? (
        <>
          <DaySummaryCard totals={totals} targets={targets} compliance={band} />
          <DayMealsCard meals={meals} onEdit={onEdit} />
          <NutritionBreakdown
            numbers={{ ...totals, fiberG: nutrients?.fiberG ?? null, micros: nutrients?.micros ?? null }}
            note={
              withNutrients < meals.length
                ? translate('ui.fuel.nutritionCalendar.nutrientsFromMeals', {
                    count: withNutrients,
                    total: meals.length,
                  })
                : undefined
            }
          />
        </>
      ) : (
        <View style={styles.noMeals}>
          <Icon name="utensils" size={18} color={colors.textSecondary} />
          <Text style={styles.noMealsText}>{translate('ui.fuel.nutritionCalendar.noMealsDay')}</Text>
        </View>
      )}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    detail: { gap: 12 },
    header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
    title: restOfLine,
    noMeals: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    noMealsText: { ...typography.body, color: colors.textSecondary },
  }),
);
