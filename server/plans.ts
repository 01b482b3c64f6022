import { area } from './frame/area';

export const plans = area('/plans', ({ notBuilt }) => {
  notBuilt('GET', '/current');
  notBuilt('GET', '/current/next-workout');
  notBuilt('POST', '/generate');
  notBuilt('POST', '/:planId/retry');
  notBuilt('GET', '/change-proposal');
  notBuilt('POST', '/change-proposals/:proposalId/accept');
  notBuilt('POST', '/change-proposals/:proposalId/decline');
});
