import assert from 'node:assert/strict';
import { test } from 'node:test';
import { areasFor } from '../areas';
import { type ErrorBody, startTestServer } from '../testServer';
import { routesOf } from './api';

type Part = {
  type: string;
  pipe?: Part[];
  entries?: Record<string, Part>;
  item?: Part;
  value?: Part;
  wrapped?: Part;
  options?: Part[];
};

const flat = (part: Part): Part[] => part.pipe?.flatMap(flat) ?? [part];

/** Where a body may hold a text or a list of any length, or a number of any size. */
const boundless = (part: Part, place: string): string[] => {
  const [{ type, entries = {}, item, value, wrapped, options = [] } = part, ...steps] = flat(part);
  const lacks = (...limits: string[]) =>
    limits.every((limit) => steps.some((step) => step.type === limit)) ? [] : [`${place} (${type})`];
  switch (type) {
    case 'string':
      return lacks('max_length');
    case 'number':
      return lacks('min_value', 'max_value');
    case 'array':
      return [
        ...lacks('max_length'),
        ...[item, ...steps.map((step) => step.item)].flatMap((each) =>
          each ? boundless(each, `${place}[]`) : [],
        ),
      ];
    case 'record':
      return [...lacks('max_entries'), ...boundless(value!, `${place}{}`)];
    case 'object':
      return Object.entries(entries).flatMap(([name, entry]) => boundless(entry, `${place}.${name}`));
    case 'optional':
    case 'nullish':
    case 'nullable':
      return boundless(wrapped!, place);
    case 'union':
    case 'variant':
      return options.flatMap((option) => boundless(option, place));
    case 'boolean':
    case 'picklist':
    case 'literal':
    // Taken apart by its handler, which leaves out what it can't use.
    case 'unknown':
      return [];
    default:
      return [`${place} (${type})`];
  }
};

test('every text, list and number of a body has its limits', () => {
  const { services } = startTestServer();
  const routes = areasFor(services.settings).flatMap((area) => routesOf(services, area));
  const found = routes.flatMap(({ method, path, input }) =>
    input.body ? boundless(input.body as unknown as Part, `${method} ${path}`) : [],
  );
  assert.deepEqual(found, []);
});

test('a list that is too long is refused by its length, not item by item', async () => {
  const { request, signUp } = startTestServer();
  const { accessToken: token } = await signUp();
  const body = { goals: Array(90_000).fill('x') };
  const { status, data } = await request<ErrorBody>('PATCH', '/users/me/onboarding', { token, body });
  assert.deepEqual([status, Object.keys(data.error.details.fieldErrors ?? {})], [422, ['goals']]);
});
