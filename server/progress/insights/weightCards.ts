import { addDays, diffDays } from '../../../src/lib/dates/calendarDates';
import { meanOf } from '../../../src/lib/meanOf';
import { measuresIn, resolveUnits } from '../../../src/lib/measures/measures';
import { memberCalendar } from '../../frame/memberCalendar';
import { weighIns } from '../../health/bodyWeight';
import { weightGoal } from '../figures/weightGoal';
import { formatCount, INSIGHT_THRESHOLDS, type Insight } from './insight';

export const goalCard: Insight = ({ db, member, today }) => {
  const all = weighIns(db, member);
  const goal = weightGoal(db, member, today, all);
  const enough = INSIGHT_THRESHOLDS.goal;
  if (!goal || goal.percent === null || goal.targetWeightKg === null || all.length < enough.weighIns) {
    return undefined;
  }
  const { weightText } = measuresIn(resolveUnits(member.unitPreferences, member.unitSystem));
  const target = weightText(goal.targetWeightKg);
  const startedOn = memberCalendar(member).dateAt(goal.startedAt);
  const weeks = Math.round(diffDays(today, startedOn) / 7);
  const count = all.filter(({ date }) => date >= startedOn).length;
  const isUnderWay = goal.percent >= enough.percent;
  const way = isUnderWay ? ` You're ${goal.percent}% of the way there.` : '';
  return {
    id: 'goal',
    kind: 'goal',
    title: 'Your goal weight',
    body: goal.remainingKg
      ? `${weightText(goal.remainingKg)} to go to your goal of ${target}.${way}`
      : `You have reached your goal of ${target}.`,
    footnote: `${weightText(goal.startWeightKg)} → ${weightText(goal.currentWeightKg)}, ${formatCount(count, 'weigh-in')}${weeks ? ` in ${formatCount(weeks, 'week')}` : ''}`,
    tone: 'positive',
  };
};

export const plateauCard: Insight = ({ db, member, today }) => {
  const enough = INSIGHT_THRESHOLDS.plateau;
  const all = weighIns(db, member);
  const goal = weightGoal(db, member, today, all);
  if (!goal?.remainingKg) return undefined;

  const since = addDays(today, -7 * enough.weeks);
  const recent = all.filter(({ date }) => date >= since);
  if (recent.length < enough.weighIns) return undefined;
  if (diffDays(recent.at(-1)!.date, recent[0]!.date) < enough.daysApart) return undefined;
  const weights = recent.map(({ weightKg }) => weightKg);
  const change = meanOf(weights.slice(-enough.atEachEnd)) - meanOf(weights.slice(0, enough.atEachEnd));
  const [least, most] = [Math.min(...weights), Math.max(...weights)];
  if (Math.abs(change) >= enough.changeKg || most - least > enough.rangeKg) return undefined;

  const { weightText } = measuresIn(resolveUnits(member.unitPreferences, member.unitSystem));
  return {
    id: 'plateau',
    kind: 'plateau',
    title: 'Your weight is holding steady',
    body: `All ${weights.length} weigh-ins of the last ${enough.weeks} weeks lie between ${weightText(least)} and ${weightText(most)}. That happens to nearly everybody on the way to a goal, and often passes by itself.`,
    tone: 'warning',
  };
};
