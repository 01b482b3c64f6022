import type { ReferralSummary } from '../../src/api/help/referrals';
import { area } from '../frame/area';

export const referrals = area('/referrals', ({ get, member, db }) => {
  get('/me', () => {
    const { id, referralCode } = member();
    return {
      code: referralCode,
      referredSignups: db.members.referredBy(id)?.count ?? 0,
    } satisfies ReferralSummary;
  });
});
