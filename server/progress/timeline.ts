import { area } from '../frame/area';
import { notFound } from '../frame/failures';
import { readJourney } from './timeline/readJourney';
import { journeyReport, monthOfJourney, summaryOfJourney, timelineOf } from './timeline/views';

/** The app counts months from 0. */
const monthNamed = (year: string, month: string) => {
  if (!/^\d{4}$/.test(year) || !/^(\d|1[01])$/.test(month)) throw notFound("There's no such month.");
  return `${year}-${String(Number(month) + 1).padStart(2, '0')}`;
};

export const timeline = area('/timeline', (tools) => {
  const { get } = tools;

  get('/', async () => ({ items: timelineOf(await readJourney(tools)) }));
  get('/summary', async () => summaryOfJourney(await readJourney(tools)));
  get('/report', async () => journeyReport(await readJourney(tools)));
  get('/months/:year/:month', async ({ params: { year, month } }) => {
    const asked = monthNamed(year, month);
    return monthOfJourney(await readJourney(tools), asked);
  });
});
