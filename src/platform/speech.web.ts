import type { Speech } from './speech';

const voice = window.speechSynthesis as SpeechSynthesis | undefined;

const speech: Speech = {
  speechAvailable: voice !== undefined,
  speak(text, language) {
    voice?.cancel();
    const utterance = new SpeechSynthesisUtterance(text);
    // As its owner speaks it, where the browser knows.
    utterance.lang = navigator.languages.find((each) => each.split('-')[0] === language) ?? language;
    voice?.speak(utterance);
  },
  stopSpeech() {
    voice?.cancel();
  },
};

export const { speechAvailable, speak, stopSpeech } = speech;
