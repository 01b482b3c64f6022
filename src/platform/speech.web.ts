import type { Speech } from './speech';

const voice = window.speechSynthesis as SpeechSynthesis | undefined;

const speech: Speech = {
  speechAvailable: voice !== undefined,
  speak(text) {
    voice?.cancel();
    voice?.speak(new SpeechSynthesisUtterance(text));
  },
  stopSpeech() {
    voice?.cancel();
  },
};

export const { speechAvailable, speak, stopSpeech } = speech;
