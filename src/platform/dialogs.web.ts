import { createListeners } from './createListeners';
import { dialogSession } from './dialogSession';
import type { DialogButton, DialogOptions, ShowDialog } from './dialogs';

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

dialogSession.onEnd(() => change(queue.filter(({ outlastsSignOut }) => outlastsSignOut)));

export const showDialog: ShowDialog = (title, message, buttons, options) => {
  if (!options?.outlastsSignOut && !dialogSession.current()()) return;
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
