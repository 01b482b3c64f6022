import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { CoachConversation, CoachMessageThread, CoachReport } from '../../src/api/coaching/messages';
import { REPORT_REASONS } from '../../src/lib/coaching/reportReasons';
import { threadTag } from '../../src/lib/coaching/threadTag';
import { MAX_TEXT_LENGTH } from '../../src/lib/maxTextLength';
import { area } from '../frame/area';
import { addMinutes } from '../frame/clock';
import { HttpError, notFound } from '../frame/httpErrors';
import { type BodyOf, text } from '../frame/schemas';
import { catchUpCoaching } from './catchUpCoaching';
import { knownProfessional } from './finding/knownProfessional';
import { block } from './messages/block';
import { blocksBetween, refuseIfBlocked } from './messages/blocks';
import { hasThread, takesMessages, threadsOf } from './messages/threads';
import { noticeLinks } from './notices';

/** To all professionals together: more than anybody writes who means it. */
const MOST_A_DAY = 200;

const message = v.object({
  content: v.pipe(text(4000, 'This message is too long. Please send it in parts.'), v.trim(), v.nonEmpty()),
});

const report = v.object({
  reason: v.picklist(REPORT_REASONS),
  details: v.optional(text(MAX_TEXT_LENGTH.reportDetails)),
  messageId: v.optional(text(100)),
}) satisfies BodyOf<CoachReport>;

export const messages = area('/coaching/conversations', (tools) => {
  const { get, post, del, member, db, clock } = tools;

  /** The two who talk with each other, once the professional has accepted. */
  const thread = (professionalId: string) => {
    const professional = knownProfessional(professionalId);
    const memberId = member().id;
    catchUpCoaching(tools, memberId);
    if (!hasThread(db, memberId, professionalId)) {
      throw notFound(`You can write to ${professional.fullName} once they have accepted your request.`);
    }
    return { memberId, professionalId, professional };
  };

  get('/', () => {
    catchUpCoaching(tools, member().id);
    const conversations = threadsOf(db, member().id).map(
      ({ professional, last }): CoachConversation => ({
        partnerId: professional.id,
        partnerName: professional.fullName,
        lastMessage: last?.content ?? null,
        lastMessageAt: last?.createdAt ?? null,
        unreadCount: last?.unreadCount ?? 0,
      }),
    );
    return { conversations };
  });

  get('/:professionalId', ({ params, context }) => {
    const { memberId, professionalId, professional } = thread(params.professionalId);
    const own = { memberId, professionalId };
    const now = clock.now();
    db.coachMessages.update({ ...own, sender: 'coach', readAt: null }, { readAt: now.toISOString() });
    // What has been read is no news.
    db.notifications.remove({ memberId, deepLink: noticeLinks.thread(professionalId), readAt: null });
    const answer: CoachMessageThread = {
      messages: db.coachMessages
        .list(own)
        .map(({ id, sender, content, createdAt }) => ({ id, sender, content, createdAt, removed: false })),
      blocked: blocksBetween(db, memberId, professionalId),
      coachUnavailable: !takesMessages(db, memberId, professional, now),
    };
    const tag = threadTag(answer);
    return context.req.header('if-none-match') === tag ? context.body(null, 304, { etag: tag }) : answer;
  });

  post('/:professionalId', { body: message }, ({ params, body: { content } }) => {
    const { memberId, professionalId, professional } = thread(params.professionalId);
    refuseIfBlocked(db, memberId, professional);
    const now = clock.now();
    if (!takesMessages(db, memberId, professional, now)) {
      throw new HttpError(409, 'coach_unavailable', "Your coach isn't available right now.");
    }
    // Up to now: a server whose clock was ahead for a while would bar whoever wrote then for as long.
    const lastDay = [addMinutes(now, -24 * 60), now].map((at) => at.toISOString());
    if (db.coachMessages.countBetween(memberId, 'user', ...lastDay)!.count >= MOST_A_DAY) {
      throw new HttpError(429, 'too_many_messages', 'You have written a lot today. You can go on tomorrow.');
    }
    db.coachMessages.insert({
      id: randomUUID(),
      memberId,
      professionalId,
      sender: 'user',
      content,
      createdAt: now.toISOString(),
    });
  });

  post('/:professionalId/report', { body: report }, ({ params, body: { reason, details, messageId } }) => {
    const { memberId, professionalId } = thread(params.professionalId);
    if (messageId && !db.coachMessages.find({ memberId, professionalId, id: messageId, sender: 'coach' })) {
      throw notFound("We couldn't find that message.");
    }
    const same = {
      memberId,
      professionalId,
      reason,
      details: details ?? null,
      messageId: messageId || null,
    };
    // The answer to the first time may have been lost.
    if (db.coachReports.find(same)) return;
    db.coachReports.insert({ id: randomUUID(), ...same, createdAt: clock.now().toISOString() });
  });

  post('/:professionalId/block', ({ params }) => {
    const { memberId, professionalId } = thread(params.professionalId);
    block(tools, { memberId, professionalId, blockedBy: 'user' }, clock.now());
  });

  del('/:professionalId/block', ({ params }) => {
    const { memberId, professionalId } = thread(params.professionalId);
    db.coachBlocks.remove({ memberId, professionalId, blockedBy: 'user' });
  });
});
