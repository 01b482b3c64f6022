import * as v from 'valibot';
import type { NotificationItem } from '../src/api/reminders/notifications';
import { withholdAnswer } from './ai-coach/withholdAnswer';
import { reviewOldestClip } from './coaching/formClips';
import { setRelationship } from './coaching/requests/setRelationship';
import { PROFESSIONALS } from './content/professionalList';
import { programById } from './content/programCatalogue';
import { area } from './frame/area';
import { addMinutes } from './frame/clock';
import { notify } from './frame/notify';
import { integerFrom, listOf, numberFrom, text } from './frame/schemas';
import { answerTicket } from './help/tickets/answerTicket';
import type { BookingTrouble, SetTrouble } from './store/testControls';
import { beginCoaching, changeWorkout, proposeProgram } from './training/plan/planCoach';

const YEAR_IN_MINUTES = 366 * 24 * 60;
const move = v.object({
  minutes: integerFrom(-YEAR_IN_MINUTES, YEAR_IN_MINUTES),
});

const SET_TROUBLES: SetTrouble[] = ['set cut off', 'set held back', 'set refused'];

const BOOKING_TROUBLES: BookingTrouble[] = ['booking fails', 'booking comes later', 'booking hangs'];

const professional = v.pipe(
  v.picklist(PROFESSIONALS.map(({ fullName }) => fullName)),
  v.transform((name) => PROFESSIONALS.find(({ fullName }) => fullName === name)!),
);

const coaching = v.object({
  fullName: professional,
  changes: v.optional(
    listOf(
      v.object({
        workoutId: text(200),
        planned: text(200),
        exerciseId: v.optional(text(200)),
        targetWeightKg: v.optional(numberFrom(0, 1000)),
        note: v.optional(text(1000)),
      }),
      100,
    ),
    [],
  ),
  proposal: v.optional(
    v.object({
      programId: v.pipe(
        text(200),
        v.check((id) => Boolean(programById.get(id)?.workouts.length)),
      ),
      note: v.optional(text(1000)),
    }),
  ),
});

const coachingState = v.object({
  fullName: v.optional(professional, 'Ravi Rao'),
  serviceType: v.optional(v.picklist(['fitness', 'nutrition']), 'fitness'),
  status: v.picklist([
    'requested',
    'accepted',
    'awaiting_payment',
    'activating',
    'active',
    'offered',
    'changing',
    'activation_failed',
    'declined',
    'expired',
    'completed',
    'ended',
  ]),
  stuck: v.optional(v.boolean()),
  paymentId: v.optional(text(100)),
});

const LINKS = {
  reminder: 'reminders',
  workout: 'train',
  nutrition: 'fuel',
  coach: 'messages',
  billing: 'purchases',
  system: 'settings',
} satisfies Record<NotificationItem['kind'], string>;
const KINDS = Object.keys(LINKS) as NotificationItem['kind'][];

const supportAnswer = v.object({
  ticketId: text(100),
  answer: v.optional(text(4000)),
  status: v.optional(v.picklist(['open', 'in_progress', 'resolved', 'closed'])),
  outcome: v.optional(v.picklist(['upheld', 'partly_upheld', 'not_upheld'])),
});

/** For developers and journeys; the server leaves this area out unless a setting asks for it. */
export const testControls = area('/test-controls', (services) => {
  const { post, member, db, clock } = services;

  /** Lets time pass for this member alone, so that others on the same server notice nothing. */
  post('/clock', { body: move }, ({ body }) => {
    const clockAheadMinutes = member().clockAheadMinutes + body.minutes;
    db.members.update({ id: member().id }, { clockAheadMinutes });
    return { now: new Date(clock.now().getTime() + body.minutes * 60_000).toISOString() };
  });

  /** From now on, every plan that this member asks for fails, until it is allowed to succeed again. */
  post('/plan-failure', { body: v.object({ fails: v.boolean() }) }, ({ body }) => {
    const failure = { memberId: member().id, name: 'plan' } as const;
    db.forcedFailures.remove(failure);
    if (body.fails) db.forcedFailures.insert(failure);
  });

  /** From now on, until null ends it, this goes wrong with every set that the member logs. */
  post('/set-trouble', { body: v.object({ trouble: v.nullable(v.picklist(SET_TROUBLES)) }) }, ({ body }) => {
    const memberId = member().id;
    for (const name of SET_TROUBLES) db.forcedFailures.remove({ memberId, name });
    if (body.trouble) db.forcedFailures.insert({ memberId, name: body.trouble });
  });

  /** What becomes of the next payment for a session. */
  post('/booking-trouble', { body: v.object({ trouble: v.picklist(BOOKING_TROUBLES) }) }, ({ body }) => {
    const memberId = member().id;
    for (const name of BOOKING_TROUBLES) db.forcedFailures.remove({ memberId, name });
    db.forcedFailures.insert({ memberId, name: body.trouble });
  });

  /** Fills the inbox: as many notices, one an hour back from now, by turns of all kinds. */
  post('/notices', { body: v.object({ count: integerFrom(1, 200) }) }, ({ body }) => {
    for (let hour = 0; hour < body.count; hour += 1) {
      const kind = KINDS[hour % KINDS.length]!;
      const notice = { kind, title: `Notice ${hour + 1}`, body: `About ${kind}`, deepLink: LINKS[kind] };
      notify(services, member().id, notice, addMinutes(clock.now(), -60 * hour));
    }
  });

  /** Sets how far the member and a professional have come. */
  post('/coaching-state', { body: coachingState }, ({ body: { fullName, ...relationship } }) => {
    setRelationship(services, { memberId: member().id, professionalId: fullName.id, ...relationship });
  });

  /** The member's coach answers the clip that has waited longest. */
  post('/form-review', { body: v.object({ note: v.nullable(text(1000)) }) }, ({ body }) => {
    reviewOldestClip(services, member().id, body.note);
  });

  /** Support answers a ticket, changes how it stands, or closes a complaint with its outcome. */
  post('/support-answer', { body: supportAnswer }, ({ body: { ticketId, ...said } }) => {
    answerTicket(services, { memberId: member().id, id: ticketId }, said);
  });

  /** The latest answer of the AI coach is withheld, as after a review. */
  post('/withheld-answer', () => withholdAnswer(db, member().id));

  /** A coach takes over the member's plan, and may change its workouts or propose another programme. */
  post('/coach', { body: coaching }, ({ body }) => {
    const coach = { memberId: member().id, professionalId: body.fullName.id };
    setRelationship(services, { ...coach, serviceType: 'fitness', status: 'active' });
    beginCoaching(db, coach.memberId, coach.professionalId);
    for (const change of body.changes) changeWorkout(db, member().id, change);
    if (body.proposal) proposeProgram(services, member().id, body.proposal);
  });
});
