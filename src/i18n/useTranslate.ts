import { useSyncExternalStore } from 'react';
import { currentTranslate, onTextsChange } from './translate';

/** Redraws the component when the language changes; the function is then a new one, so memoised texts follow. */
export const useTranslate = () => useSyncExternalStore(onTextsChange, currentTranslate, currentTranslate);
