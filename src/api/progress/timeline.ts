import { queryOptions } from '@tanstack/react-query';
import { untilNextChange } from '../cache/untilNextChange';
import { apiClient } from '../http/client';
import { path } from '../http/path';

/** Entered by the member or synced from a device, or worked out from the member's logs. */
export type Evidence = 'measured' | 'estimated';

export type TimelineCategory = 'strength' | 'cardio' | 'body' | 'health' | 'recovery' | 'life';

export type TimelineEventType =
  | 'pr'
  | 'milestone'
  | 'program_complete'
  | 'weight'
  | 'measurement'
  | 'cardio'
  | 'recovery'
  | 'health'
  | 'start';

export type ProgressionPoint = { value: number; at: string; reps?: number | null };

export type TimelineEvent = {
  id: string;
  category: TimelineCategory;
  type: TimelineEventType;
  title: string;
  detail: string;
  occurredAt: string;
  evidence: Evidence;
  /** Where the data came from, shown as it comes. */
  source: string;
  /** What the event was logged during. */
  context?: string | null;
  /** The series of results that this event continues. */
  progression?: {
    unit: 'kg' | 'km';
    first: ProgressionPoint;
    previous?: ProgressionPoint | null;
    current: ProgressionPoint;
    percentChange?: number | null;
    nextTarget?: number | null;
  } | null;
};

export type TimelineMonth = {
  insight?: string | null;
  workouts: number;
  avgSleepHours?: number | null;
  /** Days with a logged session, "2025-03-09". */
  activeDates: string[];
  events: TimelineEvent[];
};

export type TimelineSummary = {
  memberSince: string;
  activeMonths: number;
  activeDays: number;
  milestones: number;
  insight?: string | null;
  insightHasMeasured: boolean;
  insightHasEstimated: boolean;
};

export type JourneyReport = {
  generatedAt: string;
  periodStart: string;
  periodEnd: string;
  summaryTitle: string;
  sections: {
    id: string;
    title: string;
    lines: { text: string; evidence: Evidence }[];
    /** Shown when there are no lines. */
    emptyNote: string;
  }[];
  disclaimer: string;
};

export const fetchTimeline = async () =>
  (await apiClient.get<{ items: TimelineEvent[] }>('/timeline')).data.items;

export const fetchTimelineSummary = async () =>
  (await apiClient.get<TimelineSummary>('/timeline/summary')).data;

/** Months count from 0, here as on the server: January is 0. */
export const fetchTimelineMonth = async (year: number, month: number) =>
  (await apiClient.get<TimelineMonth>(path`/timeline/months/${year}/${month}`)).data;

export const fetchJourneyReport = async () => (await apiClient.get<JourneyReport>('/timeline/report')).data;

export const timelineQuery = () =>
  queryOptions({ queryKey: ['timeline'], queryFn: fetchTimeline, staleTime: untilNextChange });

export const timelineSummaryQuery = () =>
  queryOptions({
    queryKey: ['timeline', 'summary'],
    queryFn: fetchTimelineSummary,
    staleTime: untilNextChange,
  });

export const timelineMonthQuery = (year: number, month: number) =>
  queryOptions({
    queryKey: ['timeline', 'month', year, month],
    queryFn: () => fetchTimelineMonth(year, month),
    staleTime: untilNextChange,
  });

export const journeyReportQuery = () =>
  queryOptions({ queryKey: ['timeline', 'report'], queryFn: fetchJourneyReport, staleTime: untilNextChange });
