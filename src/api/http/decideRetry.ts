/** Why a request was given up, where the answer doesn't tell. */
export type GivenUp =
  /** Whoever asked has signed out since: there is nobody left to hear of it. */
  | 'session ended'
  /** No answer came, and the phone knew that it has no network. */
  | 'offline'
  /** It had none from the first try on, so that the server can't have the request. */
  | 'never sent'
  /** No answer came in all the time that the request had: another try would only double the wait. */
  | 'took all time'
  /** Its access token was refused, and no new one could be had. Nobody has refused that: the session may well be good. */
  | 'refresh failed';

/** Of the last try. Without a response, no answer came. */
type Failure = { response?: { status: number }; reason?: GivenUp };

type Situation = {
  asker: 'waits' | 'has left' | 'has signed out';
  isOffline: boolean;
  /** The server may have the request, from this try or an earlier one. */
  mayHaveArrived: boolean;
  /** Nothing is done twice by sending it again. */
  isRepeatable: boolean;
  /** Its access token was refused before, and has been renewed: another refusal is meant. */
  hasNewToken: boolean;
  /** How often it was sent again because no answer came. */
  replays: number;
  timeLeftMs: number;
};

type Step =
  { is: 'renew the token' } | { is: 'ask again'; afterMs: number } | { is: 'give up'; why?: GivenUp };

const MAX_REPLAYS = 2;
const REPLAY_STEP_MS = 800;

/** Decides whether a request that has failed is sent again, and when, or with a new access token. */
export const decideRetry = ({ response, reason }: Failure, now: Situation): Step => {
  if (now.asker === 'has signed out') return { is: 'give up', why: 'session ended' };
  if (now.asker === 'has left') return { is: 'give up' };
  if (response?.status === 401 && !now.hasNewToken) return { is: 'renew the token' };
  if (response) return { is: 'give up' };
  // Another try would only keep the member from hearing so.
  if (now.isOffline) return { is: 'give up', why: now.mayHaveArrived ? 'offline' : 'never sent' };
  if (!now.isRepeatable) return { is: 'give up' };
  const afterMs = REPLAY_STEP_MS * (now.replays + 1);
  if (reason === 'took all time' || now.timeLeftMs <= afterMs) return { is: 'give up', why: 'took all time' };
  return now.replays === MAX_REPLAYS ? { is: 'give up' } : { is: 'ask again', afterMs };
};
