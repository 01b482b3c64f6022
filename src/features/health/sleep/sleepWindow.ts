import { nightInWords } from './nightLabel';

/** How many days the sleep page looks back. */
export type SleepWindow = '7' | '30';

/** Below a night's bar: thirty labels would run into each other. */
export const axisLabel = (date: string, position: number, window: SleepWindow) => {
  if (window === '7') return nightInWords(date, { weekday: 'short' }).slice(0, 2);
  return position % 5 === 0 ? String(Number(date.slice(8))) : '';
};
