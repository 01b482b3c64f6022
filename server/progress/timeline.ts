import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { type Journey, readJourney } from './timeline/readJourney';
import { journeyReport, monthOfJourney, summaryOfJourney, timelineOf } from './timeline/views';

/** The app counts months from 0. */
const monthNamed = (year: string, month: string) => {
  if (!/^\d{4}$/.test(year) || !/^(\d|1[01])$/.test(month)) throw notFound("There's no such month.");
  return `${year}-${String(Number(month) + 1).padStart(2, '0')}`;
};

export const timeline = area('/timeline', (tools) => {
  const { get, member, today, clock, keepUntilChange } = tools;
  const kept = keepUntilChange<Journey>();
  /** The app asks for several views at once. */
  const journey = () => kept(member().id, today(member()), () => readJourney(tools));

  get('/', async () => ({ items: timelineOf(await journey()) }));
  get('/summary', async () => summaryOfJourney(await journey()));
  get('/report', async () => journeyReport(await journey(), clock.now().toISOString()));
  get('/months/:year/:month', async ({ params: { year, month } }) => {
    const asked = monthNamed(year, month);
    return monthOfJourney(await journey(), asked);
  });
});
