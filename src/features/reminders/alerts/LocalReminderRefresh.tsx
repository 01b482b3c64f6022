import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useAuth } from '../../../auth/AuthProvider';
import { keepAlertsInStep } from './keepAlertsInStep';

/** Draws nothing. While the main tabs are there, the phone rings for what the member's lists ask for. */
export const LocalReminderRefresh = () => {
  const { user } = useAuth();
  const cache = useQueryClient();
  const memberId = user?.id;
  useEffect(() => (memberId ? keepAlertsInStep(cache) : undefined), [cache, memberId]);
  return null;
};
