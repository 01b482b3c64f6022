import { chooseBrowserFile } from './chooseBrowserFile';
import type { PickedClip, VideoClips } from './videoClips';

/** A browser counts in seconds, and doesn't know the length of every kind of video. */
const durationOf = (uri: string) =>
  new Promise<number | null>((resolve) => {
    const video = document.createElement('video');
    video.preload = 'metadata';
    video.onloadedmetadata = () =>
      resolve(Number.isFinite(video.duration) ? Math.round(video.duration * 1000) : null);
    video.onerror = () => resolve(null);
    video.src = uri;
  });

export const readClip = async (file: Blob): Promise<PickedClip> => {
  const uri = URL.createObjectURL(file);
  return { uri, sizeBytes: file.size, durationMs: await durationOf(uri) };
};

export const videoClips: VideoClips = {
  async choose() {
    const file = await chooseBrowserFile({ accept: 'video/*' });
    return file && readClip(file);
  },
  async toDataUrl(uri) {
    const clip = await (await fetch(uri)).blob();
    return new Promise((resolve, reject) => {
      const reader = new FileReader();
      reader.onload = () => resolve(String(reader.result));
      reader.onerror = () => reject(reader.error);
      reader.readAsDataURL(clip);
    });
  },
};
