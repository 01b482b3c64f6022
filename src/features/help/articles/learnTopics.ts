import type { LearnArticle } from '../../../api/help/learnArticles';
import type { TextKey } from '../../../i18n/translate';
import type { LearnTopic } from '../../../lib/help/learnTopics';
import type { IconName } from '../../../ui/Icon';

export const TOPIC_LABEL_KEY: Record<LearnTopic, TextKey> = {
  training: 'ui.more.learn.topicTraining',
  nutrition: 'ui.more.learn.topicNutrition',
  recovery: 'ui.more.learn.topicRecovery',
  sleep: 'ui.more.learn.topicSleep',
  mindset: 'ui.more.learn.topicMindset',
};

export const TOPIC_ICON: Record<LearnTopic, IconName> = {
  training: 'dumbbell',
  nutrition: 'utensils',
  recovery: 'heart-pulse',
  sleep: 'moon',
  mindset: 'brain',
};

export const AUDIENCE_LABEL_KEY: Record<LearnArticle['audience'], TextKey> = {
  everyone: 'ui.more.learnArticle.audienceEveryone',
  beginner: 'ui.more.learnArticle.audienceBeginner',
  intermediate: 'ui.more.learnArticle.audienceIntermediate',
  advanced: 'ui.more.learnArticle.audienceAdvanced',
};
