import { useFocusEffect, useIsFocused, useNavigation } from '@react-navigation/native';
import { focusManager, QueryClientContext, useQueryClient } from '@tanstack/react-query';
import { type ReactElement, useCallback, useLayoutEffect, useState } from 'react';
import { batchRequests } from '../../api/http/requestBatch';
import { dropYesterdaysAnswers } from '../../api/yesterdaysAnswers';
import { isAppVisible, subscribeToAppVisibility } from '../../platform/appVisibility';
import { openPageClient } from '../../ui/screen/pageNews';
import { useOffline } from '../../ui/screen/useOffline';
import { useLocalDate } from '../../ui/time/useLocalDate';

/**
 * What a page shows is asked for anew, unless it is fresh by its `staleTime`, when the member sees the page again, when the
 * network is back and when another day begins. What lies behind it waits until it is seen: a return costs no more than
 * opening the page does.
 */
export const RefetchOnFocus = ({ children }: { children: ReactElement }) => {
  const navigation = useNavigation();
  const app = useQueryClient();
  const today = useLocalDate();
  const offline = useOffline();
  const isFocused = useIsFocused();
  const [{ client, catchUp }] = useState(() =>
    openPageClient(app, () => navigation.isFocused(), isAppVisible),
  );
  useLayoutEffect(() => {
    if (isFocused) catchUp();
  }, [isFocused, catchUp]);
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: another day and another network are reasons to ask
    useCallback(() => {
      const refetch = () => {
        if (!isAppVisible()) return;
        dropYesterdaysAnswers(app);
        batchRequests(() => focusManager.onFocus());
      };
      refetch();
      return subscribeToAppVisibility(refetch);
    }, [app, today, offline]),
  );
  return <QueryClientContext value={client}>{children}</QueryClientContext>;
};
