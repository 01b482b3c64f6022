import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type {
  AnswerChanges,
  EquipmentContext,
  HealthAnswers,
  HealthAnswersOutcome,
  OnboardingProfile,
} from '../../src/api/account/onboarding';
import {
  ALLERGENS,
  DIETS,
  EXCLUSIVE_CONDITIONS,
  GOAL_OPTIONS,
  INJURIES,
  isHeartCondition,
  MEDICAL_CONDITIONS,
  SESSION_LENGTHS,
  TRAINING_LEVELS,
} from '../../src/lib/account/assessmentOptions';
import { OLDEST_AGE } from '../../src/lib/account/oldestAge';
import { WEEKDAY_KEYS } from '../../src/lib/dates/weekdays';
import {
  GIRTH_RANGE_CM,
  GOAL_WEIGHT_RANGE_KG,
  GUESSED_BODY_FAT_RANGE,
  HEIGHT_RANGE_CM,
  WEIGHT_RANGE_KG,
} from '../../src/lib/measures/measures';
import { roundToHundredths } from '../../src/lib/roundToHundredths';
import { area } from '../frame/area';
import { invalidFields } from '../frame/httpErrors';
import { type BodyOf, calendarDate, integerFrom, numberFrom, oneOf, someOf } from '../frame/schemas';
import { withoutNulls } from '../frame/withoutNulls';
import { currentWeight } from '../health/bodyWeight';
import { healthConsent } from '../health/healthConsent';
import { refitRunning } from '../training/sessions/refitRunning';
import { EQUIPMENT_AT } from '../training/workout/equipment';
import { ageOn } from '../training/workout/trainee';
import { setConsent } from './consents';

const between = (min: number, max: number) => v.nullish(numberFrom(min, max));

/** Whatever the member skipped is left out. */
const assessment = v.object({
  gender: v.nullish(oneOf<OnboardingProfile['gender']>()(['male', 'female', 'other'])),
  dateOfBirth: v.nullish(calendarDate),
  weightKg: v.nullish(
    v.pipe(numberFrom(WEIGHT_RANGE_KG.min, WEIGHT_RANGE_KG.max), v.transform(roundToHundredths)),
  ),
  heightCm: between(HEIGHT_RANGE_CM.min, HEIGHT_RANGE_CM.max),
  goals: v.optional(someOf(GOAL_OPTIONS)),
  targetWeightKg: between(GOAL_WEIGHT_RANGE_KG.min, GOAL_WEIGHT_RANGE_KG.max),
  trainingLevel: v.nullish(v.picklist(TRAINING_LEVELS)),
  dietType: v.nullish(v.picklist(DIETS)),
  allergens: v.optional(someOf(ALLERGENS)),
  trainingDaysPerWeek: v.nullish(integerFrom(1, 7)),
  preferredTrainingDays: v.optional(someOf(WEEKDAY_KEYS)),
  sessionLengthMinutes: v.nullish(v.picklist(SESSION_LENGTHS)),
  equipmentContext: v.nullish(
    oneOf<EquipmentContext>()(['full_gym', 'home_dumbbells_bands', 'home_bodyweight_only', 'none_travel']),
  ),
  bodyFatPercent: between(GUESSED_BODY_FAT_RANGE.min, GUESSED_BODY_FAT_RANGE.max),
  waistCm: between(GIRTH_RANGE_CM.min, GIRTH_RANGE_CM.max),
  hipsCm: between(GIRTH_RANGE_CM.min, GIRTH_RANGE_CM.max),
}) satisfies BodyOf<AnswerChanges>;
type Answers = v.InferOutput<typeof assessment>;

const health = v.object({
  medicalConditions: v.optional(someOf(MEDICAL_CONDITIONS), []),
  injuries: v.optional(someOf(INJURIES), []),
  healthDataConsent: v.nullish(v.boolean(), false),
}) satisfies BodyOf<HealthAnswers>;
const wholeAssessment = v.object({
  ...assessment.entries,
  ...health.entries,
  healthDataSkipped: v.nullish(v.boolean(), false),
}) satisfies BodyOf<Partial<Omit<OnboardingProfile, 'age' | 'healthDataSkippedAt'>>>;

