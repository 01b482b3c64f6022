import { queryOptions } from '@tanstack/react-query';
import { photosTag } from '../../lib/progress/photosTag';
import { ApiRequestError, apiClient } from '../http/client';
import { path } from '../http/path';
import { LONG_PATIENCE, LONGEST_PATIENCE } from '../http/patience';

/** The picture is a JPEG data URI. */
export type ProgressPhoto = { id: string; imageData: string; takenAt: string };

/** Newest first. Years of photos are megabytes: those that are known already aren't sent again. */
export const fetchProgressPhotos = async (known?: ProgressPhoto[]) => {
  try {
    const { data } = await apiClient.get<{ items: ProgressPhoto[] }>('/progress-photos', {
      headers: known && { 'If-None-Match': photosTag(known) },
      ...LONGEST_PATIENCE,
    });
    return data.items;
  } catch (error) {
    if (known && error instanceof ApiRequestError && error.response?.status === 304) return known;
    throw error;
  }
};

export const createProgressPhoto = async (photo: Pick<ProgressPhoto, 'imageData'>) =>
  (await apiClient.post<Omit<ProgressPhoto, 'imageData'>>('/progress-photos', photo, LONG_PATIENCE)).data;

export const deleteProgressPhoto = async (photoId: string) => {
  await apiClient.delete(path`/progress-photos/${photoId}`);
};

export const progressPhotosQuery = () =>
  queryOptions({
    queryKey: ['progressPhotos'],
    queryFn: ({ client, queryKey }) => fetchProgressPhotos(client.getQueryData(queryKey)),
    // No photo ever changes, and looking through all of them would take a while.
    structuralSharing: false,
  });
