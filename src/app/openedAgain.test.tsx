import { act, fireEvent, screen } from '@testing-library/react-native';
import { queryClient } from '../api/cache/queryClient';
import { startFakeServer } from '../api/http/fakeServer';
import { type Reminder, remindersQuery } from '../api/reminders/reminders';
import { type Exercise, exerciseQuery } from '../api/training/exercises';
import { type Routine, routinesQuery } from '../api/training/routines';
import { openInTab } from '../navigation/openInTab';
import { rootNavigation } from '../navigation/rootNavigation';
import { open, openScreen, press, startApp } from './testApp';

test('a page that is open already turns to what it is opened for', async () => {
  await startApp();
  const chosen = (name: string) => screen.findByRole('button', { name, selected: true });
  await open(openInTab('Fuel', 'LogMeal', { mealType: 'dinner' }));
  await chosen('Dinner');
  await open(openInTab('Fuel', 'LogMeal', { mealType: 'lunch' }));
  await chosen('Lunch');
  for (const [kind, field] of [
    ['vo2max', /^VO₂max \(/],
    ['blood_pressure', /^Top number/],
  ] as const) {
    await open(openInTab('More', 'ProgressSection', { screen: 'HealthReadings', params: { kind } }));
    await screen.findByText(field);
  }
});

test('a form that was left open shows the reminder as it is by now, and what was typed', async () => {
  await startApp();
  const schedule = { hour: 20, minute: 0, daysOfWeek: [1] };
  const openForm = (isEnabled: boolean) => {
    const reminder = { id: 'walk', category: 'general', label: 'Walk', playSound: true, isEnabled } as const;
    const form = openInTab('More', 'ReminderForm', { reminder: { ...reminder, ...schedule } });
    return act(async () => rootNavigation.dispatch(form));
  };
  await openForm(true);
  expect(await screen.findByRole('switch', { name: 'Enabled' })).toBeChecked();
  await openForm(false);
  expect(screen.getByRole('switch', { name: 'Enabled' })).not.toBeChecked();
  fireEvent.changeText(screen.getByDisplayValue('Walk'), 'Walk the dog');
  await openForm(true);
  expect(screen.getByRole('switch', { name: 'Enabled' })).toBeChecked();
  expect(screen.getByDisplayValue('Walk the dog')).toBeOnTheScreen();
});

test('another reminder or exercise opens on a page of its own, and the one before stays as it was left', async () => {
  await startApp();
  const evening = { hour: 20, minute: 0, daysOfWeek: [1], playSound: true, isEnabled: true };
  for (const label of ['Walk the dog', 'Call mother']) {
    const reminder: Reminder = { id: label, category: 'general', label, ...evening };
    await open(openInTab('More', 'ReminderForm', { reminder }));
    fireEvent.changeText(await screen.findByDisplayValue(label), `${label} today`);
  }
  await open(openInTab('More', 'ReminderForm', {}));
  expect(await screen.findByRole('heading', { name: 'Add Reminder' })).toBeOnTheScreen();
  expect(screen.queryByDisplayValue(/today/)).toBeNull();
  await act(async () => rootNavigation.goBack());
  expect(screen.getByDisplayValue('Call mother today')).toBeOnTheScreen();
  await act(async () => rootNavigation.goBack());
  expect(screen.getByDisplayValue('Walk the dog today')).toBeOnTheScreen();
  await act(async () => rootNavigation.goBack());

  // Where nothing is being written, the second tap on "Delete Reminder" would find another one's form.
  for (const label of ['Walk the dog', 'Call mother']) {
    await open(
      openInTab('More', 'ReminderForm', { reminder: { id: label, category: 'general', label, ...evening } }),
    );
  }
  await act(async () => rootNavigation.goBack());
  expect(openScreen()).toBe('MoreHub');

  const routine: Routine = { id: 'push', name: 'Push day', exercises: [] };
  const sent = startFakeServer(({ line }) =>
    line.endsWith('/routines/push') ? [200, routine] : 'no answer',
  );
  queryClient.setQueryData(routinesQuery().queryKey, [routine]);
  for (const id of ['leg-press', 'lat-pulldown']) {
    const exercise: Exercise = {
      id,
      name: id,
      muscleGroup: 'Back',
      equipment: 'Cable',
      difficulty: 'beginner',
    };
    queryClient.setQueryData(exerciseQuery(id).queryKey, exercise);
    await open(openInTab('Train', 'ExerciseDetail', { exerciseId: id }));
    await screen.findByRole('heading', { name: id });
  }
  await press('Add to Routine');
  await press('Add to Push day');
  expect(sent.find(({ line }) => line.startsWith('PATCH'))?.body).toEqual({
    exercises: [{ exerciseId: 'lat-pulldown', targetSets: 3, targetReps: 10 }],
  });
});

test('what the schedule has led to once, it leads to again', async () => {
  await startApp();
  const reminder: Reminder = {
    id: 'dog',
    category: 'general',
    label: 'Walk the dog',
    hour: 20,
    minute: 0,
    daysOfWeek: [0, 1, 2, 3, 4, 5, 6],
    playSound: true,
    isEnabled: true,
  };
  queryClient.setQueryData(remindersQuery().queryKey, [reminder]);
  act(() => rootNavigation.navigate('Today', { screen: 'Schedule', initial: false }));
  // No answer draws the schedule anew any more.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  for (const _ of ['once', 'again']) {
    await act(async () => fireEvent.press(await screen.findByRole('button', { name: /Walk the dog/ })));
    expect(openScreen()).toBe('Reminders');
    act(() => rootNavigation.goBack());
    fireEvent.press(screen.getByRole('tab', { name: 'Today' }));
  }
});
