import { QueryClient, QueryObserver } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { LayoutChangeEvent } from 'react-native';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import type { Measurement } from '../../../api/progress/measurements';
import {
  type ListedPhoto,
  progressPhotosQuery,
  progressPictureQuery,
} from '../../../api/progress/progressPhotos';
import { photosTag } from '../../../lib/progress/photosTag';
import { addPhoto, removePhoto } from './changePhotos';
import { useRowsInView } from './useRowsInView';
import { weightsNear } from './weightsNear';

const weighed = (loggedAt: string, weightKg?: number) =>
  ({ id: loggedAt, loggedAt, weightKg }) as Measurement;

test.each([
  ['a week before', [weighed('2026-03-01T06:00:00.000Z', 80)], 80],
  ['a moment longer ago', [weighed('2026-03-01T05:59:59.999Z', 80)], null],
  ['without a weight', [weighed('2026-03-08T06:00:00.000Z')], null],
  ['as long before as after', [weighed('2026-03-09T06:00:00Z', 79), weighed('2026-03-07T06:00:00Z', 80)], 79],
  ['nearer and farther', [weighed('2026-03-10T06:00:00Z', 79), weighed('2026-03-07T06:00:00Z', 80)], 80],
])('a photo of 8 March and an entry %s', (_, measurements, kg) =>
  expect(weightsNear(measurements)('2026-03-08T06:00:00.000Z')).toBe(kg),
);

test('photos that are drawn later, below the others, are not taken for photos in view', () => {
  const { result, rerender } = renderHook(useRowsInView, { initialProps: 8 });
  const layout = { x: 0, y: 600, width: 390, height: 1600 };
  act(() => result.current.onGridLayout({ nativeEvent: { layout } } as LayoutChangeEvent));
  const { rowsInView } = result.current;
  rerender(60);
  expect(result.current.rowsInView).toEqual(rowsInView);
});

test('what the phone has of the photos is never sent again, whatever it adds and deletes', async () => {
  const photo = (id: string): ListedPhoto => ({ id, takenAt: '2026-03-08T06:00:00Z' });
  let stored = [photo('b2'), photo('a1')];
  let sentLists = 0;
  startFakeServer(({ line, headers }) => {
    if (line.startsWith('POST')) {
      stored = [photo('c3'), ...stored];
      return [200, { id: 'c3', takenAt: '2026-03-08T06:00:00Z' }];
    }
    if (line.startsWith('DELETE')) {
      const isThere = stored.some(({ id }) => line.endsWith(id));
      stored = stored.filter(({ id }) => !line.endsWith(id));
      return isThere ? [204] : [404];
    }
    if (headers['if-none-match'] === photosTag(stored)) return [304];
    sentLists += 1;
    return [200, { items: stored }];
  });
  const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  const query = progressPhotosQuery();
  const ask = () => cache.fetchQuery({ ...query, staleTime: 0 });
  const known = () => cache.getQueryData(query.queryKey);

  await ask();
  await addPhoto(cache, 'picture c3');
  expect(known()).toEqual(stored);
  expect(await cache.fetchQuery(progressPictureQuery(photo('c3')))).toBe('picture c3');
  await removePhoto(cache, 'a1');
  // Deleted before, with the answer lost.
  await removePhoto(cache, 'a1');
  expect(known()).toEqual([photo('c3'), photo('b2')]);
  expect(await ask()).toEqual(stored);
  expect(sentLists).toBe(1);
  await removePhoto(cache, 'c3');
  expect(cache.getQueryData(progressPictureQuery(photo('c3')).queryKey)).toBeUndefined();

  // Another phone has added one.
  stored = [photo('d4'), ...stored];
  expect(await ask()).toEqual(stored);
  stopFakeServer();
});

test('pictures of years never fill the memory, and one that another phone has deleted leaves the list', async () => {
  let isListed = true;
  startFakeServer(({ line }) => {
    if (line.endsWith('/gone')) return [404];
    return line.includes('without=')
      ? [200, { items: isListed ? [{ id: 'gone' }] : [] }]
      : [200, { imageData: 'a picture' }];
  });
  const cache = new QueryClient({
    defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY, retry: false } },
  });
  for (let id = 0; id < 100; id += 1) await cache.fetchQuery(progressPictureQuery({ id: `${id}` }));
  const kept = [0, 30, 50, 99].map((id) =>
    cache.getQueryData(progressPictureQuery({ id: `${id}` }).queryKey),
  );
  expect(kept).toEqual([undefined, undefined, 'a picture', 'a picture']);

  const list = new QueryObserver(cache, progressPhotosQuery());
  const stop = list.subscribe(() => undefined);
  await waitFor(() => expect(list.getCurrentResult().data).toHaveLength(1));
  isListed = false;
  await cache.fetchQuery(progressPictureQuery({ id: 'gone' })).catch(() => undefined);
  await waitFor(() => expect(list.getCurrentResult().data).toHaveLength(0));
  stop();
  stopFakeServer();
});

test('a picture that did not come on a weak line is asked for again while it is looked at', async () => {
  jest.useFakeTimers();
  let answers = 0;
  startFakeServer(() => {
    answers += 1;
    return answers === 1 ? [503, {}] : [200, { imageData: 'a picture' }];
  });
  const cache = new QueryClient({
    defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY, retry: false } },
  });
  const picture = new QueryObserver(cache, progressPictureQuery({ id: 'a1' }));
  const stop = picture.subscribe(() => undefined);
  await jest.advanceTimersByTimeAsync(1000);
  expect(picture.getCurrentResult().isError).toBe(true);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(picture.getCurrentResult().data).toBe('a picture');
  expect(answers).toBe(2);
  stop();
  stopFakeServer();
  jest.useRealTimers();
});
