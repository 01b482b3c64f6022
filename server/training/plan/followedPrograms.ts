import { addDays } from '../../../src/lib/dates/calendarDates';
import { programById } from '../../content/programCatalogue';
import type { CatalogueProgram } from '../../content/programs/program';
import type { Tools } from '../../frame/area';
import { addMinutes } from '../../frame/clock';
import type { MemberProgram, PastProgram } from '../../store/training';
import { type Completion, programCourse } from './programCourse';

export type Done = Completion & { startedAt: string };
type Run = Pick<MemberProgram, 'programId' | 'startedOn' | 'trainingDays' | 'laterDays'> &
  Partial<Pick<PastProgram, 'begunAnewAt'>>;

const DAY_IN_MINUTES = 24 * 60;

export const isOf = ({ workouts }: CatalogueProgram, workoutId: string) =>
  workouts.some(({ id }) => id === workoutId);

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
      .map((session) => ({ ...session, date: session.startedOn }) satisfies Done);

  /** Since the programme was last begun anew, and until it was again: one day may see both. */
  const doneIn = ({ programId, begunAnewAt: end }: Run, completions: Done[]) => {
    const program = programById.get(programId)!;
    const beginnings = db.pastPrograms.list({ memberId, programId }).map((run) => run.begunAnewAt);
    const begun = beginnings
      .filter((moment) => !end || moment < end)
      .toSorted()
      .at(-1);
    return completions.filter(
      ({ workoutId, startedAt }) =>
        isOf(program, workoutId) && (!begun || startedAt >= begun) && (!end || startedAt < end),
    );
  };

  const withCourse = <Row extends Run>(row: Row, completions = completionsSince(row.startedOn)) => {
    const program = programById.get(row.programId)!;
    const done = doneIn(row, completions);
    return { ...row, program, done, course: programCourse(program, row, date, done) };
  };

  /** Also what was taken off the list. */
  const findAny = (programId: string) => {
    const row = db.memberPrograms.find({ memberId, programId });
    return row && withCourse(row);
  };

  const find = (programId: string) => {
    const found = findAny(programId);
    return found?.isListed ? found : undefined;
  };

  const planProgramId = () => db.plans.find({ memberId, status: 'generated' })?.programId;

  /**
   * Whether any of its workouts was done or runs since it was last left; one that was left open without a set is forgotten after a
   * day.
   */
  const isBegun = ({ programId, joinedAt, leftAt }: MemberProgram) => {
    const workoutIds = JSON.stringify(programById.get(programId)!.workouts.map(({ id }) => id));
    const yesterday = addMinutes(clock.now(), -DAY_IN_MINUTES).toISOString();
    return db.workoutSessions.hasAnySince(memberId, leftAt ?? joinedAt, workoutIds, yesterday)!.found === 1;
  };

  return {
    find,
    findAny,
    isBegun,
    planProgramId,
    ofPlan: () => find(planProgramId() ?? ''),

    /** The plan's own first, then the newest. */
    list: () => {
      const planned = planProgramId();
      const rows = db.memberPrograms
        .list({ memberId })
        .filter((row) => row.isListed && (row.programId === planned || isBegun(row)));
      const first = rows.map(({ startedOn }) => startedOn).toSorted()[0];
      if (!first) return [];
      const completions = completionsSince(first);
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
      const runs: Run[] = [...db.pastPrograms.list({ memberId }), ...db.memberPrograms.list({ memberId })];
      const first = runs.map(({ startedOn }) => startedOn).toSorted()[0];
      if (!first) return [];
      const completions = completionsSince(first);
      return runs.flatMap((run) => {
        const { program, course } = withCourse(run, completions);
        const { finishedAt, completedWorkouts, totalWorkouts } = course;
        return finishedAt === null ? [] : [{ program, finishedAt, completedWorkouts, totalWorkouts }];
      });
    },
  };
};

export type Followed = NonNullable<ReturnType<ReturnType<typeof followedPrograms>['find']>>;
