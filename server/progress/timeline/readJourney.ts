import { measuresIn, resolveUnits } from '../../../src/lib/measures/measures';
import type { Tools } from '../../frame/area';
import { createEventLoopYield } from '../../frame/eventLoopYield';
import { memberCalendar } from '../../frame/memberCalendar';
import { leastHealthyKg } from '../../health/bodyMassIndex';
import { mayUseHealth } from '../../health/healthConsent';
import { followedPrograms } from '../../training/plan/followedPrograms';
import { asFarAsKnown, mustKeepWeight, traineeOf } from '../../training/workout/trainee';
import { workoutsDone } from '../../training/workoutsDone';
import { tapeChanges, weightChanges } from './bodyChanges';
import { firstStep } from './firstStep';
import type { JourneyEvent } from './journeyEvent';
import { longestOutings } from './longestOutings';
import { readBody } from './readBody';
import { readHealth } from './readHealth';
import { openRecordBook } from './recordBook';
import { calmestMonths, sleepStreaks } from './restMilestones';
import { finishedPrograms, roundNumbers } from './trainingMilestones';

/** Their sets take some milliseconds. */
const WORKOUTS_AT_ONCE = 10;

const newestFirst = (one: JourneyEvent, other: JourneyEvent) =>
  Number(one.occurredAt < other.occurredAt) - Number(one.occurredAt > other.occurredAt);

/**
 * All that a member has achieved since joining, worked out anew from the logs, so that a corrected set corrects it. Each
 * answer about the journey is a view of this one: they can't disagree.
 */
export const readJourney = async (tools: Pick<Tools, 'db' | 'clock' | 'member' | 'today'>) => {
  const { db } = tools;
  const member = tools.member();
  const today = tools.today(member);
  const { dateAt, noonOf } = memberCalendar(member);
  const usesHealth = mayUseHealth(db, member.id);
  const measures = measuresIn(resolveUnits(member.unitPreferences, member.unitSystem));
  const yieldToOthers = createEventLoopYield();

  const workouts = db.workoutSessions.completedSince(member.id, '');
  const outings = db.activities.newestFirst(member.id).reverse();
  const allWorkouts = workoutsDone(db, member.id);
  const finishes = followedPrograms(tools).finishes();
  await yieldToOthers();

  const recordsOf = openRecordBook(measures);
  const records: JourneyEvent[] = [];
  for (let from = 0; from < workouts.length; from += WORKOUTS_AT_ONCE) {
    const some = workouts.slice(from, from + WORKOUTS_AT_ONCE);
    const sets = db.workoutSets.ofSessions(some.map(({ id }) => id));
    const setsOf = new Map(some.map(({ id }) => [id, [] as typeof sets]));
    for (const set of sets) setsOf.get(set.sessionId)!.push(set);
    for (const workout of some) records.push(...recordsOf(workout, setsOf.get(workout.id)!));
    await yieldToOthers();
  }

  const { nights, heartRates, weights } = await readHealth(db, member.id, today, yieldToOthers);
  const { weighIns, tapings } = readBody(db, member, weights);
  await yieldToOthers();

  const trainee = asFarAsKnown(traineeOf(db, member.id, today));
  const mayLose = !mustKeepWeight(trainee);
  const joinedOn = dateAt(member.createdAt);
  // A phone brings weeks from before, which count as a comparison.
  const isSinceJoining = ({ date, at }: { date: string; at: string }) =>
    date >= joinedOn || at >= member.createdAt;
  const start = firstStep(
    measures,
    allWorkouts.find(({ startedOn, startedAt }) => isSinceJoining({ date: startedOn, at: startedAt })),
    weighIns.find(isSinceJoining),
  );
  const events = start
    ? [
        ...finishedPrograms(finishes, workouts),
        ...roundNumbers(allWorkouts),
        ...records,
        ...longestOutings(outings),
        ...weightChanges(weighIns, measures, mayLose ? leastHealthyKg(trainee) : Number.POSITIVE_INFINITY),
        ...tapeChanges(tapings, mayLose),
        // Nobody has entered these: they are made of nights and heartbeats.
        ...(usesHealth ? [...sleepStreaks(nights, noonOf), ...calmestMonths(heartRates, today, noonOf)] : []),
        start,
      ]
    : [];
  await yieldToOthers();
  return {
    joinedAt: member.createdAt,
    joinedOn,
    today,
    /** Newest first. */
    events: events
      .filter(({ date, occurredAt }) => isSinceJoining({ date, at: occurredAt }))
      .sort(newestFirst),
    /** The dates of completed ones, oldest first. */
    workoutDates: allWorkouts.map(({ startedOn }) => startedOn),
    nights,
    /** Without it, nights are figures for the member, and nothing is made of them. */
    usesHealth,
    measures,
  };
};

export type Journey = Awaited<ReturnType<typeof readJourney>>;
