import * as v from 'valibot';
import type { ProfilePhoto } from '../../src/api/account/profilePhoto';
import { area } from '../frame/area';
import { jpegDataUri } from '../frame/schemas';

const MAX_BYTES = 1_000_000;

export const profilePhoto = area('/users/me/photo', ({ get, put, del, member, db }) => {
  const photo = (): ProfilePhoto | null => {
    const stored = db.profilePhotos.find({ memberId: member().id });
    return stored ? { imageData: stored.imageData } : null;
  };

  get('/', () => ({ photo: photo() }));

  put('/', { body: v.object({ imageData: jpegDataUri(MAX_BYTES) }) }, ({ body }) => {
    const memberId = member().id;
    db.transaction(() => {
      db.profilePhotos.remove({ memberId });
      db.profilePhotos.insert({ memberId, ...body });
    });
    return { photo: photo() };
  });

  del('/', () => {
    db.profilePhotos.remove({ memberId: member().id });
  });
});
