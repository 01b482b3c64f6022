import type { NewGuidanceRequest } from '../../src/api/coaching/guidance';
import type { CoachingRelationship } from '../../src/api/coaching/relationships';
import type { Macros } from '../../src/api/nutrition/mealLogs';
import { writeAsCoach } from '../coaching/messages/comingReplies';
import { setRelationship } from '../coaching/requests/setRelationship';
import { offeringById } from '../content/professionalList';
import { setCoachTargets } from '../nutrition/coachTargets';
import { beginCoaching, changeWorkout, proposeProgram, type WorkoutChange } from '../training/plan/planCoach';
import { type Event, eventAgo } from './habits';
import type { Life } from './life';

type Coach = {
  professionalId: string;
  sinceDaysAgo: number;
  /** From yesterday, and still unread. */
  messages: string[];
};

/** Hours and not days: where a request stands must not depend on when the demo is made. */
type Ask = { hoursAgo: number; offeringId: string; note?: string; leavesHoursAgo?: number };

export type Coaching = {
  /** Manages the plan, and suggested another programme yesterday. */
  coach?: Coach & { programId: string; note: string; changes: WorkoutChange[] };
  /** Manages the meals, and says what to eat in a day. */
  mealCoach?: Coach & { note: string; targets: Macros };
  asks?: Ask[];
  match?: NewGuidanceRequest & { hoursAgo: number };
};

const send = async ({ phone }: Life, { offeringId, note }: Ask) => {
  const { professional, serviceType } = offeringById.get(offeringId)!;
  const request = { professionalId: professional.id, serviceType, offeringId, note };
  await phone.ask('POST', '/coaching/relationships/request', request);
};

const leave = async ({ phone }: Life, { offeringId }: Ask) => {
  const { relationships } = await phone.ask<{ relationships: CoachingRelationship[] }>(
    'GET',
    '/coaching/relationships/status',
  );
  const { relationshipId } = relationships.find((each) => each.offeringId === offeringId)!;
  const change = { reason: 'schedule_conflict' };
  await phone.ask('POST', `/coaching/relationships/${relationshipId}/change-request`, change);
};

/** What passes between a member and professionals on a day. */
export const meetCoaches = (life: Life, daysAgo: number): Event[] => {
  const { person, phone, services } = life;
  const { coach, mealCoach, asks = [], match } = person;
  const { memberId } = phone;
  const events: Event[] = [];

  if (coach?.sinceDaysAgo === daysAgo) {
    const { professionalId, changes } = coach;
    const act = () => {
      setRelationship(services, { memberId, professionalId, serviceType: 'fitness', status: 'active' });
      beginCoaching(services.db, memberId, professionalId);
      for (const change of changes) changeWorkout(services.db, memberId, change);
    };
    events.push({ hour: 12, act });
  }
  if (mealCoach?.sinceDaysAgo === daysAgo) {
    const { professionalId, note, targets } = mealCoach;
    const act = () => {
      setRelationship(services, { memberId, professionalId, serviceType: 'nutrition', status: 'active' });
      setCoachTargets(services, { memberId, professionalId, note, ...targets });
    };
    events.push({ hour: 11, act });
  }
  if (daysAgo === 1) {
    if (coach) events.push({ hour: 18, act: () => proposeProgram(services, memberId, coach) });
    for (const { professionalId, messages } of [coach, mealCoach].filter((each) => each !== undefined)) {
      const act = () => {
        for (const message of messages) writeAsCoach(services, memberId, professionalId, message);
      };
      events.push({ hour: 18.2, act });
    }
  }

  const at = (hoursAgo: number, act: Event['act']) => events.push(...eventAgo(life, daysAgo, hoursAgo, act));
  for (const ask of asks) {
    at(ask.hoursAgo, () => send(life, ask));
    if (ask.leavesHoursAgo) at(ask.leavesHoursAgo, () => leave(life, ask));
  }
  if (match) {
    const { hoursAgo, ...request } = match;
    at(hoursAgo, () => phone.ask('POST', '/coaching/guidance-requests', request));
  }
  return events;
};
