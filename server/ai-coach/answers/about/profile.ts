import { diffDays } from '../../../../src/lib/dates/calendarDates';
import { englishDate } from '../../../frame/englishDate';
import { memberCalendar } from '../../../frame/memberCalendar';
import { traineeOf } from '../../../training/workout/trainee';
import { type AnswerHandler, unitsOf } from '../../asker';
import { fact, joinSayings, plainSaying, say } from '../../say';

/** What members told about themselves, as far as it decides what they are offered. */
export const profile: AnswerHandler = (asker) => {
  const { db, member, today } = asker;
  const trainee = traineeOf(db, member().id, today(member()));
  const { goals, equipment, conditions, injuries, age, heightCm } = trainee;
  const joinedOn = memberCalendar(member()).dateAt(member().createdAt);
  const { dietType, allergens } = db.assessments.find({ memberId: member().id }) ?? {};
  const told: [label: string, values: readonly string[]][] = [
    ['Name', [member().fullName]],
    ['Age', age === null ? [] : [`${age}`]],
    ['Height', heightCm ? [unitsOf(asker).heightText(heightCm)] : []],
    ['Here since', [`${englishDate(joinedOn)} (${diffDays(today(member()), joinedOn)} days)`]],
    ['Goals', goals],
    ['Diet', dietType ? [dietType] : []],
    ['Allergies', (allergens ?? []).filter((each) => each !== 'None')],
    ['Equipment', equipment ?? []],
    ['Health conditions', conditions.filter((each) => each !== 'None')],
    ['Injuries', injuries],
  ];
  return joinSayings(
    say`This is what I go by.`,
    ...told.map(
      ([label, values]) =>
        say`${plainSaying(label)}: ${fact('profile', label, values.join(', ') || 'none told')}.`,
    ),
    say`You can change it in your profile under More, and your equipment under Workouts, with the sliders at the top.`,
  );
};
