import { type TextKey, translate } from '../../../../i18n/translate';
import { withTexts } from './withTexts';

export type PhaseLabel = 'Inhale' | 'Hold' | 'Exhale';
export type BreathingPhase = { label: PhaseLabel; seconds: number };

export type BreathingPattern = {
  id: string;
  /** English in every language. */
  loggedAs: string;
  readonly name: string;
  readonly shortName: string;
  ratio: string;
  readonly description: string;
  readonly cues: Readonly<Record<PhaseLabel, string>>;
  phases: BreathingPhase[];
};

type Texts = { name: TextKey; shortName: TextKey; description: TextKey; cues: Record<PhaseLabel, TextKey> };
type Table = Omit<BreathingPattern, keyof Texts> & Texts;

const pattern = ({ name, shortName, description, cues, ...rest }: Table): BreathingPattern =>
  withTexts({ ...rest, cues: withTexts({}, cues, translate) }, { name, shortName, description }, translate);

/** The first one is the default. */
export const BREATHING_PATTERNS: [BreathingPattern, ...BreathingPattern[]] = [
  pattern({
    id: 'easy',
    loggedAs: 'Easy paced breathing',
    name: 'ui.content.recover.easyTitle',
    shortName: 'ui.content.recover.easyShort',
    ratio: '4-6',
    description: 'ui.content.recover.easyDescription',
    phases: [
      { label: 'Inhale', seconds: 4 },
      { label: 'Exhale', seconds: 6 },
    ],
    cues: {
      Inhale: 'ui.content.recover.cueInhaleGently',
      Hold: 'ui.content.recover.cuePauseSoftly',
      Exhale: 'ui.content.recover.cueExhaleSigh',
    },
  }),
  pattern({
    id: 'box',
    loggedAs: 'Box breathing',
    name: 'ui.content.recover.boxTitle',
    shortName: 'ui.content.recover.boxShort',
    ratio: '4-4-4-4',
    description: 'ui.content.recover.boxDescription',
    phases: [
      { label: 'Inhale', seconds: 4 },
      { label: 'Hold', seconds: 4 },
      { label: 'Exhale', seconds: 4 },
      { label: 'Hold', seconds: 4 },
    ],
    cues: {
      Inhale: 'ui.content.recover.cueInhaleGently',
      Hold: 'ui.content.recover.cueHoldSoftly',
      Exhale: 'ui.content.recover.cueExhaleSlowly',
    },
  }),
  pattern({
    id: 'coherent',
    loggedAs: 'Coherent breathing',
    name: 'ui.content.recover.coherentTitle',
    shortName: 'ui.content.recover.coherentShort',
    ratio: '5-5',
    description: 'ui.content.recover.coherentDescription',
    phases: [
      { label: 'Inhale', seconds: 5 },
      { label: 'Exhale', seconds: 5 },
    ],
    cues: {
      Inhale: 'ui.content.recover.cueInhaleGently',
      Hold: 'ui.content.recover.cuePauseSoftly',
      Exhale: 'ui.content.recover.cueExhaleSmoothly',
    },
  }),
];

export const BREATHING_DURATIONS_MIN = [1, 3, 5];
export const DEFAULT_BREATHING_MIN = 5;
