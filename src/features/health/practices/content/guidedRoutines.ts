import { type TextKey, translate, translateBuilt } from '../../../../i18n/translate';
import { type GuidedRoutine, type GuidedStep, guidedStep, type StepExtra } from './guidedRoutine';
import { withTexts } from './withTexts';

type StepName = TextKey extends infer Key
  ? Key extends `ui.content.recover.${infer Name}Instruction`
    ? Name
    : never
  : never;

const step = (name: StepName, seconds: number, extra: StepExtra = {}): GuidedStep =>
  guidedStep(seconds, extra, {
    title: () => translate(`ui.content.recover.${name}Title`),
    summary: () => translate(`ui.content.recover.${name}Summary`),
    instruction: () => translate(`ui.content.recover.${name}Instruction`),
    easier: () => translateBuilt(`ui.content.recover.${name}Easier`),
    bothSides: () => translate('ui.content.recover.bothSides'),
  });

type RoutineTexts =
  | 'title'
  | 'meta'
  | 'overviewLabel'
  | 'level'
  | 'pace'
  | 'description'
  | 'needs'
  | 'safetyTitle'
  | 'safetyBody';
type Name = TextKey extends infer Key
  ? Key extends `ui.content.recover.${infer Rest}`
    ? Rest
    : never
  : never;
type Table = Omit<GuidedRoutine, RoutineTexts> & { texts: Record<RoutineTexts, Name> };

const routine = ({ texts, ...rest }: Table): GuidedRoutine =>
  withTexts(rest, texts, (name) => translate(`ui.content.recover.${name}`));

/** The minutes in each `meta` text are the sum of the steps: whoever changes one changes the other. */
export const GUIDED_ROUTINES: GuidedRoutine[] = [
  routine({
    id: 'gentle-yoga',
    kind: 'yoga',
    category: 'Yoga',
    loggedAs: 'Gentle Yoga',
    logType: 'yoga',
    steps: [
      step('settleSeated', 180),
      step('catCow', 180),
      step('childsPose', 180),
      step('reclinedHamstring', 240),
      step('comfortableRest', 120),
    ],
    texts: {
      title: 'gentleYogaTitle',
      meta: 'gentleYogaMeta',
      overviewLabel: 'sessionOverview',
      level: 'beginner',
      pace: 'gentle',
      description: 'gentleYogaDescription',
      needs: 'gentleYogaNeeds',
      safetyTitle: 'gentleYogaSafetyTitle',
      safetyBody: 'gentleYogaSafetyBody',
    },
  }),
  routine({
    id: 'shoulder-hamstring-mobility',
    kind: 'mobility',
    category: 'Mobility',
    loggedAs: 'Shoulder & hamstring mobility',
    logType: 'mobility',
    steps: [
      step('settleWarmUp', 60, { easier: true }),
      step('shoulderRolls', 120, { easier: true }),
      step('shoulderReach', 120, { easier: true }),
      step('seatedHamstring', 120, { easier: true, bothSides: true }),
      step('easeOut', 60, { easier: true }),
    ],
    texts: {
      title: 'mobilityTitle',
      meta: 'mobilityMeta',
      overviewLabel: 'mobilityOverviewLabel',
      level: 'gentle',
      pace: 'gentle',
      description: 'mobilityDescription',
      needs: 'mobilityNeeds',
      safetyTitle: 'mobilitySafetyTitle',
      safetyBody: 'mobilitySafetyBody',
    },
  }),
  routine({
    id: 'mindful-practice',
    kind: 'mindful',
    category: 'Breathing',
    loggedAs: 'A little space to settle',
    logType: 'mindfulness',
    steps: [
      step('settleIn', 60),
      step('followBreath', 90),
      step('noticeBody', 60),
      step('returnBreath', 60),
      step('close', 30),
    ],
    texts: {
      title: 'mindfulTitle',
      meta: 'mindfulMeta',
      overviewLabel: 'mindfulOverviewLabel',
      level: 'allLevels',
      pace: 'calm',
      description: 'mindfulDescription',
      needs: 'mindfulNeeds',
      safetyTitle: 'mindfulSafetyTitle',
      safetyBody: 'mindfulSafetyBody',
    },
  }),
];
