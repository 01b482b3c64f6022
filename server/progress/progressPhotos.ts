import { area } from '../frame/area';

export const progressPhotos = area('/progress-photos', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('POST', '/');
  notBuilt('DELETE', '/:photoId');
});
