import { randomUUID } from 'node:crypto';
import { addDays } from '../../../src/lib/dates/calendarDates';
import type { CatalogueProgram } from '../../content/programs/program';
import type { Tools } from '../../frame/area';
import type { StoredPlan } from '../../store/training';
import { followedPrograms, isOf } from './followedPrograms';
import { type Beginning, followProgram } from './followProgram';
import { notePlannedDays } from './plannedDays';
import { reasonsForOwnChoice } from './rationale';

type PlanTools = Pick<Tools, 'db' | 'clock' | 'member' | 'today'>;

type NewPlan = {
  /** That of a plan that failed before, when the member tries again. */
  id?: string;
  program: CatalogueProgram;
  /** None for a choice of the app's own. */
  rationale?: string;
  /** Unless that is now. */
  beginning?: Beginning;
};

/** Makes a programme the member's plan, in place of the one before: whoever has chosen it, and whether they said so. */
export const keepPlan = (
  tools: PlanTools,
  { id = randomUUID(), program, rationale, beginning }: NewPlan,
): StoredPlan => {
  const { db, clock, member } = tools;
  const memberId = member().id;
  const answers = db.assessments.find({ memberId });
  const plan: StoredPlan = {
    id,
    memberId,
    status: 'generated',
    programId: program.id,
    goals: answers?.goals ?? null,
    level: answers?.trainingLevel ?? null,
    rationale: rationale ?? null,
    failureReason: null,
    createdAt: clock.now().toISOString(),
  };
  db.transaction(() => {
    followProgram(tools).followPlan(program, beginning);
    db.plans.remove({ memberId });
    db.plans.insert(plan);
    notePlannedDays(tools);
  });
  return plan;
};

/** A member who has finished their plan is asked what shall follow: one short workout is no answer. */
const WORKOUTS_AFTER_FINISHED = 2;
const DAYS_IN_WEEK = 7;

/**
 * After a workout: the programme by which a member trains once their plan is finished or stopped takes its place. A plan
 * that was never made still comes by itself, and a coach decides about theirs.
 */
export const goOnWith = (tools: PlanTools, program: CatalogueProgram) => {
  const { db, member, today } = tools;
  const memberId = member().id;
  const { find, ofPlan } = followedPrograms(tools);
  const [plan, followed] = [ofPlan(), find(program.id)];
  const isOver = plan ? plan.course.finishedAt : db.memberPrograms.find({ memberId, wasStopped: true });
  if (!isOver || !followed || db.planCoaches.find({ memberId })) return;

  const finishedAt = plan?.course.finishedAt ?? '';
  const since = db.workoutSessions
    .completedSince(memberId, finishedAt)
    .filter(({ workoutId, startedAt }) => startedAt > finishedAt && isOf(program, workoutId));
  if (since.length < (plan ? WORKOUTS_AFTER_FINISHED : 1)) return;
  // The workout that finishes a programme doesn't begin it anew.
  const anew = followed.done.filter(({ startedAt }) => startedAt > (followed.course.finishedAt ?? ''));
  if (!anew.length) return;
  const weekAgo = addDays(today(member()), -DAYS_IN_WEEK);
  const beginning = anew.find(({ date }) => date > weekAgo) ?? anew.at(-1);
  keepPlan(tools, { program, rationale: reasonsForOwnChoice(program), beginning });
};
