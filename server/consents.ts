import * as v from 'valibot';
import type { Consent, ConsentType } from '../src/api/consents';
import { area } from './frame/area';

const types = [
  'marketing_emails',
  'data_analytics',
  'health_data_processing',
] as const satisfies ConsentType[];

export const consents = area('/users/me/consents', ({ get, patch, member, db, clock }) => {
  const consent = (type: ConsentType): Consent => {
    const stored = db.consents.find({ memberId: member().id, type });
    return { type, granted: stored?.granted ?? false, updatedAt: stored?.updatedAt };
  };

  get('/', () => ({ items: types.map(consent) }));

  patch('/', { body: v.object({ type: v.picklist(types), granted: v.boolean() }) }, ({ body }) => {
    const memberId = member().id;
    db.transaction(() => {
      db.consents.remove({ memberId, type: body.type });
      db.consents.insert({ memberId, ...body, updatedAt: clock.now().toISOString() });
    });
    return { consent: consent(body.type) };
  });
});
