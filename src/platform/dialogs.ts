import { Alert } from 'react-native';
import { appCover } from './appCover';
import { noticeReader } from './noticeReader';

export type DialogButton = {
  label: string;
  style: 'cancel' | 'default' | 'destructive';
  onPress?: () => void;
};

/** Callers give every button, three at most: a phone shows no fourth. */
export type ShowDialog = (title: string, message: string | undefined, buttons: DialogButton[]) => void;

export const showDialog: ShowDialog = (title, message, buttons) => {
  const isStillThere = noticeReader.present();
  appCover.whenOff(() => {
    if (!isStillThere()) return;
    Alert.alert(
      title,
      message,
      buttons.map(({ label, style, onPress }) => ({
        text: label,
        style,
        // The phone keeps an alert open whoever is signed in.
        onPress: () => isStillThere() && onPress?.(),
      })),
    );
  });
};
