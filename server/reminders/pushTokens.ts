import * as v from 'valibot';
import type { PushTokenRegistration } from '../../src/api/reminders/pushTokens';
import { area } from '../frame/area';
import type { BodyOf } from '../frame/schemas';

const token = v.pipe(v.string(), v.nonEmpty(), v.maxLength(4096));
const registration = v.object({
  token,
  platform: v.literal('android'),
}) satisfies BodyOf<PushTokenRegistration>;

export const pushTokens = area('/devices/push-token', ({ post, del, member, sessionId, db }) => {
  post('/', { body: registration }, ({ body }) =>
    db.transaction(() => {
      db.pushTokens.free(body.token);
      db.pushTokens.insert({ memberId: member().id, sessionId: sessionId(), ...body });
    }),
  );

  del('/', { body: v.object({ token }) }, ({ body }) => {
    db.pushTokens.remove({ memberId: member().id, token: body.token });
  });
});
