import { queryOptions } from '@tanstack/react-query';
import type { ReportReason } from '../../lib/coaching/reportReasons';
import { threadTag } from '../../lib/coaching/threadTag';
import { apiClient } from '../http/client';
import { ApiRequestError } from '../http/errors';
import { path } from '../http/path';
import { NOTIFICATIONS_KEY } from '../reminders/notifications';

export type CoachConversation = {
  /** The professional's id. */
  partnerId: string;
  partnerName: string;
  lastMessage?: string | null;
  lastMessageAt?: string | null;
  unreadCount: number;
};

export type CoachMessage = {
  id: string;
  /** "user" is the member. */
  sender: 'user' | 'coach';
  content: string;
  createdAt: string;
  /** Taken down. */
  removed: boolean;
};

export type CoachMessageThread = {
  messages: CoachMessage[];
  blocked?: { byMe: boolean; byThem: boolean };
  /** The professional can't take messages now. */
  coachUnavailable?: boolean;
};

export type CoachReport = {
  reason: ReportReason;
  details?: string;
  /** Left out when the professional is reported, not one message. */
  messageId?: string;
};

export const fetchConversations = async () =>
  (await apiClient.get<{ conversations: CoachConversation[] }>('/coaching/conversations')).data;

/** A thread that is known already isn't sent again. */
export const fetchThread = async (professionalId: string, known?: CoachMessageThread) => {
  try {
    const thread = await apiClient.get<CoachMessageThread>(path`/coaching/conversations/${professionalId}`, {
      headers: known && { 'If-None-Match': threadTag(known) },
    });
    return thread.data;
  } catch (error) {
    if (known && error instanceof ApiRequestError && error.response?.status === 304) return known;
    throw error;
  }
};

export const sendMessage = async (professionalId: string, message: { content: string }) => {
  await apiClient.postOnce(path`/coaching/conversations/${professionalId}`, message);
};

export const reportCoach = async (professionalId: string, report: CoachReport) => {
  await apiClient.postOnce(path`/coaching/conversations/${professionalId}/report`, report);
};

export const setCoachBlocked = async (professionalId: string, blocked: boolean) => {
  const block = path`/coaching/conversations/${professionalId}/block`;
  await (blocked ? apiClient.post(block) : apiClient.delete(block));
};

// Nothing is pushed into an open screen: both ask again while they are shown.
export const conversationsQuery = () =>
  queryOptions({
    queryKey: ['coach-conversations'],
    queryFn: fetchConversations,
    refetchInterval: 15_000,
    // Back from a thread, its messages are read.
    staleTime: 0,
  });

export const threadQuery = (professionalId: string) =>
  queryOptions({
    queryKey: ['coach-thread', professionalId],
    queryFn: async ({ client, queryKey }) => {
      const known = client.getQueryData<CoachMessageThread>(queryKey);
      const thread = await fetchThread(professionalId, known);
      // With what has been read, the server takes back its notice, which other pages still show.
      if (thread !== known) void client.invalidateQueries({ queryKey: NOTIFICATIONS_KEY });
      return thread;
    },
    refetchInterval: 8_000,
  });
