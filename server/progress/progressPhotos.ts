import { createHash } from 'node:crypto';
import * as v from 'valibot';
import type { ProgressPhoto } from '../../src/api/progress/progressPhotos';
import { photosTag } from '../../src/lib/progress/photosTag';
import { area } from '../frame/area';
import { notFound } from '../frame/failures';
import { jpegDataUri } from '../frame/schemas';

const MAX_BYTES = 1_000_000;

const idOf = (imageData: string) => createHash('sha256').update(imageData).digest('hex').slice(0, 32);

export const progressPhotos = area('/progress-photos', ({ get, post, del, member, db, clock }) => {
  get('/', ({ context }) => {
    const memberId = member().id;
    const tag = photosTag(db.progressPhotos.ids(memberId));
    if (context.req.header('if-none-match') === tag) return context.body(null, 304);
    return { items: db.progressPhotos.newestFirst(memberId) satisfies ProgressPhoto[] };
  });

  /** The answer leaves out the picture, which whoever sent it has. */
  post('/', { body: v.object({ imageData: jpegDataUri(MAX_BYTES) }) }, ({ body: { imageData } }) => {
    const own = { memberId: member().id, id: idOf(imageData) };
    const known = db.progressPhotos.find(own);
    const takenAt = known?.takenAt ?? clock.now().toISOString();
    if (!known) db.progressPhotos.insert({ ...own, takenAt, imageData });
    return { id: own.id, takenAt };
  });

  del('/:photoId', ({ params }) => {
    const removed = db.progressPhotos.remove({ memberId: member().id, id: params.photoId });
    if (!removed) throw notFound("We couldn't find that photo.");
  });
});
