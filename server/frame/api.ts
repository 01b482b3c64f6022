import { isIPv6 } from 'node:net';
import type { HttpBindings } from '@hono/node-server';
import { getConnInfo } from '@hono/node-server/conninfo';
import { Hono, type MiddlewareHandler } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import * as v from 'valibot';
import type { AddRoute, Area, AreaRequest, CallerTools, Method, Schemas, ServerContext, Tools } from './area';
import { caller, readCallerAgain } from './caller';
import { dateAtOffset, INDIA_OFFSET_MINUTES } from './clock';
import { HttpError, notFound } from './httpErrors';
import { parse, tzOffsetMinutes } from './schemas';
import type { Services } from './services';
import type { Settings } from './settings';

type Handler = (request: AreaRequest<string, Schemas>) => unknown;
type Route = { method: Method; path: string; isPublic: boolean; input: Schemas; handler: Handler };

const callerNow = () => {
  const found = caller.getStore();
  if (!found) throw new Error('Nobody is signed in here');
  return found;
};

const keepOffset = ({ db }: Services, minutes: number) => {
  const { member } = callerNow();
  if (member.tzOffsetMinutes === minutes) return;
  if (member.tzOffsetMinutes === null) {
    for (const table of [db.memberPrograms, db.workoutSessions, db.activities]) {
      table.beginAtOffset(minutes, member.id);
    }
  }
  db.members.update({ id: member.id }, { tzOffsetMinutes: minutes });
  member.tzOffsetMinutes = minutes;
};

const callerTools = (services: Services): CallerTools => ({
  ...services,
  member: () => callerNow().member,
  sessionId: () => callerNow().sessionId,
  today: ({ tzOffsetMinutes }) => dateAtOffset(services.clock.now(), tzOffsetMinutes ?? INDIA_OFFSET_MINUTES),
  keepOffset: (minutes) => keepOffset(services, minutes),
});

export const routesOf = (services: Services, { prefix, isPublic, define }: Area) => {
  const routes: Route[] = [];
  const verb = (method: Method) =>
    ((path: string, ...rest: [Handler] | [Schemas, Handler]) => {
      const [input, handler] = rest.length === 1 ? [{}, rest[0]] : rest;
      routes.push({ method, path: path === '/' ? prefix : prefix + path, isPublic, input, handler });
    }) as AddRoute;
  const tools: Tools = {
    ...callerTools(services),
    get: verb('GET'),
    post: verb('POST'),
    put: verb('PUT'),
    patch: verb('PATCH'),
    del: verb('DELETE'),
  };
  define(tools);
  return routes;
};

/** Puts /programs/mine before /programs/:id, whatever file or line either stands in. */
const fixedPathsFirst = (routes: Route[]) => {
  const shape = ({ path }: Route) =>
    path
      .split('/')
      .map((part) => (part.startsWith(':') ? 1 : 0))
      .join('');
  return routes.toSorted((a, b) => shape(a).localeCompare(shape(b)));
};

const refuseDoubles = (routes: Route[]) => {
  const seen = new Set<string>();
  for (const { method, path } of routes) {
    const name = `${method} ${path.replace(/:[^/]+/g, ':')}`;
    if (seen.has(name)) throw new Error(`${method} ${path} is answered twice`);
    seen.add(name);
  }
};

/** A page that is seen again asks for some twenty answers. */
const MOST_AT_ONCE = 50;
const ONE_OF_SEVERAL = 'one-of-several';
/** All are held until the last is there. What pages ask for together is far less. */
const MOST_LETTERS_AT_ONCE = 20_000_000;

/** Whoever isn't signed in has little more to send than a name and a password. */
const MOST_BYTES_OF_NOBODY = 20_000;

