import { speak as speakAloud, stop } from 'expo-speech';

export type Speech = {
  /** Whether the app can speak at all; what the member wants is a setting. */
  speechAvailable: boolean;
  /** Cuts off what is being said. `language` is the code of the text's own, such as ta. */
  speak(text: string, language: string): void;
  stopSpeech(): void;
};

/** Left to the phone, its own language keeps the accent that its owner is used to. */
const isPhones = (language: string) =>
  new Intl.DateTimeFormat().resolvedOptions().locale.split('-')[0] === language;

const speech: Speech = {
  speechAvailable: true,
  speak(text, language) {
    stopSpeech();
    try {
      // Practices, breathing and the splits of a run all speak through here.
      speakAloud(text, { rate: 1, language: isPhones(language) ? undefined : language });
    } catch {
      // A phone without a voice: whatever is spoken also stands on the screen.
    }
  },
  stopSpeech() {
    stop().catch(() => {});
  },
};

export const { speechAvailable, speak, stopSpeech } = speech;
