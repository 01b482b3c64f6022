import type { Healthspan } from '../../../../api/progress/healthspan';
import { comparedAge } from '../comparedAge';
import { RISK_BANDS } from './riskBands';

/**
 * The estimate that says what to do about bad news: the first that brings any, since nobody has to read it twice. Members
 * with diabetes are sent to their doctor by the note on their risk.
 */
export const placeOfAdvice = ({
  age,
  heart,
  risk,
}: Pick<Healthspan, 'age' | 'heart' | 'risk'>): 'risk' | 'heart' | null => {
  if (risk.band) {
    if (risk.diabetesNotIncluded) return null;
    if (RISK_BANDS[risk.band]?.tone === 'danger') return 'risk';
  }
  return comparedAge(heart.heartAge, age)?.tone === 'bad' ? 'heart' : null;
};
