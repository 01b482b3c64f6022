import type { TapeField } from '../../src/api/progress/measurements';
import type { Event } from './habits';
import type { Life } from './life';

/** Centimetres by tape, every second week from the day after joining. Null where a part was left out. */
export type TapeValues = { [Field in TapeField]?: (number | null)[] };

const EVERY_DAYS = 14;
const MEASURES_AT = 6.7;

export const measureByTape = ({ person, phone }: Life, daysAgo: number): Event[] => {
  const time = (person.joinedDaysAgo - daysAgo - 1) / EVERY_DAYS;
  const values = Object.entries(person.tape ?? {}).flatMap(([field, lengths]) => {
    const length = lengths[time];
    return length == null ? [] : [[field, length] as const];
  });
  if (!values.length) return [];
  return [{ hour: MEASURES_AT, act: () => phone.ask('POST', '/measurements', Object.fromEntries(values)) }];
};
