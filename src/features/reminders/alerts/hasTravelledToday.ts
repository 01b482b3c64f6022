import { localDateString } from '../../../lib/dates/localDate';
import { clock } from '../../../platform/clock';
import { keyValueStore } from '../../../platform/keyValueStore';

/** Where the phone's clock stood when this was last asked, and on which day it had come there from elsewhere. */
const KEY = 'quvera.alerts.clock';

/** Whether the phone's clock has changed its offset today. Until the app learns of it, alerts ring by the old one. */
export const hasTravelledToday = async (): Promise<boolean> => {
  const [offset, today] = [String(clock.offsetMinutes()), localDateString()];
  const [knownOffset, since] = (await keyValueStore.get(KEY))?.split(' ') ?? [];
  if (knownOffset === offset) return since === today;
  await keyValueStore.set(KEY, knownOffset === undefined ? offset : `${offset} ${today}`);
  return knownOffset !== undefined;
};
