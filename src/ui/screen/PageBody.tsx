import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useState } from 'react';
import { NextFrame } from './NextFrame';

const openPages = new WeakSet<object>();

/**
 * Follows the header of a page that opens. What later takes the body's place, such as a recipe that of its loading
 * state, is drawn at once: the page would go blank in between.
 */
export function PageBody({ children }: { children: ReactNode }) {
  const page = useContext(NavigationContext);
  const [wasOpen] = useState(() => !!page && openPages.has(page));
  useEffect(() => {
    if (page) openPages.add(page);
  }, [page]);
  return wasOpen ? children : <NextFrame>{children}</NextFrame>;
}
