import { useQuery } from '@tanstack/react-query';
import { professionalPhotoQuery } from '../../../api/coaching/professionals';
import { Avatar } from '../../../ui/marks/Avatar';

type ProfessionalAvatarProps = {
  professionalId: string;
  name: string;
  photoVersion?: string | null;
  size?: number;
};

/** The photo once it is there, else the initials. Wherever it is drawn, a photo is fetched once. */
export function ProfessionalAvatar({
  professionalId,
  name,
  photoVersion,
  size = 40,
}: ProfessionalAvatarProps) {
  const { data: photo } = useQuery(professionalPhotoQuery(professionalId, photoVersion));
  return <Avatar name={name} uri={photoVersion ? photo?.imageData : undefined} size={size} />;
}
