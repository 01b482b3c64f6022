import { queryOptions } from '@tanstack/react-query';
import { photoTag } from '../../lib/account/photoTag';
import { apiClient } from '../http/client';
import { LONG_TIMEOUT } from '../http/timeouts';

/** A JPEG as a data URI. */
export type ProfilePhoto = { imageData: string };

type Answer = { photo?: ProfilePhoto | null };

/**
 * Pages ask again whenever they are seen, in one request with all else that they show: what is known already isn't sent
 * again.
 */
export const fetchProfilePhoto = async (known?: ProfilePhoto | null) => {
  const options = known === undefined ? LONG_TIMEOUT : { params: { known: known && photoTag(known) } };
  const { data } = await apiClient.get<Answer & { isKnown?: true }>('/users/me/photo', options);
  return known && data.isKnown ? known : (data.photo ?? null);
};

export const saveProfilePhoto = async (imageData: string) =>
  (await apiClient.put<Answer>('/users/me/photo', { imageData }, LONG_TIMEOUT)).data.photo ?? null;

export const deleteProfilePhoto = async () => {
  await apiClient.delete('/users/me/photo');
};

export const PROFILE_PHOTO_KEY = ['profilePhoto'] as const;

export const profilePhotoQuery = () =>
  queryOptions({
    queryKey: PROFILE_PHOTO_KEY,
    queryFn: ({ client, queryKey }) => fetchProfilePhoto(client.getQueryData(queryKey)),
  });
