import { type Owner, RECORDS } from '../server/testRecords';
import type { CoachBooking } from '../src/api/coaching/bookings';
import type { FoodEstimate } from '../src/api/nutrition/foodEstimates';
import type { TimelineMonth } from '../src/api/progress/timeline';
import { tabAddresses } from '../src/navigation/tabAddresses';

type Params = Record<string, unknown>;
type Readers = Record<string, (written: string) => unknown>;
type Address = null | string | [path: string, readers: Readers] | { screens: Addresses };
type Addresses = Record<string, Address>;
type Route = { name: string; params?: Params; state?: State };
type State = { routes: Route[]; index: number };
export type Page = { name: string; state: State };

/** Of parameters that are no ids: each takes the first that it understands. */
const WORDS = ['2026-03-03', '0', 'run', 'watch', 'lunch', 'steps', 'fitness', 'garmin'];

const YOGA = { programId: 'yoga-foundations', routineId: 'gentle-yoga' };
/** For pages that are given a whole record, or an id of another kind than the server's of that name. */
const SPECIAL: Record<string, (owner: Owner) => Params | Promise<Params>> = {
  BookingConfirmation: async (owner) => {
    const { items } = await owner.ask<{ items: CoachBooking[] }>('GET', '/coaching/bookings');
    return { booking: items[0] };
  },
  ConfirmFoodEstimate: async ({ ask }) => {
    const meal = { mealType: 'lunch', description: '2 roti' };
    return { estimate: await ask<FoodEstimate>('POST', '/food-estimates', meal) };
  },
  ConsentWithdrawn: () => ({ type: 'data_analytics' }),
  GuidedSession: () => YOGA,
  LearnArticle: () => ({ slug: 'sleep-better' }),
  MedicineOccurrence: async (owner) => ({
    medicationId: await RECORDS['/medications/:medicationId']!(owner, {}),
    scheduledFor: '2026-03-03T08:00:00+05:30',
  }),
  RoutineDetail: () => YOGA,
  TimelineEvent: async ({ ask }) => {
    const { events } = await ask<TimelineMonth>('GET', '/timeline/months/2026/1');
    return { event: events[0] };
  },
  YogaProgram: () => YOGA,
};

/** Every page of the tabs, each above the first of its stack, with parameters that show something of the member's. */
export const findPages = async (owner: Owner) => {
  const ids: Params = {};
  const valueFor = async (name: string, read: Readers[string]) => {
    const [path] = Object.keys(RECORDS)
      .filter((record) => record.endsWith(`/:${name}`))
      .sort((one, other) => one.length - other.length);
    if (path) ids[name] ??= await RECORDS[path]!(owner, {});
    const value = path ? ids[name] : WORDS.map(read).find((word) => word !== undefined);
    if (value === undefined) throw new Error(`phone/pages.ts knows no ${name}`);
    return value;
  };
  const paramsOf = async (name: string, address: Exclude<Address, { screens: Addresses }>) => {
    if (SPECIAL[name]) return SPECIAL[name](owner);
    if (address === null) throw new Error(`phone/pages.ts doesn't know with what ${name} opens`);
    const params: Params = {};
    for (const [parameter, read] of typeof address === 'string' ? [] : Object.entries(address[1])) {
      if (!parameter.endsWith('?')) params[parameter] = await valueFor(parameter, read);
    }
    return params;
  };
  const pagesOf = async (screens: Addresses): Promise<Page[]> => {
    const [first] = Object.keys(screens);
    const above = (route: Route): State =>
      route.name === first ? { routes: [route], index: 0 } : { routes: [{ name: first! }, route], index: 1 };
    const found: Page[] = [];
    for (const [name, address] of Object.entries(screens)) {
      if (typeof address === 'object' && address && 'screens' in address) {
        const inner = await pagesOf(address.screens);
        found.push(...inner.map((page) => ({ name: page.name, state: above({ name, state: page.state }) })));
      } else {
        found.push({ name, state: above({ name, params: await paramsOf(name, address) }) });
      }
    }
    return found;
  };
  return pagesOf(tabAddresses);
};
