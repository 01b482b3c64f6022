import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { todayMealLogsQuery } from '../../../api/nutrition/mealLogs';
import { notificationBadgeQuery } from '../../../api/reminders/notifications';
import { dateLocale } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatDate } from '../../../lib/dates/formatDate';
import { openInTab } from '../../../navigation/openInTab';
import type { FuelRoutes } from '../../../navigation/tabRoutes';
import { clock } from '../../../platform/clock';
import { HeaderIconButton } from '../../../ui/buttons/HeaderIconButton';
import { LabelSurface } from '../../../ui/buttons/LabelSurface';
import { Icon } from '../../../ui/Icon';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { elevation, fonts, radius, themed, useTheme } from '../../../ui/theme/theme';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { defaultMealType } from '../mealTypes';
import { DayFigures } from './DayFigures';
import { MealTimeline } from './MealTimeline';
import { NutritionCoachCard } from './NutritionCoachCard';
import { QuickLinks } from './QuickLinks';
import { WaterCard } from './WaterCard';

type FuelScreenProps = NativeStackScreenProps<FuelRoutes, 'FuelDashboard'>;

/** How the member is eating today, and the ways to log more. */
export function FuelScreen({ navigation }: FuelScreenProps) {
  const translate = useTranslate();
  useLocalDate(); // another day has another date, other planned meals and nothing eaten yet
  const meals = useQuery(todayMealLogsQuery());

  const now = clock.now();
  const name = (options: Intl.DateTimeFormatOptions) => formatDate(now, dateLocale('en-GB'), options);
  return (
    <ScreenContainer
      title={translate('ui.fuel.fuel.title')}
      subtitle={translate('ui.fuel.fuel.dateLabel', {
        weekday: name({ weekday: 'short' }),
        day: now.getDate(),
        month: name({ month: 'short' }),
      })}
      right={<Bell onPress={() => navigation.dispatch(openInTab('Today', 'Notifications'))} />}
      scroll={false}
    >
      {shouldShowError(meals) ? (
        <ErrorState onRetry={() => void meals.refetch()} />
      ) : (
        <Day navigation={navigation} />
      )}
    </ScreenContainer>
  );
}

function Day({ navigation }: Pick<FuelScreenProps, 'navigation'>) {
  const screenFrame = useScreenFrame();
  const translate = useTranslate();
  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={screenFrame.room}
        contentContainerStyle={[screenFrame.body, styles.body]}
      >
        <DayFigures />
        <QuickLinks
          links={[
            {
              icon: 'search',
              label: translate('ui.fuel.fuel.logFood'),
              onPress: () => navigation.navigate('LogMeal', { mealType: defaultMealType() }),
            },
            {
              icon: 'apple',
              label: translate('ui.fuel.fuel.recipes'),
              onPress: () => navigation.navigate('Recipes'),
            },
            {
              icon: 'sparkles',
              label: translate('ui.fuel.fuel.mealPlan'),
              onPress: () => navigation.navigate('MealPlan'),
            },
            {
              icon: 'calendar',
              label: translate('ui.fuel.fuel.history'),
              onPress: () => navigation.navigate('NutritionCalendar'),
            },
          ]}
        />
        <NutritionCoachCard
          onOpen={() => navigation.dispatch(openInTab('More', 'ProfessionalRelationship'))}
        />
        <MealTimeline onOpen={(mealType) => navigation.navigate('LogMeal', { mealType })} />
        <WaterCard />
      </ScrollView>
      <SnapButton onPress={() => navigation.navigate('SnapMeal', { mealType: defaultMealType() })} />
    </>
  );
}

function Bell({ onPress }: { onPress: () => void }) {
  const translate = useTranslate();
  const { data } = useQuery(notificationBadgeQuery());
  const unread = data?.unreadCount ?? 0;
  return (
    <HeaderIconButton
      icon="bell"
      badge={unread > 0}
      label={
        unread > 0
          ? translate('ui.fuel.fuel.notificationsUnread', { unread })
          : translate('ui.fuel.fuel.notifications')
      }
      onPress={onPress}
    />
  );
}

function SnapButton({ onPress }: { onPress: () => void }) {
  const { colors } = useTheme();
  const snapStyles = useSnapStyles();
  return (
    <View style={styles.floating}>
      <LabelSurface
        label={useTranslate()('ui.fuel.fuel.snapMeal')}
        mark={<Icon name="plus" size={18} strokeWidth={2.5} color={colors.textOnAccent} />}
        onPress={onPress}
        radius={radius.pill}
        ringOffset={3}
        pressedOpacity={0.9}
        style={snapStyles.button}
        labelStyle={snapStyles.label}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // The floating button must not cover the last card.
  body: { paddingBottom: 64 + 16 },
  floating: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 12,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
});

const useSnapStyles = themed((colors) =>
  StyleSheet.create({
    button: {
      minHeight: 52,
      paddingHorizontal: 4,
      backgroundColor: colors.accent,
      ...elevation(colors).floating,
    },
    label: { fontFamily: fonts.bodyBold, fontSize: 15, lineHeight: 22, color: colors.textOnAccent },
  }),
);
