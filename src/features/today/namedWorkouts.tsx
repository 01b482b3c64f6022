import { NavigationContainer } from '@react-navigation/native';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { todayMealLogsQuery } from '../../api/nutrition/mealLogs';
import { todayWaterLogsQuery } from '../../api/nutrition/waterLogs';
import { fetchNextWorkout, nextWorkoutQuery } from '../../api/training/plans';
import { fetchWorkoutHistory, workoutHistoryQuery } from '../../api/training/workoutHistory';
import { fetchWorkoutSettings, workoutSettingsQuery } from '../../api/training/workoutSettings';
import { AuthProvider } from '../../auth/AuthProvider';
import { localDateString } from '../../lib/dates/localDate';
import { createListeners } from '../../platform/createListeners';
import { ToastProvider } from '../../ui/dialogs/ToastProvider';
import { readTodayWidgetSnapshot } from '../../widget/snapshotStore';
import { TodayWidgetSync } from '../../widget/TodayWidgetSync';
import { TodaysWorkout } from '../training/home/TodaysWorkout';
import { NextActionCard } from './next/NextActionCard';
import { DayEvents } from './schedule/DayEvents';

const ignore = () => {};

type Node = ReturnType<typeof screen.getByTestId>;
/** Some of their blanks keep a line together. */
const textsIn = (node: Node | string): string[] =>
  typeof node === 'string' ? [node.replaceAll('\u00a0', ' ')] : node.children.flatMap(textsIn);

const following = (texts: string[], label: string, places = 1) =>
  texts.includes(label) ? (texts[texts.indexOf(label) + places] ?? null) : null;

const NEXT_ACTIONS: Record<string, string> = {
  'YOUR NEXT ACTION': 'planned',
  'YOUR NEXT ACTION · CONTINUE': 'in_progress',
  'WORKOUT COMPLETED': 'done',
};

const time = createListeners();

function Places() {
  const [, redraw] = useState(0);
  useEffect(() => time.subscribe(() => redraw(Date.now())), []);
  const date = localDateString();
  return (
    <>
      <View testID="today">
        <NextActionCard />
      </View>
      <View testID="schedule">
        <DayEvents date={date} today={date} onAddReminder={ignore} />
      </View>
      <View testID="workouts">
        <TodaysWorkout onBrowse={ignore} />
      </View>
      <TodayWidgetSync />
    </>
  );
}

/** For tests: opens all places that name today's workout, side by side. */
export const openNamedWorkouts = async () => {
  // Only what is read below is asked for.
  const cache = new QueryClient({
    defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY, enabled: false } },
  });
  const app = render(
    <QueryClientProvider client={cache}>
      <AuthProvider tasks={[]}>
        <ToastProvider>
          <NavigationContainer>
            <Places />
          </NavigationContainer>
        </ToastProvider>
      </AuthProvider>
    </QueryClientProvider>,
  );
  // Until the member is known.
  await act(() => new Promise((known) => setTimeout(known, 100)));

  /** What each of them says by now, null for none: Today and the widget also of one that runs or is done. */
  const read = async () => {
    const historyKey = workoutHistoryQuery().queryKey;
    const nextWorkout = await fetchNextWorkout();
    const answers = [
      [nextWorkoutQuery().queryKey, nextWorkout],
      [historyKey, await fetchWorkoutHistory(cache.getQueryData(historyKey))],
      [workoutSettingsQuery().queryKey, await fetchWorkoutSettings()],
      [todayWaterLogsQuery().queryKey, []],
      [todayMealLogsQuery().queryKey, []],
    ] as const;
    await act(async () => {
      for (const [queryKey, answer] of answers) cache.setQueryData<unknown>(queryKey, answer);
      time.tell();
    });
    const [eyebrow = '', title] = textsIn(screen.getByTestId('today'));
    const workouts = textsIn(screen.getByTestId('workouts'));
    const { workout } = (await readTodayWidgetSnapshot())!;
    const day = nextWorkout?.week?.days.find(({ isToday }) => isToday);
    return {
      nextWorkout,
      named: {
        today: eyebrow in NEXT_ACTIONS ? `${NEXT_ACTIONS[eyebrow]} ${title}` : null,
        widget: workout.name && `${workout.state} ${workout.name}`,
        schedule: following(textsIn(screen.getByTestId('schedule')), 'Plan'),
        workouts: workouts.includes('Start Workout') ? following(workouts, "Today's workout", 2) : null,
        /** Undefined where its days have no weekdays. */
        week: day && (day.kind === 'workout' && !day.done ? day.name : null),
      },
    };
  };
  return {
    read,
    close: () => {
      app.unmount();
      cache.clear();
    },
  };
};

type NamedWorkouts = Awaited<ReturnType<Awaited<ReturnType<typeof openNamedWorkouts>>['read']>>['named'];

/** Whether a member who looks at two of the places could take them to speak of different days. */
export const doAgree = ({ today, widget, schedule, workouts, week }: NamedWorkouts) => {
  const [, state = null, name] = today?.match(/^(\w+) (.*)$/) ?? [];
  // What runs is gone on with on Workouts, which offers it no second time.
  const offered = state === 'in_progress' && name === schedule ? null : schedule;
  return (
    today === widget &&
    workouts === offered &&
    (state !== 'planned' || schedule === name) &&
    (state === 'planned' || state === 'in_progress' || schedule === null) &&
    (week === undefined || schedule === null || week === schedule) &&
    (!week || state !== null)
  );
};
