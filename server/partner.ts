import { area } from './frame/area';

export const partner = area('/users/me', ({ notBuilt }) => {
  notBuilt('GET', '/partner');
  notBuilt('POST', '/partner-code');
  notBuilt('DELETE', '/partner-code');
});
