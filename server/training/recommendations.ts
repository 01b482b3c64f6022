import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { Recommendation, RecommendationDecision } from '../../src/api/training/recommendations';
import { addDays } from '../../src/lib/dates/calendarDates';
import { outingsOf } from '../activity/outingsOf';
import { programById } from '../content/programCatalogue';
import { area } from '../frame/area';
import { addMinutes } from '../frame/clock';
import { HttpError, notFound } from '../frame/httpErrors';
import { text } from '../frame/schemas';
import type { StoredRecommendation } from '../store/training';
import { checkAnswers, checkPlan, type PlanCheck } from './plan/checkPlan';
import { followedPrograms } from './plan/followedPrograms';
import { keepPlan } from './plan/keepPlan';
import { coachOfPlan, refuseIfCoached } from './plan/planCoach';
import { keepsItsShape, maySuit } from './plan/programLimits';
import { reasonsForOwnChoice } from './plan/rationale';
import { traineeOf } from './workout/trainee';

const refuse = (reason: string) => {
  throw new HttpError(422, 'program_unsuitable', `${reason} Your plan stays as it is.`);
};

/** Later, the numbers that it names no longer hold. */
const DAYS_TO_ANSWER = 14;

const decision = v.variant('action', [
  v.object({ action: v.picklist(['accept', 'decline']) }),
  v.object({ action: v.literal('modify'), replacementProgramId: text(200) }),
]) satisfies v.GenericSchema<unknown, RecommendationDecision>;