export const onboarding = area('/users/me/onboarding', (services) => {
  const { get, put, patch, member, today, db, clock } = services;

  const profile = () => {
    const memberId = member().id;
    const answers = db.assessments.find({ memberId });
    if (!answers) return null;
    const { memberId: _, targetSet: __, ...given } = withoutNulls(answers);
    const healthAnswers = db.healthAnswers.find({ memberId });
    return {
      ...given,
      weightKg: currentWeight(db, member()) ?? undefined,
      preferredTrainingDays: db.trainingPreferences.find({ memberId })?.trainingDays ?? [],
      medicalConditions: healthAnswers?.medicalConditions ?? [],
      injuries: healthAnswers?.injuries ?? [],
      healthDataSkipped: healthAnswers?.skippedAt != null,
      healthDataSkippedAt: healthAnswers?.skippedAt ?? undefined,
      healthDataConsent: healthConsent(db, memberId) === 'given',
    } satisfies Partial<OnboardingProfile>;
  };

  /** Each place keeps the equipment that the member said it has. */
  const moveTo = (place: EquipmentContext, formerPlace?: EquipmentContext | null) => {
    const memberId = member().id;
    const { equipment, equipmentElsewhere } = db.trainingPreferences.find({ memberId })!;
    const lists = { ...equipmentElsewhere, ...(formerPlace && equipment && { [formerPlace]: equipment }) };
    const { [place]: found = EQUIPMENT_AT[place], ...elsewhere } = lists;
    db.trainingPreferences.update({ memberId }, { equipment: found, equipmentElsewhere: elsewhere });
  };

  /** Changes what is given, and starts the member's rows where there are none. */
  const saveAnswers = ({ preferredTrainingDays, ...answers }: Answers) => {
    const memberId = member().id;
    const { dateOfBirth, equipmentContext } = answers;
    const age = typeof dateOfBirth === 'string' ? ageOn(today(member()), dateOfBirth) : dateOfBirth;
    if (typeof age === 'number' && (age < 0 || age > OLDEST_AGE)) {
      throw invalidFields({ dateOfBirth: ['Enter a valid date of birth.'] });
    }
    if (!db.assessments.find({ memberId })) db.assessments.insert({ memberId, goals: [], allergens: [] });
    if (!db.trainingPreferences.find({ memberId })) {
      db.trainingPreferences.insert({ memberId, trainingDays: [] });
    }
    const { equipmentContext: formerPlace, targetWeightKg: formerTarget } = db.assessments.find({
      memberId,
    })!;
    db.assessments.update({ memberId }, { ...answers, age });
    const { targetWeightKg } = answers;
    if (targetWeightKg !== undefined && targetWeightKg !== formerTarget) {
      const weightKg = currentWeight(db, member());
      const targetSet = weightKg === null ? null : { weightKg, at: clock.now().toISOString() };
      db.assessments.update({ memberId }, { targetSet });
    }
    db.trainingPreferences.update(
      { memberId },
      {
        trainingDays: preferredTrainingDays,
        // The answer given last decides, here or in the workout settings.
        sessionMinutes: answers.sessionLengthMinutes === undefined ? undefined : null,
      },
    );
    if (equipmentContext && equipmentContext !== formerPlace) {
      refitRunning(services, () => moveTo(equipmentContext, formerPlace));
    }
  };

  /** Without consent, nothing is kept that says something about the member's health. */
  const saveHealthAnswers = (given: HealthAnswers, isSkipped: boolean) => {
    const memberId = member().id;
    const mayKeep = given.healthDataConsent && !isSkipped;
    const medicalConditions = given.medicalConditions.filter(
      (condition) => mayKeep || (!isSkipped && EXCLUSIVE_CONDITIONS.includes(condition)),
    );
    db.healthAnswers.remove({ memberId });
    db.healthAnswers.insert({
      memberId,
      medicalConditions,
      injuries: mayKeep ? given.injuries : [],
      skippedAt: isSkipped ? clock.now().toISOString() : null,
    });
    // The app also sends false when no answer needed a consent: that takes nothing back. Whoever decides not to tell
    // does, though: an earlier submission may have come through without its answer.
    const type = 'health_data_processing';
    if (isSkipped) db.consents.remove({ memberId, type });
    else if (given.healthDataConsent) setConsent(services, memberId, type, true);
    return medicalConditions;
  };

  get('/', () => ({ onboardingProfile: profile() }));

  put('/', { body: wholeAssessment }, ({ body }) => {
    const { medicalConditions, injuries, healthDataConsent, healthDataSkipped, ...answers } = body;
    const { id, onboardingCompletedAt } = member();
    db.transaction(() => {
      db.assessments.remove({ memberId: id });
      db.trainingPreferences.remove({ memberId: id });
      saveAnswers(answers);
      saveHealthAnswers(
        { medicalConditions, injuries, healthDataConsent: healthDataConsent === true },
        healthDataSkipped === true,
      );
      if (!onboardingCompletedAt) {
        db.members.update({ id }, { onboardingCompletedAt: clock.now().toISOString() });
      }
    });
    return { onboardingProfile: profile() };
  });

  patch('/', { body: assessment }, ({ body: { weightKg, ...answers } }) => {
    const { id: memberId } = member();
    db.transaction(() => {
      // A date of its own tells it from older weigh-ins, and from those that are still to come.
      if (weightKg && weightKg !== currentWeight(db, member())) {
        const loggedAt = clock.now().toISOString();
        db.measurements.insert({ id: randomUUID(), memberId, loggedAt, weightKg });
      }
      saveAnswers(answers);
    });
    return { onboardingProfile: profile() };
  });

  put('/health', { body: health }, ({ body }): HealthAnswersOutcome => {
    const kept = db.transaction(() =>
      refitRunning(services, () =>
        saveHealthAnswers({ ...body, healthDataConsent: body.healthDataConsent === true }, false),
      ),
    );
    return { safetyOutcome: kept.some(isHeartCondition) ? 'pause' : null };
  });
});
