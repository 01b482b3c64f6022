import type { ActivityKind } from '../../api/activity/activities';
import type { TextKey } from '../../i18n/translate';

/** What reads differently for a run and a ride. */
export const KIND_TEXTS = {
  run: {
    title: 'ui.train.activityTracker.outdoorRun',
    manualHint: 'ui.train.activityTracker.manualHintRun',
    start: 'ui.train.activityTracker.startRunA11y',
    tapPlay: 'ui.train.activityTracker.tapPlayRun',
    average: 'ui.train.activityTracker.averagePace',
    save: 'ui.train.activityTracker.saveRun',
    saved: 'ui.train.activityTracker.savedToastRun',
    saveError: 'ui.train.activityTracker.saveErrorRun',
    savedHistory: 'ui.train.activityTracker.savedHistoryRun',
    count: 'ui.train.activityTracker.statRuns',
    countAverage: 'ui.train.activityTracker.avgPace',
    noneInRange: 'ui.train.activityTracker.noneInRangeRun',
    chart: 'ui.train.activityTracker.chartA11yRun',
    recent: 'ui.train.activityTracker.recentRun',
    nothingLogged: 'ui.train.activityTracker.nothingLoggedRun',
    item: 'ui.train.activityTracker.itemA11yRun',
  },
  ride: {
    title: 'ui.train.activityTracker.outdoorCycle',
    manualHint: 'ui.train.activityTracker.manualHintRide',
    start: 'ui.train.activityTracker.startRideA11y',
    tapPlay: 'ui.train.activityTracker.tapPlayRide',
    average: 'ui.train.activityTracker.averageSpeed',
    save: 'ui.train.activityTracker.saveRide',
    saved: 'ui.train.activityTracker.savedToastRide',
    saveError: 'ui.train.activityTracker.saveErrorRide',
    savedHistory: 'ui.train.activityTracker.savedHistoryRide',
    count: 'ui.train.activityTracker.statRides',
    countAverage: 'ui.train.activityTracker.avgSpeed',
    noneInRange: 'ui.train.activityTracker.noneInRangeRide',
    chart: 'ui.train.activityTracker.chartA11yRide',
    recent: 'ui.train.activityTracker.recentRide',
    nothingLogged: 'ui.train.activityTracker.nothingLoggedRide',
    item: 'ui.train.activityTracker.itemA11yRide',
  },
} satisfies Record<ActivityKind, Record<string, TextKey>>;
