import { File } from 'expo-file-system';
import {
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';

/** A clip on the phone. What the phone doesn't say about it is null. */
export type PickedClip = { uri: string; sizeBytes: number | null; durationMs: number | null };

export type VideoClips = {
  /** Null when the member changes their mind. Fails without access to the camera. */
  record(maxSeconds: number): Promise<PickedClip | null>;
  /** Null when the member changes their mind. Fails without access to the member's videos. */
  choose(): Promise<PickedClip | null>;
  /** The whole clip as a Base64 data URL. */
  toDataUrl(uri: string): Promise<string>;
};

const clipOf = ({ assets }: ImagePickerResult): PickedClip | null => {
  const asset = assets?.[0];
  return asset
    ? { uri: asset.uri, sizeBytes: asset.fileSize ?? null, durationMs: asset.duration ?? null }
    : null;
};

export const videoClips: VideoClips = {
  async record(maxSeconds) {
    const { granted } = await requestCameraPermissionsAsync();
    if (!granted) throw new Error('The camera may not be used.');
    return clipOf(await launchCameraAsync({ mediaTypes: ['videos'], videoMaxDuration: maxSeconds }));
  },
  // The phone's own picker hands over what the member chose: asked for more, Android would refuse.
  choose: async () => clipOf(await launchImageLibraryAsync({ mediaTypes: ['videos'] })),
  async toDataUrl(uri) {
    const file = new File(uri);
    return `data:${file.type || 'video/mp4'};base64,${await file.base64()}`;
  },
};
