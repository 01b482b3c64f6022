import type { HiddenWay, ProgressOverview } from '../../../src/api/progress/progress';
import { roundToHundredths } from '../../../src/lib/roundToHundredths';
import { isTooLight } from '../../health/bodyMassIndex';
import { currentWeight, latestWeighIn, weighIns } from '../../health/bodyWeight';
import type { Member } from '../../store/accounts';
import type { Db } from '../../store/database';
import { isGrowing, mustKeepWeight, type Trainee, traineeOf } from '../../training/workout/trainee';

type Way = { start: number; current: number; target: number };

/** Scales differ by more from one morning to the next. */
const SAME_KG = 0.05;

/** Whether the first weight and the one at which the target was set lie on either side of it. */
const isSetAnew = (first: number, setAt: number, target: number) =>
  Math.abs(setAt - target) >= SAME_KG && (target - first) * (setAt - target) >= 0;

/** What there is to go; nothing once the target is passed: who aimed for 70 kg and weighs 69 has arrived. */
const remainingKg = ({ start, current, target }: Way) => {
  const left = Math.abs(target - current);
  const way = target - start;
  const isPassed = Math.abs(way) >= SAME_KG && way * (current - target) > 0;
  return left < SAME_KG || isPassed ? 0 : left;
};

/** 100 only for whoever has arrived. Who began at their target and has left it since hasn't come any nearer. */
const percentDone = (way: Way) => {
  const { start, current, target } = way;
  if (!remainingKg(way)) return 100;
  if (Math.abs(target - start) < SAME_KG) return 0;
  // What is half comes out as 49.99999999999999 now and then.
  const percent = Math.floor(roundToHundredths(((current - start) / (target - start)) * 100));
  return Math.max(0, percent);
};

/** What keeps a way to a lower weight from being shown: nobody is led to one that could harm them, or praised for it. */
const hiddenBecause = (trainee: Trainee, target: number): HiddenWay | null => {
  if (isGrowing(trainee)) return 'couldHarm';
  if (trainee.weightIsWithheld) return 'consentWithdrawn';
  if (isTooLight({ ...trainee, weightKg: target })) return 'targetIsLow';
  return mustKeepWeight(trainee) ? 'couldHarm' : null;
};

/**
 * How far the member is on the way to their goal weight. It begins with the first weigh-in, or where they turned round for a
 * new target.
 */
export const weightGoal = (
  db: Db,
  member: Member,
  today: string,
  weighed = weighIns(db, member),
): ProgressOverview['goal'] => {
  const current = currentWeight(db, member);
  if (current === null) return null;
  const { targetWeightKg: target = null, targetSet = null } =
    db.assessments.find({ memberId: member.id }) ?? {};
  const first = (latestWeighIn(db, member)?.isTold ? undefined : weighed[0]) ?? {
    weightKg: current,
    at: member.onboardingCompletedAt ?? member.createdAt,
  };
  const start =
    target !== null && targetSet && isSetAnew(first.weightKg, targetSet.weightKg, target) ? targetSet : first;
  const goal = { startedAt: start.at, startWeightKg: start.weightKg, currentWeightKg: current };
  if (target === null) return { ...goal, targetWeightKg: null, percent: null, remainingKg: null };

  const hidden = target <= start.weightKg && hiddenBecause(traineeOf(db, member.id, today), target);
  if (hidden) {
    return { ...goal, targetWeightKg: target, percent: null, remainingKg: null, hiddenBecause: hidden };
  }
  const way = { start: start.weightKg, current, target };
  return {
    ...goal,
    targetWeightKg: target,
    percent: percentDone(way),
    // As fine as weights typed in pounds: to a tenth, 10 lb would read 9.9.
    remainingKg: roundToHundredths(remainingKg(way)),
  };
};
