import type { UnitPreferences } from '../../src/api/account/auth';
import type { OnboardingProfile } from '../../src/api/account/onboarding';
import type { Outing } from './activities';
import type { Appointment } from './appointments';
import type { Question } from './askCoach';
import type { Belongings } from './belongings';
import type { Coaching } from './coaches';
import type { HealthTold } from './healthspan';
import type { OwnProgress } from './ownProgress';
import type { Ticket } from './support';
import type { TapeValues } from './tape';
import type { Extra } from './workout';

export type Person = Belongings &
  Coaching &
  HealthTold &
  OwnProgress & {
    name: string;
    /** What there is to see, in a few words. */
    shows: string;
    joinedDaysAgo: number;
    /** By name. They have joined before. */
    invitedBy?: string;
    answers: Partial<OnboardingProfile> &
      Required<Pick<OnboardingProfile, 'gender' | 'weightKg' | 'dietType'>>;
    /** Where they differ from kilograms, centimetres and the like. */
    unitPreferences?: UnitPreferences;
    /** Counted from today, so that there is something to do today. */
    trainsOnDays: number[];
    /** Hour of the day. */
    trainsAt: number;
    /** Share of the planned workouts that take place. */
    attendance: number;
    weeklyKg: number;
    /** By how much the scale differs from one morning to the next. */
    variesByKg?: number;
    tape?: TapeValues;
    /** Weeks without any training, the first being 1. */
    missedWeeks?: number[];
    /** The days ago of workouts that took all they had. */
    hardDaysAgo?: number[];
    wantsLighterWeeks?: true;
    /** When they had the plan checked, in days. */
    checkedPlanDaysAgo?: number;
    /** New goals and with them a new plan. */
    newGoals?: { daysAgo: number; goals: string[] };
    outing?: Outing;
    /** Worn since joining; what it measures comes in through the phone, unless that has failed of late. */
    watch?: { failsForDays?: number; hasOtherDevices?: boolean };
    practises?: 'morning' | 'evening';
    /** Where else they are signed in. */
    devices?: { sinceDaysAgo: number; userAgent: string }[];
    /** What they ask the AI coach, oldest first; one answer is withheld afterwards. */
    questions?: Question[];
    /** Sessions with professionals, oldest first. */
    appointments?: Appointment[];
    /** What they have asked and told support. */
    tickets?: Ticket[];
    /** Workouts of other programmes. */
    extras?: Extra[];
  };

