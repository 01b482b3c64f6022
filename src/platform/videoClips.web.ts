import { chooseBrowserFile } from './chooseBrowserFile';
import { dataUrlOf } from './dataUrlOf';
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
  toDataUrl: async (uri) => dataUrlOf(await (await fetch(uri)).blob()),
};
