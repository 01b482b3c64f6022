import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MealPlan } from '../../../api/nutrition/mealPlans';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { formatNumber } from '../../../lib/formatNumber';
import { LabelSurface } from '../../../ui/buttons/LabelSurface';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { ListRow } from '../../../ui/cards/ListRow';
import { Icon } from '../../../ui/Icon';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { DayStrip } from './DayStrip';
import { dayAndMonth, longWeekday } from './dateNames';
import { ManagedByCoach, PlanFault } from './PlanNotes';
import { PlannedMealRow } from './PlannedMealRow';
import { PlanReasonsSheet, RegenerateSheet } from './PlanSheets';
import { defaultDay, type PlanDay, planDays } from './planDays';

type PlanViewProps = {
  plan: MealPlan;
  isCoached: boolean;
  fault: string | null;
  /** Null until the member chooses one. */
  chosenDay: number | null;
  onChooseDay: (day: number) => void;
  onBuild: () => void;
  onOpenRecipe: (recipeId: string) => void;
};

export function PlanView({
  plan,
  isCoached,
  fault,
  chosenDay,
  onChooseDay,
  onBuild,
  onOpenRecipe,
}: PlanViewProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const today = useLocalDate();
  const days = useMemo(() => planDays(plan), [plan]);
  // A coach may have made the plan shorter since the member chose.
  const day = days[(chosenDay ?? 0) - 1] ?? days[defaultDay(days, today) - 1];
  const [openSheet, setOpenSheet] = useState<'reasons' | 'regenerate' | null>(null);
  const closeSheet = () => setOpenSheet(null);
  const askForNew = () => setOpenSheet('regenerate');
  const ends = [days[0], days.at(-1)].map((end) => (end ? dayAndMonth(end.date) : ''));
  return (
    <ScreenContainer
      title={translate('ui.fuel.mealPlan.title')}
      subtitle={translate('ui.fuel.mealPlan.subtitle', {
        brand: BRAND_NAME,
        start: ends[0],
        end: ends[1],
      })}
      right={!isCoached && <RegenerateButton onPress={askForNew} />}
    >
      <DayStrip days={days} shown={day?.number} onChoose={onChooseDay} />
      {fault && <PlanFault text={fault} />}
      {isCoached ? (
        <ManagedByCoach />
      ) : (
        <ListRow
          icon="sparkles"
          title={translate('ui.fuel.mealPlan.generate')}
          subtitle={translate('ui.fuel.mealPlan.generateSubtitle')}
          onPress={askForNew}
        />
      )}
      {day && <PlannedDay day={day} onOpenRecipe={onOpenRecipe} />}
      {plan.rationale && (
        <PressSurface
          aria-label={translate('ui.fuel.mealPlan.whyTitle')}
          onPress={() => setOpenSheet('reasons')}
          radius={radius.sm}
          pressedOpacity={0.7}
          style={styles.why}
          contentStyle={styles.whyContent}
        >
          <Text style={styles.whyLabel}>{translate('ui.fuel.mealPlan.whyLink')}</Text>
        </PressSurface>
      )}
      <PlanReasonsSheet plan={plan} visible={openSheet === 'reasons'} onClose={closeSheet} />
      <RegenerateSheet
        visible={openSheet === 'regenerate'}
        onClose={closeSheet}
        onConfirm={() => {
          closeSheet();
          onBuild();
        }}
      />
    </ScreenContainer>
  );
}

function PlannedDay({ day, onOpenRecipe }: { day: PlanDay } & Pick<PlanViewProps, 'onOpenRecipe'>) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.day}>
      <Heading size="section">
        {translate('ui.fuel.mealPlan.dayPlanHeading', {
          day: longWeekday(day.date),
          kcal: formatNumber(day.calories),
        })}
      </Heading>
      {day.meals.map((item) => (
        <PlannedMealRow key={item.id} item={item} onPress={() => onOpenRecipe(item.recipeId)} />
      ))}
      {day.meals.length === 0 && <Text style={styles.noMeals}>{translate('ui.fuel.mealPlan.noMeals')}</Text>}
    </View>
  );
}

function RegenerateButton({ onPress }: { onPress: () => void }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <LabelSurface
      label={translate('ui.fuel.mealPlan.regenBadge')}
      aria-label={translate('ui.fuel.mealPlan.regenerateA11y')}
      mark={<Icon name="sparkles" size={16} color={colors.textOnAccent} />}
      onPress={onPress}
      hitSlop={4}
      radius={radius.pill}
      pressedOpacity={0.85}
      style={styles.regenerate}
      labelStyle={styles.regenerateLabel}
    />
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    regenerate: { minHeight: 40, backgroundColor: colors.accent },
    regenerateLabel: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.textOnAccent },
    day: { gap: 12 },
    noMeals: { ...typography.body, color: colors.textSecondary },
    why: { alignSelf: 'flex-start' },
    whyContent: { minHeight: touch.min, justifyContent: 'center', paddingHorizontal: spacing.xs },
    whyLabel: { fontFamily: fonts.bodySemi, fontSize: 15, lineHeight: 22, color: colors.aiText },
  }),
);
