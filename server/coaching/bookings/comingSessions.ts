import { mannerOf } from '../../content/professionalList';
import { addMinutes } from '../../frame/clock';
import { notify } from '../../frame/notify';
import type { Services } from '../../frame/services';
import type { StoredBooking } from '../../store/coaching';
import { nextFreeTime } from '../finding/freeTimes';
import type { Coming, Happening } from '../happening';
import { noticeLinks } from '../notices';
import { cancelAsCoach } from './cancel';
import { meetingPlace } from './meetingPlace';
import { endOf, serviceOf } from './toBooking';

const MINUTES_TO_OBJECT = 1;
const MINUTES_TO_SUM_UP = 60;

const SUMMARY =
  'This summary was written automatically: I am a demo professional, and nobody met you. Write down one thing that went well this week, and bring one question to our next session.';

const tell = (services: Services, booking: StoredBooking, title: string, body: string, at: Date) => {
  const deepLink = noticeLinks.session(booking);
  notify(services, booking.memberId, { kind: 'coach', title, body, deepLink }, at);
};

/** What the professional still does about a session, each at its own time. */
const stepsOf = (services: Services, booking: StoredBooking, isFirst: boolean): Happening[] => {
  const { db } = services;
  const { id, memberId, scheduledAt, createdAt, place, proposedAt, summaryText, priceCents } = booking;
  const own = { id, memberId };
  const service = serviceOf(booking);
  const { professional, mode } = service;
  const { firstSession, placeMinutesBefore = 0 } = mannerOf(professional);
  const name = professional.fullName.split(' ')[0];
  const steps: Happening[] = [];
  const add = (at: Date, happen: (at: Date) => void) =>
    steps.push({ at: at.toISOString(), happen: () => happen(at) });

  const objectsAt = addMinutes(new Date(createdAt), MINUTES_TO_OBJECT);
  if (isFirst && !proposedAt && objectsAt.toISOString() < scheduledAt) {
    if (firstSession === 'cancels') add(objectsAt, (at) => cancelAsCoach(services, booking, at));
    if (firstSession === 'moves') {
      add(objectsAt, (at) => {
        const proposedScheduledAt = nextFreeTime(db, professional, scheduledAt, at, memberId);
        db.coachBookings.update(own, { proposedScheduledAt, proposedAt: at.toISOString() });
        if (!proposedScheduledAt) return;
        const title = `${name} asks to move your session`;
        tell(services, booking, title, 'Have a look at the new time. You can accept or decline it.', at);
      });
    }
  }
  // They can't come then, and nobody has agreed to another time.
  if (booking.proposedScheduledAt) add(new Date(scheduledAt), (at) => cancelAsCoach(services, booking, at));
  if (!place && mode !== 'phone') {
    const tellsAt = addMinutes(new Date(scheduledAt), -placeMinutesBefore);
    const at = tellsAt > new Date(createdAt) ? tellsAt : new Date(createdAt);
    add(at, () => {
      db.coachBookings.update(own, { place: meetingPlace(service, id) });
      const title = mode === 'video' ? `${name} added the link to your session` : `${name} added the place`;
      tell(services, booking, title, 'You find it with your session.', at);
    });
  }
  // A free first call is for getting to know each other.
  if (!summaryText && priceCents) {
    add(addMinutes(new Date(endOf(booking)), MINUTES_TO_SUM_UP), (at) => {
      const summaryPublishedAt = at.toISOString();
      db.coachBookings.update(own, { summaryText: SUMMARY, summaryPublishedAt });
      tell(services, booking, `${name} wrote about your session`, 'Read what comes next.', at);
    });
  }
  return steps;
};

/** Demo professionals tell where a session takes place, write about it, and some don't keep to the time. */
export const comingSessions: Coming = (services, memberId) => {
  const met = new Set<string>();
  return services.db.coachBookings.list({ memberId }).flatMap((booking) => {
    const isFirst = !met.has(booking.professionalId);
    met.add(booking.professionalId);
    return booking.status === 'confirmed' ? stepsOf(services, booking, isFirst) : [];
  });
};
