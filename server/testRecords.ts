import type { DataExport } from '../src/api/account/dataExports';
import type { Activity } from '../src/api/activity/activities';
import type { AiCoachMessage } from '../src/api/ai-coach/aiCoach';
import type { CoachBooking } from '../src/api/coaching/bookings';
import type { GuidanceRequest } from '../src/api/coaching/guidance';
import type { PaymentOrder } from '../src/api/coaching/payments';
import type { CoachAvailability } from '../src/api/coaching/professionals';
import type { Device } from '../src/api/health/devices';
import type { HealthConnection } from '../src/api/health/healthConnections';
import type { SupportTicket } from '../src/api/help/supportTickets';
import type { FoodEstimate } from '../src/api/nutrition/foodEstimates';
import type { MealLog } from '../src/api/nutrition/mealLogs';
import type { SavedMeal } from '../src/api/nutrition/savedMeals';
import type { ProgressPhoto } from '../src/api/progress/progressPhotos';
import type { Medication } from '../src/api/reminders/medications';
import type { Reminder } from '../src/api/reminders/reminders';
import type { Plan } from '../src/api/training/plans';
import type { Recommendation } from '../src/api/training/recommendations';
import type { Routine } from '../src/api/training/routines';
import type { SetLog, WorkoutSession } from '../src/api/training/workoutSessions';
import { settlePayment } from './coaching/payments/settlePayment';
import { setRelationship } from './coaching/requests/setRelationship';
import { notify } from './frame/notify';
import type { Services } from './frame/services';
import { A_MEDICINE } from './testMedicine';
import { beginCoaching, proposeProgram } from './training/plan/planCoach';

/** A member who asks as the app does; a refused request fails the test. */
export type Owner = {
  id: string;
  services: Services;
  ask: <Data>(method: string, path: string, body?: object) => Promise<Data>;
};
type Ids = Record<string, string>;

const A_REMINDER = {
  category: 'water',
  label: 'Drink',
  hour: 15,
  minute: 0,
  daysOfWeek: [1],
  playSound: true,
  isEnabled: true,
};
const ITS_DOSE = '2026-03-03T08:00:00+05:30';
const A_DEVICE = { provider: 'garmin', kind: 'watch', name: 'A watch' };
const A_RUN = {
  kind: 'run',
  startedAt: '2026-03-02T01:00:00.000Z',
  durationSeconds: 1800,
  distanceMeters: 5000,
  source: 'tracked',
};
const A_ROUTINE = {
  name: 'Push day',
  exercises: [{ exerciseId: 'push-up', targetSets: 3, targetReps: 10 }],
};
const A_TICKET = { category: 'bug', subject: 'No sound', message: 'The timer is silent.' };
const A_SET = { exerciseId: 'push-up', setNumber: 1, reps: 8 };

/** Makes a professional the member's coach. */
const workWith = (memberId: string, services: Services) => {
  const coach = { memberId, professionalId: 'ravi-rao', serviceType: 'fitness' } as const;
  setRelationship(services, { ...coach, status: 'active' });
  return coach;
};

/** A time of the professional's that nobody has taken; each call gives another one. */
const freeTime = async (owner: Owner, daysAhead = 3): Promise<string> => {
  const date = new Date(Date.parse('2026-03-02') + daysAhead * 86_400_000).toISOString().slice(0, 10);
  const path = `/coaching/professionals/ravi-rao/availability?date=${date}`;
  const free = (await owner.ask<CoachAvailability>('GET', path)).slots.find(({ available }) => available);
  return free?.time ?? freeTime(owner, daysAhead + 1);
};

const bookFirstCall = async (owner: Owner) => {
  workWith(owner.id, owner.services);
  const scheduledAt = await freeTime(owner);
  const call = { professionalId: 'ravi-rao', offeringId: 'ravi-rao-first-call', scheduledAt };
  return (await owner.ask<CoachBooking>('POST', '/coaching/bookings', call)).id;
};

/**
 * How a member comes by a record of each kind: the path that names it, and what gives its id. `above` holds the
 * ids that stand before it in the path.
 */
