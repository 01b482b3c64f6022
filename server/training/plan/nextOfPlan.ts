import { programById } from '../../content/programCatalogue';
import type { Tools } from '../../frame/area';
import { followedPrograms } from './followedPrograms';
import { memberTraining } from './memberTraining';
import { nextWorkout } from './nextWorkout';

/** What the member's plan has for them now; null for members without one. */
export const nextOfPlan = (tools: Pick<Tools, 'db' | 'clock' | 'member' | 'today'>) => {
  const { db, member, today } = tools;
  const plan = db.plans.find({ memberId: member().id, status: 'generated' });
  const program = programById.get(plan?.programId ?? '');
  if (!program) return null;
  const { course } = followedPrograms(tools).ofPlan()!;
  const next = nextWorkout(program, course, today(member()), memberTraining(tools).workout);
  return { program, course, ...next };
};
