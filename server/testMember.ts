import type { OnboardingProfile } from '../src/api/account/onboarding';
import type { AiCoachMessage } from '../src/api/ai-coach/aiCoach';
import type { Device } from '../src/api/health/devices';
import type { NutritionTargets } from '../src/api/nutrition/nutritionTargets';
import type { ProgressInsights, ProgressOverview } from '../src/api/progress/progress';
import type { NextWorkout, Plan } from '../src/api/training/plans';
import type { Recommendation } from '../src/api/training/recommendations';
import type { SessionFeel, WorkoutSession } from '../src/api/training/workoutSessions';
import { addMinutes } from './frame/clock';
import { memberCalendar } from './frame/memberCalendar';
import { startTestServer } from './testServer';

const DAY = 24 * 60;
const SCALE = { provider: 'fitbit', kind: 'scale', name: 'A scale' };

/**
 * A man of 30 who begins to exercise, unless `told` says otherwise, with a plan from the start. What has become of him since
 * is told by the functions; `answers` gives all that the app then makes of it.
 */
export const testMember = async (told: Partial<OnboardingProfile>, server = startTestServer()) => {
  const { request, signUp, services, now } = server;
  const { accessToken: token, id: memberId } = await signUp();
  const send = <Data = Recommendation>(method: string, path: string, body?: object) =>
    request<Data>(method, path, { token, body });
  const ask = async <Data>(method: string, path: string, body?: object) =>
    (await send<Data>(method, path, body)).data;

  const tell = (answers: Partial<OnboardingProfile>) => ask('PATCH', '/users/me/onboarding', answers);
  const tellHealth = (answers: Partial<Pick<OnboardingProfile, 'medicalConditions' | 'injuries'>>) =>
    ask('PUT', '/users/me/onboarding/health', { ...answers, healthDataConsent: true });
  const pass = (minutes: number) => ask('POST', '/test-controls/clock', { minutes });
  const next = async () =>
    (await ask<{ nextWorkout: NextWorkout | null }>('GET', '/plans/current/next-workout')).nextWorkout!;
  const plan = async () => (await ask<{ plan: Plan }>('GET', '/plans/current')).plan;
  const check = () => ask<Recommendation>('POST', '/recommendations/generate');
  const askCoach = async (content: string) => {
    await ask('POST', '/ai-coach/messages', { content, clientId: `${content} ${Math.random()}` });
    const { messages } = await ask<{ messages: AiCoachMessage[] }>('GET', '/ai-coach/messages');
    return messages.at(-1)!.content;
  };

  await ask('PUT', '/users/me/onboarding', {
    gender: 'male',
    dateOfBirth: '1995-06-01',
    trainingLevel: 'beginner',
    medicalConditions: ['None'],
    trainingDaysPerWeek: 3,
    ...told,
  });
  await ask('POST', '/plans/generate');

  return {
    services,
    memberId,
    send,
    ask,
    pass,
    tell,
    tellHealth,
    next,
    check,
    askCoach,
    weigh: (weightKg: number) => ask('POST', '/measurements', { weightKg }),
    stepOnScale: async (weightKg: number) => {
      const member = services.db.members.find({ id: memberId })!;
      const date = memberCalendar(member).dateAt(addMinutes(now(), member.clockAheadMinutes).toISOString());
      const { id } = await ask<Device>('POST', '/devices', SCALE);
      await ask('POST', `/devices/${id}/sync`, { samples: [{ date, weightKg }] });
    },
    /** Trains on the planned days of so many weeks, as long as there are workouts left for it. */
    train: async (weeks: number, workouts: number, feel: SessionFeel) => {
      let left = workouts;
      for (let day = 0; day < weeks * 7; day += 1) {
        const { workout, week } = await next();
        if (left > 0 && workout && !week?.todayIsRest) {
          const { id } = await ask<WorkoutSession>('POST', `/workouts/${workout.id}/sessions`);
          await ask('POST', `/workout-sessions/${id}/complete`);
          await ask('PATCH', `/workout-sessions/${id}/feel`, { feel });
          left -= 1;
        }
        await pass(DAY);
      }
    },
    idle: (weeks: number) => pass(weeks * 7 * DAY),
    decide: (id: string, answer: object) => send('POST', `/recommendations/${id}/decide`, answer),
    current: async () =>
      (await ask<{ recommendation: Recommendation | null }>('GET', '/recommendations/current'))
        .recommendation,

    answers: async () => {
      const { programName, rationale } = await plan();
      const checked = await check();
      const { goal, weightHistory } = await ask<ProgressOverview>('GET', '/progress/overview');
      const { cards } = await ask<ProgressInsights>('GET', '/progress/insights');
      const { onboardingProfile } = await ask<{ onboardingProfile: OnboardingProfile }>(
        'GET',
        '/users/me/onboarding',
      );
      const targets = await ask<NutritionTargets>('GET', '/nutrition/targets');
      return {
        plan: programName,
        /** "Why this workout?" */
        why: rationale,
        check: { program: checked.suggestedProgramName, rationale: checked.rationale },
        /** Worked out for them. */
        calories: targets.isDefault ? null : targets.calories,
        coach: {
          onLosingWeight: await askCoach('How do I lose weight?'),
          onWeight: await askCoach('How much do I weigh?'),
        },
        profileWeight: onboardingProfile.weightKg ?? null,
        weightHistory,
        /** Of the Progress page and of Today. */
        goal,
        insights: cards.map(({ body }) => body),
        newPlan: (await ask<Plan>('POST', '/plans/generate')).programName,
      };
    },
  };
};

export type TestMember = Awaited<ReturnType<typeof testMember>>;
