import { createHash } from 'node:crypto';
import { createEventLoopYield } from '../../frame/eventLoopYield';
import type { Db } from '../../store/database';
import { packList, packPart } from '../../store/packedParts';
import { toSession } from './toSession';

/** The place of the workout packed last, and what no other history has. */
const tagOf = ({ lastPlace, checksums }: { lastPlace: number; checksums: string }) =>
  `W/"${lastPlace}.${createHash('sha256').update(checksums).digest('base64url')}"`;
const placeIn = (tag = '') => Number(/^W\/"(\d+)\./.exec(tag)?.[1] ?? 0);

/**
 * All workouts of a member with their sets, newest first, as a gzip file of JSON. The app asks for them on many pages, and
 * years of them are ten megabytes that take a second to put together and pack. So each workout is packed by itself and
 * kept in `packed_sessions`, until a trigger there takes it out because something in it has changed. What is asked for
 * next packs that one workout and joins it to the others.
 *
 * The tag names what is in the file. The app keeps it with its saved answer (`src/api/cache/answerTags.ts`) and sends it
 * along: if it still holds there is no file, and nothing is read but checksums. Where the app can do with changes, it gets
 * only the workouts that were packed since, and by `total` it sees whether others are gone.
 */
export const packedHistory = async (db: Db, memberId: string, knownTag?: string, onlyChanges = false) => {
  const yieldToOthers = createEventLoopYield();
  const nextUnpacked = () => db.workoutSessions.unpacked(memberId);
  for (let sessions = nextUnpacked(); sessions.length; sessions = nextUnpacked()) {
    db.transaction(() => {
      for (const session of sessions) {
        const part = packPart(JSON.stringify(toSession(session)));
        db.packedSessions.insert({ memberId, sessionId: session.id, ...part });
      }
    });
    await yieldToOthers();
  }
  // All are packed now. Whatever waited from here on could find one missing.
  const state = db.packedSessions.state(memberId)!;
  const tag = tagOf(state);
  if (tag === knownTag) return { tag, file: null };
  const from = onlyChanges ? placeIn(knownTag) : 0;
  const end = from ? `],"total":${state.total}}` : ']}';
  return { tag, file: await packList('{"items":[', db.packedSessions.after(memberId, from), end) };
};
