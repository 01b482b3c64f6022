import type { NavigationState, ParamListBase, PartialState } from '@react-navigation/native';

/** Reads a parameter back from an address, which anybody may have written. */
type Reader<Value> = {
  (written: string): Value | undefined;
  /** Never there: with it, a `oneOf` that lacks one of the parameter's values doesn't compile. */
  readonly all?: (value: Value) => void;
};

type Optional<Params, Name extends keyof Params> = undefined extends Params[Name] ? true : false;
type IsRecord<Value> = NonNullable<Value> extends object ? true : false;

type Readers<Params> = {
  [Name in keyof Params as IsRecord<Params[Name]> | Optional<Params, Name> extends false
    ? Name
    : never]: Reader<Params[Name]>;
} & {
  [Name in keyof Params & string as IsRecord<Params[Name]> extends true
    ? never
    : Optional<Params, Name> extends true
      ? `${Name}?`
      : never]?: Reader<NonNullable<Params[Name]>>;
};

type NeedsRecord<Params> = true extends {
  [Name in keyof Params]-?: Params[Name] extends object ? true : false;
}[keyof Params]
  ? true
  : false;

/** A route that holds a stack: the addresses of its screens begin with that of the route. */
export type Section = { path: string; screens: Addresses<ParamListBase> };

type Address<Params, Plain = Readers<NonNullable<Params>>> =
  NeedsRecord<Params> extends true
    ? null
    : null | Section | (Partial<Plain> extends Plain ? string : never) | [path: string, readers: Plain];

/**
 * The address of every route of a stack, the first screen first. Parameters with a reader stand in the
 * query; a "?" after the name marks those that may be missing. A page without an address of its own, or with
 * a whole record among its parameters, shares that of the page beneath it, which is what shows when the
 * browser loads the address again.
 */
export type Addresses<Routes> = { [Name in keyof Routes]: Address<Routes[Name]> };

export const text: Reader<string> = (written) => written || undefined;
export const whole: Reader<number> = (written) => (/^\d{1,9}$/.test(written) ? Number(written) : undefined);
export const oneOf =
  <Value extends string>(...values: Value[]): Reader<Value> =>
  (written) =>
    values.find((value) => value === written);

type AnyState = NavigationState | PartialState<NavigationState>;
type AnyRoute = AnyState['routes'][number];
type AnyAddress = Addresses<ParamListBase>[string];

/** A page that going back would come to, the one on screen included. */
export type Page = { key: string | undefined; address: string };

const join = (...parts: string[]) => parts.filter(Boolean).join('/');

const isSection = (address: AnyAddress): address is Section =>
  typeof address === 'object' && address !== null && 'screens' in address;

const parts = (address: string | [string, object]) => {
  const [path, readers] = typeof address === 'string' ? [address, {}] : address;
  return { path, readers: Object.entries(readers as Record<string, Reader<unknown>>) };
};

const addressOf = (address: AnyAddress | undefined, params: object = {}): string | null => {
  if (address === undefined || address === null) return null;
  if (isSection(address)) return address.path;
  const values = new Map<string, unknown>(Object.entries(params));
  if ([...values.values()].some((value) => typeof value === 'object' && value !== null)) return null;
  const { path, readers } = parts(address);
  const query = new URLSearchParams();
  for (const [name] of readers) {
    const value = values.get(name.replace('?', ''));
    if (value !== undefined) query.set(name.replace('?', ''), String(value));
  }
  return query.size ? `${path}?${query}` : path;
};

/** Everything that lies beneath the page on screen, in the order in which going back uncovers it. */
const routesBeneath = (state: AnyState): AnyRoute[] => {
  const { routes, index = routes.length - 1 } = state;
  if (state.type !== 'tab') return routes.slice(0, index + 1);
  const visited = (state.history ?? []) as { key: string }[];
  return visited.flatMap(({ key }) => routes.find((route) => route.key === key) ?? []);
};

/** The pages from the lowest to the one on screen, with their addresses. */
export const pagesOf = (state: AnyState, screens: Addresses<ParamListBase>, prefix = ''): Page[] => {
  const pages: Page[] = [];
  for (const route of routesBeneath(state)) {
    const address = screens[route.name];
    if (route.state && address && isSection(address)) {
      pages.push(...pagesOf(route.state, address.screens, join(prefix, address.path)));
      continue;
    }
    const own = addressOf(address, route.params);
    const beneath = pages.at(-1)?.address ?? `/${prefix}`;
    pages.push({ key: route.key, address: own === null ? beneath : `/${join(prefix, own)}` });
  }
  return pages;
};

const readParams = (readers: [name: string, reader: Reader<unknown>][], query: URLSearchParams) => {
  const params: Record<string, unknown> = {};
  for (const [written, read] of readers) {
    const name = written.replace('?', '');
    const value = read(query.get(name) ?? '');
    if (value !== undefined) params[name] = value;
    else if (name === written) return null;
  }
  return params;
};

const routeAt = (
  [name, address]: [name: string, address: AnyAddress],
  path: string,
  query: URLSearchParams,
): PartialState<NavigationState>['routes'][number] | null => {
  if (address === null) return null;
  if (isSection(address)) {
    if (path !== address.path && !path.startsWith(`${address.path}/`)) return null;
    const state = stackAt(address.screens, path.slice(address.path.length + 1), query);
    // An address from an older version, or a mistyped one, still leads to the right part of the app.
    return state ? { name, state } : { name };
  }
  const { path: own, readers } = parts(address);
  const params = path === own ? readParams(readers, query) : null;
  return params && { name, params };
};

/** The way to a page, with the first screen of its stack beneath it. */
const stackAt = (
  screens: Addresses<ParamListBase>,
  path: string,
  query: URLSearchParams,
): PartialState<NavigationState> | null => {
  const [first] = Object.keys(screens);
  for (const entry of Object.entries(screens)) {
    const route = routeAt(entry, path, query);
    if (!route || !first) continue;
    const routes = route.name === first ? [route] : [{ name: first }, route];
    return { routes, index: routes.length - 1 };
  }
  return null;
};

/** What an address shows, or null when it isn't one of these screens'. */
export const stateAt = (address: string, screens: Addresses<ParamListBase>) => {
  const [path = '', query] = address.split('?');
  return stackAt(screens, path.replace(/^\/|\/$/g, ''), new URLSearchParams(query));
};
