import * as v from 'valibot';
import type { Consent, ConsentType } from '../../src/api/account/consents';
import { area } from '../frame/area';
import { oneOf } from '../frame/schemas';
import type { Services } from '../frame/services';

const type = oneOf<ConsentType>()(['marketing_emails', 'data_analytics', 'health_data_processing']);

export const setConsent = (
  { db, clock }: Pick<Services, 'db' | 'clock'>,
  memberId: string,
  type: ConsentType,
  granted: boolean,
) =>
  db.transaction(() => {
    db.consents.remove({ memberId, type });
    db.consents.insert({ memberId, type, granted, updatedAt: clock.now().toISOString() });
  });

export const consents = area('/users/me/consents', (services) => {
  const { get, patch, member, db } = services;

  const consent = (type: ConsentType): Consent => {
    const stored = db.consents.find({ memberId: member().id, type });
    return { type, granted: stored?.granted ?? false, updatedAt: stored?.updatedAt };
  };

  get('/', () => ({ items: type.options.map(consent) }));

  patch('/', { body: v.object({ type, granted: v.boolean() }) }, ({ body }) => {
    setConsent(services, member().id, body.type, body.granted);
    return { consent: consent(body.type) };
  });
});
