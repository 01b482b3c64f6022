import { render, screen } from '@testing-library/react-native';
import { NoticeRow } from './NoticeRow';

const body = "Every device was signed out. If it wasn't you, set a new password now.";

test.each([
  ['that opens nothing is whole', null, undefined],
  ['that opens what it is about may be cut', '/more/purchases', 2],
])('a notice %s', (_, deepLink, lines) => {
  const item = { id: 'n1', kind: 'system', title: 'Your password was changed', body, deepLink } as const;
  render(
    <NoticeRow
      item={{ ...item, readAt: null, createdAt: '2026-03-05T06:30:00.000Z' }}
      stamp="2h"
      onOpen={jest.fn()}
      onDismiss={jest.fn()}
    />,
  );
  expect(screen.getByText(body).props.numberOfLines).toBe(lines);
});
