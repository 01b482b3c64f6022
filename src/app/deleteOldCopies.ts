import { DAY_MS } from '../lib/dates/calendarDates';
import { runAfterDelay } from '../lib/runAfterDelay';
import { clock } from '../platform/clock';
import { files } from '../platform/files';

/** The app has opened by then. */
const AFTER_START_MS = 5000;

/**
 * Each photographed meal leaves a picture as large as the camera takes it, and most members never sign out. What is younger may
 * still be in use, also where Android has ended the app under the camera.
 */
export const deleteOldCopies = async () =>
  runAfterDelay(() => {
    files.deleteCopiesBefore(clock.now().getTime() - DAY_MS).catch(() => {});
  }, AFTER_START_MS);
