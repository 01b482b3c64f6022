import { appConfig } from '../../../../platform/appConfig';

type FramePair = { start: string; end: string };

const START_FRAME = /^(.+)(\/exercises\/[^/?#]+\/)0\.jpg$/;
/** Where a server of ours keeps its pictures, by whatever name the phone reaches it. */
const OWN_PICTURES = /^https?:\/\/[^/?#]+\/pictures$/;

/** Photos of the exercise picture dataset come in pairs: how a movement starts, and how it ends. */
export const exerciseFrames = (photoUrl?: string | null): FramePair | null => {
  const [start, dataset = '', exercise] = START_FRAME.exec(photoUrl?.trim() ?? '') ?? [];
  const { exercisePicturesUrl } = appConfig;
  const isKnown = exercisePicturesUrl ? dataset === exercisePicturesUrl : OWN_PICTURES.test(dataset);
  return start && isKnown ? { start, end: `${dataset}${exercise}1.jpg` } : null;
};
