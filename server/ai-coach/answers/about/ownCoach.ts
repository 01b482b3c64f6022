import { teamOf } from '../../../coaching/requests/team';
import { englishDate } from '../../../frame/englishDate';
import { memberCalendar } from '../../../frame/memberCalendar';
import type { AnswerHandler } from '../../asker';
import { fact, joinSayings, listSayings, plainSaying, say } from '../../say';
import { humanCoach } from './appHelp';

/** Who looks after the member, and when they meet next. */
export const ownCoach: AnswerHandler = (asker) => {
  const { team } = teamOf(asker, asker.member());
  if (!team.length) return joinSayings(say`Nobody coaches you yet.`, humanCoach(asker));
  const names = [...new Set(team.map(({ professionalFullName }) => professionalFullName))];
  const [next] = team
    .flatMap(({ professionalFullName, nextSessionAt: at }) => (at ? { professionalFullName, at } : []))
    .sort((one, other) => one.at.localeCompare(other.at));
  const asksToMove =
    next &&
    asker.db.coachBookings
      .list({ memberId: asker.member().id, scheduledAt: next.at, status: 'confirmed' })
      .some(({ proposedScheduledAt }) => proposedScheduledAt);
  const date = next && englishDate(memberCalendar(asker.member()).dateAt(next.at));
  return joinSayings(
    say`You are coached by ${listSayings(names.map((name) => say`${fact('coach', `Coach: ${name}`, name)}`))}.`,
    next
      ? say`Your next session is on ${fact('next_session', 'Next session', date!)}, with ${plainSaying(next.professionalFullName)}.`
      : say`No session is booked at the moment.`,
    asksToMove &&
      say`They ask for another time: to accept or decline it, open More, then My Professionals, "Sessions" and the session.`,
    say`To write to them, open More, then My Professionals, and tap "Message".`,
  );
};
