import { queryOptions } from '@tanstack/react-query';
import { apiClient } from './http/client';
import { PATIENCE } from './http/patience';

export type FormSubmission = {
  id: string;
  exerciseName?: string | null;
  status: 'queued' | 'reviewed';
  createdAt: string;
  coachNote?: string | null;
  reviewedAt?: string | null;
};

/** `videoUrl` is the clip itself, as a Base64 data URL. */
export type FormSubmissionInput = { exerciseId?: string; videoUrl: string };

/** Eight megabytes take minutes where the network is poor, but a dead connection must not hold the clip for ever. */
const SEND_TIMEOUT_MS = 5 * 60_000;

export const createFormSubmission = async (submission: FormSubmissionInput) =>
  (await apiClient.post<FormSubmission>('/form-analysis', submission, { timeout: SEND_TIMEOUT_MS })).data;

export const fetchFormSubmissions = async () =>
  (await apiClient.get<{ items: FormSubmission[] }>('/form-analysis', PATIENCE)).data.items;

export const formSubmissionsQuery = () =>
  queryOptions({ queryKey: ['formAnalysis'], queryFn: fetchFormSubmissions });
