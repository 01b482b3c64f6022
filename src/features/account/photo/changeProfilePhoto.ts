import type { QueryClient } from '@tanstack/react-query';
import { deleteProfilePhoto, profilePhotoQuery, saveProfilePhoto } from '../../../api/account/profilePhoto';
import type { CutPicture } from '../../../platform/pictures';

export const PROFILE_PHOTO: CutPicture = { aspect: [1, 1], longestSide: 512, quality: 0.8 };

/** Saves a data URI, or without one removes the photo. All avatars follow at once. */
export const changeProfilePhoto = async (cache: QueryClient, imageData: string | null) => {
  const { queryKey } = profilePhotoQuery();
  const photo = imageData === null ? null : await saveProfilePhoto(imageData);
  if (imageData === null) await deleteProfilePhoto();
  // One that is being read would bring back the photo of before.
  void cache.cancelQueries({ queryKey });
  cache.setQueryData(queryKey, photo);
};
