import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { LONGEST_TIMEOUT } from '../http/timeouts';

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

export const createFormSubmission = async (submission: FormSubmissionInput) =>
  (await apiClient.post<FormSubmission>('/form-analysis', submission, LONGEST_TIMEOUT)).data;

export const fetchFormSubmissions = async () =>
  (await apiClient.get<{ items: FormSubmission[] }>('/form-analysis')).data.items;

export const formSubmissionsQuery = () =>
  queryOptions({ queryKey: ['formAnalysis'], queryFn: fetchFormSubmissions });
