import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Device } from '../../src/api/health/devices';
import { startTestServer } from '../testServer';
import { knownBody } from './knownBody';

type Weighed = [by: 'told' | 'typed' | 'scale', weightKg: number, daysAgo: number];

/* biome-ignore format: read it as a table */
const CASES: [Weighed[], weightKg: number | null][] = [
  [[], null],
  [[['told', 70, 9]], 70],
  [[['told', 70, 9], ['typed', 45, 0]], 45],
  [[['told', 70, 9], ['scale', 45, 0]], 45],
  [[['told', 70, 9], ['typed', 60, 5], ['scale', 45, 2]], 45],
  [[['told', 70, 9], ['scale', 60, 5], ['typed', 45, 2]], 45],
  [[['scale', 60, 12], ['told', 70, 9]], 70],
  [[['scale', 60, 9], ['told', 70, 9]], 60],
  [[['scale', 60, 2], ['typed', 45, 2]], 45],
];

test('a member weighs what was last told, typed or read off a scale', async () => {
  for (const [weighed, weightKg] of CASES) {
    const { signUp, services, pass, now } = startTestServer();
    const { id, ask } = await signUp();
    const scale = await ask<Device>('POST', '/devices', {
      provider: 'fitbit',
      kind: 'scale',
      name: 'A scale',
    });
    const start = now();
    for (const [by, kg, daysAgo] of weighed) {
      pass((12 - daysAgo) * 24 * 60 - (now().getTime() - start.getTime()) / 60_000);
      if (by === 'told') await ask('PUT', '/users/me/onboarding', { weightKg: kg, heightCm: 165 });
      if (by === 'typed') await ask('POST', '/measurements', { weightKg: kg });
      const date = now().toISOString().slice(0, 10);
      if (by === 'scale') {
        await ask('POST', `/devices/${scale.id}/sync`, { samples: [{ date, weightKg: kg }] });
      }
    }
    assert.equal(knownBody(services.db, id).weightKg, weightKg, JSON.stringify(weighed));
  }
});
