import type { Healthspan } from '../../../api/progress/healthspan';

const BEYOND = { under: '<', over: '>' };

/** <20: the model ends there. */
export const fitnessAgeText = ({
  fitnessAge,
  bound,
}: Pick<Healthspan['fitness'], 'fitnessAge' | 'bound'>): string | null =>
  fitnessAge === null ? null : `${bound ? BEYOND[bound] : ''}${fitnessAge}`;
