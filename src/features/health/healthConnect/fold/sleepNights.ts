import { localDateString } from '../../../../lib/dates/localDate';
import type { HealthReadings } from '../../../../platform/healthConnect';

type Session = HealthReadings['SleepSession'];
type Span = { start: number; end: number };
type Stage = Span & { stage: number };
type ParsedSession = Span & { stages: Stage[] };

const MINUTE_MS = 60_000;

/** Health Connect's codes. */
export const SLEEP_STAGE = {
  UNKNOWN: 0,
  AWAKE: 1,
  SLEEPING: 2,
  OUT_OF_BED: 3,
  LIGHT: 4,
  DEEP: 5,
  REM: 6,
  AWAKE_IN_BED: 7,
} as const;

type StageMinutes = { awakeMin: number; lightMin: number; deepMin: number; remMin: number };

/** What isn't listed counts as asleep, in no stage of its own. */
const COUNTED_AS: Partial<Record<number, keyof StageMinutes>> = {
  [SLEEP_STAGE.AWAKE]: 'awakeMin',
  [SLEEP_STAGE.OUT_OF_BED]: 'awakeMin',
  [SLEEP_STAGE.AWAKE_IN_BED]: 'awakeMin',
  [SLEEP_STAGE.LIGHT]: 'lightMin',
  [SLEEP_STAGE.DEEP]: 'deepMin',
  [SLEEP_STAGE.REM]: 'remMin',
};

/** All sleep that ended on one day; `start` and `end` are those of its longest block. */
export type SleepNight = {
  start: string;
  end: string;
  /** When the first block began, which may be a short one. */
  firstStart: string;
  inBedMin: number;
  asleepHours: number;
} & Partial<StageMinutes>;

const lengthOf = ({ start, end }: Span) => end - start;
/** Also false where a time couldn't be read. */
const hasLength = ({ start, end }: Span) => end > start;

const parsed = ({ startTime, endTime, stages }: Session): ParsedSession => {
  const start = Date.parse(startTime);
  const end = Date.parse(endTime);
  const clipped = stages.map((part) => ({
    start: Math.max(start, Date.parse(part.startTime)),
    end: Math.min(end, Date.parse(part.endTime)),
    stage: part.stage,
  }));
  return { start, end, stages: clipped.filter(hasLength) };
};

/** Sessions that touch are one sleep, which several apps may have recorded. */
const blocksOf = (sessions: readonly Session[]) => {
  const blocks: (Span & { sessions: ParsedSession[] })[] = [];
  const inOrder = sessions
    .map(parsed)
    .filter(hasLength)
    .sort((one, other) => one.start - other.start);
  for (const session of inOrder) {
    const block = blocks.at(-1);
    if (block && session.start <= block.end) {
      block.end = Math.max(block.end, session.end);
      block.sessions.push(session);
    } else {
      blocks.push({ start: session.start, end: session.end, sessions: [session] });
    }
  }
  return blocks;
};

const stagedTime = ({ stages }: ParsedSession) => stages.reduce((sum, stage) => sum + lengthOf(stage), 0);

type WakeDay = { first: Span; main: Span; inBedMin: number; staged: StageMinutes | null };

export const sleepNightsByWakeDay = (sessions: readonly Session[]): Map<string, SleepNight> => {
  const days = new Map<string, WakeDay>();
  for (const block of blocksOf(sessions)) {
    const date = localDateString(block.end);
    const day = days.get(date) ?? { first: block, main: block, inBedMin: 0, staged: null };
    days.set(date, day);
    day.inBedMin += lengthOf(block) / MINUTE_MS;
    if (lengthOf(block) > lengthOf(day.main)) day.main = block;
    // Two recordings of the same hours would count every stage twice.
    const best = block.sessions.reduce((most, one) => (stagedTime(one) > stagedTime(most) ? one : most));
    if (!best.stages.length) continue;
    day.staged ??= { awakeMin: 0, lightMin: 0, deepMin: 0, remMin: 0 };
    for (const stage of best.stages) {
      const kind = COUNTED_AS[stage.stage];
      if (kind) day.staged[kind] += lengthOf(stage) / MINUTE_MS;
    }
  }
  return new Map(
    [...days].map(([date, { first, main, inBedMin, staged }]) => [
      date,
      {
        start: new Date(main.start).toISOString(),
        end: new Date(main.end).toISOString(),
        firstStart: new Date(first.start).toISOString(),
        inBedMin,
        asleepHours: Math.max(0, inBedMin - (staged?.awakeMin ?? 0)) / 60,
        ...staged,
      },
    ]),
  );
};
