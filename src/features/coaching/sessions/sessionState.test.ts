import type { CoachBooking } from '../../../api/coaching/bookings';
import { canBeMoved, SESSION_MOVE_HOURS } from '../../../lib/coaching/sessionMoveHours';
import { isJoinableLink, type SessionJoinState, sessionJoinState } from './join/sessionJoinState';
import { openProposal, sessionKind } from './sessionState';

const OPENS = '2026-03-05T04:20:00.000Z';
const STARTS = '2026-03-05T04:30:00.000Z';
const ENDS = '2026-03-05T05:15:00.000Z';
const session = { status: 'confirmed', scheduledAt: STARTS, joinOpensAt: OPENS, endsAt: ENDS } as const;
const before = (moment: string) => Date.parse(moment) - 1;

test.each<[Partial<CoachBooking>, number, SessionJoinState]>([
  [{ sessionMode: 'video' }, before(OPENS), 'needs_link'],
  [{ sessionMode: 'video', meetingLink: 'x' }, before(OPENS), 'link_ready'],
  [{ sessionMode: 'video', meetingLink: 'x' }, Date.parse(OPENS), 'join'],
  [{ sessionMode: 'video', meetingLink: 'x' }, before(ENDS), 'join'],
  [{ sessionMode: 'video', meetingLink: 'x' }, Date.parse(ENDS), 'ended'],
  [{ sessionMode: 'phone', meetingLink: 'x' }, Date.parse(OPENS), 'phone'],
  [{ sessionMode: 'in_person', meetingLink: 'x' }, Date.parse(OPENS), 'needs_location'],
  [{ sessionMode: 'in_person', meetingLocation: 'Pune' }, Date.parse(OPENS), 'location'],
  [{ sessionMode: 'video', status: 'cancelled' }, before(OPENS), 'none'],
  [{ sessionMode: 'video', endsAt: null }, before(OPENS), 'none'],
  [{}, before(OPENS), 'none'],
])('%j at %i: %s', (changes, now, state) =>
  expect(sessionJoinState({ ...session, ...changes }, now)).toBe(state),
);

test.each([
  ['https://meet.example/a', true],
  ['HTTPS://meet.example/a', true],
  ['http://meet.example/a', false],
  ['https://meet.example/a b', false],
  [' https://meet.example', false],
  [null, false],
])('%s can be joined: %s', (link, isJoinable) => expect(isJoinableLink(link)).toBe(isJoinable));

test('a session under way is over for changes, and can be moved until some hours before', () => {
  const proposed = { ...session, proposedScheduledAt: ENDS };
  expect([sessionKind(session, before(STARTS)), sessionKind(session, Date.parse(STARTS))]).toEqual([
    'upcoming',
    'completed',
  ]);
  expect(openProposal(proposed, before(STARTS))).toBe(ENDS);
  expect(openProposal(proposed, Date.parse(STARTS))).toBeNull();
  expect(openProposal({ ...proposed, status: 'cancelled' }, before(STARTS))).toBeNull();
  const latest = Date.parse(STARTS) - SESSION_MOVE_HOURS * 3_600_000;
  expect([canBeMoved(session, latest), canBeMoved(session, latest + 1)]).toEqual([true, false]);
});
