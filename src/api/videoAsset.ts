type VideoStepMark = { step: number; startSec: number };

export type VideoAsset = {
  url: string;
  durationSec: number;
  /** Where each step of a recipe starts, steps counted from 1. */
  steps?: VideoStepMark[] | null;
};

export type ExerciseVideo = VideoAsset & {
  posterUrl?: string | null;
  aspect: '9:16' | '1:1' | '16:9';
  /** The licence "Own" marks a video that needs no credit line. */
  credit: { author: string; licence: string; licenceUrl: string; sourceUrl: string; changes?: string | null };
};
