import { addDays } from '../../../src/lib/dates/calendarDates';
import type { Weekday } from '../../../src/lib/dates/weekdays';
import { programById } from '../../content/programCatalogue';
import type { CatalogueProgram } from '../../content/programs/program';
import type { Tools } from '../../frame/area';
import type { MemberProgram } from '../../store/training';
import { traineeOf } from '../workout/trainee';
import { trainingDaysFor } from './choosePlan';
import { type Completion, programCourse } from './programCourse';

/** The programmes of the member who asks, and how far they are in each. */
export const followedPrograms = ({
  db,
  clock,
  member,
  today,
}: Pick<Tools, 'db' | 'clock' | 'member' | 'today'>) => {
  const memberId = member().id;
  const date = today(member());

  /** With some of the day before: where the member was then, a date may have begun earlier than it does here. */
  const completionsSince = (startedOn: string) =>
    db.workoutSessions
      .completedSince(memberId, addDays(startedOn, -1))
      .map((session) => ({ ...session, date: session.startedOn }) satisfies Completion);

  const withCourse = (row: MemberProgram, completions = completionsSince(row.startedOn)) => {
    const program = programById.get(row.programId)!;
    return { ...row, program, course: programCourse(program, row, date, completions) };
  };

  const find = (programId: string) => {
    const row = db.memberPrograms.find({ memberId, programId });
    return row?.isListed ? withCourse(row) : undefined;
  };

  const planProgramId = () => db.plans.find({ memberId, status: 'generated' })?.programId;

  const begin = ({ id: programId }: CatalogueProgram, trainingDays: Weekday[] | null) => {
    const now = clock.now().toISOString();
    const former = db.memberPrograms.find({ memberId, programId });
    // What was achieved once stays so.
    if (former && withCourse(former).course.finishedAt) {
      const { startedOn, laterDays } = former;
      const run = { memberId, programId, startedOn, trainingDays: former.trainingDays, laterDays };
      db.pastPrograms.insert({ ...run, begunAnewAt: now });
    }
    db.memberPrograms.remove({ memberId, programId });
    db.memberPrograms.insert({
      memberId,
      programId,
      startedOn: date,
      joinedAt: now,
      trainingDays,
      isListed: true,
      wasStopped: former?.wasStopped ?? false,
    });
  };

  const ofPlan = () => find(planProgramId() ?? '');

  return {
    find,
    ofPlan,

    /** The plan's own first, then the newest. */
    list: () => {
      const rows = db.memberPrograms.list({ memberId }).filter(({ isListed }) => isListed);
      const first = rows.map(({ startedOn }) => startedOn).toSorted()[0];
      if (!first) return [];
      const completions = completionsSince(first);
      const planned = planProgramId();
      return rows
        .map((row) => withCourse(row, completions))
        .toSorted(
          (one, other) =>
            Number(other.programId === planned) - Number(one.programId === planned) ||
            other.joinedAt.localeCompare(one.joinedAt),
        );
    },

    /** Those taken off the list too: nobody is sent back to where they have just been. */
    finished: () =>
      db.memberPrograms
        .list({ memberId })
        .filter((row) => withCourse(row).course.finishedAt)
        .map(({ programId }) => programId),

    /** Every time that the member has finished a programme, also those begun anew since. */
    finishes: () => {
      const runs = [
        ...db.pastPrograms.list({ memberId }),
        ...db.memberPrograms.list({ memberId }).map((run) => ({ ...run, begunAnewAt: null })),
      ];
      const first = runs.map(({ startedOn }) => startedOn).toSorted()[0];
      if (!first) return [];
      const completions = completionsSince(first);
      return runs.flatMap((run) => {
        const program = programById.get(run.programId)!;
        const own = completions.filter(({ startedAt }) => !run.begunAnewAt || startedAt < run.begunAnewAt);
        const { finishedAt, completedWorkouts, totalWorkouts } = programCourse(program, run, date, own);
        return finishedAt === null ? [] : [{ program, finishedAt, completedWorkouts, totalWorkouts }];
      });
    },

    /** A new plan begins its programme, and takes the former one's off the list unless that is finished. */
    followPlan: (program: CatalogueProgram, trainingDays: Weekday[] | null) => {
      const former = ofPlan();
      if (former && !former.course.finishedAt) {
        db.memberPrograms.update({ memberId, programId: former.programId }, { isListed: false });
      }
      begin(program, trainingDays);
    },

    /**
     * Other training days hold from the plan's next week on: what was done in those that have begun still counts as it
     * did. A coach chooses the days of their plan.
     */
    changeDays: () => {
      const followed = ofPlan();
      const fromWeek = (followed?.course.weekNumber ?? 0) + 1;
      if (!followed || fromWeek > followed.program.durationWeeks || db.planCoaches.find({ memberId })) return;
      const trainee = traineeOf(db, memberId, date);
      const daysPerWeek = trainee.preferredDays.length || trainee.daysPerWeek;
      const laterDays = [
        ...(followed.laterDays ?? []).filter((change) => change.fromWeek < fromWeek),
        { fromWeek, trainingDays: trainingDaysFor(followed.program, { ...trainee, daysPerWeek }) },
      ];
      db.memberPrograms.update({ memberId, programId: followed.programId }, { laterDays });
    },

    /** Whoever starts a workout follows its programme from now on, with all of its workouts every week. */
    join: (program: CatalogueProgram) => {
      if (db.memberPrograms.find({ memberId, programId: program.id })?.isListed) return;
      const trainee = { ...traineeOf(db, memberId, date), daysPerWeek: program.workouts.length };
      begin(program, program.days && trainingDaysFor(program, trainee));
    },

    /** After a discarded workout: whoever has only looked into a programme doesn't follow it. */
    leaveUnbegun: ({ id: programId, workouts }: CatalogueProgram) => {
      const followed = db.memberPrograms.find({ memberId, programId });
      if (!followed || programId === planProgramId()) return;
      const workoutIds = JSON.stringify(workouts.map(({ id }) => id));
      if (db.workoutSessions.hasAnySince(memberId, followed.joinedAt, workoutIds)!.found) return;
      db.memberPrograms.update({ memberId, programId }, { isListed: false });
    },

    stop: (programId: string) => {
      db.memberPrograms.update({ memberId, programId }, { isListed: false, wasStopped: true });
    },
  };
};
