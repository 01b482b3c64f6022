import { beginSharing } from '../../account/sharing';
import { professionalById } from '../../content/professionalList';
import { healthConsent } from '../../health/healthConsent';
import { endCoachingMeals } from '../../nutrition/plan/mealCoach';
import type { Db } from '../../store/database';
import { endCoaching } from '../../training/plan/planCoach';
import { hasRight } from './rights';

/** Lets a professional see the member's data and manage their plan for exactly as long as a relationship allows it. */
export const keepAccess = (db: Db, memberId: string, professionalId: string) => {
  const hold = { memberId, professionalId };
  const services = db.coachRelationships
    .list(hold)
    .filter((each) => hasRight(each, 'see'))
    .map(({ serviceType }) => serviceType);

  if (!services.length) db.sharing.remove(hold);
  else if (!db.sharing.find(hold)) {
    beginSharing(db, memberId, {
      professionalId,
      professionalFullName: professionalById.get(professionalId)!.fullName,
    });
  }
  // A hold that outlived the coaching would lock the member out of their own plan.
  if (!services.includes('fitness')) endCoaching(db, memberId, professionalId);
  if (!services.includes('nutrition')) endCoachingMeals(db, memberId, professionalId);
};

/** What a professional may know and write about: shared with them, and covered by the consent to the use of health data. */
export const seenBy = (db: Db, memberId: string, professionalId: string) =>
  healthConsent(db, memberId) === 'given' ? db.sharing.find({ memberId, professionalId }) : undefined;
