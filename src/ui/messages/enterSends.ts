import type { NativeSyntheticEvent, TextInputKeyPressEventData } from 'react-native';
import { hasMouse } from '../hasMouse';

/** Safari tells of the Enter that takes a suggested word only after the composing has ended: it can be known by this code alone. */
const OF_COMPOSING = 229;

/** For a field of several lines whose text is sent: as in other chats on a computer, only Shift and Enter begin a new line. */
export const enterSends = (send: () => void, canSend: boolean) =>
  hasMouse
    ? {
        onKeyPress: (event: NativeSyntheticEvent<TextInputKeyPressEventData>) => {
          const { key, keyCode, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
          if (key !== 'Enter' || shiftKey || isComposing || keyCode === OF_COMPOSING) return;
          event.preventDefault();
          if (canSend) send();
        },
      }
    : undefined;
