import { randomUUID } from 'node:crypto';
import { gunzipSync } from 'node:zlib';
import * as v from 'valibot';
import type {
  SessionFeel,
  SessionSummary,
  SetChange,
  SetInput,
  SetLog,
  SetOrigin,
  WorkoutSession,
} from '../../src/api/training/workoutSessions';
import { MAX_TEXT_LENGTH } from '../../src/lib/maxTextLength';
import { LONGEST_WORKOUT_MINUTES } from '../../src/lib/training/longestWorkout';
import { exerciseById } from '../content/exerciseCatalogue';
import { workoutById } from '../content/programCatalogue';
import { area, type Tools } from '../frame/area';
import { addMinutesToIso } from '../frame/clock';
import { HttpError, invalidFields, notFound } from '../frame/httpErrors';
import { memberCalendar } from '../frame/memberCalendar';
import { type BodyOf, integerFrom, moment, numberFrom, oneOf, text } from '../frame/schemas';
import type { SessionWithSets } from '../store/workouts';
import { followProgram } from './plan/followProgram';
import { memberTraining } from './plan/memberTraining';
import { changeList } from './sessions/changeList';
import { beganWith, endForgottenSessions, endSession } from './sessions/endSession';
import { packedHistory } from './sessions/packedHistory';
import { plannedRows } from './sessions/refitRunning';
import { toSessionExercises } from './sessions/sessionExercises';
import { phasesOf, recordsIn } from './sessions/sessionFigures';
import { addExercise, regroupExercise, removeExercise, swapExercise } from './sessions/sessionList';
import { startSession } from './sessions/startSession';
import { storeInTrouble } from './sessions/storeInTrouble';
import { toSession } from './sessions/toSession';
import { trainingStreak } from './trainingStreak';
import { knownExercise } from './workout/knownExercise';

/** Every answer about a workout holds all of them. */
const MOST_SETS = 1000;

/** Far above what anybody lifts or counts: a set that is refused is a set that is lost. */
const MOST = 1_000_000_000;
const amount = v.nullish(numberFrom(0, MOST));

const setFields = {
  reps: integerFrom(0, MOST),
  durationSeconds: amount,
  weightKg: amount,
  rpe: v.nullish(numberFrom(1, 10)),
  // Clearing a note is sent as an empty one.
  note: v.nullish(
    v.pipe(
      v.string(),
      v.maxLength(MAX_TEXT_LENGTH.setNote, `A note has at most ${MAX_TEXT_LENGTH.setNote} characters.`),
      v.transform((text) => text || null),
    ),
  ),
  isWarmup: v.optional(v.boolean()),
  isDropSet: v.optional(v.boolean()),
  isFailure: v.optional(v.boolean()),
};
const newSet = v.object({
  exerciseId: knownExercise,
  workoutExerciseId: v.optional(text(200)),
  setNumber: integerFrom(1, MOST),
  ...setFields,
  localId: v.optional(v.pipe(text(100), v.regex(/^local-[\w-]+$/))),
  loggedAt: v.optional(moment),
}) satisfies BodyOf<SetInput & Partial<SetOrigin>>;
const setChange = v.object({ ...setFields, reps: v.optional(setFields.reps) }) satisfies BodyOf<SetChange>;

const refuseEmpty = ({ reps, durationSeconds }: Pick<SetLog, 'reps' | 'durationSeconds'>) => {
  if (reps < 1 && (durationSeconds ?? 0) < 1)
    throw invalidFields({ reps: ['Enter at least one repetition or second.'] });
};

/**
 * A phone may not have heard that the workout is over, even if it was the one to end it: what it logged then was done. But
 * one that still shows last week's workout would put today's sets there.
 */
const isOpenAt = (time: string, { status, startedAt, completedAt, endedByItself }: SessionWithSets) =>
  status === 'in_progress' ||
  endedByItself ||
  time <= addMinutesToIso(completedAt ?? startedAt, LONGEST_WORKOUT_MINUTES);

/**
 * A phone that hears no answer sends its set again, and the first request may still be under way: both make one set, which
 * the phone knows by the end of its id.
 */
const idOfSet = (sessionId: string, localId: string | undefined) =>
  localId ? `${sessionId}.${localId}` : randomUUID();

const closed = () => new HttpError(409, 'session_closed', 'This workout was already finished or discarded.');

const withExercises = (
  { db, settings }: Pick<Tools, 'db' | 'settings'>,
  session: SessionWithSets,
): WorkoutSession => ({
  ...toSession(session),
  exercises: toSessionExercises(db.workoutExercises.ofSession(session.id), settings),
});

