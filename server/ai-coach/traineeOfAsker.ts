import { memberTraining } from '../training/plan/memberTraining';
import { type Trainee, traineeOf } from '../training/workout/trainee';
import type { Asker } from './asker';

/**
 * Whoever asks, as the rules of training see them, with what they have said in this conversation: what hurts is spared, and who
 * is ill or pregnant is nobody whose health is known.
 */
export const traineeOfAsker = ({ db, member, today, ...told }: Asker): Trainee => {
  const trainee = traineeOf(db, member().id, today(member()));
  return {
    ...trainee,
    injuries: [...new Set([...trainee.injuries, ...(told.hurt ?? [])])],
    conditions: [...new Set([...trainee.conditions, ...(told.conditions ?? [])])],
    healthIsUnknown: trainee.healthIsUnknown || !!told.hasToldOfIllness,
  };
};

/** The catalogue as `memberTraining` fits it to them. */
export const trainingOfAsker = (asker: Asker, forOnce: Partial<Trainee> = {}) => {
  const { injuries, healthIsUnknown } = traineeOfAsker(asker);
  return memberTraining(asker, { injuries, healthIsUnknown, ...forOnce });
};
