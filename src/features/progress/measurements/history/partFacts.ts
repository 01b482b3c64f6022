import type { Measurement } from '../../../../api/progress/measurements';
import { DAY_MS } from '../../../../lib/dates/calendarDates';
import type { Measures } from '../../../../lib/measures/measures';
import { roundToTenths } from '../../../../lib/roundToTenths';
import { type DatedValue, partHistory, pickPart } from '../measurementChanges';
import type { PartKey } from '../measurementParts';

const MOST_POINTS = 8;
const WEEK_MS = 7 * DAY_MS;

/** What the latest value is compared with: the entry that the page compares with, else the value before. */
const referenceOf = (
  history: readonly DatedValue[],
  part: PartKey,
  since: Measurement | undefined,
): DatedValue | undefined => {
  const latest = history.at(-1);
  const value = since && pickPart(part)(since);
  if (since && value != null && latest && latest.at > since.loggedAt) return { value, at: since.loggedAt };
  return history.at(-2);
};

/** Everything about one part; the values are in centimetres, those of the chart in the member's unit. */
export const partFacts = (
  entries: readonly Measurement[],
  part: PartKey,
  { since, units: { len } }: { since: Measurement | undefined; units: Measures },
) => {
  const history = partHistory(entries, part);
  const latest = history.at(-1);
  const reference = referenceOf(history, part, since);
  const points = history.slice(-MOST_POINTS).map(({ value, at }) => ({ value: len(value), at }));
  const span = points.length > 1 ? Date.parse(points.at(-1)!.at) - Date.parse(points[0]!.at) : 0;
  return {
    latest,
    reference,
    change: latest && reference ? roundToTenths(len(latest.value) - len(reference.value)) : null,
    points,
    weeks: Math.round(span / WEEK_MS),
    newestFirst: [...history].reverse(),
  };
};
