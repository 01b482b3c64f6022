import { useQuery } from '@tanstack/react-query';
import { type GymMembership, gymMeQuery } from '../../../api/training/gym';
import { PARTNER_PROGRAMS_ENABLED } from '../../../lib/releaseFlags';

/** Also of a gym that is a partner no more. */
export const useGymMembership = () => useQuery({ ...gymMeQuery(), enabled: PARTNER_PROGRAMS_ENABLED }).data;

/** The member's gym, as long as it is a partner. */
export const useMyGym = () => {
  const membership = useGymMembership();
  return membership?.gym.active ? membership : undefined;
};

/** With the branch, where there are several. */
export const gymAndBranch = ({ gym, location }: Pick<GymMembership, 'gym' | 'location'>) =>
  location ? `${gym.name} · ${location.name}` : gym.name;
