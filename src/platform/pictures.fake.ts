import type { AskForCamera, ChoosePicture, KeptPicture, PickCutPicture, Picture } from './pictures';

let choice: Picture | Error | null = null;
let isCameraAllowed = true;
let pick: PickCutPicture = async () => null;
let kept: string | null = null;

export const choosePicture: ChoosePicture = async () => {
  if (choice instanceof Error) throw choice;
  return choice;
};

export const askForCamera: AskForCamera = async () => isCameraAllowed;

export const pickCutPicture: PickCutPicture = (source, cut) => pick(source, cut);

export const keptPicture: KeptPicture = async () => {
  const picture = kept;
  kept = null;
  return picture;
};

/** What the member will choose; null when they change their mind. */
export const setChosenPicture = (next: Picture | Error | null) => {
  choice = next;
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
