import { localDateString } from '../../../../lib/dates/localDate';
import { meanOf } from '../../../../lib/meanOf';

type Timed = { time: string };

const groupByDay = <Reading extends Timed>(readings: readonly Reading[]) => {
  const days = new Map<string, (Reading & { at: number })[]>();
  for (const reading of readings) {
    const at = Date.parse(reading.time);
    if (Number.isNaN(at)) continue;
    const date = localDateString(at);
    const timed = { ...reading, at };
    const known = days.get(date);
    if (known) known.push(timed);
    else days.set(date, [timed]);
  }
  return days;
};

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
