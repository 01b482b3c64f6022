import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type {
  AiAnswerReport,
  AiCoachMessage,
  AiCoachUsage,
  AiReportReason,
} from '../../src/api/ai-coach/aiCoach';
import { MAX_TEXT_LENGTH } from '../../src/lib/maxTextLength';
import { catchUpCoaching } from '../coaching/catchUpCoaching';
import { area } from '../frame/area';
import { dateAtOffset, EARLIEST_OFFSET_MINUTES } from '../frame/clock';
import { HttpError, notFound } from '../frame/httpErrors';
import { memberCalendar } from '../frame/memberCalendar';
import { type BodyOf, oneOf, text } from '../frame/schemas';
import { answerTo } from './answerTo';
import { stillTold } from './told';

const MESSAGES_A_DAY = 20;
/** Of the conversation so far: what was said long ago is no longer what "this" means. */
const REMEMBERED_MESSAGES = 20;

const message = v.object({
  content: v.pipe(
    text(MAX_TEXT_LENGTH.aiCoachQuestion, 'This message is too long. Please ask in fewer words.'),
    v.trim(),
    v.nonEmpty(),
  ),
  clientId: v.pipe(text(100), v.nonEmpty()),
});

const report = v.object({
  reason: oneOf<AiReportReason>()(['unsafe_or_harmful', 'medically_wrong', 'offensive', 'other']),
  note: v.optional(text(MAX_TEXT_LENGTH.reportDetails)),
}) satisfies BodyOf<AiAnswerReport>;

export const aiCoach = area('/ai-coach', (tools) => {
  const { get, post, del, member, today, db, clock } = tools;

  /**
   * Begins anew with a later date only: a phone that goes back and forth between time zones would never reach its limit. A date
   * that no place on earth has reached is from a clock that was wrong.
   */
  const usage = () => {
    const own = { memberId: member().id, date: today(member()) };
    const latest = db.aiUsage.find({ memberId: own.memberId });
    const latestAnywhere = dateAtOffset(clock.now(), EARLIEST_OFFSET_MINUTES);
    const holds = latest && latest.date >= own.date && latest.date <= latestAnywhere;
    return holds ? latest : { ...own, used: 0 };
  };

  const countOne = () => {
    const { memberId, date, used } = usage();
    db.aiUsage.remove({ memberId });
    db.aiUsage.insert({ memberId, date, used: used + 1 });
  };

  get('/usage', (): AiCoachUsage => {
    const { date, used } = usage();
    const [, resetsAt] = memberCalendar(member()).spanOf(date);
    return { used, limit: MESSAGES_A_DAY, resetsAt };
  });

  get('/messages', (): { messages: AiCoachMessage[] } => ({
    messages: db.aiMessages.list({ memberId: member().id }).map(({ memberId, told, ...each }) => each),
  }));

  post('/messages', { body: message }, ({ body: { content, clientId } }) => {
    const memberId = member().id;
    // Sent again because its answer was lost. An edited one keeps the id of the first attempt.
    if (db.aiMessages.find({ memberId, clientId, content })) return;
    // Whoever asks for their next session hears of it as it is by now.
    catchUpCoaching(tools, memberId);
    const latest = db.aiMessages.latest(memberId, REMEMBERED_MESSAGES).reverse();
    const told = stillTold(db.aiMessages.telling(memberId), latest, clock.now());
    const { isForHelp, ...reply } = answerTo(tools, content, latest, told);
    // Whom to call is said at any time, and takes nothing from what else they may ask.
    if (!isForHelp && usage().used >= MESSAGES_A_DAY) {
      const sentence = 'You have asked as much as you can in a day. You can go on tomorrow.';
      throw new HttpError(429, 'ai_limit_reached', sentence);
    }
    const createdAt = clock.now().toISOString();
    db.transaction(() => {
      const both = { memberId, hidden: false, createdAt };
      db.aiMessages.insert({
        id: randomUUID(),
        ...both,
        role: 'user',
        content,
        clientId,
        sources: [],
        told: [],
      });
      db.aiMessages.insert({ id: randomUUID(), ...both, role: 'assistant', ...reply });
      if (!isForHelp) countOne();
    });
  });

  post('/messages/:messageId/report', { body: report }, ({ params: { messageId }, body }) => {
    const memberId = member().id;
    if (!db.aiMessages.find({ memberId, id: messageId, role: 'assistant' })) {
      throw notFound("We couldn't find that answer.");
    }
    const same = { memberId, messageId, reason: body.reason, note: body.note ?? null };
    // The answer to the first time may have been lost.
    if (db.aiReports.find(same)) return;
    db.aiReports.insert({ id: randomUUID(), ...same, createdAt: clock.now().toISOString() });
  });

  del('/messages', () => {
    db.aiMessages.remove({ memberId: member().id });
  });
});

export const aiStatus = area('/ai/status', ({ get }) => {
  get('/', () => ({ configured: true }));
});
