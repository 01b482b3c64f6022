import { type TextKey, translate, translateBuilt } from '../../../../i18n/translate';
import {
  type GuidedRoutine,
  type GuidedStep,
  guidedStep,
  routineSeconds,
  type StepExtra,
  wholeMinutes,
} from './guidedRoutine';
import { withTexts } from './withTexts';

type Name = TextKey extends infer Key
  ? Key extends `ui.content.yogaFoundations.${infer Rest}`
    ? Rest
    : never
  : never;
const textOf = (name: Name) => translate(`ui.content.yogaFoundations.${name}`);

/** Its name alone, without its week and number. */
export type YogaSession = GuidedRoutine & { readonly name: string };

export type YogaWeek = {
  week: number;
  readonly title: string;
  readonly focus: string;
  sessions: YogaSession[];
};

export type YogaProgram = {
  id: string;
  readonly title: string;
  readonly level: string;
  readonly description: string;
  readonly needs: string;
  readonly safetyTitle: string;
  readonly safetyBody: string;
  daysPerWeek: number;
  minutesLabel: string;
  weeks: YogaWeek[];
  reviewStatus: 'draft' | 'reviewed';
  reviewedBy: string | null;
};

const POSES = {
  breath: { easier: true },
  neck: { bothSides: true },
  seatedSideBend: { easier: true, bothSides: true },
  catCow: { easier: true },
  childsPose: { easier: true },
  threadNeedle: { easier: true, bothSides: true },
  downDog: { easier: true },
  mountain: {},
  forwardFold: { easier: true },
  chair: { easier: true },
  lowLunge: { easier: true, bothSides: true },
  warrior2: { easier: true, bothSides: true },
  triangle: { easier: true, bothSides: true },
  tree: { easier: true, bothSides: true },
  bridge: { easier: true },
  supineTwist: { easier: true, bothSides: true },
  figureFour: { easier: true, bothSides: true },
  reclinedHamstring: { bothSides: true },
  butterfly: { easier: true },
  seatedForwardFold: { easier: true },
  legsUpWall: { easier: true },
  rest: { easier: true },
} satisfies Record<string, StepExtra>;
type Pose = keyof typeof POSES;

const pose = (name: Pose, seconds: number): GuidedStep =>
  guidedStep(seconds, POSES[name], {
    title: () => textOf(`${name}Title`),
    summary: () => textOf(`${name}Summary`),
    instruction: () => textOf(`${name}Instruction`),
    easier: () => translateBuilt(`ui.content.yogaFoundations.${name}Easier`),
    bothSides: () => textOf('bothSides'),
  });

type Session = { loggedAs: string; pace: 'gentle' | 'steady'; poses: Partial<Record<Pose, number>> };
type WeekNumber = 1 | 2 | 3 | 4;
type SessionNumber = 1 | 2 | 3;

const session = (
  week: WeekNumber,
  number: SessionNumber,
  { loggedAs, pace, poses }: Session,
): YogaSession => {
  const steps = Object.entries(poses).map(([each, seconds]) => pose(each as Pose, seconds));
  const minutes = wholeMinutes(routineSeconds({ steps }));
  const routine = {
    id: `yf-w${week}-s${number}`,
    kind: 'yoga',
    category: 'Yoga',
    logType: 'yoga',
    loggedAs: `Week ${week} · Session ${number}: ${loggedAs}`,
    steps,
    get title() {
      const name = textOf(`w${week}s${number}Title`);
      return translate('ui.content.yogaFoundations.sessionTitle', { week, session: number, name });
    },
    get meta() {
      return translate('ui.content.yogaFoundations.sessionMeta', { minutes });
    },
  } as const;
  return withTexts(
    routine,
    {
      name: `w${week}s${number}Title`,
      overviewLabel: 'sessionOverview',
      level: 'beginner',
      pace,
      description: `w${week}s${number}Description`,
      needs: 'needs',
      safetyTitle: 'safetyTitle',
      safetyBody: 'safetyBody',
    },
    textOf,
  );
};

const week = (number: WeekNumber, sessions: [Session, Session, Session]): YogaWeek =>
  withTexts(
    {
      week: number,
      sessions: sessions.map((each, index) => session(number, (index + 1) as SessionNumber, each)),
    },
    { title: `week${number}Title`, focus: `week${number}Focus` },
    textOf,
  );

