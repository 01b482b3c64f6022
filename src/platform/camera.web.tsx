import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { drawPicture } from './browserPictures';
import type { CameraComponent, CameraPermission, UseCameraPermission } from './camera';
import { wholePicture } from './pictureSize';
import { readClip } from './videoClips.web';

export const needsTypedCodes = true;

const FILM_BITS_PER_SECOND = 3_000_000;
const VIDEO: MediaStreamConstraints = { video: { facingMode: 'environment' } };

/** Not in every browser, and unknown to TypeScript. */
type BarcodeDetector = { detect(source: HTMLVideoElement): Promise<{ rawValue: string }[]> };
const newDetector = () => {
  const { BarcodeDetector: Detector } = globalThis as {
    BarcodeDetector?: new (options: { formats: string[] }) => BarcodeDetector;
  };
  return Detector && new Detector({ formats: ['ean_13', 'ean_8', 'upc_a', 'upc_e'] });
};

/** A browser without a camera has nothing to permit. */
const readPermission = async (): Promise<CameraPermission> => {
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  if (!devices.some(({ kind }) => kind === 'videoinput')) return 'granted';
  const { state } = await navigator.permissions.query({ name: 'camera' as PermissionName });
  return state === 'prompt' ? 'askable' : state === 'granted' ? 'granted' : 'refused';
};

const stop = (stream: MediaStream) => {
  for (const track of stream.getTracks()) track.stop();
};

export const useCameraPermission: UseCameraPermission = () => {
  const [permission, setPermission] = useState<CameraPermission>('unknown');
  useEffect(() => {
    // Some browsers only say so when they are asked for the camera itself.
    readPermission().then(setPermission, () => setPermission('askable'));
  }, []);
  const ask = async () => {
    try {
      stop(await navigator.mediaDevices.getUserMedia(VIDEO));
      setPermission('granted');
      return true;
    } catch (error) {
      const isRefused = error instanceof DOMException && error.name === 'NotAllowedError';
      setPermission(isRefused ? 'refused' : 'granted');
      return !isRefused;
    }
  };
  return { permission, ask };
};

export const Camera: CameraComponent = ({ ref, torch = false, onReady, onBarcode }) => {
  const video = useRef<HTMLVideoElement>(null);
  const film = useRef<MediaRecorder>(null);
  const [stream, setStream] = useState<MediaStream | null>(null);
  const ready = useRef(onReady);
  ready.current = onReady;

  useEffect(() => {
    let opened: MediaStream | undefined;
    let isGone = false;
    const open = async () => {
      opened = await navigator.mediaDevices.getUserMedia(VIDEO);
      if (isGone) return stop(opened);
      if (video.current) video.current.srcObject = opened;
      setStream(opened);
    };
    // Without a camera the surface stays plain, and says so when a picture is asked of it.
    open().catch(() => ready.current?.());
    return () => {
      isGone = true;
      if (opened) stop(opened);
    };
  }, []);

  useEffect(() => {
    const light: object = { torch }; // TypeScript doesn't know it
    stream
      ?.getVideoTracks()[0]
      ?.applyConstraints({ advanced: [light] })
      .catch(() => {}); // few cameras have a light that a browser may use
  }, [stream, torch]);

  const reads = useRef(onBarcode);
  reads.current = onBarcode;
  useEffect(() => {
    const detector = stream && newDetector();
    if (!detector) return;
    const timer = setInterval(async () => {
      if (!reads.current || !video.current) return;
      const [code] = await detector.detect(video.current).catch(() => []);
      if (code) reads.current?.(code.rawValue);
    }, 300);
    return () => clearInterval(timer);
  }, [stream]);

  useImperativeHandle(ref, () => ({
    async takePicture(quality) {
      const shown = video.current;
      if (!shown?.videoWidth) return null;
      const own = { width: shown.videoWidth, height: shown.videoHeight };
      return drawPicture(shown, wholePicture(own), quality);
    },
    film: ({ seconds }) =>
      new Promise((resolve, reject) => {
        if (!stream) return reject(new Error('There is no camera.'));
        const recorder = new MediaRecorder(stream, { videoBitsPerSecond: FILM_BITS_PER_SECOND });
        const timer = setTimeout(() => recorder.stop(), seconds * 1000);
        recorder.ondataavailable = ({ data }) => {
          clearTimeout(timer);
          resolve(readClip(data));
        };
        recorder.onerror = reject;
        recorder.start();
        film.current = recorder;
      }),
    stopFilming: () => film.current?.stop(),
  }));
  return (
    <video
      ref={video}
      autoPlay
      muted
      playsInline
      onPlaying={() => onReady?.()}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
};
