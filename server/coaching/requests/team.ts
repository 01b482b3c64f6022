import type { CoachTeam } from '../../../src/api/coaching/relationships';
import { offeringById, professionalById } from '../../content/professionalList';
import type { Services } from '../../frame/services';
import type { Member } from '../../store/accounts';
import type { StoredRelationship } from '../../store/coaching';
import { servicesOf } from '../finding/offerings';
import { candidatesFor } from './matching';
import { hasRight } from './rights';

const MOST_RECOMMENDED = 3;

/** Who has accepted the member and is still theirs, and who could take the services that nobody has yet. */
export const teamOf = (
  { db, clock }: Pick<Services, 'db' | 'clock'>,
  { id: memberId }: Member,
): CoachTeam => {
  const now = clock.now().toISOString();
  const bookings = db.coachBookings.list({ memberId, status: 'confirmed' });
  const sessionsOf = ({ professionalId, serviceType }: StoredRelationship) =>
    bookings
      .filter(({ offeringId }) => {
        const offering = offeringById.get(offeringId);
        return (
          offering?.professional.id === professionalId &&
          servicesOf(offering.serviceType).includes(serviceType)
        );
      })
      .map(({ scheduledAt }) => scheduledAt)
      .sort();

  // Also whoever is paid for while the session has no time yet.
  const current = db.coachRelationships
    .list({ memberId })
    .filter((each) => hasRight(each, 'write') && each.status !== 'changing');
  const open = (['fitness', 'nutrition'] as const).filter(
    (service) => !current.some(({ serviceType }) => serviceType === service),
  );
  const recommended = open.flatMap((serviceType) => candidatesFor(db, { memberId, serviceType }));
  return {
    team: current.flatMap((relationship) => {
      const { id, professionalId, serviceType } = relationship;
      const professional = professionalById.get(professionalId);
      if (!professional) return [];
      const sessions = sessionsOf(relationship);
      return {
        relationshipId: id,
        professionalId,
        professionalFullName: professional.fullName,
        serviceType,
        lastSessionAt: sessions.findLast((at) => at <= now) ?? null,
        nextSessionAt: sessions.find((at) => at > now) ?? null,
      };
    }),
    recommended: [...new Set(recommended)]
      .slice(0, MOST_RECOMMENDED)
      .map(({ id, fullName, yearsExperience }) => ({ id, fullName, yearsExperience })),
  };
};
