import { area } from './frame/area';

export const onboarding = area('/users/me/onboarding', ({ put, notBuilt, member, db, clock }) => {
  notBuilt('GET', '/');
  put('/', () => {
    // The answers are kept as soon as there are plans to be made of them.
    db.members.update({ id: member().id }, { onboardingCompletedAt: clock.now().toISOString() });
    return { onboardingProfile: null };
  });
  notBuilt('PATCH', '/');
  notBuilt('PUT', '/health');
});
