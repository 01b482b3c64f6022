import { randomUUID } from 'node:crypto';
import type { DataExport } from '../src/api/dataExports';
import { memberArchive } from './exports/memberArchive';
import { area } from './frame/area';
import { minutesAfter } from './frame/clock';
import { Failure, notFound } from './frame/failures';

const LIFE_MINUTES = 7 * 24 * 60;

export const dataExports = area('/users/me/exports', ({ get, post, member, today, db, clock }) => {
  const latest = () => {
    const now = clock.now().toISOString();
    db.dataExports.dropExpired(clock.worldTime().toISOString());
    const found = db.dataExports.find({ memberId: member().id });
    if (!found) return undefined;
    const { memberId, archive, ...shown } = found;
    const status = archive && shown.expiresAt > now ? 'ready' : 'expired';
    return { archive, shown: { ...shown, status } satisfies DataExport };
  };

  get('/latest', () => ({ export: latest()?.shown ?? null }));

  post('/', () => {
    const now = clock.now();
    const { archive, groups } = memberArchive(db, member(), now, today(member()));
    const made = {
      id: randomUUID(),
      createdAt: now.toISOString(),
      expiresAt: minutesAfter(now, LIFE_MINUTES).toISOString(),
      zipSize: archive.length,
      groups,
    };
    db.transaction(() => {
      db.dataExports.remove({ memberId: member().id });
      db.dataExports.insert({ memberId: member().id, ...made, archive });
    });
    return { ...made, status: 'ready' } satisfies DataExport;
  });

  get('/:exportId/download', ({ params }) => {
    const found = latest();
    if (found?.shown.id !== params.exportId) throw notFound();
    if (!found.archive || found.shown.status === 'expired') {
      throw new Failure(410, 'export_expired', 'This export has expired. Request a new one.');
    }
    return new Response(found.archive, { headers: { 'Content-Type': 'application/zip' } });
  });
});
