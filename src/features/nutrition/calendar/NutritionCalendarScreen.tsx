import { useQuery } from '@tanstack/react-query';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import type { MealLog } from '../../../api/nutrition/mealLogs';
import { type NutritionCalendarDay, nutritionCalendarQuery } from '../../../api/nutrition/nutritionSummary';
import { nutritionTargetsQuery } from '../../../api/nutrition/nutritionTargets';
import { useNutritionTargets } from '../../../api/nutrition/useNutritionTargets';
import { useTranslate } from '../../../i18n/useTranslate';
import { localDateString } from '../../../lib/dates/localDate';
import { monthAfter } from '../../../lib/dates/months';
import { formatNumber } from '../../../lib/formatNumber';
import { HeaderIconButton } from '../../../ui/buttons/HeaderIconButton';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { Skeleton } from '../../../ui/screen/Skeleton';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { TargetsNote } from '../TargetsNote';
import { CalendarLegend } from './ComplianceMarks';
import { DayDetail } from './DayDetail';
import { MealEditSheet } from './MealEditSheet';
import { MonthBalanceCard } from './MonthBalanceCard';
import { MonthGrid } from './MonthGrid';
import { monthBalance } from './monthBalance';
import { monthNameKey } from './monthNames';

const NO_DAYS: NutritionCalendarDay[] = [];

/** How a month of eating went, and the place to put wrong meals right. */
export function NutritionCalendarScreen() {
  const [edited, setEdited] = useState<MealLog | null>(null);
  return (
    <>
      <Month onEdit={setEdited} />
      {/* Keeps what was typed also when the month can't be read any more. */}
      <MealEditSheet
        meal={edited}
        onClose={() => setEdited(null)}
        onDone={({ id }) => setEdited((current) => (current?.id === id ? null : current))}
      />
    </>
  );
}

function Month({ onEdit }: { onEdit: (meal: MealLog) => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const today = useLocalDate();
  const targets = useNutritionTargets();
  const [month, setMonth] = useState(() => localDateString().slice(0, 7));
  const [selected, setSelected] = useState<string | null>(() => localDateString());
  const areTargetsKnown = !useQuery(nutritionTargetsQuery()).isPending;
  const answer = useQuery(nutritionCalendarQuery(month));
  // Against general targets the days would show in colours that they don't keep.
  const data = areTargetsKnown ? answer.data : undefined;
  const days = data?.days ?? NO_DAYS;
  const { bands, ...balance } = useMemo(
    () => monthBalance(days, targets.calories, today),
    [days, targets.calories, today],
  );
  const pressDay = useCallback(
    (date: string) => setSelected((current) => (current === date ? null : date)),
    [],
  );
  const turnTo = (by: number) => {
    setMonth(monthAfter(month, by));
    setSelected(null);
  };

  const title = translate('ui.fuel.nutritionCalendar.title');
  if (shouldShowError(answer)) {
    return (
      <ScreenContainer title={title}>
        <ErrorState onRetry={answer.refetch} />
      </ScreenContainer>
    );
  }
  return (
    <ScreenContainer
      title={title}
      subtitle={translate('ui.fuel.nutritionCalendar.monthYear', {
        month: translate(monthNameKey(month)),
        year: month.slice(0, 4),
      })}
      right={
        <View style={styles.turns}>
          <HeaderIconButton
            icon="chevron-left"
            label={translate('ui.fuel.nutritionCalendar.previousMonth')}
            onPress={() => turnTo(-1)}
          />
          <HeaderIconButton
            icon="chevron-right"
            label={translate('ui.fuel.nutritionCalendar.nextMonth')}
            onPress={() => turnTo(1)}
          />
        </View>
      }
    >
      <MonthGrid month={month} today={today} selected={selected} bands={bands} onPressDay={pressDay} />
      {/* Above the days it would move them, when it goes, from under the finger. */}
      {!data && <Skeleton height={90} />}
      {bands.size > 0 && <CalendarLegend withInProgress={bands.get(today) === 'inProgress'} />}
      {data && bands.size === 0 && (
        <EmptyState
          title={translate('ui.fuel.nutritionCalendar.emptyTitle')}
          subtitle={translate('ui.fuel.nutritionCalendar.emptySubtitle')}
        />
      )}
      {selected && (
        <DayDetail
          key={selected}
          date={selected}
          isToday={selected === today}
          targets={areTargetsKnown ? targets : null}
          onEdit={onEdit}
        />
      )}
      <SectionHeader title={translate('ui.fuel.nutritionCalendar.monthlyBalance')} />
      {data ? (
        <>
          <MonthBalanceCard {...balance} />
          <View style={styles.notes}>
            <Text style={styles.note}>
              {translate('ui.fuel.nutritionCalendar.balanceRule', {
                target: formatNumber(targets.calories),
              })}
            </Text>
            {(targets.setByCoach || targets.isDefault) && (
              // The coach's note on meals would seem to tell how days are counted.
              <TargetsNote targets={targets.setByCoach ? { ...targets, note: null } : targets} />
            )}
          </View>
        </>
      ) : (
        <SkeletonCard lines={4} />
      )}
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    turns: { flexDirection: 'row', gap: spacing.sm },
    notes: { gap: spacing.xs },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
