import assert from 'node:assert/strict';
import { before, test } from 'node:test';
import type { SignedInResponse } from '../../src/api/account/auth';
import type { OnboardingProfile } from '../../src/api/account/onboarding';
import type { Activity } from '../../src/api/activity/activities';
import type { AiCoachMessage } from '../../src/api/ai-coach/aiCoach';
import type { CoachBooking } from '../../src/api/coaching/bookings';
import type { FormSubmission } from '../../src/api/coaching/formReviews';
import type { CoachConversation } from '../../src/api/coaching/messages';
import type { Purchase } from '../../src/api/coaching/purchases';
import type { CoachingRelationship } from '../../src/api/coaching/relationships';
import type { SessionCredit } from '../../src/api/coaching/sessionCredits';
import type { DeviceWorkout } from '../../src/api/health/deviceSync';
import type { Device } from '../../src/api/health/devices';
import type { HealthDashboard } from '../../src/api/health/healthMetrics';
import type { Readiness, RecoverySummary, RecoveryTrends } from '../../src/api/health/recovery';
import type { ReferralSummary } from '../../src/api/help/referrals';
import type { SupportTicket, TicketMessage } from '../../src/api/help/supportTickets';
import type { MealPlan } from '../../src/api/nutrition/mealPlans';
import type { NutritionCalendarDay } from '../../src/api/nutrition/nutritionSummary';
import type { NutritionTargets } from '../../src/api/nutrition/nutritionTargets';
import type { CheckIn } from '../../src/api/progress/checkIns';
import type { Healthspan, LongTermTrendMonth } from '../../src/api/progress/healthspan';
import type { Measurement } from '../../src/api/progress/measurements';
import type { ProgressInsights } from '../../src/api/progress/progress';
import type { ProgressPhoto } from '../../src/api/progress/progressPhotos';
import type { TimelineEvent } from '../../src/api/progress/timeline';
import type { DueDose, Medication } from '../../src/api/reminders/medications';
import type { Reminder } from '../../src/api/reminders/reminders';
import type { GymMembership } from '../../src/api/training/gym';
import type { NextWorkout, Plan, PlanChangeProposal } from '../../src/api/training/plans';
import type { MyProgramEntry, ProgramProgress } from '../../src/api/training/programs';
import type { Recommendation } from '../../src/api/training/recommendations';
import type { WorkoutSession } from '../../src/api/training/workoutSessions';
import type { WorkoutSettings } from '../../src/api/training/workoutSettings';
import { averageRpe } from '../../src/lib/suggestions/averageRpe';
import { startTestServer } from '../testServer';
import { fillDemo } from './fillDemo';

const DAY_MS = 86_400_000;
const password = 'made just now';

const server = startTestServer();
const { request, services } = server;
const now = server.now();
const tokens = new Map<string, string>();

const ask = async <Data>(name: string, path: string) => {
  const { status, data } = await request<Data>('GET', path, { token: tokens.get(name) });
  assert.equal(status, 200, path);
  return data;
};
const next = async (name: string) =>
  (await ask<{ nextWorkout: NextWorkout }>(name, '/plans/current/next-workout')).nextWorkout;

before(async () => {
  // Somebody filled the database before.
  await server.signUp({ fullName: 'Priya Nair', email: 'priya@demo.example' });
  await fillDemo(services, {
    setTime: (time) => server.pass((time.getTime() - server.now().getTime()) / 60_000),
    now,
    offsetMinutes: -330,
    password,
    onMember: ({ name, email }) => tokens.set(name.split(' ')[0]!, email),
  });
  for (const [name, email] of tokens) {
    const { data } = await request<SignedInResponse>('POST', '/auth/login', { body: { email, password } });
    tokens.set(name, data.tokens.accessToken);
  }
});

