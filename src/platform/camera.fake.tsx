import { useEffect, useImperativeHandle, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import type { CameraComponent, CameraPermission, UseCameraPermission } from './camera';
import { createListeners } from './createListeners';
import { pick } from './videoClips.fake';

export const needsTypedCodes = false;

const listeners = createListeners();
let permission: CameraPermission = 'granted';
let readCode: ((code: string) => void) | undefined;

export const useCameraPermission: UseCameraPermission = () => ({
  permission: useSyncExternalStore(listeners.subscribe, () => permission),
  async ask() {
    if (permission === 'askable') setCameraPermission('granted');
    return permission === 'granted';
  },
});

export const Camera: CameraComponent = ({ ref, onReady, onBarcode }) => {
  useEffect(() => {
    onReady?.();
  }, [onReady]);
  useEffect(() => {
    readCode = onBarcode;
    return () => {
      readCode = undefined;
    };
  }, [onBarcode]);
  useImperativeHandle(ref, () => ({
    takePicture: async () => null,
    film: pick,
    stopFilming() {},
  }));
  return <View />;
};

export const setCameraPermission = (next: CameraPermission) => {
  permission = next;
  listeners.tell();
};

/** Holds a code in front of the camera; gives whether it is reading any. */
export const showCode = (code: string) => {
  readCode?.(code);
  return readCode !== undefined;
};
