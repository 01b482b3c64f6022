import { useIsFocused } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { extractErrorMessage } from '../../../api/http/errors';
import { createFoodEstimate } from '../../../api/nutrition/foodEstimates';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import type { FuelRoutes } from '../../../navigation/tabRoutes';
import { Camera, type CameraControls, useCameraPermission } from '../../../platform/camera';
import { choosePicture, type Picture } from '../../../platform/pictures';
import { Button } from '../../../ui/buttons/Button';
import { CameraWait, PictureFrame } from '../../../ui/screen/PictureFrame';
import { CameraPermissionDenied } from './CameraPermissionDenied';
import { PHOTO_QUALITY, type Photo, photoOf } from './photo';

type SnapMealProps = NativeStackScreenProps<FuelRoutes, 'SnapMeal'>;

/** Has a meal estimated from a photo. The member sees the photo first, and the estimate before it is logged. */
export function SnapMealScreen({ navigation, route }: SnapMealProps) {
  const { mealType } = route.params;
  const { permission, ask } = useCameraPermission();
  const [photo, setPhoto] = useState<Photo | null>(null);
  const [error, setError] = useState<string | null>(null);
  // In place of this page: who goes back from the meal has done with the photo.
  const logManually = () => navigation.popTo('LogMeal', { mealType });

  const accept = (picture: Picture | null) => {
    const result = photoOf(picture);
    if ('faultKey' in result) return setError(translateNow(result.faultKey));
    setError(null);
    setPhoto(result.photo);
  };

  const { mutate: estimate, isPending: isEstimating } = useMutation({
    mutationFn: ({ dataUrl }: Photo) => createFoodEstimate({ mealType, imageDataUrl: dataUrl }),
    onMutate: () => setError(null),
    onSuccess: (answer) => {
      if (answer.status === 'insufficient_context') {
        setError(answer.failureReason || translateNow('ui.fuel.snapMeal.unclearPhoto'));
      } else if (navigation.isFocused()) navigation.replace('ConfirmFoodEstimate', { estimate: answer });
    },
    onError: (failure) =>
      setError(extractErrorMessage(failure, translateNow('ui.fuel.snapMeal.estimateError'))),
  });

  if (permission === 'unknown') return <CameraWait />;
  if (photo) {
    return (
      <Preview
        photo={photo}
        error={error}
        isEstimating={isEstimating}
        onSubmit={() => {
          if (!isEstimating) estimate(photo);
        }}
        onRetake={() => {
          setPhoto(null);
          setError(null);
        }}
        onLogManually={logManually}
      />
    );
  }
  if (permission !== 'granted') {
    return (
      <CameraPermissionDenied
        variant="snap"
        onRequestPermission={permission === 'askable' ? ask : undefined}
        onManual={logManually}
        onBack={navigation.goBack}
      />
    );
  }
  return <Capture error={error} onPicture={accept} onError={setError} onCancel={navigation.goBack} />;
}

type CaptureProps = {
  error: string | null;
  onPicture: (picture: Picture | null) => void;
  onError: (message: string) => void;
  onCancel: () => void;
};

function Capture({ error, onPicture, onError, onCancel }: CaptureProps) {
  const translate = useTranslate();
  const camera = useRef<CameraControls>(null);
  const isReady = useRef(false);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) isReady.current = false;
  }, [isFocused]);
  const { mutate: capture, isPending: isCapturing } = useMutation({
    mutationFn: async () => (await camera.current?.takePicture(PHOTO_QUALITY)) ?? null,
    onSuccess: onPicture,
    onError: () => onError(translateNow('ui.fuel.snapMeal.captureError')),
  });
  const { mutate: choose } = useMutation({
    mutationFn: () => choosePicture(PHOTO_QUALITY),
    onSuccess: (picture) => picture && onPicture(picture),
    onError: () => onError(translateNow('ui.fuel.snapMeal.libraryError')),
  });
  return (
    <PictureFrame
      picture={
        // A notice may have led to another tab: nobody is filmed from behind it.
        isFocused && (
          <Camera
            ref={camera}
            onReady={() => {
              isReady.current = true;
            }}
          />
        )
      }
      error={error}
      note={translate('ui.fuel.snapMeal.cameraDisclaimer')}
    >
      <Button
        label={translate('ui.fuel.snapMeal.capture')}
        loading={isCapturing}
        onPress={() => {
          if (isReady.current) capture();
        }}
      />
      <Button
        variant="secondary"
        label={translate('ui.fuel.snapMeal.chooseFromLibrary')}
        onPress={() => choose()}
      />
      <Button variant="secondary" label={translate('ui.fuel.snapMeal.cancel')} onPress={onCancel} />
    </PictureFrame>
  );
}

type PreviewProps = {
  photo: Photo;
  error: string | null;
  isEstimating: boolean;
  onSubmit: () => void;
  onRetake: () => void;
  onLogManually: () => void;
};

function Preview({ photo, error, isEstimating, onSubmit, onRetake, onLogManually }: PreviewProps) {
  const translate = useTranslate();
  return (
    <PictureFrame
      picture={
        <View style={styles.black}>
          <Image source={{ uri: photo.uri }} resizeMode="contain" style={StyleSheet.absoluteFill} />
        </View>
      }
      busy={isEstimating ? translate('ui.fuel.snapMeal.estimating') : undefined}
      error={error}
      note={translate('ui.fuel.snapMeal.reviewDisclaimer')}
    >
      <Button
        label={translate(error ? 'ui.fuel.snapMeal.retry' : 'ui.fuel.snapMeal.usePhoto')}
        loading={isEstimating}
        onPress={onSubmit}
      />
      <Button
        variant="secondary"
        label={translate('ui.fuel.snapMeal.retake')}
        disabled={isEstimating}
        onPress={onRetake}
      />
      {error && (
        <Button
          variant="secondary"
          label={translate('ui.fuel.snapMeal.logManually')}
          disabled={isEstimating}
          onPress={onLogManually}
        />
      )}
    </PictureFrame>
  );
}

const styles = StyleSheet.create({ black: { flex: 1, backgroundColor: '#000000' } });
