import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { Recommendation, RecommendationDecision } from '../../src/api/training/recommendations';
import { addDays } from '../../src/lib/dates/calendarDates';
import { programById } from '../content/programCatalogue';
import { area } from '../frame/area';
import { Failure, notFound } from '../frame/failures';
import type { StoredRecommendation } from '../store/training';
import { checkPlan } from './plan/checkPlan';
import { trainingDaysFor } from './plan/choosePlan';
import { followedPrograms } from './plan/followedPrograms';
import { keepPlan } from './plan/keepPlan';
import { coachOfPlan, refuseIfCoached } from './plan/planCoach';
import { maySuit } from './plan/programLimits';
import { reasonsForChoice } from './plan/rationale';
import { traineeOf } from './workout/trainee';

const decision = v.object({ action: v.picklist(['accept', 'decline']) }) satisfies v.GenericSchema<
  unknown,
  RecommendationDecision
>;

export const recommendations = area('/recommendations', (tools) => {
  const { get, post, member, today, db, clock } = tools;
  const trainee = () => traineeOf(db, member().id, today(member()));
  const plan = () => db.plans.find({ memberId: member().id, status: 'generated' });

  const toRecommendation = ({ memberId, programId, ...stored }: StoredRecommendation): Recommendation => ({
    ...stored,
    kind: programId ? 'switch_program' : 'no_change',
    suggestedProgramName: programById.get(programId ?? '')?.name ?? null,
    ...coachOfPlan(db, memberId),
  });

  const changeStatus = ({ memberId, id }: StoredRecommendation, status: Recommendation['status']) => {
    db.recommendations.update({ memberId, id }, { status });
  };

  /** It speaks of one plan, and of a programme that may have become unsafe: new answers can end it. */
  const holds = ({ planId, programId }: StoredRecommendation) => {
    const program = programById.get(programId ?? '');
    return planId === plan()?.id && (!program || maySuit(program, trainee()));
  };

  /** Still waiting for an answer. */
  const active = () => {
    const found = db.recommendations.find({ memberId: member().id, status: 'active' });
    if (!found || holds(found)) return found;
    changeStatus(found, 'superseded');
    return undefined;
  };

  get('/current', (): { recommendation: Recommendation | null } => {
    const found = active();
    return { recommendation: found ? toRecommendation(found) : null };
  });

  post('/generate', () => {
    const memberId = member().id;
    refuseIfCoached(db, memberId);
    const planId = plan()?.id;
    const { ofPlan, finished } = followedPrograms(tools);
    const followed = ofPlan();
    if (!planId || !followed) {
      throw new Failure(409, 'no_plan', 'You have no plan to check. Choose a program first.');
    }
    const feels = new Map(
      db.workoutSessions
        .completedSince(memberId, addDays(followed.startedOn, -1))
        .map(({ completedAt, feel }) => [completedAt, feel]),
    );
    const { program, rationale } = checkPlan({
      ...followed,
      trainee: trainee(),
      finished: finished(),
      feelAt: (completedAt) => feels.get(completedAt),
    });
    const made: StoredRecommendation = {
      id: randomUUID(),
      memberId,
      planId,
      programId: program?.id ?? null,
      status: 'active',
      rationale,
      createdAt: clock.now().toISOString(),
    };
    db.transaction(() => {
      db.recommendations.update({ memberId, status: 'active' }, { status: 'superseded' });
      db.recommendations.insert(made);
    });
    return toRecommendation(made);
  });

  post('/:recommendationId/decide', { body: decision }, ({ params, body }) => {
    const memberId = member().id;
    const stored = () => db.recommendations.find({ memberId, id: params.recommendationId });
    const found = stored();
    if (!found) throw notFound("We couldn't find that suggestion.");
    refuseIfCoached(db, memberId);
    const program = programById.get(found.programId ?? '');
    const accepted = program ? 'accepted' : 'no_change';
    const status = body.action === 'accept' ? accepted : 'declined';
    // The answer to the first time may have been lost.
    if (found.status === status) return toRecommendation(found);
    if (active()?.id !== found.id) {
      const isOver = stored()?.status === 'superseded';
      const message = isOver
        ? 'This suggestion no longer holds.'
        : 'You have answered this suggestion already.';
      throw new Failure(409, 'not_active', message);
    }
    db.transaction(() => {
      changeStatus(found, status);
      if (status !== 'accepted' || !program) return;
      const person = trainee();
      const choice = { program, trainingDays: trainingDaysFor(program, person), passedOver: null };
      keepPlan(tools, { ...choice, rationale: reasonsForChoice(choice, person) });
    });
    return toRecommendation(stored()!);
  });
});
