import { speak as speakAloud, stop } from 'expo-speech';

export type Speech = {
  /** Whether the app can speak at all; what the member wants is a setting. */
  speechAvailable: boolean;
  /** Cuts off what is being said. */
  speak(text: string): void;
  stopSpeech(): void;
};

const speech: Speech = {
  speechAvailable: true,
  speak(text) {
    stopSpeech();
    try {
      // Practices, breathing and the splits of a run all speak through here.
      speakAloud(text, { rate: 1 });
    } catch {
      // A phone without a voice: whatever is spoken also stands on the screen.
    }
  },
  stopSpeech() {
    stop().catch(() => {});
  },
};

export const { speechAvailable, speak, stopSpeech } = speech;
