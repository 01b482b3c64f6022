import { decideRetry } from './decideRetry';

type Situation = Parameters<typeof decideRetry>[1];

/** A first try to read something, on a phone with a network. */
const usual: Situation = {
  asker: 'waits',
  isOffline: false,
  mayHaveArrived: true,
  isRepeatable: true,
  hasNewToken: false,
  replays: 0,
  timeLeftMs: 20_000,
};
const lost = {};
const answered = (status: number) => ({ response: { status } });
const refused = answered(401);
const renewed = { hasNewToken: true };
const renew = { is: 'renew the token' };
const again = (afterMs: number) => ({ is: 'ask again', afterMs });
const giveUp = (why?: string) => ({ is: 'give up', why });

test.each<[string, Parameters<typeof decideRetry>[0], Partial<Situation>, object]>([
  ['no answer', lost, {}, again(800)],
  ['no answer to the second try', lost, { replays: 1 }, again(1600)],
  ['no answer to the third', lost, { replays: 2 }, giveUp()],
  ['no answer, and too little time for a pause', lost, { timeLeftMs: 800 }, giveUp('took all time')],
  ['an answer that stopped coming', { reason: 'took all time' }, {}, giveUp('took all time')],
  ['no answer to what might be done twice', lost, { isRepeatable: false }, giveUp()],
  ['a network lost under way', lost, { isOffline: true }, giveUp('offline')],
  ['no network from the start', lost, { isOffline: true, mayHaveArrived: false }, giveUp('never sent')],
  ['a refusal', answered(422), {}, giveUp()],
  ['a failure of the server', answered(500), {}, giveUp()],
  ['a refused token', refused, {}, renew],
  ['a refused token of a change', refused, { isRepeatable: false }, renew],
  ['a refused token after a lost answer', refused, { replays: 2, timeLeftMs: 0 }, renew],
  ['a refusal with a new token', refused, renewed, giveUp()],
  ['no answer with a new token', lost, renewed, again(800)],
  ['whoever asked has signed out', refused, { asker: 'has signed out' }, giveUp('session ended')],
  [
    'they signed out without a network',
    lost,
    { asker: 'has signed out', isOffline: true },
    giveUp('session ended'),
  ],
  ['whoever asked has closed the page', lost, { asker: 'has left' }, giveUp()],
])('%s', (_what, failure, situation, step) => {
  expect(decideRetry(failure, { ...usual, ...situation })).toEqual(step);
});
