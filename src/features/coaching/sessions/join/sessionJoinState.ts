import type { CoachBooking } from '../../../../api/coaching/bookings';

export type SessionJoinState =
  /** Nothing to join: cancelled, or not known when and how. */
  'none' | 'ended' | 'phone' | 'location' | 'needs_location' | 'join' | 'link_ready' | 'needs_link';

type Joinable = Pick<
  CoachBooking,
  'status' | 'sessionMode' | 'joinOpensAt' | 'endsAt' | 'meetingLink' | 'meetingLocation'
>;

export const sessionJoinState = (booking: Joinable, now: number): SessionJoinState => {
  const { status, sessionMode, joinOpensAt, endsAt, meetingLink, meetingLocation } = booking;
  if (status !== 'confirmed' || !sessionMode || !joinOpensAt || !endsAt) return 'none';
  if (now >= Date.parse(endsAt)) return 'ended';
  if (sessionMode === 'phone') return 'phone';
  if (sessionMode === 'in_person') return meetingLocation ? 'location' : 'needs_location';
  if (!meetingLink) return 'needs_link';
  return now >= Date.parse(joinOpensAt) ? 'join' : 'link_ready';
};

export const isJoinableLink = (link: string | null | undefined): link is string =>
  /^https:\/\/\S+$/i.test(link ?? '');
