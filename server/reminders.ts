import { area } from './frame/area';

export const reminders = area('/reminders', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('POST', '/');
  notBuilt('PATCH', '/:reminderId');
  notBuilt('DELETE', '/:reminderId');
});
