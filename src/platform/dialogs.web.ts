import { createListeners } from './createListeners';
import type { DialogButton, ShowDialog } from './dialogs';
import { noticeReader } from './noticeReader';

export type Dialog = { id: number; title: string; message: string | undefined; buttons: DialogButton[] };

const listeners = createListeners();
let queue: Dialog[] = [];
let lastId = 0;

const change = (next: Dialog[]) => {
  queue = next;
  listeners.tell();
};

noticeReader.onLeave(() => change([]));

export const showDialog: ShowDialog = (title, message, buttons) => {
  if (!noticeReader.present()()) return;
  lastId += 1;
  change([...queue, { id: lastId, title, message, buttons }]);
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
