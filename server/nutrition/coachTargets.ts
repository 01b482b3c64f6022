import { noticeLinks } from '../coaching/notices';
import { fullNameOf } from '../content/professionalList';
import { notify } from '../frame/notify';
import type { Services } from '../frame/services';
import type { CoachTargets } from '../store/nutrition';

/** A coach's figures stand in place of those that are worked out, until the coach gives others. */
export const setCoachTargets = (services: Services, targets: CoachTargets) => {
  const { memberId, professionalId, note } = targets;
  const { coachTargets } = services.db;
  services.db.transaction(() => {
    coachTargets.remove({ memberId });
    coachTargets.insert(targets);
    notify(services, memberId, {
      kind: 'coach',
      title: `${fullNameOf(professionalId)} set your daily targets`,
      body: note ?? 'See what your day has room for now.',
      deepLink: noticeLinks.mealTargets,
    });
  });
};
