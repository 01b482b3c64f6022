import type {
  JourneyReport,
  TimelineCategory,
  TimelineEvent,
  TimelineMonth,
  TimelineSummary,
} from '../../../src/api/progress/timeline';
import { diffDays } from '../../../src/lib/dates/calendarDates';
import { monthOf, wholeMonths } from '../../../src/lib/dates/months';
import { meanOf } from '../../../src/lib/meanOf';
import { roundToTenths } from '../../../src/lib/roundToTenths';
import { englishDate } from '../../frame/englishDate';
import { formatCount } from '../insights/insight';
import { journeyInsight, monthInsight } from './insights';
import type { JourneyEvent } from './journeyEvent';
import type { Journey } from './readJourney';

const shown = ({ date, series, ...event }: JourneyEvent): TimelineEvent => event;

export const timelineOf = ({ events }: Journey) => events.map(shown);

/** From 1, the day of joining. */
const daysOf = ({ today, joinedOn }: Journey) => Math.max(0, diffDays(today, joinedOn)) + 1;

export const monthOfJourney = (journey: Journey, month: string): TimelineMonth => {
  const dates = journey.workoutDates.filter((date) => monthOf(date) === month);
  const nights = journey.nights.filter(({ date }) => monthOf(date) === month).map(({ value }) => value);
  return {
    insight: monthInsight(journey, month),
    workouts: dates.length,
    avgSleepHours: nights.length ? roundToTenths(meanOf(nights)) : null,
    activeDates: [...new Set(dates)],
    events: journey.events.filter(({ date }) => monthOf(date) === month).map(shown),
  };
};

export const summaryOfJourney = (journey: Journey): TimelineSummary => {
  const { joinedAt, joinedOn, today, events } = journey;
  const sentences = journeyInsight(journey);
  return {
    memberSince: joinedAt,
    activeMonths: Math.max(0, wholeMonths(today, joinedOn)),
    activeDays: daysOf(journey),
    milestones: events.length,
    insight: sentences.map(({ text }) => text).join(' ') || null,
    insightHasMeasured: sentences.some(({ evidence }) => evidence === 'measured'),
    insightHasEstimated: sentences.some(({ evidence }) => evidence === 'estimated'),
  };
};

const SECTIONS: { id: TimelineCategory; title: string; emptyNote: string }[] = [
  { id: 'life', title: 'The journey', emptyNote: 'It begins with your first workout or weigh-in.' },
  { id: 'strength', title: 'Strength', emptyNote: 'No personal records yet.' },
  { id: 'cardio', title: 'Runs and rides', emptyNote: 'No run or ride was longer than the first one yet.' },
  { id: 'body', title: 'Body', emptyNote: 'No milestones of your weight or measurements yet.' },
  { id: 'recovery', title: 'Sleep', emptyNote: 'No full week of good nights yet.' },
  { id: 'health', title: 'Heart', emptyNote: 'No month with a lower resting heart rate yet.' },
];

const MADE_OF_HEALTH: TimelineCategory[] = ['recovery', 'health'];

/** A section that is empty says that nothing was achieved there, which nobody has looked at before the first step. */
const sectionsOf = ({ events, usesHealth }: Journey) =>
  SECTIONS.filter(({ id }) =>
    events.length ? usesHealth || !MADE_OF_HEALTH.includes(id) : id === SECTIONS[0]!.id,
  );

/** Of each series the newest event: whoever has lifted more since doesn't look for what they lifted before. */
export const journeyReport = (journey: Journey, now: string): JourneyReport => {
  const { joinedAt, events, workoutDates } = journey;
  const latest = [...new Map(events.toReversed().map((event) => [event.series, event])).values()];
  const workouts = formatCount(workoutDates.length, 'workout');
  return {
    generatedAt: now,
    periodStart: joinedAt,
    periodEnd: now,
    summaryTitle: `${formatCount(daysOf(journey), 'day')}, ${workouts} and ${formatCount(events.length, 'milestone')}`,
    sections: sectionsOf(journey).map((section) => ({
      ...section,
      lines: latest
        .filter(({ category }) => category === section.id)
        .sort((one, other) => other.date.localeCompare(one.date))
        .map(({ title, date, evidence }) => ({ text: `${title}, ${englishDate(date)}`, evidence })),
    })),
    disclaimer: 'General information from your own logs, not medical advice.',
  };
};
