import type { AiCoachMessage } from '../../../api/ai-coach/aiCoach';
import type { TextKey } from '../../../i18n/translate';

type Prompt = { label: TextKey; text: TextKey };

export const PROMPT_CHIPS: readonly Prompt[] = [
  { label: 'ui.recover.aiCoach.chipTrainingPlan', text: 'ui.recover.aiCoach.promptTrainingPlan' },
  { label: 'ui.recover.aiCoach.chipExerciseForm', text: 'ui.recover.aiCoach.promptExerciseForm' },
  { label: 'ui.recover.aiCoach.chipNutritionAdvice', text: 'ui.recover.aiCoach.promptNutritionAdvice' },
  { label: 'ui.recover.aiCoach.chipRecovery', text: 'ui.recover.aiCoach.promptRecovery' },
];

export const QUICK_REPLIES = {
  nutrition: [
    'ui.recover.aiCoach.quickPostWorkoutMeal',
    'ui.recover.aiCoach.quickProteinTarget',
    'ui.recover.aiCoach.quickProteinSnack',
  ],
  training: [
    'ui.recover.aiCoach.quickChestExercise',
    'ui.recover.aiCoach.quickSetsReps',
    'ui.recover.aiCoach.quickProgressSafely',
  ],
  recovery: [
    'ui.recover.aiCoach.quickRecoverFaster',
    'ui.recover.aiCoach.quickRestDay',
    'ui.recover.aiCoach.quickSleepTraining',
  ],
  general: [
    'ui.recover.aiCoach.quickPostWorkoutMeal',
    'ui.recover.aiCoach.quickChestExercise',
    'ui.recover.aiCoach.quickPlanWeek',
  ],
} as const satisfies Record<string, readonly TextKey[]>;

/** What members may want to ask after an answer, by what it speaks of: nothing where they may have to call for help. */
export const quickRepliesFor = ({
  content,
  sources,
}: Pick<AiCoachMessage, 'content' | 'sources'>): readonly TextKey[] => {
  if (sources.some(({ kind }) => kind === 'call_now')) return ['ui.recover.aiCoach.quickAllIsWell'];
  if (sources.some(({ kind }) => kind === 'helpline')) return [];
  const text = content.toLowerCase();
  if (/protein|meal|eat|food|nutrition|calorie|snack/.test(text)) return QUICK_REPLIES.nutrition;
  if (/sleep|recover|rest day|sore/.test(text)) return QUICK_REPLIES.recovery;
  if (/workout|exercise|train|reps|sets|lift/.test(text)) return QUICK_REPLIES.training;
  return QUICK_REPLIES.general;
};
