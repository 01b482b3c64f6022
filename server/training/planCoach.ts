import { randomUUID } from 'node:crypto';
import type { CoachManaged } from '../../src/api/plans';
import { programById } from '../content/programCatalogue';
import { Failure } from '../frame/failures';
import type { Services } from '../frame/services';
import { notify } from '../notify';
import type { Db } from '../store/database';

/** The fields that every record of a plan carries. */
export const coachOfPlan = (db: Db, memberId: string): CoachManaged => {
  const coach = db.planCoaches.find({ memberId });
  return { managedByCoach: coach !== undefined, coach: coach ? { fullName: coach.fullName } : null };
};

/** Before any change of the plan that the member makes without their coach. */
export const refuseIfCoached = (db: Db, memberId: string) => {
  const coach = db.planCoaches.find({ memberId });
  if (coach) {
    const message = `${coach.fullName} manages your plan. Ask your coach to change it.`;
    throw new Failure(409, 'coach_manages_plan', message);
  }
};

/** Puts a coach in charge of the member's plan, in place of whoever was. */
export const beginCoaching = (db: Db, memberId: string, fullName: string) => {
  db.planCoaches.remove({ memberId });
  db.planCoaches.insert({ memberId, fullName });
};

/** The coach's newest suggestion takes the place of one that is still unanswered. */
export const proposeProgram = (
  services: Services,
  memberId: string,
  { programId, note = null }: { programId: string; note?: string | null },
) => {
  const { db } = services;
  const program = programById.get(programId);
  const coach = db.planCoaches.find({ memberId });
  if (!program?.workouts.length || !coach) throw new Error(`Nobody can propose ${programId} here`);
  const id = randomUUID();
  db.transaction(() => {
    db.planProposals.remove({ memberId });
    db.planProposals.insert({ memberId, id, programId, note });
    notify(services, memberId, {
      kind: 'coach',
      title: `${coach.fullName} suggests ${program.name}`,
      body: note ?? 'Have a look at it. Your plan changes only if you accept.',
      deepLink: 'train/plan-proposal',
    });
  });
  return id;
};
