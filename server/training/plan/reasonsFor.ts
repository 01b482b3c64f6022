import { programById } from '../../content/programCatalogue';
import type { Tools } from '../../frame/area';
import type { StoredPlan } from '../../store/training';
import { asFarAsKnown, mustGoEasy, mustKeepWeight, mustSpareHeart } from '../workout/trainee';
import { checkAnswers } from './checkPlan';
import { memberTraining } from './memberTraining';
import { goesOnUnseen } from './programLimits';
import { AFTER_BREAK, laterDaysSentence, reasonsForChoice, reasonsForFit, reasonsToGoOn } from './rationale';

type PlanTools = Pick<Tools, 'db' | 'member' | 'today'>;

/** Why a plan is the member's, and in a second paragraph how its workouts are made to fit them. */
export const reasonsFor = ({ db, member, today }: PlanTools, plan: StoredPlan) => {
  const program = programById.get(plan.programId ?? '');
  if (!program) return null;
  const memberId = member().id;
  const { trainee, isEasedAfterBreak } = memberTraining({ db, member, today });
  const { trainingDays = null, laterDays = null } =
    db.memberPrograms.find({ memberId, programId: program.id }) ?? {};
  const choice = { program, trainingDays };

  const reasons = () => {
    // A coach decides about theirs.
    const isOwn = !db.planCoaches.find({ memberId });
    const isAtRisk = mustGoEasy(trainee) || mustSpareHeart(trainee) || mustKeepWeight(asFarAsKnown(trainee));
    const warning = isOwn && isAtRisk && checkAnswers({ program, trainee, formerGoals: plan.goals });
    // Nobody reads what speaks for a plan that could harm them.
    if (warning) {
      const way = warning.program && 'You can change it under More, in Progress: Progress review.';
      return [warning.rationale, way];
    }
    const why =
      isOwn && goesOnUnseen(program.id, trainee)
        ? reasonsToGoOn(choice, trainee)
        : (plan.rationale ?? reasonsForChoice(choice, trainee));
    return [why, laterDaysSentence(laterDays), isEasedAfterBreak(program) && AFTER_BREAK];
  };
  return `${reasons().filter(Boolean).join(' ')}\n\n${reasonsForFit(trainee)}`.trim();
};
