import assert from 'node:assert/strict';
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import type { Exercise } from '../../src/api/training/exercises';
import type { WorkoutDetail } from '../../src/api/training/workouts';
import { startTestServer } from '../testServer';

const read = async (env?: Record<string, string>) => {
  const server = startTestServer({ env });
  const { accessToken: token } = await server.signUp();
  const get = async <Data>(path: string) => (await server.request<Data>('GET', path, { token })).data;
  const { items } = await get<{ items: Exercise[] }>('/exercises');
  const { exercises } = await get<WorkoutDetail>('/workouts/strength-basics-squat-push');
  const squat = exercises.find(({ exercise }) => exercise.id === 'goblet-squat');
  return { pictures: items.map(({ mediaUrl }) => mediaUrl ?? ''), ofSquat: squat?.exercise.mediaUrl };
};

test('all exercises have pictures of their start and their end, or of the position in which they are held, on this server or where the setting says', async () => {
  const { pictures, ofSquat } = await read();
  assert.equal(ofSquat, 'https://quvera.example/pictures/exercises/goblet-squat/0.jpg');
  for (const start of pictures.map((address) => new URL(address).pathname)) {
    for (const file of [start, start.replace('0.jpg', '1.jpg')]) {
      assert.ok(existsSync(join(__dirname, '../../public', file)), file);
    }
  }
  const elsewhere = await read({ QUVERA_EXERCISE_PICTURES_URL: 'https://pictures.example/data/' });
  assert.equal(elsewhere.ofSquat, 'https://pictures.example/data/exercises/goblet-squat/0.jpg');
});
