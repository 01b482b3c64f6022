import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { NextWorkout, Plan, PlanChangeProposal } from '../../src/api/training/plans';
import type { Weekday } from '../../src/lib/dates/weekdays';
import { programById } from '../content/programCatalogue';
import { area } from '../frame/area';
import { notFound } from '../frame/failures';
import { tzOffsetMinutes } from '../frame/schemas';
import type { StoredPlan } from '../store/training';
import { isChangedByCoach, memberTraining } from './memberTraining';
import { choosePlan, trainingDaysFor } from './plan/choosePlan';
import { followedPrograms } from './plan/followedPrograms';
import { nextOfPlan } from './plan/nextOfPlan';
import { coachOfPlan, refuseIfCoached } from './plan/planCoach';
import { reasonsForChoice, reasonsForFit } from './plan/rationale';
import { type Trainee, traineeOf } from './trainee';

const NO_ANSWERS =
  'We need your goals to build a plan. Please answer the questions about your training first.';
const NOTHING_FITS =
  'None of our programs leaves enough exercises that are safe with what you told us about your health. Please ask a doctor or physiotherapist which movements are good for you.';
const FORCED = "We couldn't build your plan just now. Please try again.";

type Outcome = Pick<StoredPlan, 'status' | 'programId' | 'rationale' | 'failureReason'> & {
  trainingDays: Weekday[] | null;
};

const failed = (failureReason: string): Outcome => ({
  status: 'failed',
  programId: null,
  rationale: null,
  failureReason,
  trainingDays: null,
});

const buildPlan = (trainee: Trainee): Outcome => {
  if (!trainee.goals.length) return failed(NO_ANSWERS);
  const choice = choosePlan(trainee);
  if (!choice) return failed(NOTHING_FITS);
  return {
    status: 'generated',
    programId: choice.program.id,
    rationale: reasonsForChoice(choice, trainee),
    failureReason: null,
    trainingDays: choice.trainingDays,
  };
};

export const plans = area('/plans', (tools) => {
  const { get, post, member, today, keepOffset, db, clock } = tools;
  const trainee = () => traineeOf(db, member().id, today(member()));

  const changedWorkouts = (programId: string | null) => {
    const { workout } = memberTraining(tools);
    return (programById.get(programId ?? '')?.workouts ?? [])
      .filter(({ id }) => isChangedByCoach(workout(id)!))
      .map(({ id, name }) => ({ id, name }));
  };

  const toPlan = ({ id, status, programId, rationale, failureReason, createdAt }: StoredPlan): Plan => ({
    id,
    status,
    programId,
    programName: programById.get(programId ?? '')?.name ?? null,
    rationale: rationale && `${rationale}\n\n${reasonsForFit(trainee())}`.trim(),
    failureReason,
    createdAt,
    ...coachOfPlan(db, member().id),
    coachChangedWorkouts: changedWorkouts(programId),
  });

  /** A plan takes the place of everything before it; a failure leaves the plan that the member has. */
  const keep = (id: string, { trainingDays, ...outcome }: Outcome) => {
    const memberId = member().id;
    const plan = { id, memberId, ...outcome, createdAt: clock.now().toISOString() };
    const program = programById.get(outcome.programId ?? '');
    db.transaction(() => {
      if (program) followedPrograms(tools).followPlan(program, trainingDays);
      db.plans.remove(program ? { memberId } : { memberId, status: 'failed' });
      db.plans.insert(plan);
    });
    return plan;
  };

  const build = (id: string) => {
    const memberId = member().id;
    refuseIfCoached(db, memberId);
    const isForced = db.forcedFailures.find({ memberId, name: 'plan' }) !== undefined;
    return toPlan(keep(id, isForced ? failed(FORCED) : buildPlan(trainee())));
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

  post('/generate', () => build(randomUUID()));

  post('/:planId/retry', ({ params }) => {
    const plan = db.plans.find({ memberId: member().id, id: params.planId });
    if (!plan) throw notFound("We couldn't find that plan.");
    // The answer to an earlier retry may have been lost.
    return plan.status === 'generated' ? toPlan(plan) : build(plan.id);
  });

  const query = v.object({ tzOffsetMinutes: v.optional(tzOffsetMinutes) });
  get('/current/next-workout', { query }, (request): { nextWorkout: NextWorkout | null } => {
    if (request.query.tzOffsetMinutes !== undefined) keepOffset(request.query.tzOffsetMinutes);
    const stored = currentPlan();
    const next = nextOfPlan(tools);
    if (!stored || !next) return { nextWorkout: null };
    const { program, ...planned } = next;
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
    const coach = db.planCoaches.find({ memberId });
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
        coach: { fullName: coach.fullName },
        program: { id: program.id, name: program.name },
        note,
        currentProgram: current ? { name: current.name } : null,
      },
    };
  });

  post('/change-proposals/:proposalId/accept', ({ params }) => {
    const { id, program, coach, note } = proposed(params.proposalId);
    db.transaction(() => {
      keep(randomUUID(), {
        status: 'generated',
        programId: program.id,
        rationale: [`${coach.fullName} chose this program for you.`, note].filter(Boolean).join(' '),
        failureReason: null,
        trainingDays: trainingDaysFor(program, trainee()),
      });
      db.planProposals.remove({ memberId: member().id, id });
    });
  });

  post('/change-proposals/:proposalId/decline', ({ params }) => {
    const { id } = proposed(params.proposalId);
    db.planProposals.remove({ memberId: member().id, id });
  });
});
