import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { focusManager, QueryClient, QueryClientContext, useQueryClient } from '@tanstack/react-query';
import { type ReactElement, useCallback, useState } from 'react';
import { dropYesterdaysAnswers } from '../../api/yesterdaysAnswers';
import { useAuth } from '../../auth/AuthProvider';
import { isInFront, subscribeToFront } from '../../ui/screen/useIsSeen';

/** The cache is the app's. What asks through this client does so for one page, and knows whether anybody sees it. */
const clientOfPage = (app: QueryClient, isSeen: () => boolean) => {
  const { queries, ...others } = app.getDefaultOptions();
  return new QueryClient({
    queryCache: app.getQueryCache(),
    mutationCache: app.getMutationCache(),
    defaultOptions: { ...others, queries: { ...queries, refetchOnWindowFocus: isSeen } },
  });
};

/**
 * When the app comes to the front, or a page is uncovered, what that page shows is asked for anew, unless it is fresh by
 * its `staleTime`: a return costs no more than opening the page does. What lies behind it waits until it is seen.
 */
export const AskedAnew = ({ children }: { children: ReactElement }) => {
  const navigation = useNavigation();
  const app = useQueryClient();
  const { renewUser } = useAuth();
  const [ofPage] = useState(() => clientOfPage(app, () => isInFront() && navigation.isFocused()));
  useFocusEffect(
    useCallback(() => {
      const askAnew = () => {
        if (!isInFront()) return;
        dropYesterdaysAnswers(app);
        focusManager.onFocus();
        renewUser();
      };
      askAnew();
      return subscribeToFront(askAnew);
    }, [app, renewUser]),
  );
  return <QueryClientContext value={ofPage}>{children}</QueryClientContext>;
};
