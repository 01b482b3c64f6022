import { useMutation } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { MAX_CLIP_BYTES } from '../../../lib/coaching/maxClipBytes';
import { formatMmSs } from '../../../lib/dates/clockTimes';
import { Camera, type CameraControls } from '../../../platform/camera';
import type { PickedClip } from '../../../platform/videoClips';
import { Button } from '../../../ui/buttons/Button';
import { Pill } from '../../../ui/cards/Pill';
import { Modal } from '../../../ui/dialogs/Modal';
import { PictureFrame } from '../../../ui/screen/PictureFrame';
import { spacing } from '../../../ui/theme/theme';
import { MAX_CLIP_SECONDS } from './formClip';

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
        picture={
          <>
            <Camera ref={camera} films onReady={() => setReady(true)} />
            {isFilming && <TimeLeft />}
          </>
        }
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

function TimeLeft() {
  const [seconds, setSeconds] = useState(MAX_CLIP_SECONDS);
  useEffect(() => {
    const timer = setInterval(() => setSeconds((left) => Math.max(0, left - 1)), 1000);
    return () => clearInterval(timer);
  }, []);
  return (
    <View aria-hidden style={styles.time}>
      <Pill dot tone="danger" label={formatMmSs(seconds)} />
    </View>
  );
}

const styles = StyleSheet.create({
  time: { position: 'absolute', top: spacing.md, left: 0, right: 0, alignItems: 'center' },
});
