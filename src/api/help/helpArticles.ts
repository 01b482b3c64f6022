import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';

export type HelpCategory = { key: string; label: string; articleCount: number };
export type HelpArticleSummary = { slug: string; title: string; snippet: string };
export type HelpArticle = { title: string; categoryLabel: string; body: string; updatedAt: string };
export type GrievanceOfficer = { name?: string | null; designation?: string | null; email?: string | null };

export const fetchHelpCategories = async () =>
  (await apiClient.get<{ categories: HelpCategory[] }>('/help/categories')).data.categories;

export const fetchHelpArticles = async (filter?: { search: string } | { category: string }) =>
  (await apiClient.get<{ items: HelpArticleSummary[] }>('/help/articles', { params: filter })).data.items;

export const fetchHelpArticle = async (slug: string) =>
  (await apiClient.get<HelpArticle>(path`/help/articles/${slug}`)).data;

export const fetchGrievanceOfficer = async () =>
  (await apiClient.get<GrievanceOfficer>('/help/grievance-officer')).data;

export const helpCategoriesQuery = () =>
  queryOptions({ queryKey: ['help', 'categories'], queryFn: fetchHelpCategories });

export const helpSearchQuery = (search: string) =>
  queryOptions({
    queryKey: ['help', 'search', search],
    queryFn: () => fetchHelpArticles({ search }),
    enabled: search !== '',
  });

export const helpArticlesQuery = (category: string) =>
  queryOptions({
    queryKey: ['help', 'articles', category],
    queryFn: () => fetchHelpArticles({ category }),
  });

export const helpArticleQuery = (slug: string) =>
  queryOptions({ queryKey: ['help', 'article', slug], queryFn: () => fetchHelpArticle(slug) });

export const grievanceOfficerQuery = () =>
  queryOptions({ queryKey: ['help', 'grievance-officer'], queryFn: fetchGrievanceOfficer });
