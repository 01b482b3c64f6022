import * as v from 'valibot';
import type { ProfessionalSharing, SharingFlags } from '../../src/api/account/sharing';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import type { BodyOf } from '../frame/schemas';
import type { Db } from '../store/database';

const changes = v.partial(
  v.object({
    steps: v.boolean(),
    foodLogs: v.boolean(),
    sleepRecovery: v.boolean(),
    workouts: v.boolean(),
    bodyProgress: v.boolean(),
  }),
) satisfies BodyOf<Partial<SharingFlags>>;

type Professional = Pick<ProfessionalSharing, 'professionalId' | 'professionalFullName'>;

/** When a professional starts to work with the member they see everything, until the member says otherwise. */
export const beginSharing = (db: Db, memberId: string, professional: Professional) =>
  db.sharing.insert({
    memberId,
    ...professional,
    steps: true,
    foodLogs: true,
    sleepRecovery: true,
    workouts: true,
    bodyProgress: true,
  });

export const sharing = area('/coaching', ({ get, patch, member, db }) => {
  get('/sharing', () => ({
    items: db.sharing
      .list({ memberId: member().id })
      .map(({ memberId, ...shown }): ProfessionalSharing => shown),
  }));

  patch('/professionals/:professionalId/sharing', { body: changes }, ({ params, body }) => {
    const own = { memberId: member().id, professionalId: params.professionalId };
    db.sharing.update(own, body);
    const stored = db.sharing.find(own);
    if (!stored) throw notFound("This professional doesn't work with you now.");
    const { memberId, ...shown } = stored;
    return shown satisfies ProfessionalSharing;
  });
});
