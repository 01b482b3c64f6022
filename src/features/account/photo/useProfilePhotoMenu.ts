import { useState } from 'react';
import { useProfilePhoto } from '../../../auth/useProfilePhoto';
import { useProfilePhotoActions } from './useProfilePhotoActions';

/** What a page needs for its `PhotoButton` and the `ProfilePhotoSheet` that this opens. */
export const useProfilePhotoMenu = () => {
  const { busy, choose, remove } = useProfilePhotoActions();
  const hasPhoto = Boolean(useProfilePhoto().data);
  const [visible, setVisible] = useState(false);
  return {
    button: { busy, hasPhoto, onPress: () => setVisible(true) },
    sheet: { visible, hasPhoto, onClose: () => setVisible(false), onChoose: choose, onRemove: remove },
  };
};
