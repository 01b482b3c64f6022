import { type QueryClient, queryOptions } from '@tanstack/react-query';
import { photosTag } from '../../lib/progress/photosTag';
import { apiClient } from '../http/client';
import { ApiRequestError, extractErrorStatus } from '../http/errors';
import { path } from '../http/path';
import { LONG_TIMEOUT, LONGEST_TIMEOUT } from '../http/timeouts';

/** The picture is a JPEG data URI. */
export type ProgressPhoto = { id: string; imageData: string; takenAt: string };

/** Its picture is asked for when it is looked at, unless a server has sent it with the list. */
export type ListedPhoto = Omit<ProgressPhoto, 'imageData'> & { imageData?: string };

/** Newest first. Pictures of years are megabytes, and a list that is known already isn't sent again. */
export const fetchProgressPhotos = async (known?: ListedPhoto[]) => {
  try {
    const { data } = await apiClient.get<{ items: ListedPhoto[] }>('/progress-photos', {
      headers: known && { 'If-None-Match': photosTag(known) },
      params: { without: 'pictures' },
      ...LONGEST_TIMEOUT,
    });
    return data.items;
  } catch (error) {
    if (known && error instanceof ApiRequestError && error.response?.status === 304) return known;
    throw error;
  }
};

export const createProgressPhoto = async (photo: Pick<ProgressPhoto, 'imageData'>) =>
  (await apiClient.postOnce<Omit<ProgressPhoto, 'imageData'>>('/progress-photos', photo, LONG_TIMEOUT)).data;

export const deleteProgressPhoto = async (photoId: string) => {
  await apiClient.deleteOnce(path`/progress-photos/${photoId}`);
};

export const progressPhotosQuery = () =>
  queryOptions({
    queryKey: ['progressPhotos'],
    queryFn: ({ client, queryKey }) => fetchProgressPhotos(client.getQueryData(queryKey)),
    // No photo ever changes, and looking through all of them would take a while.
    structuralSharing: false,
  });

const PICTURE_KEY = 'progressPicture';
/** Pictures that nobody looks at any longer: some 20 MB, and more than a return to the page shows. */
const MOST_KEPT = 60;
const ASK_AGAIN_MS = 10_000;

const forgetOldestPictures = (cache: QueryClient) => {
  const unseen = cache
    .getQueryCache()
    .findAll({ queryKey: [PICTURE_KEY], type: 'inactive', predicate: ({ state }) => Boolean(state.data) })
    .sort((one, other) => other.state.dataUpdatedAt - one.state.dataUpdatedAt);
  for (const query of unseen.slice(MOST_KEPT)) cache.getQueryCache().remove(query);
};

export const progressPictureQuery = ({ id, imageData }: Omit<ListedPhoto, 'takenAt'>) =>
  queryOptions({
    queryKey: [PICTURE_KEY, id],
    queryFn: async ({ client, signal }) => {
      try {
        const options = { ...LONG_TIMEOUT, signal };
        const { data } = await apiClient.get<ProgressPhoto>(path`/progress-photos/${id}`, options);
        forgetOldestPictures(client);
        return data.imageData;
      } catch (error) {
        // Another phone has deleted it since the list was read.
        if (extractErrorStatus(error) === 404) void client.invalidateQueries(progressPhotosQuery());
        throw error;
      }
    },
    initialData: imageData,
    staleTime: Number.POSITIVE_INFINITY,
    // A place that stays empty looks like a photo that is gone.
    refetchInterval: ({ state }) => (state.status === 'error' ? ASK_AGAIN_MS : false),
  });