export const RECORDS: Record<string, (owner: Owner, above: Ids) => string | Promise<string>> = {
  '/ai-coach/messages/:messageId': async ({ ask }) => {
    await ask('POST', '/ai-coach/messages', { content: 'How much protein?', clientId: 'a' });
    const { messages } = await ask<{ messages: AiCoachMessage[] }>('GET', '/ai-coach/messages');
    return messages.at(-1)!.id;
  },
  '/activities/:activityId': async ({ ask }) => (await ask<Activity>('POST', '/activities', A_RUN)).id,
  '/coaching/bookings/:bookingId': bookFirstCall,
  '/coaching/conversations/:professionalId': ({ id, services }) => workWith(id, services).professionalId,
  '/coaching/guidance-requests/:requestId': async ({ ask }) => {
    await ask('POST', '/coaching/guidance-requests', { serviceType: 'fitness' });
    return (await ask<GuidanceRequest[]>('GET', '/coaching/guidance-requests'))[0]!.id;
  },
  '/coaching/professionals/:professionalId': ({ id, services }) => workWith(id, services).professionalId,
  '/coaching/relationships/:relationshipId': ({ id, services }) => {
    setRelationship(services, { ...workWith(id, services), status: 'accepted' });
    return services.db.coachRelationships.list({ memberId: id })[0]!.id;
  },
  '/devices/:deviceId': async ({ ask }) => (await ask<Device>('POST', '/devices', A_DEVICE)).id,
  '/exercises/:exerciseId': () => 'push-up',
  '/health-connections/:connectionId': async ({ ask }) =>
    (await ask<HealthConnection>('POST', '/health-connections', { provider: 'garmin', scopes: ['steps'] }))
      .id,
  '/food-estimates/:estimateId': async ({ ask }) =>
    (await ask<FoodEstimate>('POST', '/food-estimates', { mealType: 'lunch', description: '2 roti' })).id,
  '/help/articles/:slug': () => 'forgotten-password',
  '/learn/articles/:slug': () => 'sleep-better',
  '/meal-logs/:mealLogId': async ({ ask }) =>
    (await ask<MealLog>('POST', '/meal-logs', { mealType: 'snack', name: 'Banana', calories: 105 })).id,
  '/medications/:medicationId': async ({ ask }) =>
    (await ask<Medication>('POST', '/medications', A_MEDICINE)).id,
  '/notifications/:notificationId': ({ id, services }) =>
    notify(services, id, { kind: 'system', title: 'Welcome', body: 'Good to see you.' }),
  '/nutrition/barcode/:code': () => '2000000000015',
  '/payments/:paymentId': async (owner) => {
    const { id, services, ask } = owner;
    workWith(id, services);
    services.db.forcedFailures.insert({ memberId: id, name: 'booking fails' });
    const scheduledAt = await freeTime(owner);
    const order = { purpose: 'booking', referenceId: 'ravi-rao-strength', scheduledAt };
    const { paymentId } = await ask<PaymentOrder>('POST', '/payments/razorpay/orders', order);
    settlePayment(services, { memberId: id, id: paymentId }, `paid-${paymentId}`);
    return paymentId;
  },
  '/plans/change-proposals/:proposalId': ({ id, services }) => {
    beginCoaching(services.db, id, workWith(id, services).professionalId);
    return proposeProgram(services, id, { programId: 'prog-quvera-active-50' });
  },
  '/plans/:planId': async ({ ask }) => (await ask<Plan>('POST', '/plans/generate')).id,
  '/programs/:programId': async ({ ask }) => {
    await ask('POST', '/workouts/active-50-balance/sessions');
    return 'prog-quvera-active-50';
  },
  '/progress-photos/:photoId': async ({ ask }) => {
    const imageData = 'data:image/jpeg;base64,/9j/4AAQ';
    return (await ask<ProgressPhoto>('POST', '/progress-photos', { imageData })).id;
  },
  '/recommendations/:recommendationId': async ({ ask }) => {
    await ask('PATCH', '/users/me/onboarding', { goals: ['Stay Active'] });
    await ask('POST', '/plans/generate');
    return (await ask<Recommendation>('POST', '/recommendations/generate')).id;
  },
  '/recovery/metrics/:metric': () => 'steps',
  '/recipes/:recipeId': () => 'kanda-poha',
  '/reminders/:reminderId': async ({ ask }) => (await ask<Reminder>('POST', '/reminders', A_REMINDER)).id,
  '/saved-meals/:savedMealId': async ({ ask }) =>
    (await ask<SavedMeal>('POST', '/saved-meals', { name: 'Banana', calories: 105 })).id,
  '/saved-recipes/:recipeId': async ({ ask }) => {
    await ask('POST', '/saved-recipes', { recipeId: 'kanda-poha' });
    return 'kanda-poha';
  },
  '/routines/:routineId': async ({ ask }) => (await ask<Routine>('POST', '/routines', A_ROUTINE)).id,
  '/support/tickets/:ticketId': async ({ ask }) =>
    (await ask<SupportTicket>('POST', '/support/tickets', A_TICKET)).id,
  '/timeline/months/:year': () => '2026',
  '/timeline/months/:year/:month': () => '2',
  '/users/me/exercise-rest/:exerciseId': () => 'push-up',
  '/users/me/exports/:exportId': async ({ ask }) => (await ask<DataExport>('POST', '/users/me/exports')).id,
  '/users/me/sessions/:sessionId': ({ id, services }) => {
    services.sessions.start(id, 'A tablet');
    return services.db.sessions.list({ memberId: id }).at(-1)!.id;
  },
  '/workout-sessions/:sessionId': async ({ ask }) =>
    (await ask<WorkoutSession>('POST', '/workouts/active-50-balance/sessions')).id,
  '/workout-sessions/:sessionId/exercises/:sessionExerciseId': async ({ ask }, { sessionId }) =>
    (await ask<WorkoutSession>('GET', `/workout-sessions/${sessionId}`)).exercises![0]!.id,
  '/workout-sessions/:sessionId/sets/:setId': async ({ ask }, { sessionId }) =>
    (await ask<SetLog>('POST', `/workout-sessions/${sessionId}/sets`, A_SET)).id,
  '/workouts/:workoutId': () => 'active-50-balance',
};

