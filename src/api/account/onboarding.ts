import { queryOptions } from '@tanstack/react-query';
import type { SESSION_LENGTHS, TrainingLevel } from '../../lib/account/assessmentOptions';
import type { Weekday } from '../../lib/dates/weekdays';
import { apiClient } from '../http/client';

/** Where the member trains. */
export type EquipmentContext = 'full_gym' | 'home_dumbbells_bands' | 'home_bodyweight_only' | 'none_travel';

/** The member's assessment answers. Option words stay English whatever the app's language. */
export type OnboardingProfile = {
  gender: 'male' | 'female' | 'other';
  /** YYYY-MM-DD */
  dateOfBirth: string;
  /** Whole years when the member answered. */
  age: number;
  weightKg?: number;
  heightCm?: number;
  goals: string[];
  /** Null takes the target back. */
  targetWeightKg?: number | null;
  trainingLevel: TrainingLevel;
  dietType: string;
  allergens: string[];
  medicalConditions: string[];
  injuries: string[];
  trainingDaysPerWeek?: number;
  preferredTrainingDays: Weekday[];
  sessionLengthMinutes?: (typeof SESSION_LENGTHS)[number];
  equipmentContext?: EquipmentContext;
  bodyFatPercent?: number;
  waistCm?: number;
  hipsCm?: number;
  healthDataSkipped: boolean;
  /** While it is set, the health answers count as not given. */
  healthDataSkippedAt?: string;
  healthDataConsent: boolean;
};

export type HealthAnswers = Pick<OnboardingProfile, 'medicalConditions' | 'injuries' | 'healthDataConsent'>;
/** After "pause" the member must stop and check with a doctor first. */
export type HealthAnswersOutcome = { safetyOutcome?: 'pause' | null };

/** Each of them can be changed by itself; the health answers go together. */
export type AnswerChanges = Partial<
  Omit<OnboardingProfile, keyof HealthAnswers | 'age' | 'healthDataSkipped' | 'healthDataSkippedAt'>
>;

type Answer = { onboardingProfile: OnboardingProfile };

export const fetchOnboardingProfile = async () =>
  (await apiClient.get<Partial<Answer>>('/users/me/onboarding')).data.onboardingProfile ?? null;

export const submitOnboarding = async (answers: Partial<OnboardingProfile>) =>
  (await apiClient.put<Answer>('/users/me/onboarding', answers)).data.onboardingProfile;

/** Only the changed answers. What follows from them must be read anew: the daily targets, the recipes, and the meal plan above all. */
export const editOnboardingProfile = async (changes: AnswerChanges) =>
  (await apiClient.patch<Answer>('/users/me/onboarding', changes)).data.onboardingProfile;

export const updateHealthAnswers = async (answers: HealthAnswers) =>
  (await apiClient.put<HealthAnswersOutcome>('/users/me/onboarding/health', answers)).data;

export const ONBOARDING_PROFILE_KEY = ['onboardingProfile'] as const;

export const onboardingProfileQuery = () =>
  queryOptions({ queryKey: ONBOARDING_PROFILE_KEY, queryFn: fetchOnboardingProfile });
