import { addDays } from '../../../src/lib/dates/calendarDates';
import { meanOf } from '../../../src/lib/meanOf';
import { roundToTenths } from '../../../src/lib/roundToTenths';
import { healthDays } from '../../health/healthDays';
import { duration } from '../../health/weekInsight';
import { INSIGHT_THRESHOLDS, type Insight } from './insight';

const WEEK_DAYS = 7;

export const sleepCard: Insight = ({ db, member, today }) => {
  const nights = healthDays(db, member.id, today, 2 * WEEK_DAYS).flatMap(({ date, sleepHours }) =>
    sleepHours === null ? [] : { date, sleepHours },
  );
  const since = addDays(today, 1 - WEEK_DAYS);
  const hours = (isCounted: (date: string) => boolean) =>
    nights.filter(({ date }) => isCounted(date)).map(({ sleepHours }) => sleepHours);
  const [week, before] = [hours((date) => date >= since), hours((date) => date < since)];
  if (Math.min(week.length, before.length) < INSIGHT_THRESHOLDS.sleep.nights) return undefined;
  const [now, then] = [meanOf(week), meanOf(before)];
  const change = now / then - 1;
  if (Math.abs(change) < INSIGHT_THRESHOLDS.sleep.change) return undefined;
  const percent = Math.round(Math.abs(change) * 100);
  return {
    id: 'sleep',
    kind: 'sleep',
    title: change > 0 ? 'You sleep longer' : 'You sleep less',
    body: `${duration(now)} a night over the last ${WEEK_DAYS} days, ${percent}% ${change > 0 ? 'more' : 'less'} than the ${duration(then)} of the week before.`,
    tone: change > 0 ? 'positive' : 'neutral',
  };
};

/** By the marks of the recovery log and of the daily check-ins. */
export const recoveryCard: Insight = ({ db, member, today }) => {
  const { days, entries, soreness, energy } = INSIGHT_THRESHOLDS.recovery;
  const since = addDays(today, 1 - days);
  const logs = db.recoveryLogs.between(member.id, since, today);
  const checkIns = db.checkIns.daily(member.id, since, today);
  const mean = (marks: (number | null)[]) => {
    const given = marks.filter((mark) => mark !== null);
    return given.length >= entries ? { value: roundToTenths(meanOf(given)), count: given.length } : undefined;
  };
  const sore = mean([...logs, ...checkIns].map((entry) => entry.soreness));
  const fresh = mean([...logs.map(({ energyLevel }) => energyLevel), ...checkIns.map((each) => each.energy)]);
  const said = [
    sore && sore.value >= soreness && { name: 'soreness', ...sore },
    fresh && fresh.value <= energy && { name: 'energy', ...fresh },
  ].filter((found) => typeof found === 'object');
  if (!said.length) return undefined;
  const found = said.map(
    ({ name, value, count }) =>
      `Your ${name} was ${value} of 5 on average, by ${count} entries of the last ${days} days.`,
  );
  return {
    id: 'recovery_tip',
    kind: 'recovery_tip',
    title: 'Your body may want a break',
    body: [...found, 'An easier day is part of training, too.'].join(' '),
    tone: 'neutral',
  };
};