test('twelve weeks have growing loads, a missed week and no moment in the future', async () => {
  const { items } = await ask<{ items: WorkoutSession[] }>('Priya', '/workout-sessions');
  const starts = items.map(({ startedAt }) => Date.parse(startedAt)).reverse();
  assert.ok(starts.at(-1)! - starts[0]! > 75 * DAY_MS);
  const gaps = starts.slice(1).map((start, index) => start - starts[index]!);
  assert.ok(Math.max(...gaps) > 7 * DAY_MS);

  const loads = items.flatMap(({ setLogs }) => {
    const weights = setLogs.flatMap((set) => (set.exerciseId === 'goblet-squat' ? (set.weightKg ?? 0) : []));
    return weights.length ? Math.max(...weights) : [];
  });
  assert.ok(loads[0]! > loads.at(-1)!, `${loads}`);

  const programs = await ask<{ items: MyProgramEntry[] }>('Priya', '/programs/mine');
  assert.deepEqual(
    programs.items.map(({ status }) => status),
    ['active', 'active'],
  );
  // The one that she forgot to finish has ended by itself.
  assert.deepEqual([items[0]!.workoutId, items[0]!.status], ['calm-mobile-desk-relief', 'completed']);
  assert.equal(items.filter(({ status }) => status === 'abandoned').length, 1);
  assert.equal((await ask<{ items: unknown[] }>('Priya', '/routines')).items.length, 2);

  for (const table of ['workout_sets', 'meal_logs', 'water_logs', 'recovery_logs', 'measurements']) {
    const latest = services.db.sql.first<{ at: string }>(`SELECT max(logged_at) AS at FROM ${table}`)();
    assert.ok(latest!.at <= now.toISOString(), table);
  }
});

test('the others are where their descriptions say', async () => {
  const fresh = await next('Rahul');
  assert.ok(fresh.workout);
  assert.equal(fresh.week?.weekNumber, 1);
  const third = await next('Kavya');
  assert.ok(third.workout);
  assert.equal(third.week?.weekNumber, 3);
  const coached = await next('Imran');
  const { proposal } = await ask<{ proposal: PlanChangeProposal }>('Imran', '/plans/change-proposal');
  assert.equal(coached.plan.coach?.fullName, proposal.coach.fullName);
  assert.equal((await ask<{ plan: Plan }>('Imran', '/plans/current')).plan.coachChangedWorkouts?.length, 2);
  const clips = await ask<{ items: FormSubmission[] }>('Imran', '/form-analysis');
  assert.deepEqual(
    clips.items.map(({ status }) => status),
    ['reviewed'],
  );
  assert.equal((await ask<GymMembership>('Imran', '/gym/me')).gym.active, true);
  assert.equal((await ask<GymMembership>('Meera', '/gym/me')).gym.active, false);

  assert.equal((await next('Meera')).programComplete, true);
  const { items } = await ask<{ items: MyProgramEntry[] }>('Meera', '/programs/mine');
  assert.deepEqual(
    items.map(({ status }) => status),
    ['completed'],
  );
  const came = await ask<ProgramProgress>('Meera', `/programs/${items[0]!.program.id}/progress`);
  assert.ok(came.weight && came.bodyFat && came.nextProgram);
});

test('each has something that speaks for a suggestion', async () => {
  const sessions = async (name: string) =>
    (await ask<{ items: WorkoutSession[] }>(name, '/workout-sessions')).items;
  const [last] = await sessions('Kavya');
  assert.ok(now.getTime() - Date.parse(last!.completedAt!) < 2 * DAY_MS);
  assert.ok(averageRpe(last!.setLogs)! >= 8);
  assert.equal((await next('Kavya')).week?.todayIsRest, false);

  const { autoDeloadWeek } = await ask<WorkoutSettings>('Priya', '/users/me/workout-settings');
  assert.equal(autoDeloadWeek, true);
  // Now is a Monday.
  for (const week of [1, 2, 3, 4]) {
    const begins = now.getTime() - week * 7 * DAY_MS;
    const done = (await sessions('Priya')).filter(
      ({ status, completedAt }) =>
        status === 'completed' &&
        Date.parse(completedAt!) >= begins &&
        Date.parse(completedAt!) < begins + 7 * DAY_MS,
    );
    assert.ok(done.length >= 2 && done.some(({ feel }) => feel === 'hard'), `${week}`);
  }

  const { recommendation } = await ask<{ recommendation: Recommendation }>(
    'Meera',
    '/recommendations/current',
  );
  assert.equal(recommendation.kind, 'switch_program');
  const { onboardingProfile } = await ask<{ onboardingProfile: OnboardingProfile }>(
    'Rahul',
    '/users/me/onboarding',
  );
  assert.ok(onboardingProfile.healthDataSkippedAt);
});

