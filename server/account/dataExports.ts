import { randomUUID } from 'node:crypto';
import type { DataExport } from '../../src/api/account/dataExports';
import { area } from '../frame/area';
import { addMinutes } from '../frame/clock';
import { HttpError, notFound } from '../frame/httpErrors';
import { writeMemberArchive } from './exports/memberArchive';
import { storedArchives } from './exports/storedArchives';

const LIFE_MINUTES = 7 * 24 * 60;

export const dataExports = area('/users/me/exports', (services) => {
  const { get, post, member, today, db, clock } = services;
  const archives = storedArchives(db);

  const latest = async (): Promise<DataExport | null> => {
    await archives.removeExpired(clock.worldTime().toISOString());
    const found = db.dataExports.find({ memberId: member().id });
    if (!found) return null;
    const { memberId, ...shown } = found;
    return { ...shown, status: shown.expiresAt > clock.now().toISOString() ? 'ready' : 'expired' };
  };

  get('/latest', async () => ({ export: await latest() }));

  const prepare = async (): Promise<DataExport> => {
    const [{ id: memberId }, now, id] = [member(), clock.now(), randomUUID()];
    const archive = archives.begin(memberId, id);
    try {
      const groups = await writeMemberArchive(services, member(), now, today(member()), archive.write);
      const made = {
        id,
        createdAt: now.toISOString(),
        expiresAt: addMinutes(now, LIFE_MINUTES).toISOString(),
        zipSize: archive.end(),
        groups,
      };
      db.transaction(() => {
        db.dataExports.remove({ memberId });
        db.dataExports.insert({ memberId, ...made });
      });
      await archives.removeUnnamedOf(memberId);
      return { ...made, status: 'ready' };
    } catch (failure) {
      await archives.removeUnnamedOf(memberId);
      // Who deleted their account meanwhile has nothing left to download.
      throw db.members.find({ id: memberId }) ? failure : notFound();
    }
  };

  /** By member: whoever asks again while theirs is being made gets the same one. */
  const preparing = new Map<string, Promise<DataExport>>();
  post('/', () => {
    const { id } = member();
    const made = preparing.get(id) ?? prepare().finally(() => preparing.delete(id));
    preparing.set(id, made);
    return made;
  });

  get('/:exportId/download', async ({ params }) => {
    const found = await latest();
    if (found?.id !== params.exportId) throw notFound();
    if (found.status === 'expired') {
      throw new HttpError(410, 'export_expired', 'This export has expired. Request a new one.');
    }
    return new Response(archives.read(member().id, found.id, found.zipSize), {
      headers: { 'Content-Type': 'application/zip', 'Content-Length': String(found.zipSize) },
    });
  });
});
