import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import { LONG_PATIENCE, LONGEST_PATIENCE } from '../http/patience';

/** The picture is a JPEG data URI. */
export type ProgressPhoto = { id: string; imageData: string; takenAt: string };

/** Newest first. */
export const fetchProgressPhotos = async () =>
  (await apiClient.get<{ items: ProgressPhoto[] }>('/progress-photos', LONGEST_PATIENCE)).data.items;

export const createProgressPhoto = async (photo: { imageData: string }) => {
  await apiClient.post('/progress-photos', photo, LONG_PATIENCE);
};

export const deleteProgressPhoto = async (photoId: string) => {
  await apiClient.delete(path`/progress-photos/${photoId}`);
};

export const progressPhotosQuery = () =>
  queryOptions({ queryKey: ['progressPhotos'], queryFn: fetchProgressPhotos });
