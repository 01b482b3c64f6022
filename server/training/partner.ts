import * as v from 'valibot';
import type { PartnerLink } from '../../src/api/training/partner';
import { gymByCode } from '../content/gyms';
import { area } from '../frame/area';
import { HttpError } from '../frame/httpErrors';
import { text } from '../frame/schemas';

const body = v.object({
  code: v.pipe(text(100), v.trim(), v.toUpperCase()),
  replace: v.optional(v.boolean(), false),
});

export const partner = area('/users/me', ({ get, post, del, member, db, clock }) => {
  const linked = (): { partner: PartnerLink | null } => {
    const link = db.partnerLinks.find({ memberId: member().id });
    const found = gymByCode.get(link?.code ?? '');
    if (!link || !found) return { partner: null };
    const { gym, branch, offer } = found;
    const own = gym.branches[branch]!;
    return {
      partner: {
        code: link.code,
        active: gym.isPartner,
        linkedAt: link.linkedAt,
        offer,
        gym: {
          name: gym.name,
          locations: [own, ...gym.branches.filter((name) => name !== own)].map((name) => ({ name })),
        },
      },
    };
  };

  get('/partner', linked);

  post('/partner-code', { body }, ({ body: { code, replace } }) => {
    const memberId = member().id;
    const present = db.partnerLinks.find({ memberId });
    // The answer to the first request may have been lost.
    if (present?.code === code) return linked();
    const found = gymByCode.get(code);
    if (!found) {
      throw new HttpError(404, 'partner_code_not_found', "This code doesn't match any partner.");
    }
    if (found.isExpired) throw new HttpError(410, 'partner_code_expired', 'This code is no longer active.');
    if (present && !replace) {
      const message = 'Your account is already linked to a partner code.';
      throw new HttpError(409, 'partner_code_already_linked', message);
    }
    db.transaction(() => {
      db.partnerLinks.remove({ memberId });
      db.partnerLinks.insert({ memberId, code, linkedAt: clock.now().toISOString() });
    });
    return linked();
  });

  del('/partner-code', () => {
    db.partnerLinks.remove({ memberId: member().id });
  });
});
