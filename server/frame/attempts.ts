import type { Clock } from './clock';
import { HttpError } from './httpErrors';
import type { Settings } from './settings';

/** Each has counters of its own: nobody is kept from logging in by mails that somebody else asked for. */
type AttemptKind = 'log-in' | 'code' | 'reset mail' | 'sign-up';

const SWEEP_ABOVE = 10_000;

/** Counts guesses at passwords and codes, by the account they aim at and by where they come from. */
export const createAttempts = ({ worldTime }: Clock, limits: Settings['limits']) => {
  const times = new Map<string, number[]>();
  const recent = (key: string) => {
    const now = worldTime().getTime();
    // Those that are still to come were counted by a clock that was ahead. Nobody is locked out until then.
    return (times.get(key) ?? []).filter((time) => time > now - limits.minutes * 60_000 && time <= now);
  };
  const sweep = () => {
    for (const key of times.keys()) if (!recent(key).length) times.delete(key);
  };
  const forget = (kind: AttemptKind, account: string) => times.delete(`${kind} ${account}`);

  return {
    forget,
    /** Counts at once, so that guesses sent side by side can't slip past; `succeeded` takes it back. */
    begin: (kind: AttemptKind, account: string, address: string) => {
      const keys = [
        { key: `${kind} ${account}`, limit: limits.byAccount },
        { key: `${kind} from ${address}`, limit: limits.byAddress },
      ];
      if (keys.some(({ key, limit }) => recent(key).length >= limit)) {
        throw new HttpError(429, 'too_many_attempts', 'Too many attempts. Wait a few minutes and try again.');
      }
      if (times.size > SWEEP_ABOVE) sweep();
      const now = worldTime().getTime();
      for (const { key } of keys) times.set(key, [...recent(key), now]);
      return {
        succeeded: () => {
          forget(kind, account);
          const key = `${kind} from ${address}`;
          times.set(key, recent(key).slice(1));
        },
      };
    },
  };
};