test('one has talked with the AI coach for some days, and an answer was withheld', async () => {
  const { messages } = await ask<{ messages: AiCoachMessage[] }>('Priya', '/ai-coach/messages');
  assert.deepEqual([messages.length, messages.filter(({ hidden }) => hidden).length], [12, 1]);
  assert.equal(new Set(messages.map(({ createdAt }) => createdAt.slice(0, 10))).size, 3);
  assert.ok(messages.at(-1)!.createdAt < now.toISOString());
});

test('coaches have written, and requests stand in every state that needs no payment', async () => {
  const conversations = async (name: string) =>
    (await ask<{ conversations: CoachConversation[] }>(name, '/coaching/conversations')).conversations;
  assert.deepEqual(
    (await conversations('Imran')).map(({ partnerName, unreadCount }) => [partnerName, unreadCount]),
    [['Neha Kulkarni', 2]],
  );
  assert.equal((await conversations('Meera'))[0]!.unreadCount, 1);
  const { relationships } = await ask<{ relationships: CoachingRelationship[] }>(
    'Kavya',
    '/coaching/relationships/status',
  );
  assert.deepEqual(
    relationships.map(({ status, feeMissing }) => (feeMissing ? 'without a fee' : status)),
    [
      'offered',
      'without a fee',
      'accepted',
      'changing',
      'requested',
      'expired',
      'expired',
      'declined',
      'ended',
    ],
  );
});

test('one has sessions, credits and payments of every kind', async () => {
  const { items: sessions } = await ask<{ items: CoachBooking[] }>('Suresh', '/coaching/bookings');
  assert.deepEqual(new Set(sessions.map(({ sessionMode }) => sessionMode)).size, 3);
  assert.equal(sessions.filter(({ proposedScheduledAt }) => proposedScheduledAt).length, 1);
  const held = sessions.filter((each) => each.status === 'confirmed' && each.endsAt! < now.toISOString());
  assert.deepEqual(new Set(held.map(({ hasSummary }) => hasSummary)).size, 2);
  const { items: credits } = await ask<{ items: SessionCredit[] }>('Suresh', '/coaching/credits/history');
  assert.deepEqual(credits.map(({ status }) => status).sort(), ['available', 'expired', 'used']);
  const purchases = await ask<Purchase[]>('Suresh', '/checkout/purchases');
  const refunds = purchases.flatMap(({ refund }) => (refund ? `${refund.status} ${refund.isPartial}` : []));
  assert.deepEqual(refunds.sort(), ['failed false', 'pending false', 'processed true']);
  assert.equal(purchases.filter(({ activationFailed }) => activationFailed).length, 1);
  assert.equal(purchases.filter(({ couponCode }) => couponCode).length, 2);
});

test('one runs twice a week and one rides on Sundays, each time another way', async () => {
  const runs = (await ask<{ items: Activity[] }>('Meera', '/activities')).items;
  const rides = (await ask<{ items: Activity[] }>('Priya', '/activities')).items;
  assert.ok(runs.length >= 15 && runs.every(({ kind }) => kind === 'run'), `${runs.length}`);
  assert.ok(rides.length >= 11 && rides.every(({ startedAt }) => new Date(startedAt).getUTCDay() === 0));
  for (const items of [runs, rides]) {
    assert.equal(new Set(items.map(({ distanceMeters }) => distanceMeters)).size, items.length);
    assert.ok(items.some(({ source }) => source === 'manual'));
    const tracked = items.find(({ hasRoute }) => hasRoute)!;
    assert.ok(tracked.calories! > 100 && tracked.elevationGainM! > 0);
  }
  assert.ok(runs[0]!.startedAt < now.toISOString());
});

test('photos, check-ins, a plateau and advice of every kind stand there, and nothing for whoever has just joined', async () => {
  const photos = async (name: string) =>
    (await ask<{ items: ProgressPhoto[] }>(name, '/progress-photos')).items.length;
  const checkIns = async (name: string) => (await ask<{ items: CheckIn[] }>(name, '/check-ins')).items.length;
  assert.deepEqual([await photos('Priya'), await checkIns('Priya')], [3, 10]);
  assert.deepEqual([await photos('Rahul'), await checkIns('Rahul')], [0, 0]);
  const insights = async (name: string) =>
    (await ask<ProgressInsights>(name, '/progress/insights')).cards.map(({ kind }) => kind);
  assert.ok((await insights('Suresh')).includes('plateau'));
  assert.deepEqual(await insights('Rahul'), []);

  const advice = async (name: string) => {
    const path = '/recommendations/current';
    const { recommendation } = await ask<{ recommendation: Recommendation | null }>(name, path);
    return recommendation && [recommendation.kind, recommendation.managedByCoach];
  };
  assert.deepEqual(await Promise.all(['Suresh', 'Meera', 'Imran', 'Rahul'].map(advice)), [
    ['no_change', false],
    ['switch_program', false],
    ['no_change', true],
    null,
  ]);
});

