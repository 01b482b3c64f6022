import type { PickedClip, VideoClips } from './videoClips';

let picked: PickedClip | Error | null = null;

/** Chosen or filmed. */
export const pick = async () => {
  if (picked instanceof Error) throw picked;
  return picked;
};

export const videoClips: VideoClips = {
  choose: pick,
  toDataUrl: async (uri) => `data:video/mp4;base64,${btoa(uri)}`,
};

/** What the camera and the member's videos give next: null for a change of mind, an error without access. */
export const setPickedClip = (next: PickedClip | Error | null) => {
  picked = next;
};
