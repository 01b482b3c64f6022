import { File } from 'expo-file-system';
import { launchImageLibraryAsync } from 'expo-image-picker';

/** A clip on the phone. What the phone doesn't say about it is null. */
export type PickedClip = { uri: string; sizeBytes: number | null; durationMs: number | null };

export type VideoClips = {
  /** Null when the member changes their mind. Fails without access to the member's videos. */
  choose(): Promise<PickedClip | null>;
  /** The whole clip as a Base64 data URL. */
  toDataUrl(uri: string): Promise<string>;
};

export const readClip = (uri: string): PickedClip => ({
  uri,
  sizeBytes: new File(uri).size,
  durationMs: null,
});

export const videoClips: VideoClips = {
  // The phone's own picker hands over what the member chose: asked for more, Android would refuse.
  async choose() {
    const asset = (await launchImageLibraryAsync({ mediaTypes: ['videos'] })).assets?.[0];
    return asset
      ? { uri: asset.uri, sizeBytes: asset.fileSize ?? null, durationMs: asset.duration ?? null }
      : null;
  },
  async toDataUrl(uri) {
    const file = new File(uri);
    return `data:${file.type || 'video/mp4'};base64,${await file.base64()}`;
  },
};
