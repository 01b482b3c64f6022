import type { DialogButton, ShowDialog } from './dialogs';

type Dialog = { title: string; message: string | undefined; buttons: DialogButton[] };

let open: Dialog[] = [];

export const showDialog: ShowDialog = (title, message, buttons) => {
  if (buttons.length < 1 || buttons.length > 3) throw new Error('A phone shows one to three buttons.');
  open.push({ title, message, buttons });
};

export const wasJustAnswered = () => false;

/** The dialogs still waiting for an answer, oldest first. */
export const openDialogs = (): readonly Dialog[] => open;

/** Presses a button of the oldest open dialog. */
export const answerDialog = (label: string) => {
  const button = open[0]?.buttons.find((candidate) => candidate.label === label);
  if (!button) throw new Error(`No open dialog offers "${label}".`);
  open = open.slice(1);
  button.onPress?.();
};

export const resetDialogs = () => {
  open = [];
};
