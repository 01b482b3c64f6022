import { queryOptions } from '@tanstack/react-query';
import { apiClient } from './http/client';
import { path } from './http/path';

/** The picture is a JPEG data URI. */
export type ProgressPhoto = { id: string; imageData: string; takenAt: string };

/** Newest first. */
export const fetchProgressPhotos = async () =>
  (await apiClient.get<{ items: ProgressPhoto[] }>('/progress-photos')).data.items;

export const createProgressPhoto = async (photo: { imageData: string }) => {
  await apiClient.post('/progress-photos', photo);
};

export const deleteProgressPhoto = async (photoId: string) => {
  await apiClient.delete(path`/progress-photos/${photoId}`);
};

export const progressPhotosQuery = () =>
  queryOptions({ queryKey: ['progressPhotos'], queryFn: fetchProgressPhotos });
