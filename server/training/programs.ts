import type {
  MyProgramEntry,
  Program,
  ProgramProgress,
  ProgramScheduleDay,
  ProgramStatus,
} from '../../src/api/training/programs';
import { addDays, diffDays } from '../../src/lib/dates/calendarDates';
import { PROGRAMS, programById } from '../content/programCatalogue';
import type { CatalogueProgram } from '../content/programs/program';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { memberCalendar } from '../frame/memberCalendar';
import type { Settings } from '../frame/settings';
import { type Followed, followedPrograms } from './plan/followedPrograms';
import { followProgram } from './plan/followProgram';
import { isChangedByCoach, memberTraining } from './plan/memberTraining';
import { refuseIfCoached } from './plan/planCoach';
import { plannedWeek } from './plan/planWeek';
import type { ProgramCourse } from './plan/programCourse';
import { programOutcome } from './plan/programOutcome';

const NUTRITION_DAYS = 7;

const statusOf = ({ finishedAt }: ProgramCourse): ProgramStatus => (finishedAt ? 'completed' : 'active');

export const pictureOf = ({ id }: CatalogueProgram, { publicUrl }: Settings) =>
  `${publicUrl}/pictures/programs/${id}.webp`;

export const programs = area('/programs', (tools) => {
  const { get, post, member, today, db, settings } = tools;

  const toProgram = (program: CatalogueProgram, { workout }: ReturnType<typeof memberTraining>): Program => {
    const { id, name, type, level, durationWeeks, description, days, workouts } = program;
    return {
      id,
      name,
      type,
      level,
      imageUrl: pictureOf(program, settings),
      durationWeeks,
      description,
      schedule: plannedWeek(program, null)?.map(
        ({ workoutId, ...day }): ProgramScheduleDay => ({
          ...day,
          workoutOrder: workoutId ? workouts.findIndex((each) => each.id === workoutId) : null,
        }),
      ),
      workouts: workouts.map((each, index) => {
        const day = days?.[index];
        const fitted = workout(each.id)!;
        return {
          id: each.id,
          name: each.name,
          durationMinutes: fitted.durationMinutes,
          intensity: each.intensity,
          order: index + 1,
          weekday: typeof day === 'string' ? day : null,
          changedByCoach: isChangedByCoach(fitted),
        };
      }),
    };
  };

  const known = (programId: string) => {
    const program = programById.get(programId);
    if (!program) throw notFound("We couldn't find that program.");
    return program;
  };

  get('/', () => {
    const training = memberTraining(tools);
    return { items: PROGRAMS.map((program) => toProgram(program, training)) };
  });

  const toEntry = ({ program, course, startedOn }: Followed): MyProgramEntry => ({
    program: {
      id: program.id,
      name: program.name,
      durationWeeks: program.durationWeeks,
      imageUrl: pictureOf(program, settings),
    },
    status: statusOf(course),
    totalWorkouts: course.totalWorkouts,
    completedWorkouts: course.completedWorkouts,
    weekNumber: course.weekNumber,
    startedAt: memberCalendar(member()).startOf(startedOn),
    lastCompletedAt: course.finishedAt ?? course.lastDoneAt,
  });

  get('/mine', () => ({ items: followedPrograms(tools).list().map(toEntry) }));

  get('/:programId', ({ params }) => toProgram(known(params.programId), memberTraining(tools)));

  /** Of this programme week, without today: a day that has just begun says nothing yet. */
  const nutritionLoggedDays = ({ weekBegan }: ProgramCourse): ProgramProgress['nutritionLoggedDays'] => {
    const { dateAt, startOf } = memberCalendar(member());
    const passed = diffDays(today(member()), weekBegan);
    const elapsed = Math.min(passed, NUTRITION_DAYS);
    if (elapsed < 1) return null;
    const meals = db.mealLogs.between(member().id, startOf(weekBegan), startOf(addDays(weekBegan, elapsed)));
    return { logged: new Set(meals.map(({ loggedAt }) => dateAt(loggedAt))).size, elapsed };
  };

  get('/:programId/progress', ({ params }): ProgramProgress => {
    const { find, finished } = followedPrograms(tools);
    const followed = find(known(params.programId).id);
    if (!followed) throw notFound("You don't follow this program at present.");
    const { program, course, startedOn } = followed;
    const planned = course.days.filter(({ kind }) => kind === 'workout');
    const done = planned.filter(({ doneAt }) => doneAt);
    return {
      program: { name: program.name, durationWeeks: program.durationWeeks },
      status: statusOf(course),
      weekNumber: course.weekNumber,
      startedAt: memberCalendar(member()).startOf(startedOn),
      totalWorkouts: course.totalWorkouts,
      completedWorkouts: course.completedWorkouts,
      plannedPerWeek: course.hasWeeks ? planned.length : null,
      completedSessionsThisWeek: course.hasWeeks ? done.length : null,
      nutritionLoggedDays: nutritionLoggedDays(course),
      schedule: planned.map(({ workoutId, name, weekday, doneAt }) => ({
        workoutId: workoutId!,
        name,
        day: weekday,
        done: doneAt !== null,
      })),
      ...(course.finishedAt && programOutcome(tools, followed, course.finishedAt, finished())),
    };
  });

  /** The answer to the first request may have been lost: stopping again changes nothing. */
  post('/:programId/stop', ({ params }) => {
    const { id: programId } = known(params.programId);
    const memberId = member().id;
    const planEnded = db.plans.find({ memberId, status: 'generated' })?.programId === programId;
    if (planEnded) refuseIfCoached(db, memberId);
    db.transaction(() => {
      followProgram(tools).stop(programId);
      // A failed plan that stood behind it must not come to light.
      if (planEnded) db.plans.remove({ memberId });
    });
    return { planEnded };
  });
});
