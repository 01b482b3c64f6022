import type { MeasureUnits } from '../../../../ui/useMeasureUnits';
import { MiniSegment } from '../MiniSegment';

/** Called the same in every language. */
const UNITS = [
  { value: 'cm', label: 'cm' },
  { value: 'in', label: 'in' },
] as const;

/** Changes the unit of weights with that of lengths. */
export const LengthUnitSwitch = ({ units }: { units: MeasureUnits }) => (
  <MiniSegment options={UNITS} value={units.lenUnit} onChange={(unit) => units.setImperial(unit === 'in')} />
);
