import type { QueryClient } from '@tanstack/react-query';
import { saveAndRefresh } from '../../../api/cache/saveAndRefresh';
import {
  createProgressPhoto,
  deleteProgressPhoto,
  type ListedPhoto,
  progressPhotosQuery,
  progressPictureQuery,
} from '../../../api/progress/progressPhotos';

type Change = (photos: ListedPhoto[]) => ListedPhoto[];

/** The phone changes the list that it has, and the server only says that it has the same. */
const saveChange = (cache: QueryClient, save: () => Promise<Change>) => {
  const { queryKey } = progressPhotosQuery();
  return saveAndRefresh(cache, [queryKey], async () => {
    const change = await save();
    cache.setQueryData(queryKey, (photos) => photos && change(photos));
  });
};

export const addPhoto = (cache: QueryClient, imageData: string) =>
  saveChange(cache, async () => {
    const saved = await createProgressPhoto({ imageData });
    cache.setQueryData(progressPictureQuery(saved).queryKey, imageData);
    // One that was there already keeps its place.
    return (photos) => (photos.some(({ id }) => id === saved.id) ? photos : [saved, ...photos]);
  });

export const removePhoto = async (cache: QueryClient, photoId: string) => {
  await saveChange(cache, async () => {
    await deleteProgressPhoto(photoId);
    return (photos) => photos.filter(({ id }) => id !== photoId);
  });
  cache.removeQueries({ queryKey: progressPictureQuery({ id: photoId }).queryKey });
};
