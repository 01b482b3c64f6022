import type { Alternative } from '../../../api/training/exercises';
import type { translate as Translate } from '../../../i18n/translate';
import type { INJURIES } from '../../../lib/account/assessmentOptions';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import type { PainArea, SwapReason } from '../../../navigation/tabRoutes';

const DIFFICULTIES = ['beginner', 'intermediate', 'advanced'];
const LITTLE_EQUIPMENT = ['body', 'dumbbell', 'band', 'kettle', 'none', 'mat'];
/** Equipment that guides or holds the body. */
const SUPPORTING = ['machine', 'cable', 'body', 'band'];

/** What an exercise says that it strains. An elbow carries whatever a hand does. */
const STRAINED: Record<PainArea, (typeof INJURIES)[number] | 'Hips' | null> = {
  neck: 'Head',
  shoulder: 'Shoulders',
  elbow: 'Wrists',
  wrist: 'Wrists',
  back: 'Core/Back',
  hip: 'Hips',
  knee: 'Knees',
  ankle: 'Ankles',
  other: null,
};

type Candidate = Pick<Alternative, 'name' | 'muscleGroup' | 'equipment' | 'difficulty' | 'strains'>;

const isOneOf = (equipment: string | null | undefined, words: string[]) =>
  words.some((word) => (equipment ?? '').toLowerCase().includes(word));

/** From 0 to 100. */
export const matchPercent = (current: Candidate, other: Candidate): number => {
  const distance = Math.abs(
    DIFFICULTIES.indexOf(current.difficulty) - DIFFICULTIES.indexOf(other.difficulty),
  );
  return (
    (current.muscleGroup === other.muscleGroup ? 50 : 0) +
    (current.equipment === other.equipment ? 30 : 0) +
    Math.max(0, 20 - distance * 10)
  );
};

const suits = (current: Candidate, { equipment }: Candidate, reason: SwapReason) => {
  if (reason === 'equipment_busy') return equipment !== current.equipment;
  return reason !== 'home' || isOneOf(equipment, LITTLE_EQUIPMENT);
};

/** Whether exercises tell what they do to it; otherwise nobody knows which of them spare it. */
export const isKnownArea = (painArea: PainArea): boolean => STRAINED[painArea] !== null;

export const strainsWhatHurts = ({ strains }: Pick<Candidate, 'strains'>, painArea?: PainArea): boolean => {
  const strained = painArea && STRAINED[painArea];
  return Boolean(strained && strains?.includes(strained));
};

/**
 * Those that the reason admits, the best first. A joint that hurts wants support before anything else, and last of all
 * what strains it.
 */
export const rankAlternatives = <Other extends Candidate>(
  current: Candidate,
  alternatives: readonly Other[],
  reason: SwapReason,
  painArea?: PainArea,
): Other[] => {
  const score = (other: Other) =>
    matchPercent(current, other) +
    (reason === 'joint_pain' && isOneOf(other.equipment, SUPPORTING) ? 1000 : 0);
  const ranked = alternatives
    .filter((other) => suits(current, other, reason))
    .sort((a, b) => score(b) - score(a) || a.name.localeCompare(b.name));
  const strains = (other: Other) => strainsWhatHurts(other, painArea);
  return [...ranked.filter((other) => !strains(other)), ...ranked.filter(strains)];
};

/** Why an alternative is recommended. */
export const swapReasonCopy = (
  current: Candidate,
  chosen: Candidate,
  reason: SwapReason,
  translate: typeof Translate,
): string => {
  const base = translate(
    chosen.equipment === current.equipment
      ? 'ui.lib.exerciseMatch.reasonBaseSameEquipment'
      : 'ui.lib.exerciseMatch.reasonBase',
    { muscle: exerciseWord(chosen.muscleGroup), equipment: exerciseWord(chosen.equipment) },
  );
  switch (reason) {
    case 'equipment_busy':
      return translate('ui.lib.exerciseMatch.reasonEquipmentBusy', {
        base,
        equipment: exerciseWord(current.equipment),
      });
    case 'joint_pain':
      // What spares the joint that hurts can come first without such equipment.
      return isOneOf(chosen.equipment, SUPPORTING)
        ? translate('ui.lib.exerciseMatch.reasonJointPain', { base })
        : base;
    case 'home':
      return translate('ui.lib.exerciseMatch.reasonHome', { base });
    default:
      return base;
  }
};
