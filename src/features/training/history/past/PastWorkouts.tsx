import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useCallback, useDeferredValue, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useWorkoutSettings } from '../../../../api/training/workoutSettings';
import { useAuth } from '../../../../auth/AuthProvider';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { localDateString } from '../../../../lib/dates/localDate';
import { monthAfter, monthOf } from '../../../../lib/dates/months';
import type { TrainRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { Chip } from '../../../../ui/fields/Chip';
import { SearchBar } from '../../../../ui/fields/SearchBar';
import { EmptyState } from '../../../../ui/screen/EmptyState';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { useScreenFrame } from '../../../../ui/screen/screenFrame';
import { Heading } from '../../../../ui/text/Heading';
import { useLargeWords, useTextScale } from '../../../../ui/theme/textScale';
import { layout, spacing } from '../../../../ui/theme/theme';
import { useLocalDate } from '../../../../ui/time/useLocalDate';
import { Comparison } from './Comparison';
import { HistoryRecommendation } from './HistoryRecommendation';
import { HistoryRow } from './HistoryRow';
import {
  filterHistory,
  type HistoryCategory,
  type HistoryItem,
  toggleCompareSelection,
} from './historyItems';
import { dateIn, monthName, monthStats } from './historyMonth';
import { MonthCalendar } from './MonthCalendar';
import { MonthFigures } from './MonthFigures';

const HISTORY_CATEGORIES: { value: HistoryCategory; key: TextKey }[] = [
  { value: 'all', key: 'ui.train.workoutHistory.catAll' },
  { value: 'strength', key: 'ui.train.workoutHistory.catStrength' },
  { value: 'cardio', key: 'ui.train.workoutHistory.catCardio' },
  { value: 'yoga', key: 'ui.train.workoutHistory.catYoga' },
];

type PastWorkoutsProps = {
  items: HistoryItem[];
  loading: boolean;
  /** The month from which on none is missing, also while the others are loading. */
  knownFrom: string | undefined;
  /** Given as long as some of them are missing. */
  onRetry: (() => void) | undefined;
};

/** Everything the member has done, below the figures of a month. */
export function PastWorkouts({ items, loading, knownFrom, onRetry }: PastWorkoutsProps) {
  const screenFrame = useScreenFrame();
  const isLargeText = useTextScale() > 1.2;
  // Else the title takes the whole row, and the button has the next one to itself.
  const isBesideTitle = !useLargeWords();
  const translate = useTranslate();
  const navigation = useNavigation<NavigationProp<TrainRoutes>>();
  const settings = useWorkoutSettings().data;
  const unit = settings?.weightUnit ?? 'kg';
  const trainingDays = settings?.trainingDays;
  const joinedAt = useAuth().user?.createdAt;
  const today = useLocalDate();

  const [search, setSearch] = useState('');
  const [category, setCategory] = useState<HistoryCategory>('all');
  const [month, setMonth] = useState(monthOf(today));
  const [day, setDay] = useState<number | null>(null);
  /** Null while the member isn't comparing. */
  const [compared, setCompared] = useState<string[] | null>(null);
  const comparing = compared !== null;
  const list = useRef<FlatList<HistoryItem>>(null);
  const isMonthLoading = loading && (knownFrom === undefined || month < knownFrom);

  const stats = useMemo(
    () => monthStats(items, month, trainingDays ?? [], today, joinedAt && localDateString(joinedAt)),
    [items, month, trainingDays, joinedAt, today],
  );
  // The letters of a quick typist don't wait for the list.
  const wanted = useDeferredValue(search);
  const found = useMemo(
    () => filterHistory(items, { category, search: wanted, date: day === null ? null : dateIn(month, day) }),
    [items, category, wanted, day, month],
  );
  const step = useCallback((months: number) => {
    setMonth((shown) => monthAfter(shown, months));
    setDay(null);
  }, []);

  const press = useCallback(
    ({ id, title, entry, activity }: HistoryItem) => {
      if (comparing) {
        if (entry) setCompared((selected) => toggleCompareSelection(selected ?? [], id));
      } else if (entry) {
        const { workoutId } = entry;
        navigation.navigate('SessionSets', { sessionId: entry.id, workoutId, workoutName: title });
      } else if (activity) {
        navigation.navigate('ActivityDetail', { activityId: activity.id });
      }
    },
    [comparing, navigation],
  );

  const header = (
    <View style={styles.header}>
      <SearchBar
        value={search}
        onChangeText={setSearch}
        placeholder={translate('ui.train.workoutHistory.searchPlaceholder')}
      />
      <View style={styles.chips}>
        {HISTORY_CATEGORIES.map(({ value, key }) => (
          <Chip
            key={value}
            variant="outlined"
            label={translate(key)}
            selected={value === category}
            onPress={() => setCategory(value)}
          />
        ))}
      </View>
      {/* Runs alone, or sets alone, would make a wrong sum. */}
      {isMonthLoading ? (
        <SkeletonCard lines={1} />
      ) : onRetry ? (
        <ErrorState onRetry={onRetry} />
      ) : (
        <MonthFigures stats={stats} unit={unit} />
      )}
      <MonthCalendar
        month={month}
        today={today}
        activeDays={stats.activeDays}
        loading={isMonthLoading}
        selectedDay={day}
        onSelectDay={setDay}
        onStep={step}
      />
      {compared && (
        <Comparison
          items={items.filter(({ id, entry }) => entry && compared.includes(id))}
          unit={unit}
          list={list}
        />
      )}
      <Heading>
        {day === null
          ? translate('ui.train.workoutHistory.recentWorkouts')
          : translate('ui.train.workoutHistory.recentWorkoutsDay', { month: monthName(month), day })}
      </Heading>
    </View>
  );

  return (
    <ScreenContainer
      title={translate('ui.train.workoutHistory.title')}
      onBack={navigation.goBack}
      right={
        <Button
          size="compact"
          variant="outlined"
          label={translate(
            comparing ? 'ui.train.workoutHistory.cancelCompare' : 'ui.train.workoutHistory.compare',
          )}
          onPress={() => setCompared(comparing ? null : [])}
          style={isBesideTitle && (isLargeText ? styles.narrowCompare : styles.compare)}
        />
      }
      scroll={false}
    >
      <FlatList
        ref={list}
        data={found}
        extraData={compared}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <HistoryRow
            item={item}
            unit={unit}
            today={today}
            selected={compared?.includes(item.id) ?? false}
            onPress={press}
          />
        )}
        // At first the month fills the screen.
        initialNumToRender={2}
        windowSize={9}
        maxToRenderPerBatch={5}
        ListHeaderComponent={header}
        ListEmptyComponent={
          loading ? (
            <SkeletonCard />
          ) : onRetry ? null : (
            <EmptyState
              title={translate(
                category === 'yoga'
                  ? 'ui.train.workoutHistory.noYogaSessions'
                  : 'ui.train.workoutHistory.noMatchTitle',
              )}
              subtitle={translate(
                category === 'yoga'
                  ? 'ui.train.workoutHistory.yogaNotRecorded'
                  : 'ui.train.workoutHistory.noMatchBody',
              )}
            />
          )
        }
        ListFooterComponent={
          loading && found.length ? (
            <SkeletonCard />
          ) : stats.hasStrength && !loading && !onRetry ? (
            <HistoryRecommendation
              stats={stats}
              onOpenAnalytics={() => navigation.navigate('TrainingAnalytics')}
            />
          ) : null
        }
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={[screenFrame.room, styles.wholeWidth]}
        contentContainerStyle={[screenFrame.body, styles.list]}
      />
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  header: { gap: spacing.md },
  // Leaves the title room for its longer word.
  compare: { maxWidth: '58%' },
  narrowCompare: { maxWidth: '48%' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  // A list cuts off what reaches beyond it, such as the touch areas of the arrows beside the month.
  wholeWidth: { marginHorizontal: -layout.screenPadding },
  list: { gap: spacing.sm, paddingHorizontal: layout.screenPadding },
});
