import { useEffect, useRef, useState } from 'react';
import { readRecentSearches, withSearch, writeRecentSearches } from './recentSearches';

export const useRecentSearches = () => {
  const [recent, setRecent] = useState<readonly string[]>([]);
  const hasChanged = useRef(false);
  useEffect(() => {
    void readRecentSearches().then((stored) => {
      // What was searched for since stands before them.
      setRecent((current) => (hasChanged.current ? current : stored));
    });
  }, []);

  const change = (next: readonly string[]) => {
    hasChanged.current = true;
    setRecent(next);
    void writeRecentSearches(next);
  };
  return {
    recent,
    rememberSearch: (text: string) => change(withSearch(recent, text)),
    clearRecent: () => change([]),
  };
};
