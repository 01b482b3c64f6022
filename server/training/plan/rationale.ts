import type { Weekday } from '../../../src/lib/dates/weekdays';
import type { CatalogueProgram } from '../../content/programs/program';
import { englishWeekday } from '../../frame/englishDate';
import { formatList } from '../../frame/formatList';
import { hasLittleToLose, isTooLight, weighsNoMoreThanWanted } from '../../health/bodyMassIndex';
import type { LaterDays } from '../../store/training';
import { ALL_EQUIPMENT } from '../workout/equipment';
import {
  hasHeartCondition,
  isFarTooThin,
  isGrowing,
  isHurtInManyPlaces,
  type Trainee,
} from '../workout/trainee';
import { type Choice, goalsServed, passedOver } from './choosePlan';

const GOAL_WORDS: Record<string, string> = {
  'Lose Weight': 'lose weight',
  'Build Muscle': 'build muscle',
  'Improve Endurance': 'improve your endurance',
  'Stay Active': 'stay active',
  'Increase Flexibility': 'become more flexible',
  'Better Sleep': 'sleep better',
  'Reduce Stress': 'reduce stress',
  'Sports Performance': 'do better in your sport',
};

const LEVEL_WORDS = {
  beginner: 'begin to exercise or start again',
  intermediate: 'exercise regularly and know the basics',
  advanced: 'train hard on most days',
};

const INJURY_WORDS: Record<string, string> = {
  Head: 'head and neck',
  Shoulders: 'shoulders',
  'Core/Back': 'back',
  Knees: 'knees',
  Wrists: 'wrists',
  Ankles: 'ankles',
};

const LEFT_OUT = 'your workouts leave out what makes you strain or lose your breath';

/** What the member should know besides what is left out for them. */
const CONDITION_ADVICE: Record<string, string> = {
  Hypertension:
    'Because of your high blood pressure, your workouts leave out what makes you strain hard. Breathe out with every effort.',
  Diabetes: 'Because of your diabetes, keep something sweet within reach while you train.',
  Asthma: 'Because of your asthma, take your time to warm up and keep your inhaler within reach.',
};

const dayNames = (days: Weekday[]) => formatList(days.map(englishWeekday));

const daysSentence = ({ trainingDays, program }: Choice, { daysPerWeek, preferredDays }: Trainee) => {
  if (!trainingDays) {
    return program.days
      ? 'Its days are numbered, so you choose when each one takes place.'
      : 'It has no fixed days: do the next workout whenever it suits you.';
  }
  const areOwnChoice = preferredDays.length > 0 && trainingDays.every((day) => preferredDays.includes(day));
  const where = `Your workouts are on ${dayNames(trainingDays)}${areOwnChoice ? ', as you prefer' : ''}.`;
  return (daysPerWeek ?? 0) > trainingDays.length
    ? `${where} The rest of the week is for recovery, since that is when your body gets stronger.`
    : where;
};

/** For a programme that nobody but the member chose. */
export const reasonsForOwnChoice = ({ name, approach }: CatalogueProgram) =>
  `You chose this program yourself. ${name} ${approach}.`;

/** The reasons for a choice name the days of its first week. */
export const laterDaysSentence = (laterDays: LaterDays[] | null) => {
  const { fromWeek, trainingDays } = laterDays?.at(-1) ?? {};
  return trainingDays && `From week ${fromWeek} on, your workouts are on ${dayNames(trainingDays)}.`;
};

/** Why the seventh week may be easier than the sixth was. */
export const AFTER_BREAK =
  'After your long break, your workouts begin as easily as in the first week, and get harder from there.';

/** Why a programme that the app has chosen is right for the member, by what they want now. */
export const reasonsForChoice = (choice: Choice, trainee: Trainee) => {
  const { program } = choice;
  const better = passedOver(program, trainee);
  // It is good for whoever still grows to move more, but not to hear that this is for their weight.
  const goals = goalsServed(program.id, trainee)
    .filter((goal) => trainee.goals.includes(goal) && (goal !== 'Lose Weight' || !isGrowing(trainee)))
    .map((goal) => GOAL_WORDS[goal] ?? goal);
  return [
    goals.length && `You want to ${formatList(goals)}.`,
    `${program.name} ${program.approach}.`,
    program.level === trainee.level && `It is made for people who ${LEVEL_WORDS[program.level]}, as you do.`,
    better && `${better.program.name} would suit your goals too, but ${better.because}.`,
    daysSentence(choice, trainee),
  ]
    .filter(Boolean)
    .join(' ');
};

/** Why whoever has begun to lose weight still has a plan for it, though nobody may look any more whether that is good for them. */
export const reasonsToGoOn = (choice: Choice, trainee: Trainee) =>
  `You have begun ${choice.program.name}, and may go on with it. ${daysSentence(choice, trainee)}`;

const equipmentSentence = ({ equipment }: Trainee) => {
  if (!equipment || equipment.length === ALL_EQUIPMENT.length) return null;
  const things = equipment.filter((each) => each !== 'bodyweight');
  return things.length
    ? `All you need is what you have: ${formatList(things)}.`
    : 'You need no equipment for any exercise.';
};

/** What stands in the way of the wish to lose weight. */
const weightSentence = (trainee: Trainee) => {
  if (!trainee.goals.includes('Lose Weight')) return null;
  if (isGrowing(trainee)) {
    return 'You are still growing. Please talk to a doctor before you try to lose weight.';
  }
  if (trainee.isTooLight) {
    return 'Your weight is low for your height. Please talk to a doctor before you try to lose any.';
  }
  if (trainee.weightIsWithheld) {
    return (
      !trainee.healthIsUnknown &&
      "You have taken back your consent to the use of your health data, so we can't tell whether it is good for you to lose weight, and make no new plan for that."
    );
  }
  if (isTooLight({ ...trainee, weightKg: trainee.targetWeightKg })) {
    return 'Your goal weight is low for your height. Please talk to a doctor first.';
  }
  if (hasLittleToLose(trainee)) {
    return 'At your height you have hardly any weight to lose. Please talk to a doctor first.';
  }
  return (
    weighsNoMoreThanWanted(trainee) && 'You weigh no more than you aim for, so there is no weight to lose.'
  );
};

/**
 * How the workouts are adapted to the member, worked out from their present answers each time: once an answer is
 * changed or its consent taken back, nothing here repeats it.
 */
export const reasonsForFit = (trainee: Trainee) =>
  [
    trainee.healthIsUnknown &&
      `We don't know ${trainee.injuries.length ? 'enough' : 'anything'} about your health, so ${LEFT_OUT}. That is no assessment of what is safe for you.`,
    hasHeartCondition(trainee) &&
      `You told us about a heart condition, so ${LEFT_OUT}. Please check with your doctor before you start.`,
    ...trainee.conditions.map((condition) => CONDITION_ADVICE[condition]),
    trainee.injuries.length > 0 &&
      `Exercises that load your ${formatList(trainee.injuries.map((each) => INJURY_WORDS[each] ?? each))} are exchanged or left out.`,
    isFarTooThin(trainee) &&
      `You weigh very little for your height, so ${LEFT_OUT}. Please check with your doctor before you start.`,
    weightSentence(trainee),
    isHurtInManyPlaces(trainee) &&
      'That is a lot at once: please ask a doctor or physiotherapist before you start.',
    equipmentSentence(trainee),
    trainee.sessionMinutes && `Each workout fits into the ${trainee.sessionMinutes} minutes you have.`,
  ]
    .filter(Boolean)
    .join(' ');
