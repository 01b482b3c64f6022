import { addDays } from '../../../src/lib/dates/calendarDates';
import type { Weekday } from '../../../src/lib/dates/weekdays';
import type { CatalogueProgram } from '../../content/programs/program';
import type { Tools } from '../../frame/area';
import { traineeOf } from '../workout/trainee';
import { trainingDaysFor } from './choosePlan';
import { type Done, type Followed, followedPrograms } from './followedPrograms';
import { notePlannedDays } from './plannedDays';
import { programCourse } from './programCourse';

/** For so long after a workout, a programme that was only begun, or left for another plan, goes on where it was. */
const DAYS_TO_GO_ON = 14;

/** The workout with which a programme begins, or the moment at which the member chooses it. */
export type Beginning = Pick<Done, 'date' | 'startedAt'>;

/** How a member comes to follow a programme, on which days, and how that ends. */
export const followProgram = (tools: Pick<Tools, 'db' | 'clock' | 'member' | 'today'>) => {
  const { db, clock, member, today } = tools;
  const memberId = member().id;
  const date = today(member());
  const trainee = traineeOf(db, memberId, date);
  const { find, findAny, ofPlan, planProgramId, isBegun } = followedPrograms(tools);

  const begin = (
    { id: programId }: CatalogueProgram,
    trainingDays: Weekday[] | null,
    { date: startedOn, startedAt: joinedAt }: Beginning = { date, startedAt: clock.now().toISOString() },
  ) => {
    const former = findAny(programId);
    // What was achieved once stays so.
    if (former?.course.finishedAt) {
      const { startedOn, trainingDays, laterDays } = former;
      const run = { memberId, programId, startedOn, trainingDays, laterDays };
      db.pastPrograms.insert({ ...run, begunAnewAt: joinedAt });
    }
    const wasStopped = former?.wasStopped ?? false;
    db.memberPrograms.remove({ memberId, programId });
    db.memberPrograms.insert({
      memberId,
      programId,
      startedOn,
      joinedAt,
      trainingDays,
      isListed: true,
      wasStopped,
      leftAt: null,
    });
  };

  const takeOffList = (programId: string, changes: { wasStopped?: true } = {}) =>
    db.memberPrograms.update(
      { memberId, programId },
      { isListed: false, leftAt: clock.now().toISOString(), ...changes },
    );

  /** What was stopped or made room for another plan is listed again: whoever comes back to it soon goes on where they were. */
  const takeUpAgain = ({ id: programId }: CatalogueProgram) => {
    const left = findAny(programId);
    const lastDone = left?.done.at(-1);
    if (!lastDone || left?.course.finishedAt || lastDone.date < addDays(date, -DAYS_TO_GO_ON)) return;
    db.memberPrograms.update({ memberId, programId }, { isListed: true });
  };

  const everyDayOf = (program: CatalogueProgram) =>
    program.days && trainingDaysFor(program, { ...trainee, daysPerWeek: program.workouts.length });

  /** Beside the plan, one workout was done of it weeks ago: those that have gone by since were nobody's. */
  const isForgotten = ({ programId, startedOn, course, done }: Followed) =>
    programId !== planProgramId() &&
    course.hasWeeks &&
    done.length < 2 &&
    (done[0]?.date ?? startedOn) < addDays(date, -DAYS_TO_GO_ON);

  const withOwnDays = ({ program, laterDays }: Followed, fromWeek: number) => [
    ...(laterDays ?? []).filter((change) => change.fromWeek < fromWeek),
    { fromWeek, trainingDays: trainingDaysFor(program, trainee) },
  ];

  /** A programme without weeks has no days, and the last week goes on as it is. */
  const takeOwnDays = (followed: Followed, fromWeek: number) => {
    const { programId, program, course } = followed;
    if (!course.hasWeeks || fromWeek > program.durationWeeks) return;
    db.memberPrograms.update({ memberId, programId }, { laterDays: withOwnDays(followed, fromWeek) });
  };

  /** On the member's own days: from this week on, unless something done would no longer count, or be all there is. */
  const goOn = (followed: Followed) => {
    const { program, course, done } = followed;
    const { weekNumber, completedWorkouts } = course;
    const following = { ...followed, laterDays: withOwnDays(followed, weekNumber) };
    const changed = programCourse(program, following, date, done);
    const suits = changed.completedWorkouts === completedWorkouts && !changed.finishedAt;
    takeOwnDays(followed, suits ? weekNumber : weekNumber + 1);
  };

  return {
    /**
     * The member's next plan follows this programme, which goes on if they are in the middle of it. What the former plan
     * followed leaves the list, unless it is finished.
     */
    followPlan: (program: CatalogueProgram, beginning?: Beginning) => {
      takeUpAgain(program);
      const [former, followed] = [ofPlan(), find(program.id)];
      if (former && !former.course.finishedAt) {
        takeOffList(former.programId);
      }
      const isUnderWay =
        followed && program.id !== former?.programId && !followed.course.finishedAt && !isForgotten(followed);
      if (!isUnderWay) {
        // With every workout in its week, so that those that began it count.
        begin(program, beginning ? everyDayOf(program) : trainingDaysFor(program, trainee), beginning);
      }
      if (isUnderWay || beginning) goOn(find(program.id)!);
    },

    /**
     * Other training days hold from the plan's next week on: what was done in those that have begun still counts as it
     * did. A coach chooses the days of their plan.
     */
    changeDays: () => {
      const followed = ofPlan();
      if (!followed || db.planCoaches.find({ memberId })) return;
      takeOwnDays(followed, followed.course.weekNumber + 1);
      notePlannedDays(tools);
    },

    /** Whoever starts a workout follows its programme from now on, with all of its workouts every week. */
    join: (program: CatalogueProgram) => {
      takeUpAgain(program);
      const followed = find(program.id);
      if (followed && (followed.course.finishedAt || !isForgotten(followed))) return;
      begin(program, everyDayOf(program));
    },

    /** After a discarded workout: whoever has only looked into a programme doesn't follow it. */
    leaveUnbegun: ({ id: programId }: CatalogueProgram) => {
      const followed = db.memberPrograms.find({ memberId, programId });
      if (!followed || programId === planProgramId() || isBegun(followed)) return;
      db.memberPrograms.update({ memberId, programId }, { isListed: false });
    },

    stop: (programId: string) => {
      takeOffList(programId, { wasStopped: true });
    },
  };
};
