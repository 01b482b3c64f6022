import type { Speech } from './speech';

/** Everything said, the latest last. */
export const spoken: string[] = [];
let speaking = false;

const speech: Speech = {
  speechAvailable: true,
  speak(text) {
    spoken.push(text);
    speaking = true;
  },
  stopSpeech() {
    speaking = false;
  },
};

export const { speechAvailable, speak, stopSpeech } = speech;

/** From the start of a text until somebody stops it. */
export const isSpeaking = () => speaking;

export const resetSpeech = () => {
  spoken.length = 0;
  speaking = false;
};
