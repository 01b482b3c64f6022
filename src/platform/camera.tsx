import { type BarcodeType, CameraView, useCameraPermissions } from 'expo-camera';
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { appState } from './appState';
import { type Picture, shrinkPicture } from './pictures';

export type CameraControls = {
  /** Null when the camera gave none. `quality` goes up to 1. */
  takePicture(quality: number): Promise<Picture | null>;
};

export type CameraProps = {
  ref?: Ref<CameraControls>;
  torch?: boolean;
  /** From then on it takes pictures. */
  onReady?: () => void;
  /** Told the digits of each product code in sight, again and again. Without it no codes are read. */
  onBarcode?: (code: string) => void;
};

/** The live picture of the back camera, which fills what it is placed in. */
export type CameraComponent = (props: CameraProps) => ReactNode;

/** "askable": the system will ask the member; "refused": only its settings can change that. */
export type CameraPermission = 'unknown' | 'granted' | 'askable' | 'refused';

export type UseCameraPermission = () => { permission: CameraPermission; ask: () => void };

/** Whether codes may have to be typed because the camera can't read them. */
export const needsTypedCodes: boolean = false;

const PRODUCT_CODES: BarcodeType[] = ['ean13', 'ean8', 'upc_a', 'upc_e'];

export const useCameraPermission: UseCameraPermission = () => {
  const [answer, ask, read] = useCameraPermissions();
  // The member may come back from the phone's settings.
  useEffect(
    () =>
      appState.subscribe((phase) => {
        if (phase === 'active') void read();
      }),
    [read],
  );
  const permission = !answer
    ? 'unknown'
    : answer.granted
      ? 'granted'
      : answer.canAskAgain
        ? 'askable'
        : 'refused';
  return { permission, ask: () => void ask() };
};

export const Camera: CameraComponent = ({ ref, torch = false, onReady, onBarcode }) => {
  const view = useRef<CameraView>(null);
  useImperativeHandle(
    ref,
    () => ({
      async takePicture(quality) {
        const taken = await view.current?.takePictureAsync();
        return taken ? shrinkPicture(taken.uri, quality) : null;
      },
    }),
    [],
  );
  return (
    <CameraView
      ref={view}
      facing="back"
      enableTorch={torch}
      onCameraReady={onReady}
      barcodeScannerSettings={{ barcodeTypes: PRODUCT_CODES }}
      onBarcodeScanned={onBarcode && (({ data }) => onBarcode(data))}
      style={StyleSheet.absoluteFill}
    />
  );
};
