import type { ServiceType } from '../../../api/coaching/professionals';

export const serviceLabelKey = (service: ServiceType) =>
  service === 'fitness' ? 'coaching.relationship.serviceFitness' : 'coaching.relationship.serviceNutrition';
