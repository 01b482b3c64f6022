import type { ProfessionalProfile } from '../../../../api/coaching/professionals';

export type OpenDay = ProfessionalProfile['openTimes'][number];

export const countFree = (days: readonly OpenDay[]) => days.reduce((sum, { times }) => sum + times.length, 0);

/** Opens at the first day that has a time left. */
export const firstChosen = (days: readonly OpenDay[]) =>
  (days.find(({ times }) => times.length) ?? days[0])?.date ?? null;

/** The day as the phone sees its times: India's morning may still be the evening before. */
export const momentOf = ({ date, times }: OpenDay) => times[0] ?? `${date}T12:00:00Z`;
