import { addDays, diffDays } from '../../../src/lib/dates/calendarDates';
import { meanOf } from '../../../src/lib/meanOf';
import { measuresIn, resolveUnits } from '../../../src/lib/measures/measures';
import { memberDays } from '../../frame/memberDays';
import { isTooLight } from '../../health/bodyMassIndex';
import { knownBody } from '../../health/knownBody';
import { weightGoal } from '../figures/progressOverview';
import { counted, ENOUGH, type Insight, type Known } from './insight';

const weighed = ({ db, member }: Known) => {
  const { dateAt } = memberDays(member);
  return db.measurements
    .weighIns(member.id)
    .map(({ loggedAt, weightKg }) => ({ date: dateAt(loggedAt), weightKg }));
};

export const goalCard: Insight = (known) => {
  const { db, member, today } = known;
  const weighIns = weighed(known);
  const goal = weightGoal(db, member.id);
  const enough = ENOUGH.goal;
  if (goal?.targetWeightKg == null || weighIns.length < enough.weighIns) return undefined;
  const { weightText } = measuresIn(resolveUnits(member.unitPreferences, member.unitSystem));
  const target = weightText(goal.targetWeightKg);
  const weeks = Math.round(diffDays(today, weighIns[0]!.date) / 7);
  const isUnderWay = (goal.percent ?? 0) >= enough.percent;
  const way = isUnderWay ? `, and ${goal.percent}% of the way is behind you` : '';
  return {
    id: 'goal',
    kind: 'goal',
    title: 'Your goal weight',
    body: goal.remainingKg
      ? `${weightText(goal.remainingKg)} to go to your goal of ${target}${way}.`
      : `You have reached your goal of ${target}.`,
    footnote: `${weightText(goal.startWeightKg)} → ${weightText(goal.currentWeightKg)}, ${weighIns.length} weigh-ins${weeks ? ` in ${counted(weeks, 'week')}` : ''}`,
    tone: 'positive',
  };
};

export const plateauCard: Insight = (known) => {
  const { db, member, today } = known;
  const enough = ENOUGH.plateau;
  const goal = weightGoal(db, member.id);
  if (!goal?.remainingKg || goal.targetWeightKg === null) return undefined;

  const since = addDays(today, -7 * enough.weeks);
  const recent = weighed(known).filter(({ date }) => date >= since);
  if (recent.length < enough.weighIns) return undefined;
  if (diffDays(recent.at(-1)!.date, recent[0]!.date) < enough.daysApart) return undefined;
  const weights = recent.map(({ weightKg }) => weightKg);
  const change = meanOf(weights.slice(-enough.atEachEnd)) - meanOf(weights.slice(0, enough.atEachEnd));
  const [least, most] = [Math.min(...weights), Math.max(...weights)];
  if (Math.abs(change) >= enough.changeKg || most - least > enough.rangeKg) return undefined;

  // Whoever weighs too little has no reason to want a loss to go on.
  const hasNoneToLose = isTooLight(knownBody(db, member.id));
  if (hasNoneToLose && goal.targetWeightKg < goal.currentWeightKg) return undefined;

  const { weightText } = measuresIn(resolveUnits(member.unitPreferences, member.unitSystem));
  return {
    id: 'plateau',
    kind: 'plateau',
    title: 'Your weight is holding steady',
    body: `All ${weights.length} weigh-ins of the last ${enough.weeks} weeks lie between ${weightText(least)} and ${weightText(most)}. That happens to nearly everybody on the way to a goal, and often passes by itself.`,
    tone: 'warning',
  };
};
