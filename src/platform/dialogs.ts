import { Alert } from 'react-native';
import { appCover } from './appCover';
import { noticeReader } from './noticeReader';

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

export const showDialog: ShowDialog = (title, message, buttons, { outlastsSignOut } = {}) => {
  const isStillThere = outlastsSignOut ? () => true : noticeReader.present();
  const ask = () => {
    if (!isStillThere()) return;
    const askedAt = now();
    Alert.alert(
      title,
      message,
      buttons.map(({ label, style, onPress }) => ({
        text: label,
        style,
        onPress: () => {
          // Nobody reads that fast: it was the second tap on what lay there before.
          if (now() - askedAt < HASTE_MS) return ask();
          answeredAt = now();
          // The phone keeps an alert open whoever is signed in.
          if (isStillThere()) onPress?.();
        },
      })),
    );
  };
  appCover.whenOff(ask);
};
