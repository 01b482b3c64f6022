import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { LONG_PATIENCE } from '../http/patience';

/** A JPEG as a data URI. */
export type ProfilePhoto = { imageData: string };

type Answer = { photo?: ProfilePhoto | null };

export const fetchProfilePhoto = async () =>
  (await apiClient.get<Answer>('/users/me/photo', LONG_PATIENCE)).data.photo ?? null;

export const saveProfilePhoto = async (imageData: string) =>
  (await apiClient.put<Answer>('/users/me/photo', { imageData }, LONG_PATIENCE)).data.photo ?? null;

export const deleteProfilePhoto = async () => {
  await apiClient.delete('/users/me/photo');
};

export const PROFILE_PHOTO_KEY = ['profilePhoto'] as const;

export const profilePhotoQuery = () =>
  queryOptions({ queryKey: PROFILE_PHOTO_KEY, queryFn: fetchProfilePhoto, staleTime: 10 * 60_000 });
