import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { NextWorkout, Plan, PlanChangeProposal } from '../../src/api/training/plans';
import { programById } from '../content/programCatalogue';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { tzOffsetMinutes } from '../frame/schemas';
import type { StoredPlan } from '../store/training';
import { choosePlan } from './plan/choosePlan';
import { keepPlan } from './plan/keepPlan';
import { isChangedByCoach, memberTraining } from './plan/memberTraining';
import { nextOfPlan } from './plan/nextOfPlan';
import { coachOfPlan, endProposal, refuseIfCoached } from './plan/planCoach';
import { reasonsFor } from './plan/reasonsFor';
import { traineeOf } from './workout/trainee';

const NO_ANSWERS =
  'We need your goals to build a plan. Please answer the questions about your training first.';
const NOTHING_FITS =
  'None of our programs leaves enough exercises that are safe with what you told us about your health. Please ask a doctor or physiotherapist which movements are good for you.';
const FORCED = "We couldn't build your plan just now. Please try again.";

export const plans = area('/plans', (tools) => {
  const { get, post, member, today, keepOffset, db, clock } = tools;
  const trainee = () => traineeOf(db, member().id, today(member()));

  const changedWorkouts = (programId: string | null) => {
    const { workout } = memberTraining(tools);
    return (programById.get(programId ?? '')?.workouts ?? [])
      .filter(({ id }) => isChangedByCoach(workout(id)!))
      .map(({ id, name }) => ({ id, name }));
  };

  const toPlan = (plan: StoredPlan): Plan => {
    const { id, status, programId, failureReason, createdAt } = plan;
    return {
      id,
      status,
      programId,
      programName: programById.get(programId ?? '')?.name ?? null,
      rationale: reasonsFor(tools, plan),
      failureReason,
      createdAt,
      ...coachOfPlan(db, member().id),
      coachChangedWorkouts: changedWorkouts(programId),
    };
  };

  /** It leaves the plan that the member has. */
  const keepFailure = (id: string, failureReason: string): StoredPlan => {
    const memberId = member().id;
    const createdAt = clock.now().toISOString();
    const none = { programId: null, goals: null, level: null, rationale: null };
    const plan = { id, memberId, status: 'failed', ...none } as const;
    db.transaction(() => {
      db.plans.remove({ memberId, status: 'failed' });
      db.plans.insert({ ...plan, failureReason, createdAt });
    });
    return { ...plan, failureReason, createdAt };
  };

  const build = (id: string) => {
    const memberId = member().id;
    refuseIfCoached(db, memberId);
    if (db.forcedFailures.find({ memberId, name: 'plan' })) return keepFailure(id, FORCED);
    const person = trainee();
    if (!person.goals.length) return keepFailure(id, NO_ANSWERS);
    const choice = choosePlan(person);
    if (!choice) return keepFailure(id, NOTHING_FITS);
    return keepPlan(tools, { id, program: choice.program });
  };

  const planOf = (status: StoredPlan['status']) => db.plans.find({ memberId: member().id, status });

  /**
   * Whoever closed the app while their first plan was made, or when that failed, gets it when they next ask for one;
   * never those whose coach decides, or who stopped a programme.
   */
  const currentPlan = () => {
    const memberId = member().id;
    const mayBuild = () =>
      traineeOf(db, memberId, today(member())).goals.length > 0 &&
      !db.planCoaches.find({ memberId }) &&
      !db.memberPrograms.find({ memberId, wasStopped: true });
    if (!planOf('generated') && mayBuild()) build(planOf('failed')?.id ?? randomUUID());
    return planOf('generated');
  };

  get('/current', () => {
    const plan = currentPlan() ?? planOf('failed');
    return { plan: plan ? toPlan(plan) : null };
  });

  post('/generate', () => toPlan(build(randomUUID())));

  post('/:planId/retry', ({ params }) => {
    const plan = db.plans.find({ memberId: member().id, id: params.planId });
    if (!plan) throw notFound("We couldn't find that plan.");
    // The answer to an earlier retry may have been lost.
    return toPlan(plan.status === 'generated' ? plan : build(plan.id));
  });

  const query = v.object({ tzOffsetMinutes: v.optional(tzOffsetMinutes) });
  get('/current/next-workout', { query }, (request): { nextWorkout: NextWorkout | null } => {
    if (request.query.tzOffsetMinutes !== undefined) keepOffset(request.query.tzOffsetMinutes);
    const stored = currentPlan();
    const next = nextOfPlan(tools);
    if (!stored || !next) return { nextWorkout: null };
    const { program, course, ...planned } = next;
    const { rationale, createdAt, managedByCoach, coach } = toPlan(stored);
    const plan = { rationale, createdAt, managedByCoach, coach };
    return {
      nextWorkout: {
        plan: { programId: program.id, programName: program.name, ...plan },
        ...planned,
      },
    };
  });

  const proposed = (id?: string) => {
    const memberId = member().id;
    const proposal = db.planProposals.find(id === undefined ? { memberId } : { memberId, id });
    const { coach } = coachOfPlan(db, memberId);
    const program = programById.get(proposal?.programId ?? '');
    if (!proposal || !coach || !program) throw notFound('There is no suggestion to answer.');
    return { ...proposal, program, coach };
  };

  get('/change-proposal', (): { proposal: PlanChangeProposal } => {
    const { id, note, program, coach } = proposed();
    const current = programById.get(planOf('generated')?.programId ?? '');
    return {
      proposal: {
        id,
        coach,
        program: { id: program.id, name: program.name },
        note,
        currentProgram: current ? { name: current.name } : null,
      },
    };
  });

  post('/change-proposals/:proposalId/accept', ({ params }) => {
    const { program, coach, note } = proposed(params.proposalId);
    db.transaction(() => {
      keepPlan(tools, {
        program,
        rationale: [`${coach.fullName} chose this program for you.`, note].filter(Boolean).join(' '),
      });
      endProposal(db, member().id);
    });
  });

  post('/change-proposals/:proposalId/decline', ({ params }) => {
    proposed(params.proposalId);
    endProposal(db, member().id);
  });
});
