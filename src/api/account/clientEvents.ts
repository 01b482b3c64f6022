import { apiClient } from '../http/client';

export type ClientEvent = {
  name: string;
  entityIds?: Record<string, string>;
  metadata?: Record<string, unknown>;
};

/** Reports how the app is used. Nobody waits for it. */
export const trackClientEvent = (
  name: ClientEvent['name'],
  entityIds?: ClientEvent['entityIds'],
  metadata?: ClientEvent['metadata'],
): void => {
  const event: ClientEvent = { name, entityIds, metadata };
  apiClient.post('/analytics-events', event).catch(() => undefined);
};
