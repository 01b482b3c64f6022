import type { CoachMessage } from '../../../api/coaching/messages';
import type { ThreadMessage } from '../../../ui/messages/threadMessage';

export const toThreadMessages = (messages: readonly CoachMessage[]) =>
  messages.map(
    ({ sender, content, ...message }): ThreadMessage => ({
      ...message,
      isOwn: sender === 'user',
      text: content,
    }),
  );