export const recommendations = area('/recommendations', (tools) => {
  const { get, post, member, today, db, clock } = tools;
  const trainee = () => traineeOf(db, member().id, today(member()));
  const plan = () => db.plans.find({ memberId: member().id, status: 'generated' });
  const coachId = () => db.planCoaches.find({ memberId: member().id })?.professionalId ?? null;

  const toRecommendation = ({
    memberId,
    programId,
    professionalId,
    ...stored
  }: StoredRecommendation): Recommendation => ({
    ...stored,
    kind: programId ? 'switch_program' : 'no_change',
    suggestedProgramName: programById.get(programId ?? '')?.name ?? null,
    ...coachOfPlan(db, memberId),
  });

  /** Of the programme to switch to, or of the plan that was to stay. */
  const suitsAnswers = (programId: string | null) => {
    if (programId) return maySuit(programById.get(programId)!, trainee());
    const present = plan()!;
    const program = programById.get(present.programId!)!;
    return !checkAnswers({ program, trainee: trainee(), formerGoals: present.goals })?.program;
  };

  /**
   * It speaks of one plan and of who manages that, and of a programme that may have become unsafe, be it the present one: new
   * answers can end it.
   */
  const holds = ({ planId, programId, professionalId, createdAt }: StoredRecommendation) => {
    const endsAt = addMinutes(new Date(createdAt), DAYS_TO_ANSWER * 24 * 60);
    return (
      clock.now() < endsAt &&
      planId === plan()?.id &&
      professionalId === coachId() &&
      (professionalId !== null || suitsAnswers(programId))
    );
  };

  /** Still waiting for an answer. */
  const active = () => {
    const found = db.recommendations.find({ memberId: member().id, status: 'active' });
    if (!found || holds(found)) return found;
    db.recommendations.update({ memberId: found.memberId, id: found.id }, { status: 'superseded' });
    return undefined;
  };

  const made = (
    id: string,
    planId: string,
    { program, rationale }: PlanCheck,
    professionalId: string | null = null,
  ): StoredRecommendation => ({
    id,
    memberId: member().id,
    planId,
    programId: program?.id ?? null,
    professionalId,
    status: 'active',
    rationale,
    createdAt: clock.now().toISOString(),
  });

  /**
   * Whoever has become too light for their plan needn't ask: other than for an illness, no workout can be fitted to that. It is kept
   * once they answer, and not said again after that.
   */
  const unasked = () => {
    const [present, person] = [plan(), trainee()];
    if (!present || coachId() || !person.isTooLight) return undefined;
    const program = programById.get(present.programId!)!;
    if (maySuit(program, person)) return undefined;
    const objection = checkAnswers({ program, trainee: person, formerGoals: present.goals });
    if (!objection?.program) return undefined;
    const programId = objection.program.id;
    const wasSaid = db.recommendations.find({ memberId: member().id, planId: present.id, programId });
    return wasSaid ? undefined : made(`${present.id}.${programId}`, present.id, objection);
  };

  const current = () => active() ?? unasked();

  get('/current', (): { recommendation: Recommendation | null } => {
    const found = current();
    return { recommendation: found ? toRecommendation(found) : null };
  });

  const check = (): PlanCheck => {
    const { ofPlan, finished } = followedPrograms(tools);
    const followed = ofPlan()!;
    const feels = new Map(
      db.workoutSessions
        .completedSince(member().id, addDays(followed.startedOn, -1))
        .map(({ completedAt, feel }) => [completedAt, feel]),
    );
    return checkPlan({
      ...followed,
      formerGoals: plan()?.goals ?? null,
      isOwnChoice: Boolean(plan()?.rationale),
      trainee: trainee(),
      finished: finished(),
      feelAt: (completedAt) => feels.get(completedAt),
      outings: [...outingsOf(tools, 'run'), ...outingsOf(tools, 'ride')].map(({ startedOn }) => startedOn),
    });
  };

  /** One request is enough: the coach ends it with what they suggest. */
  const askCoach = (): PlanCheck => {
    const { fullName } = coachOfPlan(db, member().id).coach!;
    if (active()) throw new HttpError(409, 'coach_manages_plan', `${fullName} already has your request.`);
    return {
      program: null,
      rationale: `You asked ${fullName} to review your plan. It stays as it is unless you accept a change.`,
    };
  };

  post('/generate', () => {
    const planId = plan()?.id;
    if (!planId || !followedPrograms(tools).ofPlan()) {
      throw new HttpError(409, 'no_plan', 'You have no plan to check. Choose a program first.');
    }
    const professionalId = coachId();
    const found = made(randomUUID(), planId, professionalId ? askCoach() : check(), professionalId);
    db.transaction(() => {
      db.recommendations.update({ memberId: found.memberId, status: 'active' }, { status: 'superseded' });
      db.recommendations.insert(found);
    });
    return toRecommendation(found);
  });

  post('/:recommendationId/decide', { body: decision }, ({ params, body }) => {
    const own = { memberId: member().id, id: params.recommendationId };
    const stored = () => db.recommendations.find(own);
    const offered = current();
    if (offered?.id === own.id && !stored()) db.recommendations.insert(offered);
    const found = stored();
    if (!found) throw notFound("We couldn't find that suggestion.");
    refuseIfCoached(db, own.memberId);
    const isOwnChoice = body.action === 'modify';
    const programId = isOwnChoice ? body.replacementProgramId : found.programId;
    const status = (
      { accept: programId ? 'accepted' : 'no_change', modify: 'modified', decline: 'declined' } as const
    )[body.action];
    // The answer to the first time may have been lost.
    if (found.status === status && found.programId === programId) return toRecommendation(found);

    const program = status === 'declined' ? undefined : programById.get(programId ?? '');
    if (isOwnChoice && !program?.workouts.length) refuse('Choose a program that has workouts.');
    if (isOwnChoice && programId === plan()?.programId) refuse('You follow this program already.');
    if (program && !keepsItsShape(program, trainee())) {
      refuse(`With your injuries and equipment, too few exercises of ${program.name} are left.`);
    }
    if (active()?.id !== found.id) {
      const isOver = stored()?.status === 'superseded';
      const message = isOver
        ? 'This suggestion no longer holds.'
        : 'You have answered this suggestion already.';
      throw new HttpError(409, 'not_active', message);
    }
    const rationale = program && isOwnChoice ? reasonsForOwnChoice(program) : undefined;
    // What was advised instead, such as to keep the plan, would speak against the programme that it names now.
    const decided = { status, programId, ...(rationale && { rationale }) };
    db.transaction(() => {
      db.recommendations.update(own, decided);
      if (program) keepPlan(tools, { program, rationale });
    });
    return toRecommendation({ ...found, ...decided });
  });
});
