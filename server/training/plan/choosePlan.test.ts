import assert from 'node:assert/strict';
import { test } from 'node:test';
import { INJURIES } from '../../../src/lib/account/assessmentOptions';
import { anybody } from '../testTrainee';
import { EQUIPMENT_AT } from '../workout/equipment';
import { fitParts } from '../workout/fitWorkout';
import type { Trainee } from '../workout/trainee';
import { choosePlan } from './choosePlan';
import { reasonsForChoice, reasonsForFit } from './rationale';

const { full_gym: gym, home_dumbbells_bands: home, home_bodyweight_only: nothing } = EQUIPMENT_AT;

type Case = [member: string, answers: Partial<Trainee>, program: string, days: string, because: RegExp];

/* biome-ignore format: read it as a table */
const MEMBERS: Case[] = [
  ['lifts in a gym on four days',
    { goals: ['Build Muscle'], level: 'intermediate', equipment: gym, daysPerWeek: 4, preferredDays: ['fri', 'mon', 'tue', 'thu'], sessionMinutes: 60 },
    'Muscle & Strength', 'mon tue thu fri', /build muscle.*know the basics, as you do.*Monday, Tuesday, Thursday and Friday, as you prefer/],
  ['wants muscle, but has no weights',
    { goals: ['Build Muscle'], level: 'advanced', equipment: nothing, daysPerWeek: 5 },
    'Strength Basics', 'mon wed fri', /Muscle & Strength would suit your goals too, but it needs a gym.*rest of the week is for recovery.*no equipment/],
  ['wants muscle in two days',
    { goals: ['Build Muscle'], level: 'intermediate', equipment: gym, daysPerWeek: 2, preferredDays: ['sat', 'sun', 'wed'] },
    'Strength Basics', 'wed sat', /it needs at least three days a week/],
  ['wants muscle, with high blood pressure',
    { goals: ['Build Muscle'], level: 'intermediate', equipment: gym, daysPerWeek: 3, conditions: ['Hypertension'] },
    'Strength Basics', 'mon wed fri', /high blood pressure, your workouts leave out what makes you strain/],
  ['begins at home to lose weight',
    { goals: ['Lose Weight', 'Stay Active'], equipment: home, daysPerWeek: 3, preferredDays: ['mon', 'wed', 'sat'], sessionMinutes: 30 },
    'Fat Loss Reset', 'mon wed sat', /lose weight and stay active.*dumbbells and bands.*fits into the 30 minutes you have/],
  ['the same, with sore knees',
    { goals: ['Lose Weight'], equipment: home, daysPerWeek: 3, preferredDays: ['mon', 'wed', 'sat'], injuries: ['Knees'] },
    'Fat Loss Reset', 'mon wed sat', /load your knees are exchanged or left out/],
  ['is 15 and wants to lose weight',
    { goals: ['Lose Weight'], age: 15 },
    'Endurance Builder', 'tue thu sat', /^Quvera Endurance Builder.*still growing\. Please talk to a doctor/],
  ['wants to lose weight, but has none to lose',
    { goals: ['Lose Weight', 'Stay Active'], isTooLight: true, preferredDays: ['tue', 'thu', 'sat'] },
    'Strength Basics', 'tue thu sat', /^You want to stay active\..*weight is low for your height\. Please talk to a doctor/],
  ['has hardly any weight to lose, and names no goal weight',
    { goals: ['Lose Weight'], gender: 'female', heightCm: 160, weightKg: 47.5, daysPerWeek: 2, preferredDays: ['wed', 'sat'] },
    "Women's Wellness", 'wed sat', /hardly any weight to lose\. Please talk to a doctor/],
  ['wants to run far, and is far too thin',
    { goals: ['Improve Endurance'], level: 'advanced', heightCm: 165, weightKg: 41, isTooLight: true, daysPerWeek: 2, preferredDays: ['mon', 'thu'] },
    'Gentle Start', 'mon thu', /weigh very little for your height.*check with your doctor/],
  ['does sports, and weighs too much for jumps',
    { goals: ['Sports Performance'], level: 'intermediate', heightCm: 170, weightKg: 121, equipment: gym, daysPerWeek: 3, preferredDays: ['tue', 'fri', 'sun'] },
    'Muscle & Strength', 'tue fri sun', /^You want to do better in your sport/],
  ['wants to weigh too little',
    { goals: ['Lose Weight'], heightCm: 162, weightKg: 50, targetWeightKg: 44.6, daysPerWeek: 2, preferredDays: ['tue', 'thu'] },
    'Gentle Start', 'tue thu', /^Quvera Gentle Start.*goal weight is low for your height\. Please talk to a doctor/],
  ['wants to lose weight that nobody may look at',
    { goals: ['Lose Weight'], weightIsWithheld: true, daysPerWeek: 1, preferredDays: ['sun'] },
    'Gentle Start', 'sun', /^Quvera Gentle Start.*taken back your consent/],
  ['weighs what they aimed for',
    { goals: ['Lose Weight'], heightCm: 172, weightKg: 68, targetWeightKg: 68, level: 'intermediate' },
    'Strength Basics', 'mon wed fri', /^Quvera Strength Basics.*no more than you aim for, so there is no weight to lose/],
  ['wants to lose weight and weigh more',
    { goals: ['Lose Weight', 'Build Muscle'], heightCm: 172, weightKg: 58, targetWeightKg: 65 },
    'Strength Basics', 'mon wed fri', /^You want to build muscle\./],
  ['weighs too little, without a wish to lose weight',
    { goals: ['Improve Endurance', 'Stay Active'], isTooLight: true, daysPerWeek: 1, preferredDays: ['mon'] },
    'Endurance Builder', 'mon', /improve your endurance/],
  ['is far too thin for hard training',
    { goals: ['Sports Performance'], level: 'advanced', equipment: gym, heightCm: 162, weightKg: 42, isTooLight: true, preferredDays: ['sat', 'sun'], daysPerWeek: 2 },
    'Strength Basics', 'sat sun', /very little for your height, so your workouts leave out.*check with your doctor/],
  ['is 58 and comes back to exercise',
    { goals: ['Stay Active'], age: 58 },
    'Active 50+', 'mon wed fri', /strength, balance and mobility/],
  ['is 72 and trains regularly in a gym',
    { goals: ['Build Muscle'], age: 72, level: 'intermediate', equipment: gym },
    'Strength Basics', 'mon wed fri', /good technique/],
  ['a woman who wants energy and sleep',
    { goals: ['Stay Active', 'Better Sleep'], gender: 'female', daysPerWeek: 3, preferredDays: ['tue', 'thu'] },
    "Women's Wellness", 'tue thu sat', /stay active and sleep better/],
  ['a woman who wants to run',
    { goals: ['Improve Endurance'], gender: 'female', level: 'intermediate', daysPerWeek: 2, preferredDays: ['sun', 'tue'] },
    'Endurance Builder', 'tue sun', /improve your endurance/],
  ['wants to run, with a sore ankle and no gym',
    { goals: ['Improve Endurance', 'Build Muscle'], equipment: nothing, injuries: ['Ankles'] },
    'Strength Basics', 'mon wed fri', /load your ankles are exchanged or left out/],
  ['wants to wind down',
    { goals: ['Reduce Stress', 'Increase Flexibility'] },
    'Calm & Mobile', 'any', /no fixed days/],
  ['plays in a team',
    { goals: ['Sports Performance'], level: 'advanced', equipment: gym, daysPerWeek: 4 },
    'Athletic Performance', 'any', /days are numbered/],
  ['has a heart condition',
    { goals: ['Lose Weight'], age: 61, level: 'intermediate', conditions: ['Diabetes', 'Heart Condition'], daysPerWeek: 2 },
    'Gentle Start', 'mon fri', /heart condition, so your workouts leave out.*check with your doctor.*something sweet/],
  ["didn't tell about their health",
    { goals: ['Sports Performance'], level: 'advanced', healthIsUnknown: true },
    'Gentle Start', 'mon wed fri', /don't know anything about your health/],
];

const choiceOf = (trainee: Trainee) =>
  choosePlan(trainee) ?? assert.fail(`Nothing for ${JSON.stringify(trainee)}`);

for (const [member, answers, program, days, because] of MEMBERS) {
  test(`${member}: ${program}`, () => {
    const trainee = { ...anybody, ...answers };
    const choice = choiceOf(trainee);
    assert.equal(choice.program.name, `Quvera ${program}`);
    assert.equal(choice.trainingDays?.join(' ') ?? 'any', days);
    assert.match(`${reasonsForChoice(choice, trainee)} ${reasonsForFit(trainee)}`, because);
  });
}

test('no two of them get the same plan', () => {
  const plans = MEMBERS.map(([, answers]) => {
    const trainee = { ...anybody, ...answers };
    const { program, trainingDays } = choiceOf(trainee);
    const workouts = program.workouts.map((workout) =>
      fitParts(workout, program, trainee, 1).map(({ sets, rows }) => [
        sets,
        rows.map((row) => row.exercise.id),
      ]),
    );
    return JSON.stringify([trainingDays, workouts]);
  });
  assert.equal(new Set(plans).size, MEMBERS.length);
});

test('only who is hurt everywhere is sent to a doctor instead', () => {
  const subsets = Array.from({ length: 2 ** INJURIES.length }, (_, bits) =>
    INJURIES.filter((_injury, index) => bits & (1 << index)),
  );
  for (const injuries of subsets) {
    for (const answers of [{}, { age: 80 }, { conditions: ['Heart Condition'] }, { equipment: nothing }]) {
      const choice = choosePlan({ ...anybody, ...answers, injuries });
      assert.equal(
        choice === null,
        injuries.length === INJURIES.length,
        `${injuries} ${JSON.stringify(answers)}`,
      );
    }
  }
});
