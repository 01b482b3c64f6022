import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, useState } from 'react';
import { PageGuard } from './PageGuard';

/**
 * A page opened from another tab has that tab's first page beneath it. Nothing is drawn of a page, and nothing asked
 * for, before somebody sees it.
 */
const OnceSeen = ({ children }: { children: ReactElement }) => {
  const isFocused = useIsFocused();
  const [seen, setSeen] = useState(isFocused);
  if (isFocused && !seen) setSeen(true);
  return seen ? children : null;
};

/** For `screenLayout` of a stack. */
export const pageLayout = ({ children }: { children: ReactElement }) => (
  <PageGuard>
    <OnceSeen>{children}</OnceSeen>
  </PageGuard>
);
