import * as v from 'valibot';
import { invalidFields } from '../frame/httpErrors';
import { integerFrom, listOf } from '../frame/schemas';

/** 0 is Sunday. */
export const daysOfWeek = v.pipe(listOf(integerFrom(0, 6), 7), v.nonEmpty('Choose at least one day.'));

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
