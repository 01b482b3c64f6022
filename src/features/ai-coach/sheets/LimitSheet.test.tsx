import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { openedLinks, resetLinks } from '../../../platform/links.fake';
import { LimitSheet } from './LimitSheet';

afterEach(() => {
  stopFakeServer();
  resetLinks();
});

test('whoever is in danger and can’t write it dials with one tap, also without a network', () => {
  startFakeServer(() => 'no answer');
  const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  render(
    <QueryClientProvider client={cache}>
      <LimitSheet visible onClose={() => {}} />
    </QueryClientProvider>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Call 112' }));
  fireEvent.press(screen.getByRole('button', { name: 'Call 14416' }));
  expect(openedLinks).toEqual(['tel:112', 'tel:14416']);
});
