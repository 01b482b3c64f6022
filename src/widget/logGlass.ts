import { queryClient } from '../api/cache/queryClient';
import { isRefusal } from '../api/http/errors';
import { tokenSession } from '../api/http/tokens';
import { fetchTodayWaterLogs, logWater, WATER_LOGS_KEY, type WaterLog } from '../api/nutrition/waterLogs';
import { localDateString } from '../lib/dates/localDate';
import { clock } from '../platform/clock';
import { enqueueWidgetWork } from './publishing';
import type { TodayWidgetSnapshot } from './snapshot';
import { readTodayWidgetSnapshot, writeTodayWidgetSnapshot } from './snapshotStore';
import { WIDGET_WATER_GLASSES } from './todayWidgetView';

/** The system ends the task after half a minute, and it may take two requests. */
const TIMEOUT = { timeout: 10_000 };

/** By how much the server's clock may be behind the phone's. */
const CLOCKS_DIFFER_MS = 60_000;

const NOT_LOGGED = "Couldn't log · open Quvera";

const isOfToday = (snapshot: TodayWidgetSnapshot | null) => snapshot?.date === localDateString(clock.now());

const waterToday = async () => {
  try {
    return await fetchTodayWaterLogs(TIMEOUT);
  } catch {
    return undefined;
  }
};

const glassesOf = (logs: readonly WaterLog[]) => logs.reduce((sum, { glasses }) => sum + glasses, 0);

/** Gives today's glasses after one more, or null where it wasn't logged. */
const logOne = async (before: number): Promise<number | null> => {
  const touchedAt = clock.now().getTime();
  try {
    await logWater({ glasses: WIDGET_WATER_GLASSES }, TIMEOUT);
  } catch (failure) {
    if (isRefusal(failure)) return null;
    // Only the answer may be lost: told that it has failed, the member would log the glass again.
    const logs = (await waterToday()) ?? [];
    const isNew = ({ loggedAt }: WaterLog) => Date.parse(loggedAt) > touchedAt - CLOCKS_DIFFER_MS;
    // Others may have come from another phone before the touch.
    return logs.some(isNew) && glassesOf(logs) > before ? glassesOf(logs) : null;
  } finally {
    void queryClient.invalidateQueries({ queryKey: WATER_LOGS_KEY });
  }
  const logs = await waterToday();
  return logs ? glassesOf(logs) : before + WIDGET_WATER_GLASSES;
};

type Draw = (snapshot: TodayWidgetSnapshot | null, note?: string) => void;

/** For a touch on the widget's water button, with or without an open app. */
export const logGlass = async (draw: Draw): Promise<void> => {
  const session = tokenSession();
  const touched = await enqueueWidgetWork(async () => {
    const stored = await readTodayWidgetSnapshot();
    if (stored && isOfToday(stored)) return stored;
    draw(stored);
    return null;
  });
  if (!touched) return;
  const glasses = await logOne(touched.water.glasses);
  await enqueueWidgetWork(async () => {
    // Meanwhile the app may have published a newer day, or another member may have come.
    const stored = await readTodayWidgetSnapshot();
    if (session !== tokenSession()) return;
    if (!stored || !isOfToday(stored)) return draw(stored);
    if (glasses === null) return draw(stored, NOT_LOGGED);
    // Of two touches the first may be answered last, and no glass can be taken back.
    const water = { ...stored.water, glasses: Math.max(stored.water.glasses, glasses) };
    const next = { ...stored, updatedAt: clock.now().toISOString(), water };
    await writeTodayWidgetSnapshot(next);
    draw(next);
  });
};
