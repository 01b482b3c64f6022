import * as v from 'valibot';
import { invalidFields } from '../frame/failures';
import { listOf } from '../frame/schemas';

export const wholeUpTo = (max: number) => v.pipe(v.number(), v.integer(), v.minValue(0), v.maxValue(max));

/** 0 is Sunday. */
export const daysOfWeek = v.pipe(listOf(wholeUpTo(6), 7), v.nonEmpty('Choose at least one day.'));

export const refuseEndBeforeStart = ({
  startDate,
  endDate,
}: {
  startDate?: string | null;
  endDate?: string | null;
}) => {
  if (startDate && endDate && endDate < startDate) {
    throw invalidFields({ endDate: ["The end date can't be before the start date."] });
  }
};
