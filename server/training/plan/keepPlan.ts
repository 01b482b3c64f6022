import { randomUUID } from 'node:crypto';
import type { Weekday } from '../../../src/lib/dates/weekdays';
import type { CatalogueProgram } from '../../content/programs/program';
import type { Tools } from '../../frame/area';
import type { StoredPlan } from '../../store/training';
import { followedPrograms } from './followedPrograms';

type NewPlan = {
  /** That of a plan that failed before, when the member tries again. */
  id?: string;
  program: CatalogueProgram;
  trainingDays: Weekday[] | null;
  rationale: string;
};

/** Makes a programme the member's plan from today on, in place of everything before it. */
export const keepPlan = (
  tools: Pick<Tools, 'db' | 'clock' | 'member' | 'today'>,
  { id = randomUUID(), program, trainingDays, rationale }: NewPlan,
): StoredPlan => {
  const { db, clock, member } = tools;
  const memberId = member().id;
  const plan: StoredPlan = {
    id,
    memberId,
    status: 'generated',
    programId: program.id,
    rationale,
    failureReason: null,
    createdAt: clock.now().toISOString(),
  };
  db.transaction(() => {
    followedPrograms(tools).followPlan(program, trainingDays);
    db.plans.remove({ memberId });
    db.plans.insert(plan);
  });
  return plan;
};
