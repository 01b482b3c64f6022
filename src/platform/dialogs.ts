import { Alert } from 'react-native';
import { isAppVisible, subscribeToAppVisibility } from './appVisibility';
import { dialogSession } from './dialogSession';

export type DialogButton = {
  label: string;
  style: 'cancel' | 'default' | 'destructive';
  onPress?: () => void;
};

export type DialogOptions = {
  /** It tells why the member has to sign in again: the end of their session doesn't close it. */
  outlastsSignOut?: boolean;
};

/** Callers give every button, three at most: a phone shows no fourth. */
export type ShowDialog = (
  title: string,
  message: string | undefined,
  buttons: DialogButton[],
  options?: DialogOptions,
) => void;

const HASTE_MS = 500;

/** Not the time of day: where that is set back, all taps would be hasty until it comes again. */
const now = () => performance.now();

let answeredAt = Number.NEGATIVE_INFINITY;

/** The phone's own buttons tell nobody of a tap: the second one falls on what lies beneath the dialog. */
export const wasJustAnswered = () => now() - answeredAt < HASTE_MS;

type Dialog = {
  title: string;
  message: string | undefined;
  buttons: DialogButton[];
  isStillThere: () => boolean;
};

/**
 * Without an answer so far, the oldest first. A phone takes an alert away for the next one, and loses what comes while another
 * app is in front.
 */
let waiting: Dialog[] = [];

let coming: ReturnType<typeof setTimeout> | undefined;

const ask = () => {
  waiting = waiting.filter(({ isStillThere }) => isStillThere());
  const [dialog] = waiting;
  if (!dialog || !isAppVisible()) return;
  const { title, message, buttons, isStillThere } = dialog;
  const askedAt = now();
  Alert.alert(
    title,
    message,
    buttons.map(({ label, style, onPress }) => ({
      text: label,
      style,
      onPress: () => {
        // Nobody reads that fast: it was the second tap on what lay there before.
        if (now() - askedAt < HASTE_MS) return askSoon();
        answeredAt = now();
        if (!waiting.includes(dialog)) return;
        waiting = waiting.filter((other) => other !== dialog);
        askSoon();
        // The phone keeps an alert open whoever is signed in.
        if (isStillThere()) onPress?.();
      },
    })),
  );
};

/** By the next frame the lock covers the app of whoever comes back, if it is on. */
const askSoon = () => {
  clearTimeout(coming);
  coming = setTimeout(ask, 0);
};

// The phone doesn't tell whether it still shows what was asked before.
subscribeToAppVisibility(askSoon);

export const showDialog: ShowDialog = (title, message, buttons, { outlastsSignOut } = {}) => {
  const isStillThere = outlastsSignOut ? () => true : dialogSession.current();
  const [shown] = waiting;
  // Who presses the phone's back button twice is asked the same twice: one answer will do.
  const isOther = (other: Dialog) => other.title !== title || other.message !== message;
  waiting = waiting.filter((other) => other.isStillThere() && isOther(other));
  waiting.push({ title, message, buttons, isStillThere });
  if (waiting[0] !== shown) askSoon();
};
