import type { VideoAsset } from '../../api/videoAsset';

/** A part of a video, in seconds. */
export type VideoClip = { startSec: number; endSec: number };

export type ClipEndAction = 'continue' | 'restart' | 'pause';

export { formatMmSs as clipLengthLabel } from '../../lib/dates/clockTimes';

export const clipAction = (positionMs: number, clip: VideoClip | undefined, loop: boolean): ClipEndAction => {
  if (!clip || positionMs < clip.endSec * 1000) return 'continue';
  return loop ? 'restart' : 'pause';
};

/** Whether there is something to play; only over an encrypted connection. */
export const hasVideo = <Item extends { video?: Partial<VideoAsset> | null }>(
  item: Item,
): item is Item & { video: VideoAsset } => {
  const { url, durationSec = 0 } = item.video ?? {};
  return typeof url === 'string' && /^https:\/\//i.test(url.trim()) && durationSec > 0;
};

/** The part of a recipe's video that shows a step, counted from 0: it ends where the next one starts. */
export const stepClip = (video: VideoAsset | null | undefined, stepIndex: number): VideoClip | undefined => {
  if (!video) return undefined;
  const marks = [...(video.steps ?? [])].sort((a, b) => a.step - b.step);
  const at = marks.findIndex(({ step }) => step === stepIndex + 1);
  const mark = marks[at];
  if (!mark) return undefined;
  const endSec = Math.min(marks[at + 1]?.startSec ?? video.durationSec, video.durationSec);
  return endSec > mark.startSec ? { startSec: mark.startSec, endSec } : undefined;
};
