import { useTranslate } from '../../../i18n/useTranslate';
import type { PictureSource } from '../../../platform/pictures';
import { ExerciseMenuSheet } from '../../../ui/dialogs/ExerciseMenuSheet';

type ProfilePhotoSheetProps = {
  visible: boolean;
  hasPhoto: boolean;
  onClose: () => void;
  onChoose: (source: PictureSource) => void;
  onRemove: () => void;
};

/** The sheet has slid away by then. What opens next would have to wait for it, or close with it. */
const later = (action: () => void) => () => {
  setTimeout(action, 300);
};

export function ProfilePhotoSheet({
  visible,
  hasPhoto,
  onClose,
  onChoose,
  onRemove,
}: ProfilePhotoSheetProps) {
  const translate = useTranslate();
  return (
    <ExerciseMenuSheet
      visible={visible}
      title={translate('ui.components.profilePhotoSheet.title')}
      items={[
        {
          key: 'library',
          icon: 'image',
          label: translate('ui.components.profilePhotoSheet.upload'),
          onPress: later(() => onChoose('library')),
        },
        {
          key: 'camera',
          icon: 'camera',
          label: translate('ui.components.profilePhotoSheet.take'),
          onPress: later(() => onChoose('camera')),
        },
        ...(hasPhoto
          ? [
              {
                key: 'remove',
                icon: 'trash' as const,
                label: translate('ui.components.profilePhotoSheet.remove'),
                onPress: later(onRemove),
              },
            ]
          : []),
      ]}
      footnote={translate('ui.components.profilePhotoSheet.footnote')}
      onClose={onClose}
    />
  );
}
