import { createListeners } from './createListeners';
import type { DialogButton, DialogOptions, ShowDialog } from './dialogs';
import { noticeReader } from './noticeReader';

export type Dialog = DialogOptions & {
  id: number;
  title: string;
  message: string | undefined;
  buttons: DialogButton[];
};

const listeners = createListeners();
let queue: Dialog[] = [];
let lastId = 0;

const change = (next: Dialog[]) => {
  queue = next;
  listeners.tell();
};

noticeReader.onLeave(() => change(queue.filter(({ outlastsSignOut }) => outlastsSignOut)));

export const showDialog: ShowDialog = (title, message, buttons, options) => {
  if (!options?.outlastsSignOut && !noticeReader.present()()) return;
  lastId += 1;
  change([...queue, { ...options, id: lastId, title, message, buttons }]);
};

/** Its buttons are the app's own, which know a second tap by themselves. */
export const wasJustAnswered = () => false;

/** Questions waiting for the member, drawn one at a time by the dialog host. */
export const dialogQueue = {
  current: (): Dialog | undefined => queue[0],
  subscribe: listeners.subscribe,
  /** A second answer to the same dialog (a double click) does nothing. */
  answer(dialog: Dialog, button: DialogButton) {
    if (!queue.includes(dialog)) return;
    change(queue.filter((waiting) => waiting !== dialog));
    button.onPress?.();
  },
};
