import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { setMotionReduced } from '../../../../platform/reducedMotion.fake';
import { ExerciseMotion } from './ExerciseMotion';

const PHOTO = 'https://quvera.example/pictures/exercises/squat/0.jpg';
const Stack = createNativeStackNavigator();
const Preview = () => <ExerciseMotion mediaUrl={PHOTO} exerciseName="Squat" />;

let loadEndFrame: () => void;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Image, 'prefetch').mockImplementation(
    () =>
      new Promise((resolve) => {
        loadEndFrame = () => resolve(true);
      }),
  );
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  setMotionReduced(false);
});

const open = async () => {
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Preview" component={Preview} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => {});
};
const wait = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const chip = () => screen.getByText(/^(START|END)$/, { includeHiddenElements: true }).props.children;

test('the photo stands still until its end is there, then both take turns', async () => {
  await open();
  await wait(5000);
  screen.getByLabelText('Squat demonstration photo');
  await act(async () => loadEndFrame());
  screen.getByLabelText('Squat: start and end positions');
  const shown = [chip()];
  for (const pause of [1199, 1, 1200]) {
    await wait(pause);
    shown.push(chip());
  }
  expect(shown).toEqual(['START', 'START', 'END', 'START']);
});

test('nothing moves by itself for a member who asked for less motion', async () => {
  setMotionReduced(true);
  await open();
  await act(async () => loadEndFrame());
  await wait(5000);
  expect(chip()).toBe('START');
  press('Show the end position');
  expect(chip()).toBe('END');
  press('Play the demonstration');
  await wait(1200);
  expect(chip()).toBe('START');
});
