import { useMutation } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { useTranslate } from '../../../i18n/useTranslate';
import { Camera, type CameraControls } from '../../../platform/camera';
import type { PickedClip } from '../../../platform/videoClips';
import { Button } from '../../../ui/buttons/Button';
import { Modal } from '../../../ui/dialogs/Modal';
import { PictureFrame } from '../../../ui/screen/PictureFrame';
import { MAX_CLIP_BYTES, MAX_CLIP_SECONDS } from './formClip';

const LIMITS = { seconds: MAX_CLIP_SECONDS, bytes: MAX_CLIP_BYTES };

type ClipCameraProps = {
  onFilmed: (clip: PickedClip | null) => void;
  onFault: () => void;
  onClose: () => void;
};

/** The phone's own camera films as well as it can: three seconds of that would be too much to send. */
export function ClipCamera({ onFilmed, onFault, onClose }: ClipCameraProps) {
  const translate = useTranslate();
  const camera = useRef<CameraControls>(null);
  const [isReady, setReady] = useState(false);
  const { mutate: film, isPending: isFilming } = useMutation({
    mutationFn: async () => (await camera.current?.film(LIMITS)) ?? null,
  });
  return (
    <Modal
      animationType="slide"
      onRequestClose={onClose}
      aria-label={translate('ui.train.formAnalysis.record')}
    >
      <PictureFrame
        picture={<Camera ref={camera} films onReady={() => setReady(true)} />}
        error={null}
        note={translate('ui.train.formAnalysis.captureSteps')}
      >
        {isFilming ? (
          <Button
            label={translate('ui.components.setQuickEditSheet.done')}
            onPress={() => camera.current?.stopFilming()}
          />
        ) : (
          <Button
            label={translate('ui.train.formAnalysis.record')}
            disabled={!isReady}
            // Whoever has closed this meanwhile wants no clip.
            onPress={() => film(undefined, { onSuccess: onFilmed, onError: onFault })}
          />
        )}
        <Button variant="secondary" label={translate('common.cancel')} onPress={onClose} />
      </PictureFrame>
    </Modal>
  );
}
