import type { HttpBindings } from '@hono/node-server';
import type { Context } from 'hono';
import type * as v from 'valibot';
import type { Member } from '../store/accounts';
import type { Services } from './services';

export type ServerContext = Context<{ Bindings: HttpBindings }>;
export type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** The names after a colon: '/:id/sets/:setId' has id and setId. */
type ParameterName<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Name | ParameterName<Rest>
  : Path extends `${string}:${infer Name}`
    ? Name
    : never;

export type Schemas = {
  body?: v.GenericSchema;
  query?: v.GenericSchema;
  /** For the few requests that carry more than the server's settings allow. */
  maxBodyBytes?: number;
};
type Parsed<Schema> = Schema extends v.GenericSchema ? v.InferOutput<Schema> : undefined;
export type AreaRequest<Path extends string, Input extends Schemas> = {
  params: Record<ParameterName<Path>, string>;
  body: Parsed<Input['body']>;
  query: Parsed<Input['query']>;
  /** The network address, for limits that hold for everybody behind it. */
  address: string;
  context: ServerContext;
};

/** What a handler gives back is sent as JSON; nothing gives 204, and a Response goes out as it is. */
export type AddRoute = {
  <Path extends string>(path: Path, handler: (request: AreaRequest<Path, object>) => unknown): void;
  <Path extends string, Input extends Schemas>(
    path: Path,
    input: Input,
    handler: (request: AreaRequest<Path, Input>) => unknown,
  ): void;
};

/** Who asks, and when that is for them. */
export type CallerTools = Services & {
  member: () => Member;
  /** The sign-in that the request belongs to; it stays the same when its tokens change. */
  sessionId: () => string;
  /** The date where the member is, by the offset that their phone last sent. */
  today: (member: Member) => string;
  /** For requests that carry the phone's present offset; those that send one of another day don't count. */
  keepOffset: (minutes: number) => void;
};

export type Tools = CallerTools & {
  get: AddRoute;
  post: AddRoute;
  put: AddRoute;
  patch: AddRoute;
  del: AddRoute;
};

export type Area = {
  prefix: string;
  isPublic: boolean;
  define: (tools: Tools) => void;
  /** What time alone has changed for a member, done before any request of theirs: all answers then speak of the same. */
  catchUp?: (tools: CallerTools) => void;
};

/** Every request of an area comes from a signed-in member, who is `member()` in its handlers. */
export const area = (prefix: string, define: Area['define'], catchUp?: Area['catchUp']): Area => ({
  prefix,
  isPublic: false,
  define,
  catchUp,
});

/** For the few requests that people send before they are signed in. */
export const publicArea = (prefix: string, define: Area['define']): Area => ({
  prefix,
  isPublic: true,
  define,
});
