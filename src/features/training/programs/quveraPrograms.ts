import { type TextKey, translate } from '../../../i18n/translate';
import { BRAND_NAME } from '../../../lib/brand';
import type { IconName } from '../../../ui/Icon';

export type BuiltInProgram = {
  readonly key: string;
  /** Under which the server has it, if it does. */
  readonly programId: string;
  readonly icon: IconName;
  readonly name: string;
  readonly forWhom: string;
  readonly goal: string;
  readonly duration: string;
};

type Texts = { name: TextKey; forWhom: TextKey; goal: TextKey };

/** The texts are looked up at each reading, so that lists and searches follow the language. */
const builtIn = (key: string, icon: IconName, texts: Texts): BuiltInProgram => ({
  key,
  programId: `prog-quvera-${key}`,
  icon,
  get name() {
    return translate(texts.name, { brand: BRAND_NAME });
  },
  get forWhom() {
    return translate(texts.forWhom);
  },
  get goal() {
    return translate(texts.goal);
  },
  get duration() {
    return translate('ui.content.quveraPrograms.weeks', { count: 12 });
  },
});

/** What the app itself knows of our own programmes, also before the server's catalogue is there. */
export const QUVERA_PROGRAMS: readonly BuiltInProgram[] = [
  builtIn('fat-loss-reset', 'flame', {
    name: 'ui.content.quveraPrograms.fatLossResetName',
    forWhom: 'ui.content.quveraPrograms.fatLossResetForWhom',
    goal: 'ui.content.quveraPrograms.fatLossResetGoal',
  }),
  builtIn('muscle-strength', 'dumbbell', {
    name: 'ui.content.quveraPrograms.muscleStrengthName',
    forWhom: 'ui.content.quveraPrograms.muscleStrengthForWhom',
    goal: 'ui.content.quveraPrograms.muscleStrengthGoal',
  }),
  builtIn('active-50', 'footprints', {
    name: 'ui.content.quveraPrograms.active50Name',
    forWhom: 'ui.content.quveraPrograms.active50ForWhom',
    goal: 'ui.content.quveraPrograms.active50Goal',
  }),
  builtIn('womens-wellness', 'flower', {
    name: 'ui.content.quveraPrograms.womensWellnessName',
    forWhom: 'ui.content.quveraPrograms.womensWellnessForWhom',
    goal: 'ui.content.quveraPrograms.womensWellnessGoal',
  }),
];

/** Under a heading with the brand, the cards needn't repeat it. */
export const withoutBrand = (name: string) =>
  name.startsWith(`${BRAND_NAME} `) ? name.slice(BRAND_NAME.length + 1) : name;
