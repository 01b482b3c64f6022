import { splitCue } from './splitCue';

const running = { phase: 'running', isAudioOn: true } as const;

test.each([
  {
    name: 'a new kilometre',
    dealtWith: 1,
    heard: { ...running, splits: [300, 310] },
    isSpoken: true,
    next: 2,
  },
  {
    name: 'several at once',
    dealtWith: 0,
    heard: { ...running, splits: [300, 310, 305] },
    isSpoken: true,
    next: 3,
  },
  { name: 'nothing new', dealtWith: 2, heard: { ...running, splits: [300, 310] }, isSpoken: false, next: 2 },
  {
    name: 'one that passes in silence',
    dealtWith: 1,
    heard: { ...running, isAudioOn: false, splits: [300, 310] },
    isSpoken: false,
    next: 2,
  },
  {
    name: 'the next recording',
    dealtWith: 5,
    heard: { ...running, phase: 'idle', splits: [] },
    isSpoken: false,
    next: 0,
  },
] as const)('announcing $name', ({ dealtWith, heard, isSpoken, next }) =>
  expect(splitCue(dealtWith, heard)).toEqual({ isSpoken, dealtWith: next }),
);
