import { useQuery } from '@tanstack/react-query';
import { bookingsQuery } from '../../../api/coaching/bookings';
import type { CoachTeam } from '../../../api/coaching/relationships';
import { clock } from '../../../platform/clock';
import { openProposal } from '../sessions/sessionState';

type TeamMember = Pick<CoachTeam['team'][number], 'professionalId' | 'nextSessionAt'>;

/** The session that the team names by its time alone, and whether the professional asks for another time. */
export const useNextSession = (member: TeamMember | undefined) => {
  const { data: bookings } = useQuery(bookingsQuery());
  const session = bookings?.find(
    (each) =>
      each.professionalId === member?.professionalId &&
      each.scheduledAt === member.nextSessionAt &&
      // The member may have cancelled one for that time before.
      each.status === 'confirmed',
  );
  return { session, hasProposal: !!session && !!openProposal(session, clock.now().getTime()) };
};
