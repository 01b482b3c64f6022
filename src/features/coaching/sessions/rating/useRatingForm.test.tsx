import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { later, startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import { createTestCache } from '../../../../api/http/testCache';
import { useRatingForm } from './useRatingForm';

afterEach(stopFakeServer);

const STORED = { stars: 4, tags: ['on_time'], comment: null };

const onSaved = jest.fn();
const onFailed = jest.fn();

const open = () => {
  const cache = createTestCache();
  return renderHook(() => useRatingForm('b1', { onSaved, onFailed }), {
    wrapper: ({ children }) => <QueryClientProvider client={cache}>{children}</QueryClientProvider>,
  });
};

test('a stored rating fills the form in, and one that comes late leaves what is being typed', async () => {
  const answer = later<[number, object]>();
  const requests = startFakeServer(() => answer.promise);
  const { result: form } = open();
  act(() => form.current.write(' So helpful '));
  await act(async () => answer.give([200, { rating: STORED }]));
  await waitFor(() => expect(form.current.isStored).toBe(true));
  expect(form.current).toMatchObject({ stars: 0, comment: ' So helpful ' });
  act(() => form.current.chooseStars(5));
  act(() => form.current.toggleTag('good_listener'));
  act(() => form.current.toggleTag('on_time'));
  act(() => form.current.toggleTag('good_listener'));
  await act(async () => form.current.saving.mutate());
  expect(requests.at(-1)!.body).toEqual({ stars: 5, tags: ['on_time'], comment: 'So helpful' });

  const { result: another } = open();
  await waitFor(() => expect(another.current).toMatchObject({ stars: 4, tags: ['on_time'], comment: '' }));
});

test('whoever has left the page still learns that their rating was not saved', async () => {
  const answer = later<[number]>();
  startFakeServer(({ line }) => (line.startsWith('PUT') ? answer.promise : [200, { rating: null }]));
  const { result: form, unmount } = open();
  act(() => form.current.chooseStars(5));
  act(() => form.current.saving.mutate());
  unmount();
  await act(async () => answer.give([500]));
  await waitFor(() => expect(onFailed).toHaveBeenCalledTimes(1));
});
