import { useState } from 'react';
import { type TextKey, translate } from '../../../i18n/translate';
import { MAX_CLIP_BYTES } from '../../../lib/coaching/maxClipBytes';
import { useCameraPermission } from '../../../platform/camera';
import { type PickedClip, videoClips } from '../../../platform/videoClips';
import { mb } from './formClip';

/** The clip that the member may send, and why the last one wasn't taken. */
export const useClip = () => {
  const [clip, setClip] = useState<PickedClip | null>(null);
  const [fault, setFault] = useState<string | null>(null);
  const [cameraIsOpen, setCameraIsOpen] = useState(false);
  const { permission, ask } = useCameraPermission();

  const accept = (picked: PickedClip | null) => {
    if (!picked) return;
    const isTooLarge = picked.sizeBytes !== null && picked.sizeBytes > MAX_CLIP_BYTES;
    setClip(isTooLarge ? null : picked);
    setFault(
      isTooLarge
        ? translate('ui.train.formAnalysis.clipTooLarge', {
            size: mb(picked.sizeBytes ?? 0),
            max: mb(MAX_CLIP_BYTES),
          })
        : null,
    );
  };

  const cameraFails = (why: TextKey) => {
    setCameraIsOpen(false);
    setFault(translate(why));
  };

  return {
    clip,
    fault,
    drop: () => setClip(null),
    record: async () => {
      if (permission !== 'granted' && !(await ask())) return cameraFails('ui.train.formAnalysis.cameraOff');
      setFault(null);
      setCameraIsOpen(true);
    },
    camera: cameraIsOpen && {
      onFilmed: (filmed: PickedClip | null) => {
        setCameraIsOpen(false);
        accept(filmed);
      },
      // It was on: the clip was over before it began, or the phone is full.
      onFault: () => cameraFails('common.somethingWentWrong'),
      onClose: () => setCameraIsOpen(false),
    },
    choose: () =>
      videoClips.choose().then(accept, () => setFault(translate('ui.train.formAnalysis.libraryOff'))),
  };
};