test('one measures herself every two weeks, the runner did so once', async () => {
  const entriesOf = async (name: string) =>
    (await ask<{ items: Measurement[] }>(name, '/measurements')).items.filter(({ waistCm }) => waistCm);
  const entries = await entriesOf('Priya');
  assert.equal(entries.length, 6);
  const [latest, ...earlier] = entries;
  assert.ok(latest!.upperBackCm && earlier.every(({ upperBackCm }) => upperBackCm === null));
  assert.equal(entries.filter(({ forearmLeftCm }) => forearmLeftCm).length, 1);
  assert.equal((await entriesOf('Meera')).length, 1);
});

test('a watch worn since joining fills every page of recovery, and one that fails says so', async () => {
  const { items: devices } = await ask<{ items: Device[] }>('Priya', '/devices');
  const today = now.toISOString().slice(0, 10);
  assert.deepEqual(
    devices.map(({ status, lastSyncAt }) => [status, lastSyncAt?.slice(0, 10)]),
    [
      ['paired', today],
      ['error', undefined],
      ['paired', undefined],
    ],
  );
  const { items: days } = await ask<RecoveryTrends>('Priya', '/recovery/trends?days=84');
  const nights = days.filter(({ sleepHours }) => sleepHours != null);
  const staged = nights.filter(({ sleepDeepMin }) => sleepDeepMin != null);
  assert.ok(days.length > nights.length && nights.length > staged.length && staged.length > 40);
  assert.ok(days.at(-1)?.recoveryScore != null && days.at(-1)?.date === today);

  const dashboard = await ask<HealthDashboard>('Priya', '/recovery/health');
  for (const [name, part] of Object.entries(dashboard)) assert.ok(part, name);
  assert.ok(dashboard.heartRate?.hourly?.length);
  const { items: workouts } = await ask<{ items: DeviceWorkout[] }>('Priya', '/devices/workouts');
  assert.ok(new Set(workouts.map(({ activity }) => activity)).size >= 4);
  assert.ok(workouts[0]!.startedAt < now.toISOString());

  const summary = (name: string) => ask<RecoverySummary>(name, '/recovery/summary');
  assert.ok((await summary('Priya')).stress);
  assert.equal((await summary('Imran')).device?.status, 'error');
  assert.equal((await summary('Kavya')).device, null);
  assert.equal((await ask<Readiness>('Kavya', '/recovery/readiness')).source?.kind, 'manual');
  assert.equal((await ask<Readiness>('Rahul', '/recovery/readiness')).source, null);
  assert.equal((await ask<{ items: object[] }>('Meera', '/mindfulness-logs/today')).items.length, 1);
});

test('a month of meals reaches every colour of the calendar, and plans are some days old', async () => {
  const { calories: target } = await ask<NutritionTargets>('Priya', '/nutrition/targets');
  const month = '/nutrition/calendar?month=2026-02&tzOffsetMinutes=-330';
  const { days } = await ask<{ days: NutritionCalendarDay[] }>('Priya', month);
  const off = days.map(({ calories }) => (calories - target) / target);
  const isOn = (share: number) => Math.abs(share) <= 0.1;
  const isClose = (share: number) => !isOn(share) && Math.abs(share) <= 0.2;
  assert.ok(off.some(isOn) && off.some(isClose), `${off}`);
  assert.ok(Math.min(...off) < -0.2 && Math.max(...off) > 0.2, `${off}`);

  const plan = async (name: string) =>
    (await ask<{ mealPlan: MealPlan | null }>(name, '/nutrition/meal-plans/current')).mealPlan;
  const today = Math.ceil((now.getTime() - Date.parse((await plan('Priya'))!.createdAt)) / DAY_MS) + 1;
  assert.ok(today > 1 && today < 7);
  const coached = (await plan('Meera'))!;
  assert.ok(coached.managedByCoach && coached.items.some(({ setByCoach, note }) => setByCoach && note));
  assert.equal(await plan('Rahul'), null);
});

