import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { type MealLog, type MealType, todayMealLogsQuery } from '../../../api/nutrition/mealLogs';
import { currentMealPlanQuery, type MealPlanItem } from '../../../api/nutrition/mealPlans';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import { roundToHundredths } from '../../../lib/roundToHundredths';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import type { IconName } from '../../../ui/Icon';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { Text } from '../../../ui/text/Text';
import { useListLineLimit } from '../../../ui/theme/textScale';
import {
  type ColorRoles,
  fonts,
  radius,
  spacing,
  themed,
  typography,
  useTheme,
} from '../../../ui/theme/theme';
import { IconTile } from './IconTile';
import { plannedMealsToday } from './plannedMeals';

type Slot = {
  mealType: MealType;
  labelKey: 'ui.fuel.fuel.breakfast' | 'ui.fuel.fuel.lunch' | 'ui.fuel.fuel.snacks' | 'ui.fuel.fuel.dinner';
  icon: IconName;
  color: keyof ColorRoles;
  background: keyof ColorRoles;
};

/** In the order of the day. */
const MEAL_TIMELINE_TILES: readonly Slot[] = [
  {
    mealType: 'breakfast',
    labelKey: 'ui.fuel.fuel.breakfast',
    icon: 'coffee',
    color: 'warning',
    background: 'warningSoft',
  },
  {
    mealType: 'lunch',
    labelKey: 'ui.fuel.fuel.lunch',
    icon: 'sandwich',
    color: 'success',
    background: 'successSoft',
  },
  {
    mealType: 'snack',
    labelKey: 'ui.fuel.fuel.snacks',
    icon: 'apple',
    color: 'danger',
    background: 'dangerSoft',
  },
  {
    mealType: 'dinner',
    labelKey: 'ui.fuel.fuel.dinner',
    icon: 'soup',
    color: 'aiAccent',
    background: 'aiAccentSoft',
  },
];

const caloriesOf = (meals: readonly { calories: number }[]) =>
  meals.reduce((sum, { calories }) => sum + calories, 0);

/** The day's meals: what was logged, else what is planned, else the room for it. */
export function MealTimeline({ onOpen }: { onOpen: (mealType: MealType) => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { data: meals } = useQuery(todayMealLogsQuery());
  const { data: plan } = useQuery(currentMealPlanQuery());
  const planned = plannedMealsToday(plan);
  return (
    <View style={styles.list}>
      <SectionHeader title={translate('ui.fuel.fuel.mealTimeline')} />
      {/* Nobody logs a meal again because it wasn't on the screen yet. */}
      {!meals && <SkeletonCard lines={4} />}
      {meals &&
        MEAL_TIMELINE_TILES.map((slot) => (
          <MealTile
            key={slot.mealType}
            slot={slot}
            logged={meals.filter(({ mealType }) => mealType === slot.mealType)}
            planned={planned[slot.mealType] ?? []}
            onPress={() => onOpen(slot.mealType)}
          />
        ))}
    </View>
  );
}

type MealTileProps = { slot: Slot; logged: MealLog[]; planned: MealPlanItem[]; onPress: () => void };

const useTileTexts = ({ slot, logged, planned }: Omit<MealTileProps, 'onPress'>) => {
  const translate = useTranslate();
  const meal = translate(slot.labelKey);
  const last = logged.at(-1);
  if (last) {
    const kcal = roundToHundredths(caloriesOf(logged));
    const time = formatTimeOfDay(last.loggedAt);
    return {
      meal,
      line:
        logged.length === 1
          ? translate('ui.fuel.fuel.loggedAt', { time })
          : translate('ui.fuel.fuel.itemsLoggedAt', { count: logged.length, time }),
      end: translate('ui.fuel.fuel.kcalValue', { value: kcal }),
      spoken: translate('ui.fuel.fuel.loggedA11y', { meal, kcal }),
    };
  }
  if (planned.length > 0) {
    const kcal = Math.round(caloriesOf(planned));
    const meals = planned.map(({ recipeName }) => recipeName).join(', ');
    const summary = translate('ui.fuel.fuel.plannedSummary', { kcal, meals });
    return {
      meal,
      line: translate('ui.fuel.fuel.plannedMeals', { meals }),
      end: translate('ui.fuel.fuel.kcalApprox', { value: kcal }),
      spoken: translate('ui.fuel.fuel.plannedA11y', { meal, plan: summary }),
    };
  }
  return {
    meal,
    line: translate('ui.fuel.fuel.notLoggedYet'),
    end: translate('ui.fuel.fuel.tapToAdd'),
    spoken: translate('ui.fuel.fuel.emptyA11y', { meal }),
  };
};

function MealTile({ onPress, ...about }: MealTileProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const { meal, line, end, spoken } = useTileTexts(about);
  const lines = useListLineLimit();
  const { slot, logged, planned } = about;
  const isEmpty = logged.length === 0 && planned.length === 0;
  return (
    <PressSurface
      aria-label={spoken}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.85}
      style={isEmpty ? styles.emptyTile : styles.tile}
      contentStyle={styles.content}
    >
      <IconTile icon={slot.icon} color={colors[slot.color]} background={colors[slot.background]} />
      <View style={styles.texts}>
        <Text style={styles.meal}>{meal}</Text>
        {/* Of what was logged, the time stands last. */}
        <Text
          numberOfLines={logged.length > 0 ? undefined : planned.length > 0 ? lines : 2}
          style={styles.line}
        >
          {line}
        </Text>
      </View>
      <Text style={[styles.end, logged.length > 0 && styles.loggedEnd]}>{end}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    list: { gap: 12 },
    tile: { borderWidth: 1, borderColor: 'transparent', backgroundColor: colors.surface },
    emptyTile: { borderWidth: 1, borderStyle: 'dashed', borderColor: colors.border },
    content: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, padding: 12 },
    texts: { flex: 1, minWidth: 0 },
    meal: { ...typography.h3, lineHeight: 22, color: colors.textPrimary },
    line: { ...typography.meta, color: colors.textSecondary },
    end: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, color: colors.textSecondary },
    loggedEnd: { color: colors.accentText, marginLeft: spacing.xs },
  }),
);
