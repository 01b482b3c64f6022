import { memberTraining } from '../training/plan/memberTraining';
import { type Trainee, traineeOf } from '../training/workout/trainee';
import type { Asker } from './asker';

/**
 * With what they have said in this conversation, as if it stood in their profile: what hurts is spared, and who is ill or pregnant
 * is nobody whose health is known.
 */
export const traineeWhoAsks = ({ db, member, today, ...told }: Asker): Trainee => {
  const trainee = traineeOf(db, member().id, today(member()));
  return {
    ...trainee,
    injuries: [...new Set([...trainee.injuries, ...(told.hurt ?? [])])],
    conditions: [...new Set([...trainee.conditions, ...(told.conditions ?? [])])],
    healthIsUnknown: trainee.healthIsUnknown || !!told.hasToldOfIllness,
  };
};

/** The catalogue as `memberTraining` fits it, to the same. */
export const trainingWhoAsks = (asker: Asker, forOnce: Partial<Trainee> = {}) => {
  const { injuries, healthIsUnknown } = traineeWhoAsks(asker);
  return memberTraining(asker, { injuries, healthIsUnknown, ...forOnce });
};
