import assert from 'node:assert/strict';
import { before, test } from 'node:test';
import { follow, type Owner, openPages, signUpPriya } from './openPages';
import { outOfReach } from './outOfReach';
import { type Element, type Screen, startScreen } from './startScreen';

/** Of a member who has a small phone and reads large letters. */
const LARGE = { width: 360, height: 740, letters: 1.3 };
/** What the keyboard leaves of it. */
const TYPING = { ...LARGE, height: 440 };

/** Pages, and what is pressed and typed there until a sheet is open. */
const SHEETS: [page: string, ...steps: string[]][] = [
  ['ActiveWorkout', 'Weight in kilograms: none. Change', 'Weight in kilograms=222.5'],
  ['ActiveWorkout', 'More actions for March in Place'],
  ['ActiveWorkout', 'More actions for March in Place', 'Superset with…'],
  ['ActiveWorkout', 'More actions for March in Place', 'Rest timer, 10 s'],
  ['ActiveWorkout', 'Add exercise', 'Search exercises=bench'],
  ['ActiveWorkout', 'Pain or equipment busy?'],
  ['TrainDashboard', 'Why this workout?'],
  ['WorkoutDetail', 'Why this recovery score?'],
  ['ExerciseDetail', 'Add to Routine'],
  ['FormAnalysis', 'Pick exercise'],
  ['FormAnalysis', 'I agree to video processing for form feedback', 'Record'],
  ['CoachDiscovery', 'Learn more: How requests work'],
  ['AiCoach', 'Report this answer'],
  ['AiCoach', 'AI Coach settings'],
  ['ConfirmFoodEstimate', 'Portion, Roti: 2 roti · ~80 g'],
  ['ConfirmFoodEstimate', 'Change Roti'],
  ['ConfirmFoodEstimate', '+ Add food', 'Enter numbers'],
  ['NutritionCalendar', '2 boiled eggs with toast, 290 kilocalories. Edit or delete'],
  ['MealPlan', 'Regenerate meal plan'],
  ['MeasurementCompare', 'Change dates'],
  ['TodayHome', 'Open profile', 'Add profile photo'],
  ['CycleSettings', 'Save a backup file'],
];

const isSheet = ({ name, children }: Element): boolean =>
  name === 'RCTModalHostView' || children.some(isSheet);

let screen: Screen;
let priya: Required<Owner>;

before(async () => {
  screen = await startScreen(LARGE);
  priya = await signUpPriya(screen);
});

const only = (...names: string[]) => ({
  ...priya,
  pages: priya.pages.filter(({ name }) => names.includes(name)),
});

test('all that a sheet has can be read and reached, also with the keyboard up', async () => {
  const typing = await startScreen(TYPING);
  const found: string[] = [];
  for await (const { name, phone } of openPages(only(...SHEETS.map(([page]) => page)), screen)) {
    for (const [page, ...steps] of SHEETS) {
      if (page !== name) continue;
      const close = phone.drawn().some(isSheet) ? ['Close sheet'] : [];
      const faults = await follow(phone, [...close, ...steps]);
      const drawn = phone.drawn();
      if (drawn.some(isSheet)) faults.push(...outOfReach(drawn, screen), ...outOfReach(drawn, typing));
      else faults.push('opens no sheet');
      found.push(...faults.map((fault) => `${[page, ...steps].join(', ')}: ${fault}`));
    }
  }
  assert.equal(found.join('\n'), '');
});

test('a heavy set keeps all its digits in large letters', async () => {
  for await (const { phone } of openPages(only('SetRestTracker'), screen)) {
    const faults = await follow(phone, ['Weight in kg=222.5']);
    assert.deepEqual([...faults, ...outOfReach(phone.drawn(), screen)], []);
  }
});
