import { programById } from '../../content/programCatalogue';
import type { CatalogueProgram } from '../../content/programs/program';
import type { Tools } from '../../frame/area';
import type { StoredPlan } from '../../store/training';
import { mustGoEasy, mustKeepWeight, type Trainee, traineeOf } from '../workout/trainee';
import { checkAnswers } from './checkPlan';
import { laterDaysSentence, reasonsForChoice, reasonsForFit } from './rationale';

type PlanTools = Pick<Tools, 'db' | 'member' | 'today'>;

/** Nobody reads what speaks for a plan that could harm them. A coach decides about theirs. */
const warningOf = (
  { db, member }: PlanTools,
  trainee: Trainee,
  program: CatalogueProgram,
  formerGoals: string[] | null,
) => {
  const isAtRisk = mustGoEasy(trainee) || mustKeepWeight(trainee);
  if (!isAtRisk || db.planCoaches.find({ memberId: member().id })) return null;
  return checkAnswers({ program, trainee, formerGoals });
};

/** Why a plan is the member's, and in a second paragraph how its workouts are made to fit them. */
export const reasonsFor = (tools: PlanTools, { programId, goals, rationale }: StoredPlan) => {
  const { db, member, today } = tools;
  const program = programById.get(programId ?? '');
  if (!program) return null;
  const trainee = traineeOf(db, member().id, today(member()));
  const { trainingDays = null, laterDays = null } =
    db.memberPrograms.find({ memberId: member().id, programId: program.id }) ?? {};
  const warning = warningOf(tools, trainee, program, goals);
  const reasons = warning
    ? [warning.rationale, warning.program && 'You can change it under More, in Progress: Progress review.']
    : [rationale ?? reasonsForChoice({ program, trainingDays }, trainee), laterDaysSentence(laterDays)];
  return `${reasons.filter(Boolean).join(' ')}\n\n${reasonsForFit(trainee)}`.trim();
};
