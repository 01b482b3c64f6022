import { labelIn } from '../account/optionLabels';

const label = labelIn({
  Chest: 'ui.lib.exerciseWords.chest',
  Back: 'ui.lib.exerciseWords.back',
  Shoulders: 'ui.lib.exerciseWords.shoulders',
  Biceps: 'ui.lib.exerciseWords.biceps',
  Triceps: 'ui.lib.exerciseWords.triceps',
  Quads: 'ui.lib.exerciseWords.quads',
  Hamstrings: 'ui.lib.exerciseWords.hamstrings',
  Glutes: 'ui.lib.exerciseWords.glutes',
  Calves: 'ui.lib.exerciseWords.calves',
  Core: 'ui.lib.exerciseWords.core',
  Cardio: 'ui.lib.exerciseWords.cardio',
  Mobility: 'ui.lib.exerciseWords.mobility',
  Barbell: 'ui.lib.exerciseWords.barbell',
  Dumbbell: 'ui.lib.exerciseWords.dumbbell',
  Kettlebell: 'ui.lib.exerciseWords.kettlebell',
  Machine: 'ui.lib.exerciseWords.machine',
  Cable: 'ui.lib.exerciseWords.cable',
  Band: 'ui.lib.exerciseWords.band',
  Bodyweight: 'ui.lib.exerciseWords.bodyweight',
  Beginner: 'ui.lib.trainingLevel.beginner',
  Intermediate: 'ui.lib.trainingLevel.intermediate',
  Advanced: 'ui.lib.trainingLevel.advanced',
});

const capitalised = (text: string) => text.replace(/(^|\s)\p{Ll}/gu, (letter) => letter.toUpperCase());

/**
 * The server's words for muscles, equipment and levels in the member's language, to stand by themselves. What has no
 * text, such as a gym's own machine, stays as it is.
 */
export const exerciseWord = (word: string) => label(capitalised(word));
