export const LEARN_TOPICS = ['training', 'nutrition', 'recovery', 'sleep', 'mindset'] as const;

export type LearnTopic = (typeof LEARN_TOPICS)[number];
