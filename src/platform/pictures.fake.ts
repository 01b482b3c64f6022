import type { AskForCamera, ChoosePicture, KeptPicture, PickCutPicture } from './pictures';

let isCameraAllowed = true;
let pick: PickCutPicture = async () => null;
let kept: string | null = null;

export const choosePicture: ChoosePicture = async () => null;

export const askForCamera: AskForCamera = async () => isCameraAllowed;

export const pickCutPicture: PickCutPicture = (source, cut) => pick(source, cut);

export const keptPicture: KeptPicture = async () => {
  const picture = kept;
  kept = null;
  return picture;
};

export const setCameraAllowed = (next: boolean) => {
  isCameraAllowed = next;
};

/** What the member does in the camera or among their pictures. */
export const setPick = (next: PickCutPicture) => {
  pick = next;
};

/** What they picked there after Android had ended the app. */
export const setKeptPicture = (next: string | null) => {
  kept = next;
};
