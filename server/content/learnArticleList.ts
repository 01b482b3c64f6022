/*
 * Joins the articles of all topics into one list, ordered by LEARN_TOPICS and then by their place
 * in each array, and adds the topic and the reading time.
 */
import { LEARN_TOPICS, type LearnTopic } from '../../src/lib/help/learnTopics';
import type { LearnArticleText } from './learn/article';
import { mindset } from './learn/mindset';
import { nutrition } from './learn/nutrition';
import { recovery } from './learn/recovery';
import { sleep } from './learn/sleep';
import { training } from './learn/training';

/**
 * The Record type makes a topic without an array a compile error, so the lookup below can't miss.
 */
const byTopic: Record<LearnTopic, LearnArticleText[]> = { training, nutrition, recovery, sleep, mindset };

/** As most people read. */
const WORDS_A_MINUTE = 200;

export const learnArticleList = LEARN_TOPICS.flatMap((topic) =>
  byTopic[topic].map((article) => {
    // Trimmed before counting: the line breaks at both ends would otherwise add two empty words,
    // and 200 words would count as 202 and take 2 minutes instead of 1.
    const body = article.body.trim();
    return { ...article, body, topic, readMinutes: Math.ceil(body.split(/\s+/).length / WORDS_A_MINUTE) };
  }),
);
export type ListedLearnArticle = (typeof learnArticleList)[number];
