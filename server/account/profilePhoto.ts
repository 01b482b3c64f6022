import * as v from 'valibot';
import type { ProfilePhoto } from '../../src/api/account/profilePhoto';
import { photoTag } from '../../src/lib/account/photoTag';
import { area } from '../frame/area';
import { jpegDataUri, text } from '../frame/schemas';

export const profilePhoto = area('/users/me/photo', ({ get, put, del, member, db }) => {
  const photo = (): ProfilePhoto | null => {
    const stored = db.profilePhotos.find({ memberId: member().id });
    return stored ? { imageData: stored.imageData } : null;
  };

  /** `known` names the one that the phone has. */
  get('/', { query: v.object({ known: v.optional(text(100)) }) }, ({ query: { known } }) => {
    const current = photo();
    return current && known === photoTag(current) ? { isKnown: true } : { photo: current };
  });

  put('/', { body: v.object({ imageData: jpegDataUri }) }, ({ body, context }) => {
    const memberId = member().id;
    if (photo()?.imageData !== body.imageData) {
      db.transaction(() => {
        db.profilePhotos.remove({ memberId });
        db.profilePhotos.insert({ memberId, ...body });
      });
    }
    // Too large to be kept and given again; the same picture changes nothing.
    return context.json({ photo: photo() });
  });

  del('/', () => {
    db.profilePhotos.remove({ memberId: member().id });
  });
});