/** No teacher has read it yet. */
const YOGA_FOUNDATIONS: YogaProgram = withTexts(
  {
    id: 'yoga-foundations',
    daysPerWeek: 3,
    minutesLabel: '20–30',
    reviewStatus: 'draft' as const,
    reviewedBy: null,
    weeks: [
      week(1, [
        {
          loggedAs: 'Breath and a tall spine',
          pace: 'gentle',
          poses: {
            breath: 240,
            neck: 120,
            seatedSideBend: 120,
            catCow: 180,
            childsPose: 180,
            mountain: 120,
            rest: 240,
          },
        },
        {
          loggedAs: 'Finding neutral',
          pace: 'gentle',
          poses: {
            breath: 180,
            catCow: 180,
            threadNeedle: 180,
            mountain: 120,
            forwardFold: 120,
            bridge: 180,
            rest: 240,
          },
        },
        {
          loggedAs: 'Gentle full body',
          pace: 'gentle',
          poses: {
            breath: 180,
            catCow: 150,
            downDog: 120,
            childsPose: 150,
            mountain: 120,
            chair: 90,
            supineTwist: 150,
            rest: 240,
          },
        },
      ]),
      week(2, [
        {
          loggedAs: 'Steady legs',
          pace: 'steady',
          poses: {
            breath: 120,
            catCow: 150,
            mountain: 120,
            chair: 120,
            warrior2: 240,
            forwardFold: 120,
            tree: 180,
            childsPose: 150,
            rest: 240,
          },
        },
        {
          loggedAs: 'Lunge and warrior',
          pace: 'steady',
          poses: {
            breath: 120,
            catCow: 120,
            downDog: 120,
            lowLunge: 240,
            warrior2: 240,
            tree: 180,
            supineTwist: 180,
            rest: 240,
          },
        },
        {
          loggedAs: 'Balance practice',
          pace: 'steady',
          poses: {
            breath: 120,
            mountain: 90,
            chair: 120,
            warrior2: 240,
            tree: 180,
            lowLunge: 240,
            bridge: 150,
            rest: 240,
          },
        },
      ]),
      week(3, [
        {
          loggedAs: 'Open hips',
          pace: 'gentle',
          poses: {
            breath: 120,
            catCow: 150,
            lowLunge: 240,
            reclinedHamstring: 240,
            figureFour: 240,
            butterfly: 180,
            supineTwist: 150,
            rest: 180,
          },
        },
        {
          loggedAs: 'Long legs',
          pace: 'gentle',
          poses: {
            breath: 120,
            threadNeedle: 180,
            downDog: 120,
            lowLunge: 240,
            seatedForwardFold: 180,
            butterfly: 180,
            legsUpWall: 240,
            rest: 240,
          },
        },
        {
          loggedAs: 'Stand, then stretch',
          pace: 'steady',
          poses: {
            breath: 120,
            catCow: 150,
            chair: 90,
            warrior2: 240,
            reclinedHamstring: 240,
            figureFour: 240,
            bridge: 180,
            rest: 240,
          },
        },
      ]),
      week(4, [
        {
          loggedAs: 'Building the flow',
          pace: 'steady',
          poses: {
            breath: 120,
            catCow: 150,
            downDog: 120,
            lowLunge: 240,
            warrior2: 240,
            triangle: 180,
            tree: 180,
            bridge: 150,
            supineTwist: 180,
            rest: 240,
          },
        },
        {
          loggedAs: 'Strong and open',
          pace: 'steady',
          poses: {
            breath: 120,
            catCow: 120,
            chair: 120,
            warrior2: 240,
            triangle: 240,
            forwardFold: 120,
            figureFour: 240,
            butterfly: 180,
            legsUpWall: 180,
            rest: 240,
          },
        },
        {
          loggedAs: 'Your full 30-minute flow',
          pace: 'steady',
          poses: {
            breath: 120,
            catCow: 150,
            downDog: 120,
            lowLunge: 240,
            warrior2: 240,
            triangle: 180,
            tree: 180,
            bridge: 150,
            reclinedHamstring: 180,
            rest: 240,
          },
        },
      ]),
    ],
  },
  {
    title: 'programTitle',
    level: 'beginner',
    description: 'programDescription',
    needs: 'needs',
    safetyTitle: 'safetyTitle',
    safetyBody: 'safetyBody',
  },
  textOf,
);

export const YOGA_PROGRAMS: YogaProgram[] = [YOGA_FOUNDATIONS];

export const YOGA_PROGRAM_ROUTINES = YOGA_PROGRAMS.flatMap(({ weeks }) =>
  weeks.flatMap(({ sessions }) => sessions),
);

/** Drafts are for those who review them. */
export const visibleYogaPrograms = (withDrafts: boolean) =>
  YOGA_PROGRAMS.filter(({ reviewStatus }) => withDrafts || reviewStatus === 'reviewed');
