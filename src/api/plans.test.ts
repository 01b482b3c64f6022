import { resetClock, setZone } from '../platform/clock.fake';
import { fetchCurrentPlan, fetchNextWorkout, fetchPlanProposal } from './plans';
import { fetchCurrentRecommendation } from './recommendations';

const serverAnswers = (status: number, body: unknown) =>
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => new Response(JSON.stringify(body), { status }));

afterEach(() => {
  jest.restoreAllMocks();
  resetClock();
});

// The query cache takes undefined for a failure.
test('what the member does not have is null', async () => {
  serverAnswers(200, {});
  for (const fetchOne of [
    fetchCurrentPlan,
    fetchNextWorkout,
    fetchPlanProposal,
    fetchCurrentRecommendation,
  ]) {
    expect(await fetchOne()).toBeNull();
  }
});

test('only a 404 means that no proposal is pending', async () => {
  serverAnswers(404, { error: { code: 'not_found', message: 'No proposal' } });
  expect(await fetchPlanProposal()).toBeNull();
  serverAnswers(500, {});
  await expect(fetchPlanProposal()).rejects.toMatchObject({ response: { status: 500 } });
});

test('the next workout is asked for with the offset of the moment', async () => {
  const fetched = serverAnswers(200, {});
  setZone('Asia/Kolkata', -330);
  await fetchNextWorkout();
  setZone('America/New_York', 240);
  await fetchNextWorkout();
  expect(fetched.mock.calls.map(([url]) => String(url).split('?')[1])).toEqual([
    'tzOffsetMinutes=-330',
    'tzOffsetMinutes=240',
  ]);
});