type Input = { body?: object; query?: string };

/** What a request must carry for its owner to succeed, where an empty one won't do. */
export const INPUTS: Record<string, (owner: Owner) => Input | Promise<Input>> = {
  'POST /check-ins': () => ({ body: { period: 'weekly', energy: 3, soreness: 3, adherence: 3 } }),
  'POST /coaching/relationships/request': () => ({
    body: { professionalId: 'arjun-nambiar', offeringId: 'arjun-nambiar-running', serviceType: 'fitness' },
  }),
  'POST /food-estimates/ingredient': () => ({ body: { description: '1 tbsp ghee' } }),
  'POST /form-analysis': ({ id, services }) => {
    workWith(id, services);
    return { body: { videoUrl: 'data:video/mp4;base64,AAAA' } };
  },
  'POST /healthspan/readings': () => ({ body: { kind: 'blood_pressure', systolic: 120, diastolic: 80 } }),
  'POST /devices/push-token': () => ({ body: { token: 'phone', platform: 'android' } }),
  'POST /measurements': () => ({ body: { weightKg: 80.4 } }),
  'POST /mindfulness-logs': () => ({ body: { durationMinutes: 10 } }),
  'POST /users/me/partner-code': () => ({ body: { code: 'BANYAN-LAKE' } }),
  'PATCH /users/me/consents': () => ({ body: { type: 'marketing_emails', granted: true } }),
  'PUT /recovery': () => ({ body: { date: '2026-03-02', sleepHours: 7 } }),
  'PUT /users/me/photo': () => ({ body: { imageData: 'data:image/jpeg;base64,/9j/4AAQ' } }),
  'GET /coaching/professionals/:professionalId/availability': () => ({ query: '?date=2026-03-03' }),
  'PATCH /coaching/professionals/:professionalId/sharing': () => ({ body: { steps: false } }),
  'POST /ai-coach/messages/:messageId/report': () => ({ body: { reason: 'other' } }),
  'POST /coaching/bookings/:bookingId/proposal/decline': async (owner) => {
    const proposedScheduledAt = await freeTime(owner);
    owner.services.db.coachBookings.update({ memberId: owner.id }, { proposedScheduledAt });
    return {};
  },
  'POST /coaching/bookings/:bookingId/reschedule': async (owner) => ({
    body: { scheduledAt: await freeTime(owner) },
  }),
  'PUT /coaching/bookings/:bookingId/rating': ({ id, services }) => {
    services.db.coachBookings.update({ memberId: id }, { scheduledAt: '2026-03-01T05:00:00.000Z' });
    return { body: { stars: 4, tags: [] } };
  },
  'POST /coaching/conversations/:professionalId': () => ({ body: { content: 'Hello' } }),
  'POST /coaching/conversations/:professionalId/report': () => ({ body: { reason: 'other' } }),
  'POST /coaching/relationships/:relationshipId/change-request': () => ({ body: { reason: 'other' } }),
  'GET /medications/:medicationId/adherence': () => ({ query: '?tzOffsetMinutes=-330' }),
  'DELETE /medications/:medicationId/doses': () => ({
    query: `?scheduledFor=${encodeURIComponent(ITS_DOSE)}`,
  }),
  'DELETE /devices/push-token': async ({ ask }) => {
    await ask('POST', '/devices/push-token', { token: 'phone', platform: 'android' });
    return { body: { token: 'phone' } };
  },
  'PATCH /devices/:deviceId': () => ({ body: { permissions: ['steps'] } }),
  'PATCH /workout-sessions/:sessionId/exercises/:sessionExerciseId': () => ({
    body: { exerciseId: 'push-up' },
  }),
  'PATCH /workout-sessions/:sessionId/feel': () => ({ body: { feel: 'easy' } }),
  'PATCH /workout-sessions/:sessionId/progress': () => ({ body: { currentExerciseIndex: 1 } }),
  'POST /devices/:deviceId/sync': ({ services }) => ({
    body: { samples: [{ date: services.clock.now().toISOString().slice(0, 10), steps: 5000 }] },
  }),
  'POST /medications/:medicationId/doses': () => ({
    body: { scheduledFor: ITS_DOSE, status: 'taken' },
  }),
  'POST /recommendations/:recommendationId/decide': () => ({ body: { action: 'decline' } }),
  'POST /support/tickets/:ticketId/messages': () => ({ body: { body: 'It is back.' } }),
  'POST /workout-sessions/:sessionId/exercises': () => ({ body: { exerciseId: 'push-up' } }),
  'POST /workout-sessions/:sessionId/sets': () => ({ body: A_SET }),
  'PUT /recipes/:recipeId/rating': () => ({ body: { rating: 4 } }),
  'PUT /users/me/exercise-rest/:exerciseId': () => ({ body: { restSeconds: 90 } }),
};

/** Here the id is one of the catalogue that all members share, so that others may be answered too. */
export const SHARED_ROUTES = [
  'DELETE /recipes/:recipeId/rating',
  'DELETE /saved-recipes/:recipeId',
  'GET /recipes/:recipeId',
  'GET /recipes/:recipeId/rating',
  'PUT /recipes/:recipeId/rating',
  'DELETE /users/me/exercise-rest/:exerciseId',
  'GET /coaching/professionals/:professionalId',
  'GET /coaching/professionals/:professionalId/availability',
  'GET /coaching/professionals/:professionalId/photo',
  'GET /exercises/:exerciseId',
  'GET /help/articles/:slug',
  'GET /learn/articles/:slug',
  'GET /nutrition/barcode/:code',
  'GET /programs/:programId',
  'GET /recovery/metrics/:metric',
  'GET /timeline/months/:year/:month',
  'GET /workouts/:workoutId',
  'POST /programs/:programId/stop',
  'POST /workouts/:workoutId/sessions',
  'PUT /users/me/exercise-rest/:exerciseId',
];
