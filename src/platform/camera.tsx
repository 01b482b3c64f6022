import { type BarcodeType, CameraView, useCameraPermissions } from 'expo-camera';
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { onForeground } from './onForeground';
import { type Picture, shrinkPicture } from './pictures';
import { type PickedClip, readClip } from './videoClips';

export type CameraControls = {
  /** Null when the camera gave none. `quality` goes up to 1. */
  takePicture(quality: number): Promise<Picture | null>;
  /** With `films` only. Ends at these limits, or when it is told to. */
  film(limits: { seconds: number; bytes: number }): Promise<PickedClip | null>;
  stopFilming(): void;
};

type CameraProps = {
  ref?: Ref<CameraControls>;
  /** Without sound, and small enough to be sent. */
  films?: boolean;
  torch?: boolean;
  /** From then on it takes pictures, or films. */
  onReady?: () => void;
  /** Told the digits of each product code in sight, again and again. Without it no codes are read. */
  onBarcode?: (code: string) => void;
};

/** The live picture of the back camera, which fills what it is placed in. */
export type CameraComponent = (props: CameraProps) => ReactNode;

/** "askable": the system will ask the member; "refused": only its settings can change that. */
export type CameraPermission = 'unknown' | 'granted' | 'askable' | 'refused';

/** `ask` gives whether the camera may be used. */
export type UseCameraPermission = () => { permission: CameraPermission; ask: () => Promise<boolean> };

/** Ten seconds are some 4 MB. */
const FILM_BITS_PER_SECOND = 3_000_000;

/** Whether codes may have to be typed because the camera can't read them. */
export const needsTypedCodes: boolean = false;

const PRODUCT_CODES: BarcodeType[] = ['ean13', 'ean8', 'upc_a', 'upc_e'];

export const useCameraPermission: UseCameraPermission = () => {
  const [answer, ask, read] = useCameraPermissions();
  // The member may come back from the phone's settings.
  useEffect(() => onForeground(read), [read]);
  const permission = !answer
    ? 'unknown'
    : answer.granted
      ? 'granted'
      : answer.canAskAgain
        ? 'askable'
        : 'refused';
  return { permission, ask: async () => (await ask()).granted };
};

export const Camera: CameraComponent = ({ ref, films = false, torch = false, onReady, onBarcode }) => {
  const view = useRef<CameraView>(null);
  useImperativeHandle(
    ref,
    () => ({
      async takePicture(quality) {
        const taken = await view.current?.takePictureAsync();
        return taken ? shrinkPicture(taken.uri, quality) : null;
      },
      async film({ seconds, bytes }) {
        const filmed = await view.current?.recordAsync({ maxDuration: seconds, maxFileSize: bytes });
        return filmed ? readClip(filmed.uri) : null;
      },
      stopFilming: () => view.current?.stopRecording(),
    }),
    [],
  );
  return (
    <CameraView
      ref={view}
      facing="back"
      mode={films ? 'video' : 'picture'}
      // Sound would need a permission that the app doesn't have.
      mute
      videoQuality="480p"
      videoBitrate={FILM_BITS_PER_SECOND}
      enableTorch={torch}
      onCameraReady={onReady}
      barcodeScannerSettings={{ barcodeTypes: PRODUCT_CODES }}
      onBarcodeScanned={onBarcode && (({ data }) => onBarcode(data))}
      style={StyleSheet.absoluteFill}
    />
  );
};
