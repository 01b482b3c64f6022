import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import type { CoachManaged } from './plans';

export type Recommendation = CoachManaged & {
  id: string;
  planId: string;
  status: 'active' | 'accepted' | 'modified' | 'declined' | 'no_change' | 'superseded';
  kind: 'switch_program' | 'no_change';
  suggestedProgramName?: string | null;
  rationale: string;
  createdAt: string;
};

export type RecommendationDecision =
  { action: 'accept' | 'decline' } | { action: 'modify'; replacementProgramId: string };

export const fetchCurrentRecommendation = async () =>
  (await apiClient.get<{ recommendation: Recommendation | null }>('/recommendations/current')).data
    .recommendation ?? null;

export const generateRecommendation = async () =>
  (await apiClient.post<Recommendation>('/recommendations/generate')).data;

export const decideRecommendation = async (recommendationId: string, decision: RecommendationDecision) =>
  (await apiClient.post<Recommendation>(path`/recommendations/${recommendationId}/decide`, decision)).data;

export const currentRecommendationQuery = () =>
  queryOptions({ queryKey: ['recommendations', 'current'], queryFn: fetchCurrentRecommendation });
