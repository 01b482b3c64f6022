import { localDateString } from '../../../../lib/dates/localDate';
import { groupBy } from '../../../../lib/groupBy';
import { meanOf } from '../../../../lib/meanOf';

type Timed = { time: string };

const groupByDay = <Reading extends Timed>(readings: readonly Reading[]) =>
  groupBy(
    readings
      .map((reading) => ({ ...reading, at: Date.parse(reading.time) }))
      .filter(({ at }) => !Number.isNaN(at)),
    ({ at }) => localDateString(at),
  );

export const meanByDay = <Reading extends Timed>(
  readings: readonly Reading[] = [],
  figureOf: (reading: Reading) => number,
) => {
  const known = readings.filter((reading) => Number.isFinite(figureOf(reading)));
  return new Map([...groupByDay(known)].map(([date, ofDay]) => [date, meanOf(ofDay.map(figureOf))]));
};

export const latestByDay = <Reading extends Timed>(readings: readonly Reading[] = []) =>
  new Map(
    [...groupByDay(readings)].map(([date, ofDay]) => [
      date,
      ofDay.reduce((latest, reading) => (reading.at > latest.at ? reading : latest)),
    ]),
  );
