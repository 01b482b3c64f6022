import type { Weekday } from '../../src/lib/dates/weekdays';
import type { ExerciseId } from './exerciseCatalogue';

/** Times of the gym's own clock. */
type OpeningTimes = { id: string; label: string; days: Weekday[]; opensAt: string; closesAt: string };

export type GymEquipment = {
  id: string;
  name: string;
  /** What is done on it. Two machines can serve the same exercise. */
  exercises: ExerciseId[];
  /** Out of order since so many days. */
  brokenForDays?: number;
};

export type PartnerGym = {
  id: string;
  name: string;
  /** Those that are no longer partners keep their members, but win no new ones. */
  isPartner: boolean;
  /** UTC minus its local time. */
  offsetMinutes: number;
  branches: string[];
  /** `branch` counts from 0. */
  codes: { code: string; branch: number; isExpired?: true; offer?: { title: string } }[];
  timings: OpeningTimes[];
  /** Month and day; it is closed all day. */
  holidays: { date: string; name: string }[];
  equipment: GymEquipment[];
};

const WORKDAYS: Weekday[] = ['mon', 'tue', 'wed', 'thu', 'fri'];

/** Invented ones, for as long as no real gym is connected. */
export const GYMS: PartnerGym[] = [
  {
    id: 'banyan-strength-club',
    name: 'Banyan Strength Club',
    isPartner: true,
    offsetMinutes: -330,
    branches: ['Lakeside', 'Old Market'],
    codes: [
      { code: 'BANYAN-LAKE', branch: 0, offer: { title: 'First month of personal training at half price' } },
      { code: 'BANYAN-MARKET', branch: 1 },
      { code: 'BANYAN-OPENING', branch: 0, isExpired: true },
    ],
    timings: [
      { id: 'workdays', label: 'Monday to Friday', days: WORKDAYS, opensAt: '05:30', closesAt: '22:30' },
      { id: 'saturday', label: 'Saturday', days: ['sat'], opensAt: '06:00', closesAt: '21:00' },
      { id: 'sunday', label: 'Sunday', days: ['sun'], opensAt: '07:00', closesAt: '13:00' },
    ],
    holidays: [
      { date: '01-26', name: 'Republic Day' },
      { date: '08-15', name: 'Independence Day' },
      { date: '10-02', name: 'Gandhi Jayanti' },
    ],
    equipment: [
      {
        id: 'squat-rack',
        name: 'Squat rack',
        exercises: ['back-squat', 'barbell-calf-raise', 'overhead-press'],
      },
      {
        id: 'flat-bench',
        name: 'Flat bench',
        exercises: ['barbell-bench-press', 'close-grip-bench-press', 'hip-thrust'],
      },
      {
        id: 'lifting-platform',
        name: 'Lifting platform',
        exercises: ['deadlift', 'romanian-deadlift', 'barbell-row', 'barbell-curl', 'barbell-rollout'],
      },
      {
        id: 'dumbbell-area',
        name: 'Dumbbell area',
        exercises: [
          'dumbbell-bench-press',
          'incline-dumbbell-press',
          'dumbbell-floor-press',
          'dumbbell-row',
          'dumbbell-shoulder-press',
          'dumbbell-lateral-raise',
          'dumbbell-curl',
          'overhead-triceps-extension',
          'goblet-squat',
          'dumbbell-split-squat',
          'dumbbell-romanian-deadlift',
          'dumbbell-glute-bridge',
          'dumbbell-calf-raise',
          'suitcase-carry',
        ],
      },
      { id: 'kettlebell-rack', name: 'Kettlebell rack', exercises: ['kettlebell-swing'] },
      {
        id: 'cable-tower',
        name: 'Cable tower',
        exercises: [
          'cable-chest-fly',
          'cable-row',
          'face-pull',
          'cable-curl',
          'triceps-pushdown',
          'cable-squat',
          'cable-pull-through',
          'cable-kickback',
          'cable-calf-raise',
          'cable-press-out',
        ],
      },
      { id: 'pulldown', name: 'Pulldown station', exercises: ['lat-pulldown'] },
      { id: 'row-machine', name: 'Seated row machine', exercises: ['row-machine'] },
      { id: 'chest-press', name: 'Chest press machine', exercises: ['chest-press-machine'] },
      { id: 'shoulder-press', name: 'Shoulder press machine', exercises: ['shoulder-press-machine'] },
      { id: 'leg-press', name: 'Leg press', exercises: ['leg-press'], brokenForDays: 3 },
      { id: 'leg-extension', name: 'Leg extension machine', exercises: ['leg-extension'] },
      { id: 'leg-curl', name: 'Leg curl machine', exercises: ['leg-curl-machine'], brokenForDays: 9 },
      { id: 'calf-raise', name: 'Calf raise machine', exercises: ['calf-raise-machine'] },
      {
        id: 'small-machines',
        name: 'Machine circle',
        exercises: ['curl-machine', 'dip-machine', 'crunch-machine', 'hip-abduction-machine'],
      },
      { id: 'pull-up-bar', name: 'Pull-up bar', exercises: ['pull-up'] },
      { id: 'rowers', name: 'Rowing machines', exercises: ['rowing-machine'] },
      { id: 'bikes', name: 'Exercise bikes', exercises: ['exercise-bike'] },
    ],
  },
  {
    id: 'morning-yard',
    name: 'Morning Yard Fitness',
    isPartner: false,
    offsetMinutes: -330,
    branches: ['Station Road'],
    codes: [{ code: 'YARD-2025', branch: 0, isExpired: true }],
    timings: [
      {
        id: 'mornings',
        label: 'Monday to Saturday',
        days: [...WORKDAYS, 'sat'],
        opensAt: '05:00',
        closesAt: '11:30',
      },
    ],
    holidays: [],
    equipment: [
      {
        id: 'barbells',
        name: 'Barbell corner',
        exercises: ['deadlift', 'romanian-deadlift', 'barbell-row', 'barbell-curl'],
      },
      {
        id: 'dumbbells',
        name: 'Dumbbell shelf',
        exercises: [
          'dumbbell-floor-press',
          'dumbbell-row',
          'dumbbell-shoulder-press',
          'dumbbell-curl',
          'goblet-squat',
        ],
      },
    ],
  },
];

export const gymByCode = new Map(
  GYMS.flatMap((gym) => gym.codes.map((code) => [code.code, { gym, ...code }])),
);
