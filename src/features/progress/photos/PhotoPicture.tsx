import { useQuery } from '@tanstack/react-query';
import { Image, type ImageProps } from 'react-native';
import { type ListedPhoto, progressPictureQuery } from '../../../api/progress/progressPhotos';

type PhotoPictureProps = Omit<ImageProps, 'source'> & {
  photo: ListedPhoto;
  /** Until then, what is known of it is shown, but nothing asked for. */
  isWanted?: boolean;
};

/** A progress photo, whose place is empty until its picture has come. */
export function PhotoPicture({ photo, isWanted = true, ...imageProps }: PhotoPictureProps) {
  const { data: uri } = useQuery({ ...progressPictureQuery(photo), enabled: isWanted });
  return <Image {...imageProps} source={uri ? { uri } : undefined} />;
}
