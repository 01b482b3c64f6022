import type { ChoosePicture, Picture } from './pictures';

let choice: Picture | Error | null = null;

export const choosePicture: ChoosePicture = async () => {
  if (choice instanceof Error) throw choice;
  return choice;
};

/** What the member will choose; null when they change their mind. */
export const setChosenPicture = (next: Picture | Error | null) => {
  choice = next;
};
