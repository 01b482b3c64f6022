import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { focusManager, QueryClient, QueryClientContext, useQueryClient } from '@tanstack/react-query';
import { type ReactElement, useCallback, useState } from 'react';
import { askTogether } from '../../api/http/askTogether';
import { dropYesterdaysAnswers } from '../../api/yesterdaysAnswers';
import { isInFront, subscribeToFront } from '../../ui/screen/inFront';
import { useOffline } from '../../ui/screen/useOffline';
import { useLocalDate } from '../../ui/time/useLocalDate';

/** Shares all answers with the app's, and asks anew only while somebody sees the page. */
const clientOfPage = (app: QueryClient, isSeen: () => boolean) => {
  const { queries, ...others } = app.getDefaultOptions();
  return new QueryClient({
    queryCache: app.getQueryCache(),
    mutationCache: app.getMutationCache(),
    defaultOptions: { ...others, queries: { ...queries, refetchOnWindowFocus: isSeen } },
  });
};

/**
 * What a page shows is asked for anew, unless it is fresh by its `staleTime`, when the member sees the page again, when the
 * network is back and when another day begins. What lies behind it waits until it is seen: a return costs no more than
 * opening the page does.
 */
export const AskedAnew = ({ children }: { children: ReactElement }) => {
  const navigation = useNavigation();
  const app = useQueryClient();
  const today = useLocalDate();
  const offline = useOffline();
  const [ofPage] = useState(() => clientOfPage(app, () => isInFront() && navigation.isFocused()));
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: another day and another network are reasons to ask
    useCallback(() => {
      const askAnew = () => {
        if (!isInFront()) return;
        dropYesterdaysAnswers(app);
        askTogether(() => focusManager.onFocus());
      };
      askAnew();
      return subscribeToFront(askAnew);
    }, [app, today, offline]),
  );
  return <QueryClientContext value={ofPage}>{children}</QueryClientContext>;
};
