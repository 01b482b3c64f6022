import type { InsightCard } from '../../../src/api/progress/progress';
import { addDays, DAY_MS } from '../../../src/lib/dates/calendarDates';
import { groupBy } from '../../../src/lib/groupBy';
import { measuresIn, resolveUnits } from '../../../src/lib/measures/measures';
import { exerciseById } from '../../content/exerciseCatalogue';
import { memberCalendar } from '../../frame/memberCalendar';
import type { HeaviestSet } from '../../store/workouts';
import { hasHeartCondition, traineeOf } from '../../training/workout/trainee';
import { formatCount, INSIGHT_THRESHOLDS, type Insight, type Known } from './insight';

type Gain = NonNullable<InsightCard['strength']>;

const WEEK_MS = 7 * DAY_MS;

/** The heaviest sets that beat all before them, after the first. */
const risesIn = ([first, ...later]: HeaviestSet[]) => {
  let best = first!;
  return later.filter((set) => {
    if (set.weightKg <= best.weightKg) return false;
    best = set;
    return true;
  });
};

/** The lift that has grown most for its weight. What somebody lifted before a break doesn't count as new. */
const strongestGain = ({ db, member, today }: Known): Gain | undefined => {
  const { weeks, rises: needed } = INSIGHT_THRESHOLDS.strength;
  const since = memberCalendar(member).startOf(addDays(today, -7 * weeks));
  const heaviest = db.workoutSets.heaviestSince(member.id, since);
  const gains = [...groupBy(heaviest, (set) => set.exerciseId)].flatMap(([exerciseId, sets]): Gain[] => {
    if (risesIn(sets).length < needed) return [];
    const before = db.workoutSets.heaviestBefore(member.id, exerciseId, since);
    const all = before ? [before, ...sets] : sets;
    const rises = risesIn(all);
    if (rises.length < needed) return [];
    const [from, to] = [all[0]!, rises.at(-1)!];
    const began = Math.max(Date.parse(from.completedAt), Date.parse(since));
    return [
      {
        exerciseName: exerciseById.get(exerciseId)!.name,
        fromKg: from.weightKg,
        toKg: to.weightKg,
        improvements: rises.length,
        weeks: Math.max(1, Math.round((Date.parse(to.completedAt) - began) / WEEK_MS)),
        lastAt: to.completedAt,
      },
    ];
  });
  return gains.sort((one, other) => other.toKg / other.fromKg - one.toKg / one.fromKg)[0];
};

export const strengthCard: Insight = (known) => {
  // Heavier sets are no good news for them.
  if (hasHeartCondition(traineeOf(known.db, known.member.id, known.today))) return undefined;
  const strength = strongestGain(known);
  if (!strength) return undefined;
  const { weightText } = measuresIn(resolveUnits(known.member.unitPreferences, known.member.unitSystem));
  const { exerciseName, fromKg, toKg, improvements, weeks } = strength;
  return {
    id: 'strength',
    kind: 'strength',
    title: `Stronger: ${exerciseName}`,
    body: `Your heaviest set went from ${weightText(fromKg)} to ${weightText(toKg)}, in ${improvements} steps within ${formatCount(weeks, 'week')}.`,
    tone: 'positive',
    strength,
  };
};
