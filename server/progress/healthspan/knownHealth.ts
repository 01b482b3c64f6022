import type { HealthspanAnswers } from '../../../src/api/progress/healthspan';
import { monthOf } from '../../../src/lib/dates/months';
import { meanOf } from '../../../src/lib/meanOf';
import { GIRTH_RANGE_CM } from '../../../src/lib/measures/measures';
import { bodyMassIndex } from '../../health/bodyMassIndex';
import { healthDays } from '../../health/healthDays';
import type { Member } from '../../store/accounts';
import type { Db } from '../../store/database';
import { hasHeartCondition, type Trainee } from '../../training/workout/trainee';
import type { KnownHealth } from './estimates';
import { readingsOf } from './readings';

/** A single morning says little. */
const PULSE_DAYS = 30;

const pulseOf = (db: Db, memberId: string, today: string) => {
  const pulses = healthDays(db, memberId, today, PULSE_DAYS)
    .map(({ restingHeartRate }) => restingHeartRate)
    .filter((beats) => beats !== null);
  return pulses.length ? meanOf(pulses) : null;
};

/** Of the month in which it was last measured. */
const pressureOf = (db: Db, member: Member): KnownHealth['pressure'] => {
  const all = readingsOf(db, member, 'blood_pressure');
  const [newest] = all;
  if (!newest) return null;
  const readings = all.filter(({ date }) => monthOf(date) === monthOf(newest.date));
  return {
    systolic: meanOf(readings.map(({ systolic }) => systolic!)),
    diastolic: meanOf(readings.map(({ diastolic }) => diastolic!)),
    readings: readings.length,
  };
};

/** An inch tape read as centimetres would make anybody young. */
const isGirth = (cm: number | null) => cm !== null && cm >= GIRTH_RANGE_CM.min && cm <= GIRTH_RANGE_CM.max;

/** An empty list says nothing: it also comes from those who prefer not to say. */
const conditionsOf = (trainee: Trainee): KnownHealth['conditions'] => {
  const { conditions } = trainee;
  if (!conditions.some((condition) => condition !== 'Prefer not to say')) return null;
  return { heart: hasHeartCondition(trainee), diabetes: conditions.includes('Diabetes') };
};

export const knownHealth = (
  db: Db,
  member: Member,
  trainee: Trainee,
  answers: HealthspanAnswers,
  today: string,
): KnownHealth => {
  const told = db.assessments.find({ memberId: member.id });
  const { weightKg, heightCm } = trainee;
  const waistCm = db.measurements.latestWaist(member.id)?.waistCm ?? told?.waistCm ?? null;
  const vo2max = readingsOf(db, member, 'vo2max')[0];
  return {
    age: trainee.age,
    gender: trainee.gender,
    waistCm: isGirth(waistCm) ? waistCm : null,
    restingHr: pulseOf(db, member.id, today),
    bmi: weightKg && heightCm ? bodyMassIndex(weightKg, heightCm) : null,
    vo2max: vo2max ? { value: vo2max.vo2max!, at: vo2max.measuredAt } : null,
    pressure: pressureOf(db, member),
    conditions: conditionsOf(trainee),
    answers,
  };
};
