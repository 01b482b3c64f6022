import type { Exercise } from '../../../../api/training/exercises';
import type { ExerciseVideo } from '../../../../api/videoAsset';

/** Bands beside an upright video; of one colour in every scheme, as the video is. */
export const PORTRAIT_BACKDROP = '#EDEDED';

/** Marks a video that needs no credit. */
const OWN = 'Own';

const isHttps = (link?: string | null) => /^https:\/\//i.test(link?.trim() ?? '');

/** Only a video whose maker can be named, and whose terms can be read, may be shown. */
export const hasExerciseVideo = <Shown extends Pick<Exercise, 'video'>>(
  exercise: Shown,
): exercise is Shown & { video: ExerciseVideo } => {
  const { video } = exercise;
  if (!video || !isHttps(video.url) || !(video.durationSec > 0) || !video.credit?.author?.trim())
    return false;
  const { licence, licenceUrl, sourceUrl } = video.credit;
  return licence === OWN || (isHttps(licenceUrl) && isHttps(sourceUrl));
};

export type ShownCredit = {
  author: string;
  licence: string;
  licenceUrl: string;
  sourceUrl: string;
  changes: string | null;
};

export const creditLine = ({ credit }: ExerciseVideo): ShownCredit | null => {
  const { author, licence, licenceUrl, sourceUrl, changes } = credit;
  if (licence === OWN || !isHttps(licenceUrl) || !isHttps(sourceUrl)) return null;
  return {
    author: author.trim(),
    licence,
    licenceUrl: licenceUrl.trim(),
    sourceUrl: sourceUrl.trim(),
    changes: changes?.trim() || null,
  };
};

/** An upright video stands whole in a box that isn't higher than a phone's screen can spare. */
export const playerShape = ({ aspect }: Pick<ExerciseVideo, 'aspect'>) => {
  if (aspect === '9:16') return { aspectRatio: 0.8, fit: 'contain', backdrop: PORTRAIT_BACKDROP } as const;
  return { aspectRatio: aspect === '1:1' ? 1 : 16 / 9, fit: 'cover' } as const;
};