test('one takes three medicines a day, has just one due, and is reminded of everything else', async () => {
  const { items: medicines } = await ask<{ items: Medication[] }>('Suresh', '/medications');
  const today = now.toISOString().slice(0, 10);
  const isTaken = ({ isActive, endDate }: Medication) => isActive && (!endDate || endDate >= today);
  assert.deepEqual([medicines.length, medicines.filter(isTaken).length], [5, 3]);

  const due = async (daysAgo: number) => {
    const date = new Date(now.getTime() - daysAgo * DAY_MS).toISOString().slice(0, 10);
    const path = `/medications/due?date=${date}&tzOffsetMinutes=-330`;
    return (await ask<{ items: DueDose[] }>('Suresh', path)).items;
  };
  const halfAnHourOld = (await due(0)).filter(
    ({ scheduledFor }) => now.getTime() - Date.parse(scheduledFor) === 30 * 60_000,
  );
  assert.ok(halfAnHourOld.some(({ status }) => status === 'pending'));
  const month = (await Promise.all(Array.from({ length: 30 }, (_, day) => due(day + 1)))).flat();
  const share = (status: DueDose['status']) =>
    month.filter((dose) => dose.status === status).length / month.length;
  assert.ok(share('taken') > 0.8 && share('skipped') > 0 && share('missed') > 0, `${share('taken')}`);

  const { items: reminders } = await ask<{ items: Reminder[] }>('Suresh', '/reminders');
  assert.equal(new Set(reminders.map(({ category }) => category)).size, 5);
  assert.ok(reminders.some(({ isEnabled }) => !isEnabled));
  assert.ok(reminders.some(({ startDate }) => startDate! > today));
  assert.ok(reminders.some(({ endDate }) => endDate && endDate < today));
});

test('one has written to support and was answered, and one has invited another', async () => {
  const { items } = await ask<{ items: SupportTicket[] }>('Suresh', '/support/tickets');
  assert.deepEqual(
    items.map(({ category, status }) => [category, status]),
    [
      ['feature_request', 'open'],
      ['complaint', 'in_progress'],
      ['billing', 'resolved'],
    ],
  );
  const sendersOf = async ({ id }: SupportTicket) =>
    (await ask<{ messages: TicketMessage[] }>('Suresh', `/support/tickets/${id}`)).messages.map(
      ({ sender }) => sender,
    );
  assert.deepEqual(await Promise.all(items.map(sendersOf)), [
    ['support'],
    ['support', 'user', 'support'],
    ['support'],
  ]);
  const friends = async (name: string) => (await ask<ReferralSummary>(name, '/referrals/me')).referredSignups;
  assert.deepEqual([await friends('Priya'), await friends('Rahul')], [1, 0]);
});

test('twelve weeks have brought milestones of most kinds', async () => {
  const { items } = await ask<{ items: TimelineEvent[] }>('Priya', '/timeline');
  const kinds = new Set(items.map(({ type }) => type));
  assert.ok(kinds.size >= 6, [...kinds].join());
});

test('two have all estimates of their health, the others each lack something else', async () => {
  const lacking = async (name: string) => {
    const { fitness, heart, risk } = await ask<Healthspan>(name, '/healthspan');
    return [fitness, heart, risk].flatMap(({ status, missing }) =>
      status === 'ready' ? [] : [status, ...missing],
    );
  };
  assert.deepEqual([await lacking('Suresh'), await lacking('Meera')], [[], []]);
  const others = await Promise.all(['Priya', 'Rahul', 'Kavya', 'Imran'].map(lacking));
  assert.equal(new Set(others.map(String)).size, others.length, JSON.stringify(others));
  assert.ok(
    others.every((missing) => missing.includes('missing_inputs')),
    JSON.stringify(others),
  );

  const { items } = await ask<{ items: LongTermTrendMonth[] }>('Suresh', '/healthspan/trends?months=24');
  // The present month has just begun.
  for (const month of items.slice(0, -1)) assert.ok(!Object.values(month).includes(null), month.month);
});
