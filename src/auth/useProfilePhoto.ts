import { useQuery } from '@tanstack/react-query';
import { profilePhotoQuery } from '../api/account/profilePhoto';
import { useAuth } from './AuthProvider';

/** The signed-in member's own picture; null when there is none. */
export const useProfilePhoto = () => {
  const { isAuthenticated } = useAuth();
  return useQuery({ ...profilePhotoQuery(), enabled: isAuthenticated });
};
