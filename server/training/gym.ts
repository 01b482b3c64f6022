import type { GymMembership, GymTodayWorkout } from '../../src/api/training/gym';
import { gymByCode } from '../content/gyms';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { gymToday } from './gym/gymToday';
import { gymWorkout } from './gym/gymWorkout';
import { memberTraining } from './plan/memberTraining';
import { nextOfPlan } from './plan/nextOfPlan';
import { withPicture } from './workout/exerciseRecord';

export const gym = area('/gym', (tools) => {
  const { get, member, db, clock, settings } = tools;

  const ownGym = () => {
    const found = gymByCode.get(db.partnerLinks.find({ memberId: member().id })?.code ?? '');
    if (!found) throw notFound("You haven't linked a gym.");
    return { ...found, location: found.gym.branches[found.branch]!, now: gymToday(found.gym, clock.now()) };
  };

  get('/me', (): GymMembership => {
    const { gym: own, code, location, now } = ownGym();
    return {
      gym: { name: own.name, active: own.isPartner },
      location: { name: location },
      joinedWithCode: code,
      openNow: now.openNow,
      today: { day: now.day, ...now.hours },
      announcement: now.announcement,
      timings: own.timings.map(({ id, label, opensAt, closesAt }) => ({
        id,
        label,
        closed: false,
        opensAt,
        closesAt,
      })),
      equipment: now.equipment.map(({ exercises, ...shown }) => shown),
      equipmentUpdatedAt:
        now.equipment
          .map((each) => each.availabilityUpdatedAt)
          .sort()
          .at(-1) ?? null,
    };
  });

  get('/workout/today', (): GymTodayWorkout => {
    const { gym: own, location, now } = ownGym();
    const memberId = member().id;
    const training = memberTraining(tools);
    const next = nextOfPlan(tools);
    // Whoever has done this week's workouts can look at the first of the coming week.
    const workoutId =
      next?.workout?.id ?? next?.course.nextDays.find(({ kind }) => kind === 'workout')?.workoutId;
    const workout = workoutId && training.workout(workoutId);
    const at = {
      gym: { name: own.name, locationName: location },
      equipmentContext: db.assessments.find({ memberId })?.equipmentContext ?? null,
    };
    if (!workout) {
      const emptyReason = next?.programComplete ? 'program_complete' : 'nothing_planned';
      return { ...at, workout: null, emptyReason, exercises: [], swapSuggestions: [] };
    }
    const { id, name, durationMinutes, exercises } = workout;
    const mainCount = exercises.filter(({ phase }) => phase === 'main').length;
    const lastWeightOf = (exerciseId: string) =>
      db.workoutSets.lastWeight(memberId, exerciseId)?.weightKg ?? null;
    const checked = gymWorkout(workout, now.equipment, training.trainee, lastWeightOf);
    return {
      ...at,
      workout: { id, name, durationMinutes, mainCount, otherCount: exercises.length - mainCount },
      exercises: checked.exercises,
      swapSuggestions: checked.swapSuggestions.map((each) => ({
        ...each,
        to: withPicture(each.to, settings),
      })),
    };
  });
});
