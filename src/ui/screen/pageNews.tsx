import {
  type Query,
  type QueryCache,
  QueryClient,
  QueryClientContext,
  useQueryClient,
} from '@tanstack/react-query';
import { type PropsWithChildren, useState } from 'react';
import { tellAtOnce } from '../../api/cache/queryClient';

type Observer = Query['observers'][number];
type IsSeen = () => boolean;
type Page = { isOpen: IsSeen; missed: Map<Observer, () => void> };

/** By the option that all observers of a page have in common. */
const pages = new WeakMap<object, Page>();
const pageOf = ({ options }: Observer) => pages.get(Object(options.refetchOnWindowFocus));

const watched = new WeakSet<QueryCache>();
/**
 * By a method that react-query keeps to itself: its test says so if an update changes that. What the package offers does less.
 * Given `notifyOnChangeProps`, every card draws each request, whatever it reads of it, and a return draws the whole page.
 * Without its subscription, which React's `Activity` ends as well, nothing is asked for after a change until the page is seen.
 */
const holdNewsBack = (cache: QueryCache) => {
  if (watched.has(cache)) return;
  watched.add(cache);
  cache.subscribe((event) => {
    if (event.type === 'observerRemoved') pageOf(event.observer)?.missed.delete(event.observer);
    if (event.type !== 'observerAdded' || Object.hasOwn(event.observer, 'onQueryUpdate')) return;
    const { observer } = event;
    const hear = observer.onQueryUpdate.bind(observer);
    observer.onQueryUpdate = () => {
      const page = pageOf(observer);
      if (!page || page.isOpen()) hear();
      else page.missed.set(observer, hear);
    };
  });
};

/** Shares all answers with another client. */
const clientWith = (other: QueryClient, isSeen: IsSeen) => {
  const { queries, ...others } = other.getDefaultOptions();
  return new QueryClient({
    queryCache: other.getQueryCache(),
    mutationCache: other.getMutationCache(),
    defaultOptions: { ...others, queries: { ...queries, refetchOnWindowFocus: isSeen } },
  });
};

/**
 * For a page, which asks anew only while somebody sees it, and draws nothing while another one lies over it: a workout that
 * begins would draw hundreds of past ones. `catchUp` draws what it has missed before it can be seen.
 */
export const openPageClient = (app: QueryClient, isOpen: IsSeen, isAppVisible: IsSeen) => {
  const isSeen = () => isAppVisible() && isOpen();
  const missed: Page['missed'] = new Map();
  pages.set(isSeen, { isOpen, missed });
  holdNewsBack(app.getQueryCache());
  const catchUp = () => {
    const all = [...missed.values()];
    missed.clear();
    if (all.length) {
      tellAtOnce(() => {
        for (const hear of all) hear();
      });
    }
  };
  return { client: clientWith(app, isSeen), catchUp };
};

/** Around what does more than draw, and goes on when its page isn't seen. */
export const GoesOn = ({ children }: PropsWithChildren) => {
  const page = useQueryClient();
  const [client] = useState(() => {
    const isSeen = page.getDefaultOptions().queries?.refetchOnWindowFocus;
    return typeof isSeen === 'function' ? clientWith(page, () => (isSeen as IsSeen)()) : page;
  });
  return <QueryClientContext value={client}>{children}</QueryClientContext>;
};
