import { type TextKey, translate } from '../../i18n/translate';
import type { PainArea } from '../../navigation/tabRoutes';

const LABELS: Record<PainArea, TextKey> = {
  neck: 'ui.components.inWorkoutSafetySheet.areaNeck',
  shoulder: 'ui.components.inWorkoutSafetySheet.areaShoulder',
  elbow: 'ui.components.inWorkoutSafetySheet.areaElbow',
  wrist: 'ui.components.inWorkoutSafetySheet.areaWrist',
  back: 'ui.components.inWorkoutSafetySheet.areaBack',
  hip: 'ui.components.inWorkoutSafetySheet.areaHip',
  knee: 'ui.components.inWorkoutSafetySheet.areaKnee',
  ankle: 'ui.components.inWorkoutSafetySheet.areaAnkle',
  other: 'ui.components.inWorkoutSafetySheet.areaOther',
};

/** In the order in which the member is asked. */
export const PAIN_AREAS = Object.keys(LABELS) as PainArea[];

export const painAreaLabel = (area: PainArea) => translate(LABELS[area]);
