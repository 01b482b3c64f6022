import { createHash } from 'node:crypto';
import { setImmediate } from 'node:timers/promises';
import * as v from 'valibot';
import type { ProgressPhoto } from '../../src/api/progress/progressPhotos';
import { createSerialQueue } from '../../src/lib/createSerialQueue';
import { photosTag } from '../../src/lib/progress/photosTag';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { jpegDataUri } from '../frame/schemas';
import type { Db } from '../store/database';

const idOf = (imageData: string) => createHash('sha256').update(imageData).digest('hex').slice(0, 32);

const unknownPhoto = () => notFound("We couldn't find that photo.");

/** One piece of all lists at a time: a member may ask for many at once. */
const queue = createSerialQueue();

/** The list of photos in pieces, each read when the one before is on its way: the pictures of years would fill the memory. */
const listInPieces = (db: Db, memberId: string, ids: string[]) => {
  const pieces = (function* () {
    let before = '{"items":[';
    for (const id of ids) {
      const photo = db.progressPhotos.find({ memberId, id });
      // Deleted meanwhile.
      if (!photo) continue;
      const { imageData, takenAt } = photo;
      yield before + JSON.stringify({ id, imageData, takenAt } satisfies ProgressPhoto);
      before = ',';
    }
    yield before === ',' ? ']}' : `${before}]}`;
  })();
  return new ReadableStream<Uint8Array>({
    pull: async (controller) => {
      // Others are answered in between.
      await queue(() => setImmediate());
      const { value, done } = pieces.next();
      if (done) controller.close();
      else controller.enqueue(Buffer.from(value));
    },
  });
};

export const progressPhotos = area('/progress-photos', ({ get, post, del, member, db, clock }) => {
  const asked = v.object({ without: v.optional(v.literal('pictures')) });
  get('/', { query: asked }, ({ context, query: { without } }) => {
    const memberId = member().id;
    const photos = db.progressPhotos.newestFirst(memberId);
    if (context.req.header('if-none-match') === photosTag(photos)) return context.body(null, 304);
    if (without) return { items: photos };
    const list = listInPieces(
      db,
      memberId,
      photos.map(({ id }) => id),
    );
    return new Response(list, { headers: { 'Content-Type': 'application/json' } });
  });

  get('/:photoId', ({ params: { photoId } }): ProgressPhoto => {
    const found = db.progressPhotos.find({ memberId: member().id, id: photoId });
    if (!found) throw unknownPhoto();
    const { memberId, ...photo } = found;
    return photo;
  });

  /** The answer leaves out the picture, which whoever sent it has. */
  post('/', { body: v.object({ imageData: jpegDataUri }) }, ({ body: { imageData } }) => {
    const own = { memberId: member().id, id: idOf(imageData) };
    const known = db.progressPhotos.find(own);
    const takenAt = known?.takenAt ?? clock.now().toISOString();
    if (!known) db.progressPhotos.insert({ ...own, takenAt, imageData });
    return { id: own.id, takenAt };
  });

  del('/:photoId', ({ params }) => {
    const removed = db.progressPhotos.remove({ memberId: member().id, id: params.photoId });
    if (!removed) throw unknownPhoto();
  });
});
