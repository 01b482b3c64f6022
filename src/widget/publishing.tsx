import { tokenSession } from '../api/http/tokens';
import { createSerialQueue } from '../lib/createSerialQueue';
import { clock } from '../platform/clock';
import { homeScreenWidget } from '../platform/homeScreenWidget';
import { snapshotKey, type TodayWidgetSnapshot } from './snapshot';
import {
  deleteTodayWidgetSnapshot,
  readTodayWidgetSnapshot,
  writeTodayWidgetSnapshot,
} from './snapshotStore';
import { TODAY_WIDGET_NAME, TodayWidget } from './TodayWidget';
import { todayWidgetView } from './todayWidgetView';

/** For all that reads or changes the stored snapshot or draws it: the widget ends as the last of them says. */
export const enqueueWidgetWork = createSerialQueue();

export const drawingOf = (snapshot: TodayWidgetSnapshot | null, height: number, note?: string) => (
  <TodayWidget view={todayWidgetView(snapshot, clock.now(), note)} height={height} />
);

const renderTodayWidgets = (snapshot: TodayWidgetSnapshot | null) =>
  homeScreenWidget.redraw(TODAY_WIDGET_NAME, (height) => drawingOf(snapshot, height)).catch(() => {}); // the next event draws it

/** What this run of the app has published last. */
let published: { key: string; updatedAt: string } | null = null;
/** The session whose member is on the way out: a page of theirs may still be open. */
let leftSession: number | null = null;

type Publication = {
  snapshot: TodayWidgetSnapshot;
  /** When its water was fetched, in milliseconds. */
  waterFetchedAt: number;
  /** That in which the page was opened. */
  session: number;
};

/** A touch on the widget may have logged more since, also while the app was closed. */
const withNewerWater = async ({ snapshot, waterFetchedAt }: Publication): Promise<TodayWidgetSnapshot> => {
  const stored = await readTodayWidgetSnapshot();
  const isNewer =
    stored?.date === snapshot.date &&
    stored.updatedAt !== published?.updatedAt &&
    Date.parse(stored.updatedAt) > waterFetchedAt;
  if (!isNewer) return snapshot;
  // With the touch's own time: the next publication may come before the water is fetched anew.
  const { updatedAt, water } = stored;
  return { ...snapshot, updatedAt, water: { ...snapshot.water, glasses: water.glasses } };
};

export const publishTodayWidget = (publication: Publication) =>
  enqueueWidgetWork(async () => {
    const { snapshot, session } = publication;
    const key = snapshotKey(snapshot);
    if (session !== tokenSession() || session === leftSession || key === published?.key) return;
    const next = await withNewerWater(publication);
    published = { key, updatedAt: snapshot.updatedAt };
    await writeTodayWidgetSnapshot(next);
    await renderTodayWidgets(next);
  });

/** Nothing of a member stays on the home screen who leaves. */
export const clearTodayWidget = () => {
  leftSession = tokenSession();
  return enqueueWidgetWork(async () => {
    published = null;
    await deleteTodayWidgetSnapshot();
    await renderTodayWidgets(null);
  });
};
