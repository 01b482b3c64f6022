import type { NativeSyntheticEvent, TextInputKeyPressEventData } from 'react-native';
import { hasMouse } from '../hasMouse';

/** For a field of several lines whose text is sent: as in other chats on a computer, only Shift and Enter begin a new line. */
export const enterSends = (send: () => void, canSend: boolean) =>
  hasMouse
    ? {
        onKeyPress: (event: NativeSyntheticEvent<TextInputKeyPressEventData>) => {
          const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
          if (key !== 'Enter' || shiftKey || isComposing) return;
          event.preventDefault();
          if (canSend) send();
        },
      }
    : undefined;
