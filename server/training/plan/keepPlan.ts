import { randomUUID } from 'node:crypto';
import type { Weekday } from '../../../src/lib/dates/weekdays';
import type { CatalogueProgram } from '../../content/programs/program';
import type { Tools } from '../../frame/area';
import type { StoredPlan } from '../../store/training';
import { followedPrograms } from './followedPrograms';
import { reasonsForOwnChoice } from './rationale';

type PlanTools = Pick<Tools, 'db' | 'clock' | 'member' | 'today'>;

type NewPlan = {
  /** That of a plan that failed before, when the member tries again. */
  id?: string;
  program: CatalogueProgram;
  /** None for a choice of the app's own. */
  rationale?: string;
};

const replacePlan = (
  { db, clock, member }: PlanTools,
  { id = randomUUID(), program, rationale }: NewPlan,
): StoredPlan => {
  const memberId = member().id;
  const plan: StoredPlan = {
    id,
    memberId,
    status: 'generated',
    programId: program.id,
    goals: db.assessments.find({ memberId })?.goals ?? null,
    rationale: rationale ?? null,
    failureReason: null,
    createdAt: clock.now().toISOString(),
  };
  db.plans.remove({ memberId });
  db.plans.insert(plan);
  return plan;
};

/** Makes a programme the member's plan from today on, in place of everything before it. */
export const keepPlan = (
  tools: PlanTools,
  { trainingDays, ...plan }: NewPlan & { trainingDays: Weekday[] | null },
): StoredPlan =>
  tools.db.transaction(() => {
    followedPrograms(tools).followPlan(plan.program, trainingDays);
    return replacePlan(tools, plan);
  });

/**
 * After a workout: the programme by which a member trains once their plan is finished or stopped becomes the next one,
 * as far as they are in it. A plan that was never made still comes by itself, and a coach decides about theirs.
 */
export const goOnWith = (tools: PlanTools, program: CatalogueProgram) => {
  const { db, member } = tools;
  const memberId = member().id;
  const { find, ofPlan } = followedPrograms(tools);
  const plan = ofPlan();
  const isOver = plan
    ? plan.course.finishedAt !== null
    : db.memberPrograms.find({ memberId, wasStopped: true });
  if (!isOver || plan?.programId === program.id || !find(program.id)) return;
  if (db.planCoaches.find({ memberId })) return;
  db.transaction(() => replacePlan(tools, { program, rationale: reasonsForOwnChoice(program) }));
};
