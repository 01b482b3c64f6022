import { area } from '../frame/area';

export const aiCoach = area('/ai-coach', ({ notBuilt }) => {
  notBuilt('GET', '/usage');
  notBuilt('GET', '/messages');
  notBuilt('POST', '/messages');
  notBuilt('POST', '/messages/:messageId/report');
  notBuilt('DELETE', '/messages');
});

export const aiStatus = area('/ai/status', ({ notBuilt }) => {
  notBuilt('GET', '/');
});
