import { useState } from 'react';
import { EXCLUSIVE_CONDITIONS } from '../../../lib/account/assessmentOptions';
import { mergeListChanges } from '../../../lib/mergeListChanges';

/** "None" is over once there is something to name. */
const withoutNone = <Value>(list: Value[]) => {
  const named = list.filter((value) => !EXCLUSIVE_CONDITIONS.includes(String(value)));
  return named.length ? named : list;
};

/**
 * What the member has changed in a form that `shown` fills and that follows the account. Of a list it is what they have put in or
 * taken out: `changesTo` gives the lists that come of it with those that the account holds by now.
 */
export const useOwnChanges = <Answers extends object>(shown: Answers) => {
  const [{ before, own }, setChanges] = useState<{ before: Answers; own: Partial<Answers> }>({
    before: shown,
    own: {},
  });

  const fields = Object.keys(own) as (keyof Answers)[];
  const changesTo = (now: Answers): Partial<Answers> => {
    const changes = { ...own };
    for (const field of fields) {
      const [list, listBefore, listNow] = [own[field], before[field], now[field]];
      if (!Array.isArray(list)) continue;
      const merged = mergeListChanges<unknown>(asList(listNow), asList(listBefore), list);
      changes[field] = withoutNone(merged) as Answers[keyof Answers];
    }
    return changes;
  };
  const change = (next: Partial<Answers>) =>
    setChanges({ before: shown, own: { ...changesTo(shown), ...next } });
  /** Not by what was chosen and taken back. */
  const isChanged = fields.some((field) => JSON.stringify(own[field]) !== JSON.stringify(before[field]));
  return { changesTo, change, isChanged };
};

const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);
