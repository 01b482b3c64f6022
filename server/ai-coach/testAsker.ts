import { before } from 'node:test';
import type { AiCoachMessage } from '../../src/api/ai-coach/aiCoach';
import type { MealLog } from '../../src/api/nutrition/mealLogs';
import type { NextWorkout } from '../../src/api/training/plans';
import type { WorkoutSession } from '../../src/api/training/workoutSessions';
import type { Told } from '../store/aiCoach';
import { startTestServer } from '../testServer';
import { answerTo } from './answerTo';

const { signUp, services, now } = startTestServer();
let memberId: string;

/**
 * For tests: a vegetarian who is allergic to nuts and spares her wrists. She has trained, eaten, drunk and slept, so that answers
 * have something to rest on.
 */
before(async () => {
  const { id, ask: send } = await signUp();
  memberId = id;
  await send('PUT', '/users/me/onboarding', {
    gender: 'female',
    dateOfBirth: '1992-08-14',
    weightKg: 71,
    heightCm: 162,
    goals: ['Build Muscle'],
    trainingLevel: 'beginner',
    dietType: 'Vegetarian',
    allergens: ['Nuts'],
    injuries: ['Wrists'],
    healthDataConsent: true,
    sessionLengthMinutes: 45,
    equipmentContext: 'home_dumbbells_bands',
    medicalConditions: ['None'],
    trainingDaysPerWeek: 3,
  });
  await send('POST', '/plans/generate');
  const { nextWorkout } = await send<{ nextWorkout: NextWorkout }>('GET', '/plans/current/next-workout');
  const session = await send<WorkoutSession>('POST', `/workouts/${nextWorkout.workout!.id}/sessions`);
  const set = { exerciseId: 'goblet-squat', setNumber: 1, reps: 12, weightKg: 10 };
  await send('POST', `/workout-sessions/${session.id}/sets`, set);
  const heavier = { exerciseId: 'back-squat', setNumber: 1, reps: 5, weightKg: 30 };
  await send('POST', `/workout-sessions/${session.id}/sets`, heavier);
  for (const [index, reps] of [12, 8].entries()) {
    const pushUps = { exerciseId: 'push-up', setNumber: index + 1, reps };
    await send('POST', `/workout-sessions/${session.id}/sets`, pushUps);
  }
  const held = { exerciseId: 'plank', setNumber: 1, reps: 0, durationSeconds: 75 };
  await send('POST', `/workout-sessions/${session.id}/sets`, held);
  await send('POST', `/workout-sessions/${session.id}/complete`);
  const poha = { mealType: 'breakfast', name: 'Poha', calories: 320, proteinG: 9 };
  await send('POST', '/meal-logs', poha);
  const { id: mealId } = await send<MealLog>('POST', '/meal-logs', poha);
  services.db.mealLogs.update({ memberId, id: mealId }, { loggedAt: '2026-03-01T04:00:00.000Z' });
  await send('POST', '/water-logs', { glasses: 3 });
  await send('POST', '/measurements', { weightKg: 70.4 });
  for (const date of ['2026-02-28', '2026-03-01', '2026-03-02']) {
    await send('PUT', '/recovery', { date, sleepHours: 6.5, soreness: 2, energyLevel: 4 });
  }
});

type Said = Pick<AiCoachMessage, 'role' | 'content' | 'sources'> & { told?: Told[] };

/** What she gets for the last of these messages, written one after the other. */
export const ask = (...messages: string[]) => {
  const conversation: Said[] = [];
  const member = () => services.db.members.find({ id: memberId })!;
  const tools = { ...services, member, today: () => now().toISOString().slice(0, 10) };
  for (const content of messages) {
    const told = conversation.flatMap((said) => said.told ?? []);
    const answer = answerTo(tools, content, conversation, told);
    conversation.push({ role: 'user', content, sources: [] }, { role: 'assistant', ...answer });
  }
  return conversation.at(-1)!;
};
