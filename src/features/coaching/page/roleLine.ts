import type { ServiceType } from '../../../api/coaching/professionals';

/** The text that says what a professional is, by the services they are verified for or work in with the member. */
export const roleLine = (services: readonly ServiceType[]) => {
  if (services.includes('fitness') && services.includes('nutrition')) {
    return 'ui.coaching.coachProfileDetail.roleFitnessNutrition';
  }
  return services.includes('nutrition')
    ? 'ui.coaching.coachProfileDetail.roleNutrition'
    : 'ui.coaching.coachProfileDetail.roleFitness';
};