export const PEOPLE: Person[] = [
  {
    name: 'Priya Nair',
    shows:
      'twelve weeks of training, of measuring by tape and of photos, ten check-ins, Sunday rides, meals and water, with a watch, a workout that she forgot to finish and a talk with the AI coach; signed in on two more devices',
    joinedDaysAgo: 84,
    answers: {
      gender: 'female',
      dateOfBirth: '1992-08-14',
      weightKg: 71.8,
      heightCm: 162,
      targetWeightKg: 65,
      goals: ['Build Muscle', 'Stay Active'],
      trainingLevel: 'beginner',
      dietType: 'Eggetarian',
      sessionLengthMinutes: 45,
      equipmentContext: 'home_dumbbells_bands',
    },
    trainsOnDays: [0, 2, 5],
    trainsAt: 18.5,
    attendance: 0.93,
    weeklyKg: -0.3,
    /* biome-ignore format: read it as a table */
    tape: {
      neckCm:         [33.6,  33.5,  33.5,  33.3,  33.2,  33.2],
      shouldersCm:    [106.8, 107,   null,  107.2, 107.5, 107.4],
      chestCm:        [96.4,  96.2,  95.8,  95.9,  95.4,  95],
      // Nobody was there to help.
      upperBackCm:    [null,  null,  null,  null,  null,  88.6],
      bicepLeftCm:    [30.2,  30.2,  30.4,  30.3,  30.6,  30.8],
      bicepRightCm:   [30.6,  30.7,  30.7,  30.8,  31,    31.1],
      forearmLeftCm:  [null,  null,  24.6],
      forearmRightCm: [null,  null,  24.9],
      waistCm:        [86.4,  85.9,  85.2,  85.6,  84.3,  83.5],
      hipsCm:         [104.2, 103.8, 103.9, 103.4, 102.8, 102.2],
      thighLeftCm:    [60.3,  60.3,  null,  60,    59.8,  59.9],
      thighRightCm:   [60.8,  60.6,  null,  60.5,  60.4,  60.4],
      calfLeftCm:     [36.9,  null,  null,  37,    null,  37],
      calfRightCm:    [37.1,  null,  null,  37.2,  null,  37.4],
    },
    missedWeeks: [6],
    // One in each week, whichever day is today.
    hardDaysAgo: [7, 14, 21, 28],
    wantsLighterWeeks: true,
    photos: [
      { daysAgo: 83, file: 'week-1.jpg' },
      { daysAgo: 44, file: 'week-6.jpg' },
      { daysAgo: 2, file: 'week-12.jpg' },
    ],
    checkIns: { daily: [20, 16, 12, 9, 6, 3, 1], weekly: [15, 8, 1] },
    watch: { hasOtherDevices: true },
    healthspan: { smoking: 'never' },
    practises: 'evening',
    devices: [
      { sinceDaysAgo: 61, userAgent: 'okhttp/4.12.0' },
      {
        sinceDaysAgo: 3,
        userAgent:
          'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/140.0.0.0 Safari/537.36',
      },
    ],
    outing: {
      kind: 'ride',
      weekdays: [0],
      backAt: 8.5,
      km: [14, 34],
      kmh: [16, 22],
      around: [12.9507, 77.5848],
    },
    newGoals: { daysAgo: 37, goals: ['Build Muscle', 'Lose Weight'] },
    questions: [
      { daysAgo: 4, text: 'Can you help me think through my training plan for this week?' },
      { daysAgo: 4, text: 'squat kaise kare' },
      { daysAgo: 3, text: 'How does sleep affect my training?', isWithheld: true },
      { daysAgo: 1, text: 'What should I eat post-workout?' },
      { daysAgo: 1, text: 'My knee hurts a little when I go down the stairs' },
      { daysAgo: 1, text: 'How much protein should I aim for?' },
    ],
    extras: [
      { daysAgo: 22, workoutId: 'calm-mobile-flow', left: 'abandoned' },
      { daysAgo: 15, workoutId: 'calm-mobile-morning' },
      { daysAgo: 8, workoutId: 'calm-mobile-hips' },
      { daysAgo: 1, workoutId: 'calm-mobile-desk-relief', left: 'forgotten' },
    ],
    routines: {
      sinceDaysAgo: 20,
      items: [
        {
          name: 'Hotel room',
          notes: 'Needs a towel and two square metres.',
          exercises: [
            { exerciseId: 'push-up', targetSets: 3, targetReps: 10, restSeconds: 60 },
            { exerciseId: 'reverse-lunge', targetSets: 3, targetReps: 8, restSeconds: 60 },
            { exerciseId: 'glute-bridge', targetSets: 3, targetReps: 15, restSeconds: 45 },
            { exerciseId: 'plank', targetSets: 3, targetReps: 30, restSeconds: 45 },
            { exerciseId: 'childs-pose', targetSets: 1, targetReps: 60, restSeconds: 0 },
          ],
        },
        {
          name: 'Arms in ten minutes',
          exercises: [
            { exerciseId: 'dumbbell-curl', targetSets: 3, targetReps: 12, restSeconds: 45 },
            { exerciseId: 'overhead-triceps-extension', targetSets: 3, targetReps: 12, restSeconds: 45 },
          ],
        },
      ],
    },
  },
  {
    name: 'Rahul Mehta',
    shows:
      "the first minutes after joining with Priya's invite code, with the questions about health skipped",
    joinedDaysAgo: 0,
    invitedBy: 'Priya Nair',
    answers: {
      gender: 'male',
      dateOfBirth: '1998-02-03',
      weightKg: 74,
      heightCm: 176,
      goals: ['Stay Active', 'Lose Weight'],
      trainingLevel: 'beginner',
      dietType: 'Vegetarian',
      healthDataSkipped: true,
      sessionLengthMinutes: 30,
      equipmentContext: 'home_bodyweight_only',
    },
    trainsOnDays: [0, 2, 4],
    trainsAt: 7,
    attendance: 1,
    weeklyKg: 0,
  },
  {
    name: 'Kavya Iyer',
    shows:
      'week 3 of a programme that spares her knees, a hard workout yesterday, and requests to professionals in every state before a payment',
    joinedDaysAgo: 15,
    answers: {
      gender: 'female',
      dateOfBirth: '1989-11-21',
      weightKg: 63.5,
      heightCm: 158,
      targetWeightKg: 59,
      goals: ['Lose Weight'],
      trainingLevel: 'beginner',
      dietType: 'Vegetarian',
      injuries: ['Knees'],
      healthDataConsent: true,
      sessionLengthMinutes: 45,
      equipmentContext: 'home_dumbbells_bands',
    },
    asks: [
      { hoursAgo: 250, offeringId: 'vikram-deshmukh-boxing', leavesHoursAgo: 240 },
      { hoursAgo: 220, offeringId: 'arjun-nambiar-running', note: 'I would like to run five kilometres.' },
      { hoursAgo: 200, offeringId: 'gurpreet-gill-kettlebell' },
      { hoursAgo: 120, offeringId: 'ravi-rao-strength' },
      { hoursAgo: 20, offeringId: 'gurpreet-gill-kettlebell', note: 'I have a kettlebell of 12 kg.' },
      { hoursAgo: 18, offeringId: 'farah-siddiqui-training', leavesHoursAgo: 3 },
      { hoursAgo: 9, offeringId: 'neha-kulkarni-performance', note: 'Evenings suit me best.' },
      { hoursAgo: 6, offeringId: 'hetal-patel-family' },
    ],
    match: { hoursAgo: 5, serviceType: 'nutrition', coachGender: 'male' },
    healthspan: {
      smoking: 'never',
      bpMedication: false,
      activity: { frequency: 'two_three_weekly', intensity: 'breathless', duration: 'from_30_to_60' },
    },
    pressure: [114, 74],
    trainsOnDays: [0, 3, 6],
    hardDaysAgo: [1],
    trainsAt: 7,
    attendance: 1,
    weeklyKg: -0.4,
  },
  {
    name: 'Imran Sheikh',
    shows:
      'a coach manages the plan, changed two workouts, suggests another programme and was asked for a review; his watch no longer syncs; pounds and feet',
    joinedDaysAgo: 40,
    answers: {
      gender: 'male',
      dateOfBirth: '1994-05-09',
      weightKg: 78,
      heightCm: 178,
      goals: ['Build Muscle'],
      trainingLevel: 'intermediate',
      dietType: 'Non-Vegetarian',
      sessionLengthMinutes: 60,
      equipmentContext: 'full_gym',
      healthDataConsent: true,
    },
    unitPreferences: { weight: 'lb', height: 'ft' },
    trainsOnDays: [0, 1, 3, 5],
    trainsAt: 19,
    attendance: 0.95,
    checkedPlanDaysAgo: 1,
    weeklyKg: 0.15,
    watch: { failsForDays: 3 },
    healthspan: { bpMedication: false },
    gym: { sinceDaysAgo: 33, code: 'BANYAN-LAKE' },
    clip: {
      sentDaysAgo: 6,
      note: 'Good depth, and your back stays flat. Let your knees travel a little further forward, then your chest will stay higher.',
    },
    coach: {
      professionalId: 'neha-kulkarni',
      sinceDaysAgo: 26,
      messages: [
        'Your rows look much steadier than two weeks ago.',
        'I sent you a suggestion for the next months. Have a look and tell me what you think.',
      ],
      programId: 'prog-quvera-athletic-performance',
      note: 'Your lifts have grown well. Before the football season I would like to turn that strength into speed.',
      changes: [
        {
          workoutId: 'muscle-strength-upper-heavy',
          planned: 'barbell-row',
          exerciseId: 'cable-row',
          targetWeightKg: 55,
          note: 'Easier on your lower back after a day at the desk. Pause for a second with the handle at your belly.',
        },
        {
          workoutId: 'muscle-strength-lower-heavy',
          planned: 'leg-press',
          targetWeightKg: 120,
          note: 'Slowly down, three seconds each time.',
        },
      ],
    },
  },
  {
    name: 'Meera Joshi',
    shows:
      'a finished programme and what could follow it, a run twice a week, yoga in the morning, and a coach who manages the meals',
    joinedDaysAgo: 58,
    answers: {
      gender: 'female',
      dateOfBirth: '1985-01-30',
      weightKg: 60.2,
      bodyFatPercent: 27.5,
      heightCm: 165,
      waistCm: 74,
      goals: ['Improve Endurance'],
      trainingLevel: 'intermediate',
      dietType: 'Non-Vegetarian',
      sessionLengthMinutes: 45,
      equipmentContext: 'full_gym',
      healthDataConsent: true,
    },
    mealCoach: {
      professionalId: 'anita-menon',
      sinceDaysAgo: 20,
      messages: ['How did the idlis sit before your long run?'],
      targets: { calories: 1900, proteinG: 95, carbsG: 245, fatG: 60 },
      note: 'Eat a banana or two idlis an hour before you run, and dal, curd or eggs at every meal.',
    },
    trainsOnDays: [1, 3, 5, 6],
    trainsAt: 6.5,
    attendance: 1,
    checkedPlanDaysAgo: 1,
    weeklyKg: -0.05,
    tape: { chestCm: [87.5], waistCm: [74.5], hipsCm: [95], thighLeftCm: [54], thighRightCm: [54.5] },
    practises: 'morning',
    healthspan: {
      smoking: 'never',
      bpMedication: false,
      activity: { frequency: 'almost_daily', intensity: 'breathless', duration: 'from_30_to_60' },
    },
    pressure: [118, 76],
    gym: { sinceDaysAgo: 50, code: 'YARD-2025' },
    outing: {
      kind: 'run',
      weekdays: [2, 6],
      backAt: 18.5,
      km: [3.5, 11],
      kmh: [8.8, 11],
      around: [12.9763, 77.5929],
    },
  },
  {
    name: 'Suresh Pillai',
    shows:
      'two years of health, a weight that holds steady, a plan that was checked and stays, three medicines a day, one of them just due, a paused and an ended one, reminders of every kind, sessions, payments and credits of every kind, and two tickets and a complaint',
    joinedDaysAgo: 45,
    answers: {
      gender: 'male',
      dateOfBirth: '1968-01-20',
      weightKg: 79.4,
      heightCm: 169,
      targetWeightKg: 74,
      goals: ['Stay Active'],
      trainingLevel: 'beginner',
      dietType: 'Vegetarian',
      medicalConditions: ['Diabetes', 'Hypertension'],
      healthDataConsent: true,
      sessionLengthMinutes: 30,
      equipmentContext: 'home_bodyweight_only',
    },
    trainsOnDays: [1, 3, 5],
    trainsAt: 17.5,
    attendance: 0.85,
    checkedPlanDaysAgo: 2,
    weeklyKg: 0,
    variesByKg: 0.1,
    healthspan: {
      smoking: 'former',
      bpMedication: true,
      activity: { frequency: 'two_three_weekly', intensity: 'breathless', duration: 'from_15_to_29' },
    },
    pressure: [136, 84],
    hasTwoYears: true,
    medicines: [
      { name: 'Telmisartan', dosage: '40 mg', times: ['07:30'], mealTiming: 'before_food', sinceDaysAgo: 44 },
      {
        name: 'Metformin',
        dosage: '500 mg',
        times: ['09:00', '20:45'],
        mealTiming: 'after_food',
        detailedPreview: true,
        sinceDaysAgo: 44,
      },
      {
        name: 'Eye drops',
        dosage: '1 drop in each eye',
        vibrationEnabled: true,
        sinceDaysAgo: 30,
      },
      {
        name: 'Vitamin B12',
        dosage: '',
        times: ['09:00'],
        // As older versions of the app have written the meal.
        notes: 'After food · with a glass of water',
        sinceDaysAgo: 40,
        pausedDaysAgo: 9,
      },
      {
        name: 'Amoxicillin',
        dosage: '500 mg',
        times: ['07:00', '15:00', '23:00'],
        mealTiming: 'after_food',
        sinceDaysAgo: 26,
        forDays: 7,
      },
    ],
    appointments: [
      {
        hoursAgo: 1020,
        offeringId: 'farah-siddiqui-food',
        daysAhead: 3,
        cancelledHoursAgo: 1015,
        daysEarlier: 100,
      },
      { hoursAgo: 1010, offeringId: 'ravi-rao-first-call', daysAhead: 1 },
      {
        hoursAgo: 800,
        offeringId: 'ravi-rao-strength',
        daysAhead: 2,
        couponCode: 'FIRST500',
        rating: {
          hoursAgo: 640,
          stars: 5,
          tags: ['clear_guidance', 'good_listener'],
          comment: 'Now I dare to squat.',
        },
      },
      { hoursAgo: 600, offeringId: 'farah-siddiqui-food', daysAhead: 7, cancelledHoursAgo: 580 },
      { hoursAgo: 500, offeringId: 'anita-menon-review', daysAhead: 2, withCredit: true },
      { hoursAgo: 410, offeringId: 'vikram-deshmukh-boxing', daysAhead: 1, supportRefundsHoursAgo: 200 },
      { hoursAgo: 300, offeringId: 'karthik-selvam-walking', daysAhead: 5, bankRefusesHoursAgo: 250 },
      { hoursAgo: 100, offeringId: 'farah-siddiqui-food', daysAhead: 9, cancelledHoursAgo: 90 },
      { hoursAgo: 8, offeringId: 'ravi-rao-strength', daysAhead: 3, isPaidTwice: true },
      { hoursAgo: 6, offeringId: 'neha-kulkarni-performance', daysAhead: 4 },
      { hoursAgo: 4, offeringId: 'debashish-sen-eating-out', daysAhead: 2, trouble: 'booking fails' },
    ],
    tickets: [
      {
        category: 'complaint',
        subject: 'No money back for the walking plan',
        said: [
          {
            hoursAgo: 240,
            text: 'Karthik Selvam had to cancel, and my bank says that nothing has come back.',
            answer: 'We are sorry. Your bank has refused the refund, and we are asking them why.',
            status: 'in_progress',
          },
          {
            hoursAgo: 60,
            text: 'Is there any news?',
            answer: 'They look for the payment, and promise an answer this week. We will write to you here.',
          },
        ],
      },
      {
        category: 'billing',
        subject: 'The boxing session ended early',
        said: [
          {
            hoursAgo: 201,
            text: 'Vikram Deshmukh had to leave after twenty minutes, and I paid for all of it.',
            answer: 'He has told us the same. You get half of the price back.',
            status: 'resolved',
          },
        ],
      },
      {
        category: 'feature_request',
        subject: "My wife's medicines",
        said: [{ hoursAgo: 5, text: 'I would like to see them in my list, too, to remind her.' }],
      },
    ],
    reminders: {
      sinceDaysAgo: 28,
      items: [
        { category: 'meal', label: 'Light dinner', hour: 19, minute: 15 },
        { category: 'water', label: 'Drink a glass of water', hour: 11, minute: 0 },
        { category: 'water', label: 'Buttermilk instead of tea', hour: 16, minute: 0, isEnabled: false },
        { category: 'measurement', label: 'Weigh yourself', hour: 6, minute: 45, daysOfWeek: [0] },
        { category: 'general', label: 'Walk with Anand', hour: 6, minute: 0, startsInDays: 7 },
        { category: 'general', label: 'Finish the antibiotics', hour: 22, minute: 0, endsInDays: -18 },
      ],
    },
  },
];