/** A phone sends some 30,000 at once, after weeks away. Taking millions apart would hold up everybody for seconds. */
const MOST_VALUES = 100_000;
const hasTooManyValues = (json: string) => json.split(/[[{,]/, MOST_VALUES + 1).length > MOST_VALUES;

/** What a change takes on the disk, also one that sends nothing, such as the end of a workout. */
const LEAST_BYTES_OF_CHANGE = 2000;

const tooLarge = () => new HttpError(413, 'too_large', 'That is too large to send.');

const readBody = (text: string, context: ServerContext) => {
  if (!text) return {};
  // A page elsewhere can send texts and forms in a member's name, but not JSON.
  if (!/^application\/json\b/i.test(context.req.header('content-type') ?? '')) {
    throw new HttpError(415, 'unsupported_type', "We couldn't read that request.");
  }
  if (hasTooManyValues(text)) throw tooLarge();
  try {
    return JSON.parse(text) as unknown;
  } catch {
    throw new HttpError(400, 'invalid_json', "We couldn't read that request.");
  }
};

const holderOf = ({ sessions }: Services, context: ServerContext) => {
  const [, token] = /^Bearer (\S+)$/i.exec(context.req.header('authorization') ?? '') ?? [];
  return (token && sessions.holder(token)) || undefined;
};

/** One line has millions of IPv6 addresses, which begin with the same four groups. A phone could use a new one each time. */
const lineOf = (address: string) => {
  if (!isIPv6(address) || address.includes('.')) return address;
  const [start = [], end = []] = address.split('::').map((part) => part.split(':').filter(Boolean));
  const zeros = Array<string>(8 - start.length - end.length).fill('0');
  return [...start, ...zeros, ...end].slice(0, 4).join(':');
};

/** Who sends the request, for limits. What stands before the last entry anybody could have written. */
const senderOf = (context: ServerContext, { proxy }: Settings) => {
  const address = context.env?.incoming ? (getConnInfo(context).remote.address ?? '') : '';
  if (!proxy || address.replace(/^::ffff:/, '') !== proxy) return lineOf(address);
  return lineOf(context.req.header('x-forwarded-for')?.split(',').at(-1)?.trim() || address);
};

const answer = async (
  { method, input, handler }: Route,
  context: ServerContext,
  services: Services,
  catchUp: () => void,
) => {
  const text = input.body ? await context.req.text() : '';
  const sender = caller.getStore();
  const work = () => {
    // Whoever has hung up meanwhile reads no answer. What they change is changed all the same.
    if (method === 'GET' && context.req.raw.signal.aborted) return;
    readCallerAgain(services.db);
    if (sender) catchUp();
    // Whoever has sent too much can still delete it, and their account.
    if (sender && method !== 'GET' && method !== 'DELETE') {
      services.dailyBytes.add(sender.member.id, Math.max(Buffer.byteLength(text), LEAST_BYTES_OF_CHANGE));
    }
    const body = input.body && parse(input.body, readBody(text, context));
    return handler({
      params: context.req.param(),
      query: input.query && parse(input.query, context.req.query()),
      body,
      address: senderOf(context, services.settings),
      context,
    });
  };
  // One of several waits for the others only: the request that asks for them all has the member's turn.
  const line = method === 'GET' && context.req.header(ONE_OF_SEVERAL) ? 'several ' : '';
  const given = await (sender
    ? services
        .enqueueFor(line + sender.member.id, () =>
          services.idempotentRequests.once(context, sender, text, work),
        )
        .finally(() => context.req.method === 'GET' || services.noteChange(sender.member.id))
    : work());
  if (given instanceof Response) {
    // It may come in pieces because the memory couldn't hold it, as all of several are held.
    if (context.req.header(ONE_OF_SEVERAL)) throw tooLarge();
    return given;
  }
  if (given === undefined) return context.body(null, 204);
  const json = JSON.stringify(given);
  // Only what is long enough is packed.
  const length = `${Buffer.byteLength(json)}`;
  return context.body(json, 200, { 'Content-Type': 'application/json', 'Content-Length': length });
};

const envelope = (context: ServerContext, { status, code, message, details }: HttpError) =>
  context.json({ error: { code, message, details } }, status);

export const createApi = (services: Services, areas: Area[]) => {
  const api = new Hono<{ Bindings: HttpBindings }>();
  api.onError((error, context) => {
    if (error instanceof HttpError) return envelope(context, error);
    // A phone that lost its signal while it was sending is no fault to look into.
    const hungUp = (error as NodeJS.ErrnoException).code === 'ECONNRESET';
    if (!hungUp) console.error(`${context.req.method} ${context.req.path}`, error);
    return envelope(
      context,
      new HttpError(500, 'internal_error', 'Something went wrong on our side. Please try again.'),
    );
  });
  api.use(async (context, next) => {
    await next();
    context.header('Cache-Control', 'no-store');
    // The app asks again by itself only where nothing is done twice.
    context.header('Idempotency-Key', 'known');
  });
  const routes = fixedPathsFirst(areas.flatMap((each) => routesOf(services, each)));
  refuseDoubles(routes);
  const tools = callerTools(services);
  const catchUp = () => {
    for (const each of areas) each.catchUp?.(tools);
  };
  for (const route of routes) {
    // Before a body is read: only members may send large ones.
    const signedIn: MiddlewareHandler = (context, next) => {
      if (route.isPublic) return next();
      const holder = holderOf(services, context);
      if (!holder) {
        if (services.idempotentRequests.hasEndedSession(context))
          return Promise.resolve(context.body(null, 204));
        throw new HttpError(401, 'unauthorized', 'Please sign in again.');
      }
      return caller.run(holder, () => {
        const offset = v.safeParse(tzOffsetMinutes, context.req.header('x-time-zone-offset'));
        if (offset.success) keepOffset(services, offset.output);
        return next();
      });
    };
    const most = route.input.maxBodyBytes ?? services.settings.maxBodyBytes;
    const whenThereIsRoom: MiddlewareHandler = (context, next) => {
      const sender = caller.getStore();
      const { headers, signal } = context.req.raw;
      const size = headers.has('transfer-encoding') ? most : Number(headers.get('content-length'));
      if (!sender || !size) return next();
      // Of whoever has hung up in the line no body is left, which some requests can do without.
      const go = async () => (signal.aborted ? context.body(null, 408) : next());
      return services.withRoomFor(sender.member.id, Math.min(size, most), go);
    };
    const limited = bodyLimit({
      maxSize: route.isPublic ? Math.min(most, MOST_BYTES_OF_NOBODY) : most,
      onError: () => {
        throw tooLarge();
      },
    });
    api.on(route.method, route.path, signedIn, whenThereIsRoom, limited, (context) =>
      answer(route, context, services, catchUp),
    );
  }
  // Each as if it had come alone, with its own sender and its own refusal.
  api.get('/several', async (context) => {
    const paths = context.req.queries('of') ?? [];
    const { signal } = context.req.raw;
    const headers = new Headers(context.req.raw.headers);
    // One of several can't be several itself: a few such requests would be millions.
    if (paths.length > MOST_AT_ONCE || headers.has(ONE_OF_SEVERAL)) throw tooLarge();
    headers.set(ONE_OF_SEVERAL, 'yes');
    let letters = 0;
    const askAll = async () => {
      const answers: { status: number; body: string }[] = [];
      for (const path of paths) {
        if (signal.aborted) break;
        const answer = await api.request(`/${path.replace(/^\//, '')}`, { headers }, context.env);
        const body = await answer.text();
        letters += body.length;
        if (letters > MOST_LETTERS_AT_ONCE) throw tooLarge();
        answers.push({ status: answer.status, body });
      }
      return answers;
    };
    const sender = holderOf(services, context);
    // In one turn: a change that came between them would be missing from the answers before it, which arrive after its own.
    return context.json(await (sender ? services.enqueueFor(sender.member.id, askAll) : askAll()));
  });
  api.all('*', (context) => envelope(context, notFound()));
  return api;
};
