import { randomUUID } from 'node:crypto';
import type { CoachManaged } from '../../../src/api/training/plans';
import { noticeLinks } from '../../coaching/notices';
import { exerciseById } from '../../content/exerciseCatalogue';
import { fullNameOf } from '../../content/professionalList';
import { programById, workoutById } from '../../content/programCatalogue';
import { HttpError } from '../../frame/httpErrors';
import { notify } from '../../frame/notify';
import type { Services } from '../../frame/services';
import type { Db } from '../../store/database';
import { partsOf } from '../workout/workoutParts';

/** The fields that every record of a plan carries. */
export const coachOfPlan = (db: Db, memberId: string): CoachManaged => {
  const coach = db.planCoaches.find({ memberId });
  return {
    managedByCoach: coach !== undefined,
    coach: coach ? { fullName: fullNameOf(coach.professionalId) } : null,
  };
};

/** Before any change of the plan that the member makes without their coach. */
export const refuseIfCoached = (db: Db, memberId: string) => {
  const { coach } = coachOfPlan(db, memberId);
  if (coach) {
    const message = `${coach.fullName} manages your plan. Ask your coach to change it.`;
    throw new HttpError(409, 'coach_manages_plan', message);
  }
};

/** Puts a coach in charge of the member's plan, in place of whoever was. */
export const beginCoaching = (db: Db, memberId: string, professionalId: string) => {
  const former = db.planCoaches.find({ memberId });
  if (former?.professionalId === professionalId) return;
  if (former) endCoaching(db, memberId, former.professionalId);
  db.planCoaches.insert({ memberId, professionalId });
};

/** With all that the coach has said about the plan: the next one would seem to have said it. */
export const endCoaching = (db: Db, memberId: string, professionalId: string) => {
  if (!db.planCoaches.remove({ memberId, professionalId })) return;
  db.coachChanges.remove({ memberId });
  endProposal(db, memberId);
};

/** It was answered, or its coach has gone. */
export const endProposal = (db: Db, memberId: string) => {
  db.planProposals.remove({ memberId });
  db.notifications.remove({ memberId, deepLink: noticeLinks.planProposal });
};

export type WorkoutChange = {
  workoutId: string;
  /** The exercise of the catalogue's workout that is changed. */
  planned: string;
  exerciseId?: string;
  targetWeightKg?: number;
  note?: string;
};

/** Changes a planned workout for one member; what was said about that exercise before is replaced. */
export const changeWorkout = (db: Db, memberId: string, change: WorkoutChange) => {
  const { workoutId, planned, exerciseId = null, targetWeightKg = null, note = null } = change;
  const found = workoutById.get(workoutId);
  const exercises = found ? partsOf(found.workout).flatMap(({ rows }) => rows) : [];
  const row = exercises.find(({ exercise }) => exercise.id === planned);
  const isDouble = exercises.some(({ exercise }) => exercise.id === exerciseId);
  if (!row || isDouble || (exerciseId && !exerciseById.has(exerciseId))) {
    throw new Error(`Nobody can change ${planned} in ${workoutId} like that`);
  }
  db.coachChanges.remove({ memberId, workoutExerciseId: row.id });
  db.coachChanges.insert({ memberId, workoutExerciseId: row.id, exerciseId, targetWeightKg, note });
};

/** The coach's newest suggestion takes the place of one that is still unanswered. */
export const proposeProgram = (
  services: Services,
  memberId: string,
  { programId, note = null }: { programId: string; note?: string | null },
) => {
  const { db } = services;
  const program = programById.get(programId);
  const { coach } = coachOfPlan(db, memberId);
  if (!program?.workouts.length || !coach) throw new Error(`Nobody can propose ${programId} here`);
  const id = randomUUID();
  db.transaction(() => {
    endProposal(db, memberId);
    db.planProposals.insert({ memberId, id, programId, note });
    // It answers what the member has asked for.
    db.recommendations.update({ memberId, status: 'active' }, { status: 'superseded' });
    notify(services, memberId, {
      kind: 'coach',
      title: `${coach.fullName} suggests ${program.name}`,
      body: note ?? 'Have a look at it. Your plan changes only if you accept.',
      deepLink: noticeLinks.planProposal,
    });
  });
  return id;
};
