import { useEffect, useState } from 'react';
import { keyValueStore } from '../../../platform/keyValueStore';

/** A text that the phone keeps, whoever is signed in; undefined until it is read. */
export const useKeptText = (key: string) => {
  const [text, setText] = useState<string | null>();
  useEffect(() => {
    keyValueStore.get(key).then(setText, () => setText(null));
  }, [key]);
  const keep = (next: string) => {
    setText(next);
    // Worth no message: the choice holds until the app is closed.
    keyValueStore.set(key, next).catch(() => {});
  };
  return [text, keep] as const;
};
