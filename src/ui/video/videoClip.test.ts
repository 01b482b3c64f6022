import { clipAction, hasVideo, stepClip } from './videoClip';

test.each([
  ['https://videos.example/squat.mp4', 12, true],
  [' HTTPS://videos.example/squat.mp4 ', 12, true],
  ['http://videos.example/squat.mp4', 12, false],
  ['javascript:alert("https://")', 12, false],
  ['https://videos.example/squat.mp4', 0, false],
])('%p of %d seconds', (url, durationSec, playable) =>
  expect(hasVideo({ video: { url, durationSec } })).toBe(playable),
);

test('a recipe without a video has none', () =>
  expect([{}, { video: null }].map(hasVideo)).toEqual([false, false]));

const recipe = (...starts: [step: number, startSec: number][]) => ({
  url: 'https://videos.example/dal.mp4',
  durationSec: 90,
  steps: starts.map(([step, startSec]) => ({ step, startSec })),
});

test.each([
  ['in any order', recipe([3, 80], [1, 0], [2, 35]), ['0-35', '35-80', '80-90', null]],
  ['with a step that has no length', recipe([1, 0], [2, 35], [3, 35]), ['0-35', null, '35-90']],
  ['beyond the end of the video', recipe([1, 60], [2, 120]), ['60-90', null]],
  ['of a recipe without marks', { ...recipe(), steps: null }, [null]],
  ['of no video', null, [null]],
])('the steps %s', (_, video, clips) => {
  const found = clips.map((__, index) => stepClip(video, index));
  expect(found.map((clip) => (clip ? `${clip.startSec}-${clip.endSec}` : null))).toEqual(clips);
});

test('a clip ends at its last millisecond, the whole video by itself', () => {
  const clip = { startSec: 12, endSec: 40 };
  expect(clipAction(39_999, clip, true)).toBe('continue');
  expect(clipAction(40_000, clip, true)).toBe('restart');
  expect(clipAction(40_000, clip, false)).toBe('pause');
  expect(clipAction(40_000, undefined, false)).toBe('continue');
});
