import { queryOptions } from '@tanstack/react-query';
import type { LearnTopic } from '../../lib/help/learnTopics';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import type { Difficulty } from '../training/exercises';

export type LearnArticleSummary = {
  slug: string;
  title: string;
  summary: string;
  topic: LearnTopic;
  readMinutes: number;
  coverImageUrl?: string | null;
  reviewedBy?: { name: string; credentials?: string | null; reviewedAt: string } | null;
};

export type LearnArticle = LearnArticleSummary & {
  audience: 'everyone' | Difficulty;
  /** Blocks between blank lines: "## " opens a heading, "- " every line of a list; the rest are paragraphs. */
  body: string;
};

/** `topics` are those that have articles, whatever topic was asked for. */
export type LearnArticleList = { topics: { topic: LearnTopic }[]; articles: LearnArticleSummary[] };

export const fetchLearnArticles = async (topic?: LearnTopic) =>
  (await apiClient.get<LearnArticleList>('/learn/articles', { params: { topic } })).data;

export const fetchLearnArticle = async (slug: string) =>
  (await apiClient.get<LearnArticle>(path`/learn/articles/${slug}`)).data;

export const learnArticlesQuery = (topic?: LearnTopic) =>
  queryOptions({ queryKey: ['learn', 'articles', topic ?? 'all'], queryFn: () => fetchLearnArticles(topic) });

export const learnArticleQuery = (slug: string) =>
  queryOptions({ queryKey: ['learn', 'article', slug], queryFn: () => fetchLearnArticle(slug) });