export const workoutSessions = area('/workout-sessions', (tools) => {
  const { get, post, patch, del, member, db, clock } = tools;

  const sessionOf = (id: string) => {
    const [session] = db.workoutSessions.withSets(member().id, id);
    if (!session) throw notFound("We couldn't find that workout.");
    return session;
  };
  const openSession = (id: string) => {
    const session = sessionOf(id);
    if (!isOpenAt(clock.now().toISOString(), session)) throw closed();
    return session;
  };
  const setOf = (sessionId: string, setId: string) => {
    const set = sessionOf(sessionId).setLogs.find(({ id }) => id === setId);
    if (!set) throw notFound("We couldn't find that set.");
    return set;
  };

  const asked = v.object({ since: v.optional(moment), only: v.optional(v.literal('changes')) });
  get('/', { query: asked }, async ({ context, query: { since, only } }) => {
    if (since) return { items: db.workoutSessions.since(member().id, since).map(toSession) };
    const known = context.req.header('if-none-match');
    const { tag, file } = await packedHistory(db, member().id, known, only === 'changes');
    if (!file) return context.body(null, 304, { etag: tag });
    const takesPacked = context.req.header('accept-encoding')?.includes('gzip');
    return context.body(takesPacked ? file : gunzipSync(file), 200, {
      'content-type': 'application/json',
      etag: tag,
      ...(takesPacked && { 'content-encoding': 'gzip' }),
    });
  });

  get('/:sessionId', ({ params }) => withExercises(tools, sessionOf(params.sessionId)));

  /**
   * The answer to the first request may have been lost: asking again for the same end changes nothing, and whoever
   * has gone on with a workout that they wanted to discard can finish it. One that has ended by itself is still theirs to
   * end.
   */
  const end = (id: string, status: 'completed' | 'abandoned') => {
    const session = sessionOf(id);
    if (session.status === status && !session.endedByItself) return;
    if (session.status === 'completed' && !session.endedByItself) throw closed();
    endSession(tools, session, status);
  };
  post('/:sessionId/complete', ({ params }) => end(params.sessionId, 'completed'));
  post('/:sessionId/abandon', ({ params }) => end(params.sessionId, 'abandoned'));

  get('/:sessionId/summary', ({ params }): SessionSummary => {
    const { id, setLogs, totalVolumeKg, totalSets, durationMinutes, feel } = toSession(
      sessionOf(params.sessionId),
    );
    const { currentStreak, longestStreak } = trainingStreak(tools);
    return {
      durationMinutes,
      totalVolumeKg,
      totalSets,
      newPersonalRecords: recordsIn(setLogs, db.workoutSets.bestBefore(id)).map((record) => ({
        ...record,
        exerciseName: exerciseById.get(record.exerciseId)!.name,
      })),
      phases: phasesOf(setLogs, db.workoutExercises.ofSession(id)),
      trainingStreak: { currentStreak, longestStreak },
      feel,
    };
  });

  const feel = v.nullable(oneOf<SessionFeel>()(['easy', 'about_right', 'hard']));
  patch('/:sessionId/feel', { body: v.object({ feel }) }, ({ params, body }) => {
    const { id } = sessionOf(params.sessionId);
    db.workoutSessions.update({ memberId: member().id, id }, body);
  });

  post('/:sessionId/sets', { body: newSet }, ({ params, body, context }) => {
    const session = sessionOf(params.sessionId);
    const { id: sessionId, status, setLogs, startedAt, completedAt, endedByItself } = session;
    const id = idOfSet(sessionId, body.localId);
    const known = setLogs.find((set) => set.id === id);
    if (known) return known;
    const now = clock.now().toISOString();
    // A phone's clock may be wrong.
    const loggedAt = [startedAt, body.loggedAt ?? now, now].toSorted()[1]!;
    const isKnownToBeOver = status !== 'in_progress' && !endedByItself;
    if (!isOpenAt(loggedAt, session) || (isKnownToBeOver && !body.loggedAt)) throw closed();
    if (setLogs.length >= MOST_SETS) {
      throw new HttpError(422, 'too_many_sets', `A workout has at most ${MOST_SETS} sets.`);
    }
    const memberId = member().id;
    const set: SetLog = {
      id,
      exerciseId: body.exerciseId,
      ...(body.workoutExerciseId && { workoutExerciseId: body.workoutExerciseId }),
      setNumber: body.setNumber,
      weightKg: body.weightKg ?? null,
      reps: body.reps,
      durationSeconds: body.durationSeconds ?? null,
      rpe: body.rpe ?? null,
      isWarmup: body.isWarmup ?? false,
      isDropSet: body.isDropSet ?? false,
      isFailure: body.isFailure ?? false,
      note: body.note ?? null,
      loggedAt,
    };
    refuseEmpty(set);
    // The phone may not have heard yet that the exercise was taken out. A set needs a row to be seen in.
    const rows = db.workoutExercises.list({ memberId, sessionId });
    if (rows.length > 0 && rows.every(({ exerciseId }) => exerciseId !== set.exerciseId)) {
      changeList(tools, session, (list) => addExercise(list, set.exerciseId, randomUUID()));
    }
    return storeInTrouble(db, memberId, context, () => {
      db.workoutSets.insert({ memberId, sessionId, ...set });
      const hasGoneOn = completedAt && set.loggedAt > completedAt;
      if (hasGoneOn) db.workoutSessions.update({ memberId, id: sessionId }, { completedAt: set.loggedAt });
      const beganAt = beganWith(session, set);
      if (beganAt) {
        const startedOn = memberCalendar(member()).dateAt(beganAt);
        db.workoutSessions.update({ memberId, id: sessionId }, { startedAt: beganAt, startedOn });
      }
      return set;
    });
  });

  // A set can still be mended when its workout is over.
  patch('/:sessionId/sets/:setId', { body: setChange }, ({ params, body }) => {
    const set = setOf(params.sessionId, params.setId);
    refuseEmpty({ ...set, ...body });
    db.workoutSets.update({ memberId: member().id, id: set.id }, body);
    return { ...set, ...body } satisfies SetLog;
  });

  del('/:sessionId/sets/:setId', ({ params }) => {
    const { id } = setOf(params.sessionId, params.setId);
    db.workoutSets.remove({ memberId: member().id, id });
  });

  const progress = v.object({ currentExerciseIndex: integerFrom(0, MOST) });
  patch('/:sessionId/progress', { body: progress }, ({ params, body }) => {
    const { id } = openSession(params.sessionId);
    db.workoutSessions.update({ memberId: member().id, id }, body);
  });

  const changeExercises = (session: SessionWithSets, change: Parameters<typeof changeList>[2]) => {
    changeList(tools, session, change);
    return { exercises: toSessionExercises(db.workoutExercises.ofSession(session.id), tools.settings) };
  };

  post('/:sessionId/exercises', { body: v.object({ exerciseId: knownExercise }) }, ({ params, body }) =>
    changeExercises(openSession(params.sessionId), (list) =>
      addExercise(list, body.exerciseId, randomUUID()),
    ),
  );

  del('/:sessionId/exercises/:sessionExerciseId', ({ params }) =>
    changeExercises(openSession(params.sessionId), (list, begun) =>
      removeExercise(list, params.sessionExerciseId, begun),
    ),
  );

  const supersetGroup = v.nullable(v.pipe(text(1), v.regex(/^[A-Z]$/)));
  const rowChange = v.union([
    v.object({ exerciseId: knownExercise }),
    v.object({ supersetGroup, order: v.optional(integerFrom(0, MOST)) }),
  ]);
  patch('/:sessionId/exercises/:sessionExerciseId', { body: rowChange }, ({ params, body }) => {
    const session = openSession(params.sessionId);
    const planned = () => plannedRows(memberTraining(tools), session.workoutId);
    return changeExercises(session, (list, begun) =>
      'exerciseId' in body
        ? swapExercise(list, params.sessionExerciseId, body.exerciseId, begun, planned())
        : regroupExercise(list, params.sessionExerciseId, body),
    );
  });
});

export const workoutSessionStart = area(
  '/workouts',
  (tools) => {
    const { post, member, db } = tools;

    post('/:workoutId/sessions', ({ params }) => {
      const memberId = member().id;
      const program = workoutById.get(params.workoutId)?.program;
      if (program) followProgram(tools).join(program);
      const workout = memberTraining(tools).workout(params.workoutId);
      if (!workout) throw notFound("We couldn't find that workout.");
      const changedAt = db.routines.find({ memberId, id: workout.id })?.changedAt;
      const id = startSession(tools, workout, changedAt);
      return withExercises(tools, db.workoutSessions.withSets(memberId, id)[0]!);
    });
  },
  endForgottenSessions,
);
