import { keyValueStore } from '../../../platform/keyValueStore';

const PREFIX = 'vantorel.programInsight.';

/** One for each week of a programme. */
export const insightKey = (programId: string, weekNumber: number) => `${PREFIX}${programId}.${weekNumber}`;

export const wasAccepted = async (key: string) => (await keyValueStore.get(key)) === '1';

export const noteAccepted = (key: string) => keyValueStore.set(key, '1');

/** The next member on this phone may follow the same programme and has read nothing yet. */
export const forgetAcceptedInsights = async () => {
  const keys = (await keyValueStore.keys()).filter((key) => key.startsWith(PREFIX));
  if (keys.length) await keyValueStore.remove(...keys);
};
