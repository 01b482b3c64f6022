import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import { LONG_TIMEOUT } from '../http/timeouts';

export type AiCoachMessage = {
  id: string;
  role: 'user' | 'assistant';
  content: string;
  /** An answer that the server has withheld. */
  hidden: boolean;
  /** The member's data that the answer drew on. */
  sources: { kind: string; label: string; value: string }[];
  /** What the phone has called a message of the member's. */
  clientId?: string | null;
  createdAt: string;
};

export type AiCoachUsage = { used: number; limit: number; resetsAt: string };

export type AiReportReason = 'unsafe_or_harmful' | 'medically_wrong' | 'offensive' | 'other';
export type AiAnswerReport = { reason: AiReportReason; note?: string };

export const fetchAiProviderStatus = async () =>
  (await apiClient.get<{ configured: boolean }>('/ai/status')).data;

export const fetchAiCoachUsage = async () => (await apiClient.get<AiCoachUsage>('/ai-coach/usage')).data;

/** Oldest first. */
export const fetchAiCoachMessages = async () =>
  (await apiClient.get<{ messages: AiCoachMessage[] }>('/ai-coach/messages')).data;

/** `clientId` stays the same when a message is sent again, so that the server can tell it from a new one. */
export const sendAiCoachMessage = async (content: string, clientId: string) => {
  await apiClient.post('/ai-coach/messages', { content, clientId }, LONG_TIMEOUT);
};

export const reportAiAnswer = async (messageId: string, report: AiAnswerReport) => {
  await apiClient.post(path`/ai-coach/messages/${messageId}/report`, report);
};

export const clearAiCoachConversation = async () => {
  await apiClient.delete('/ai-coach/messages');
};

export const aiProviderStatusQuery = () =>
  queryOptions({ queryKey: ['ai-coach', 'status'], queryFn: fetchAiProviderStatus });

// The two below are asked only where the service is configured.

export const aiCoachUsageQuery = () =>
  queryOptions({ queryKey: ['ai-coach', 'usage'], queryFn: fetchAiCoachUsage });

export const aiCoachMessagesQuery = () =>
  queryOptions({ queryKey: ['ai-coach', 'messages'], queryFn: fetchAiCoachMessages });
