import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { appCover } from '../../platform/appCover';
import { Text } from '../text/Text';
import { Modal } from './Modal';

// The phone's own dialogs, not the stand-in that tests otherwise get.
const { showDialog } =
  jest.requireActual<typeof import('../../platform/dialogs')>('../../platform/dialogs.ts');

test('while the app is covered, what is open stays and nothing new opens', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const sheets = (...open: string[]) => (
    <>
      {['first', 'second', 'third'].map((name) => (
        <Modal
          key={name}
          visible={open.includes(name)}
          animationType="none"
          onRequestClose={() => {}}
          aria-label={name}
        >
          <Text>{name}</Text>
        </Modal>
      ))}
    </>
  );
  const shown = () => screen.queryAllByText(/first|second|third/).map(({ children }) => children.join());

  render(sheets('first'));
  act(() => appCover.set(true));
  showDialog('Not saved', undefined, []);
  screen.rerender(sheets('first', 'second', 'third'));
  expect(shown()).toEqual(['first']);

  screen.rerender(sheets('first', 'second'));
  act(() => appCover.set(false));
  expect(shown()).toEqual(['first', 'second']);
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));
});
