import type { CoachingRelationship } from '../../src/api/coaching/relationships';
import type { Db } from '../store/database';

/**
 * Where the member and their coach stand. Professionals have no records of their own yet: whoever manages the plan is
 * the active coach.
 */
export const coachingOf = (db: Db, memberId: string): CoachingRelationship[] => {
  const planCoach = db.planCoaches.find({ memberId });
  const { fullName, status } = db.coachingStates.find({ memberId }) ?? {
    fullName: planCoach?.fullName,
    status: 'active' as const,
  };
  if (!fullName) return [];
  return [
    {
      relationshipId: 'plan-coach',
      professionalId: 'plan-coach',
      professionalFullName: fullName,
      serviceType: 'fitness',
      status,
      stuck: false,
      createdAt: db.members.find({ id: memberId })!.createdAt,
      feeMissing: false,
    },
  ];
};

export const hasActiveCoach = (db: Db, memberId: string) =>
  coachingOf(db, memberId).some(({ status }) => status === 'active');
