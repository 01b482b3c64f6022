import { randomUUID } from 'node:crypto';
import { mannerOf, professionalById } from '../../content/professionalList';
import { addMinutes } from '../../frame/clock';
import { notify } from '../../frame/notify';
import type { Services } from '../../frame/services';
import type { Coming } from '../happening';
import { noticeLinks } from '../notices';
import { block } from './block';
import { blocksBetween } from './blocks';
import { standInReply } from './standInReply';
import { takesMessages } from './threads';

const MINUTES_TO_REPLY = 3 / 60;

/** Puts a message by the professional into the thread. Of several unread ones, the first is a notice. */
export const writeAsCoach = (
  services: Pick<Services, 'db' | 'clock'>,
  memberId: string,
  professionalId: string,
  content: string,
  at = services.clock.now(),
) => {
  const { db } = services;
  const deepLink = noticeLinks.thread(professionalId);
  const createdAt = at.toISOString();
  db.coachMessages.insert({
    id: randomUUID(),
    memberId,
    professionalId,
    sender: 'coach',
    content,
    createdAt,
  });
  if (db.notifications.find({ memberId, deepLink, readAt: null })) return;
  const name = professionalById.get(professionalId)!.fullName.split(' ')[0];
  notify(services, memberId, { kind: 'coach', title: `${name} wrote to you`, body: content, deepLink }, at);
};

/** Demo professionals answer by themselves, or block whoever writes. */
export const comingReplies: Coming = (services, memberId) => {
  const { db } = services;
  return db.coachMessages.latest(memberId).flatMap(({ professionalId, sender, createdAt }) => {
    const professional = professionalById.get(professionalId);
    const at = addMinutes(new Date(createdAt), MINUTES_TO_REPLY);
    if (sender === 'coach' || !professional || !takesMessages(db, memberId, professional, at)) return [];
    const { byMe, byThem } = blocksBetween(db, memberId, professionalId);
    if (byMe || byThem) return [];
    const happen = () => {
      if (mannerOf(professional).blocks) {
        block(services, { memberId, professionalId, blockedBy: 'coach' }, at);
        return;
      }
      const reply = standInReply(db, memberId, professionalId);
      writeAsCoach(services, memberId, professionalId, reply, at);
    };
    return { at: at.toISOString(), happen };
  });
};
