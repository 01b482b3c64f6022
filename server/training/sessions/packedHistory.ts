import { joinParts, packPart } from '../../frame/packedParts';
import type { Db } from '../../store/database';
import type { ListedSession } from '../../store/workouts';
import { toSession } from './toSession';

/** Some 15 ms of work. A history of years that nobody has packed yet mustn't hold up everybody else. */
const MOST_PACKED_AT_ONCE = 200;

/**
 * All sessions of a member with their sets, newest first, as a gzip file of JSON. The app asks for them on many pages,
 * and years of them, taken apart, written again and packed, would take a tenth of a second each time.
 */
export const packedHistory = (db: Db, memberId: string) => {
  let isPacked = true;
  const newlyPacked: Parameters<Db['packedSets']['insert']>[0][] = [];
  const setsOf = (session: ListedSession) => {
    if (session.packed) return session;
    const { id: sessionId, status, totalSets, totalVolumeKg, setLogs } = session;
    // Those of a running workout change before they are asked for again.
    if (status === 'in_progress') return setLogs;
    if (newlyPacked.length === MOST_PACKED_AT_ONCE) {
      isPacked = false;
      return setLogs;
    }
    const part = packPart(setLogs);
    newlyPacked.push({ memberId, sessionId, totalSets, totalVolumeKg, ...part });
    return part;
  };

  const sessions = db.workoutSessions.newestFirst(memberId);
  const parts = sessions.flatMap((session, index) => {
    const fields = JSON.stringify(toSession(session)).slice(0, -1);
    return [Buffer.from(`${index ? '},' : ''}${fields},"setLogs":`), setsOf(session)];
  });
  if (newlyPacked.length) {
    db.transaction(() => {
      for (const row of newlyPacked) db.packedSets.insert(row);
    });
  }
  const end = Buffer.from(parts.length ? '}]}' : ']}');
  return {
    history: joinParts([Buffer.from('{"items":['), ...parts, end]),
    /** Else the next one will be shorter. */
    isPacked,
  };
};
