import { useEffect, useState } from 'react';

const DELAY_MS = 250;

/** What the member has typed, once they pause: nobody waits for answers to half a word. */
export const useSearchTerm = (typed: string) => {
  const [term, setTerm] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setTerm(typed), DELAY_MS);
    return () => clearTimeout(timer);
  }, [typed]);
  return term;
};
