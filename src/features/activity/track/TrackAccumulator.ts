import type { ActivityKind } from '../../../api/activity/activities';
import { haversineM } from '../../../lib/activity/geo';
import type { RoutePoint } from '../../../lib/activity/polyline';
import { meanOf } from '../../../lib/meanOf';
import { type FixVerdict, type GpsFix, judgeFix } from './judgeFix';

export type TrackSnapshot = { distanceM: number; elevationGainM: number; points: number };

const ALTITUDES_AVERAGED = 5;
/** An altitude wavers by itself; only what exceeds this counts as a climb. */
const CLIMB_STEP_M = 3;

/** What one recording has added up to so far. */
export class TrackAccumulator {
  /** From which the next step is measured. */
  private lastCounted: GpsFix | null = null;
  /** Newer than that one where the member has hardly moved since. */
  private latest: GpsFix | null = null;
  /** Since the last step that counted: whoever stands still climbs nothing, though the altitude wanders. */
  private altitudes: number[] = [];
  private route: RoutePoint[] = [];
  private distance = 0;
  private altWindow: number[] = [];
  private smoothedRef: number | null = null;
  private gain = 0;
  private movingMs = 0;
  private splitSecs: number[] = [];
  private lastSplitMovingMs = 0;

  constructor(private readonly kind: ActivityKind) {}

  add(fix: GpsFix): FixVerdict {
    const verdict = this.judge(fix);
    if (!verdict.accepted && verdict.reason !== 'jitter') return verdict;
    this.latest = fix;
    if (fix.altitude !== undefined && Number.isFinite(fix.altitude)) this.altitudes.push(fix.altitude);
    if (!verdict.accepted) return verdict;
    if (this.lastCounted) this.addStep(haversineM(this.lastCounted, fix), fix.t - this.lastCounted.t);
    this.lastCounted = fix;
    this.route.push([fix.lat, fix.lon]);
    for (const metres of this.altitudes.slice(-ALTITUDES_AVERAGED)) this.addAltitude(metres);
    this.altitudes = [];
    return verdict;
  }

  /** What lies between the last position and the next, such as a pause, counts neither as way nor as time. */
  breakSegment() {
    this.lastCounted = null;
    this.latest = null;
  }

  addAltitude(metres: number) {
    this.altWindow.push(metres);
    if (this.altWindow.length > ALTITUDES_AVERAGED) this.altWindow.shift();
    const mean = meanOf(this.altWindow);
    const climbed = mean - (this.smoothedRef ?? mean);
    if (this.smoothedRef !== null && Math.abs(climbed) < CLIMB_STEP_M) return;
    this.gain += Math.max(0, climbed);
    this.smoothedRef = mean;
  }

  snapshot(): TrackSnapshot {
    return {
      distanceM: this.distance,
      elevationGainM: Math.round(this.gain),
      points: this.route.length,
    };
  }

  getRoute(): RoutePoint[] {
    return [...this.route];
  }

  /** Seconds taken for each whole kilometre. */
  getSplits(): number[] {
    return [...this.splitSecs];
  }

  /** After a minute of hardly any steps, a jump of hundreds of metres would seem slow enough. */
  private judge(fix: GpsFix): FixVerdict {
    const sinceLatest = judgeFix(this.latest, fix, this.kind);
    const hasJumped = !sinceLatest.accepted && sinceLatest.reason === 'speed';
    return hasJumped ? sinceLatest : judgeFix(this.lastCounted, fix, this.kind);
  }

  /** A long step may complete several kilometres; the time of each is taken where the step crossed it. */
  private addStep(metres: number, ms: number) {
    const before = this.distance;
    const movingBefore = this.movingMs;
    this.distance += metres;
    this.movingMs += ms;
    while (Math.floor(this.distance / 1000) > this.splitSecs.length) {
      const mark = (this.splitSecs.length + 1) * 1000;
      const crossing = movingBefore + ms * ((mark - before) / metres);
      this.splitSecs.push((crossing - this.lastSplitMovingMs) / 1000);
      this.lastSplitMovingMs = crossing;
    }
  }
}
