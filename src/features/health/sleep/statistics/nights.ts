import type { RecoveryTrendItem } from '../../../../api/health/recovery';
import { meanOf } from '../../../../lib/meanOf';

/** In minutes. */
export type SleepStages = { awake: number; light: number; deep: number; rem: number };

/** Whole percent of the time asleep; each is rounded by itself, so they needn't add up to 100. */
export type StageShares = Record<'light' | 'deep' | 'rem', number>;

export type SleepNeedSummary = { nights: number; avgHours: number; metNights: number; debtMin: number };

const ONE_MINUTE = 1 / 60;

/** Who slept a minute less than they need has slept enough. */
export const meetsNeed = (hours: number, needHours: number) => hours >= needHours - ONE_MINUTE;

export const withSleep = (items: RecoveryTrendItem[]) =>
  items.filter((item): item is RecoveryTrendItem & { sleepHours: number } => item.sleepHours != null);

/** The records come oldest first. */
export const lastNight = (items: RecoveryTrendItem[]) => withSleep(items).at(-1) ?? null;

export const stagesOf = ({
  sleepAwakeMin,
  sleepLightMin,
  sleepDeepMin,
  sleepRemMin,
}: RecoveryTrendItem): SleepStages | null => {
  if (sleepLightMin == null && sleepDeepMin == null && sleepRemMin == null) return null;
  return {
    awake: sleepAwakeMin ?? 0,
    light: sleepLightMin ?? 0,
    deep: sleepDeepMin ?? 0,
    rem: sleepRemMin ?? 0,
  };
};

export const averageStages = (items: RecoveryTrendItem[]): (SleepStages & { nights: number }) | null => {
  const staged = items.map(stagesOf).filter((stages) => stages !== null);
  if (!staged.length) return null;
  const mean = (stage: keyof SleepStages) => Math.round(meanOf(staged.map((stages) => stages[stage])));
  return {
    awake: mean('awake'),
    light: mean('light'),
    deep: mean('deep'),
    rem: mean('rem'),
    nights: staged.length,
  };
};

export const stageShares = ({ light, deep, rem }: SleepStages): StageShares | null => {
  const asleep = light + deep + rem;
  if (asleep <= 0) return null;
  const share = (minutes: number) => Math.round((minutes / asleep) * 100);
  return { light: share(light), deep: share(deep), rem: share(rem) };
};

/** Time asleep as whole percent of the time in bed. */
export const efficiencyPct = ({ sleepHours, sleepInBedMin, sleepAwakeMin }: RecoveryTrendItem) => {
  if (sleepHours == null || !sleepInBedMin) return null;
  const asleep = sleepHours * 60;
  // Without stages, some devices report the whole time in bed as sleep, and nobody sleeps all of it.
  if (sleepAwakeMin == null && asleep >= sleepInBedMin - 1) return null;
  return Math.min(100, Math.max(0, Math.round((asleep / sleepInBedMin) * 100)));
};

export const sleepVsNeed = (items: RecoveryTrendItem[], needHours: number): SleepNeedSummary | null => {
  const hours = withSleep(items).map(({ sleepHours }) => sleepHours);
  if (!hours.length) return null;
  const missing = hours.reduce((sum, slept) => sum + Math.max(0, needHours - slept) * 60, 0);
  return {
    nights: hours.length,
    avgHours: meanOf(hours),
    metNights: hours.filter((slept) => meetsNeed(slept, needHours)).length,
    debtMin: Math.round(missing),
  };
};
