import { labelIn } from '../../../lib/account/optionLabels';

export const programTypeLabel = labelIn({
  endurance: 'ui.train.programDetail.typeEndurance',
  'fat loss': 'ui.train.programDetail.typeFatLoss',
  mobility: 'ui.train.programDetail.typeMobility',
  nutrition: 'ui.train.programDetail.typeNutrition',
  strength: 'ui.train.programDetail.typeStrength',
  wellness: 'ui.train.programDetail.typeWellness',
});
