import { memberCalendar } from '../../../frame/memberCalendar';
import { allDosesOn, zoneOf } from '../../../reminders/doses';
import type { AnswerHandler } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, plainSaying, say } from '../../say';

const BECAME = {
  taken: 'taken',
  skipped: 'skipped',
  missed: 'not marked',
  pending: 'still to take',
  snoozed: 'put off',
};

const hasForgotten = createPhraseMatcher({
  english:
    'did i take, did i have, have i had, have i taken, remember, forgot, forgotten, already took, already taken',
  hindi: 'liya kya, li kya, le li, li thi, li ya nahi, khayi kya, kha li, yaad nahi, bhul',
});

/** What the member has entered, and nothing about what any of it does. */
export const medicinesToday: AnswerHandler = ({ db, member, today, clock, question }) => {
  const day = { date: today(member()), zone: zoneOf(memberCalendar(member()).offset) };
  const doses = allDosesOn(db, member().id, day, clock.now());
  const ifUnsure =
    hasForgotten(question) &&
    say`I only know what was marked. If you aren't sure, don't take it a second time, but ask your pharmacist first.`;
  if (!doses.length) {
    return joinSayings(
      ifUnsure,
      say`No medicine is due today. To be reminded of yours, open More, tap "Add Reminder" and choose "Medicine".`,
    );
  }
  return joinSayings(
    say`This is your list for today.`,
    ...doses.map(({ name, scheduledFor, status }) => {
      const time = scheduledFor.slice(11, 16);
      return say`${plainSaying(name)}: ${fact('dose', `${name}, ${time}`, `${time}, ${BECAME[status]}`)}.`;
    }),
    ifUnsure,
    say`For anything else about them, ask your doctor or pharmacist.`,
  );
};
