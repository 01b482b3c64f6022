import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactElement, useContext, useRef, useState } from 'react';
import { PageAnswer } from '../../ui/screen/NextFrame';
import { PageGuard } from './PageGuard';
import { RefetchOnFocus } from './RefetchOnFocus';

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

/** A stack's first page comes together with the stack; a tab has shown the tap by then, and draws it in steps. */
const Answering = ({ children }: { children: ReactElement }) => {
  const around = useContext(PageAnswer);
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [comesWithStack] = useState(() => isFocused && navigation.getState()?.index === 0);
  const hasAnswered = useRef(comesWithStack && around.current);
  return <PageAnswer value={hasAnswered}>{children}</PageAnswer>;
};

/** For `screenLayout` of a stack. */
export const pageLayout = ({ children }: { children: ReactElement }) => (
  <Answering>
    <PageGuard>
      <OnceSeen>
        <RefetchOnFocus>{children}</RefetchOnFocus>
      </OnceSeen>
    </PageGuard>
  </Answering>
);
