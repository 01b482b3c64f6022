import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { dialogSession } from '../../platform/dialogSession';
import type { DialogButton } from '../../platform/dialogs';
import { showDialog } from '../../platform/dialogs.web';
import { DialogHost } from './DialogHost.web';
import { ToastProvider, useToast } from './ToastProvider';

const answers: string[] = [];
const button = (label: string, style: DialogButton['style']) => ({
  label,
  style,
  onPress: () => answers.push(label),
});
const pressEscape = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');

test('the browser asks one question after the other, and Escape takes the way back of each', () => {
  // The first is asked before anything is drawn.
  showDialog('Delete the diary?', 'This cannot be undone.', [
    button('Keep', 'cancel'),
    button('Delete', 'destructive'),
  ]);
  render(<DialogHost />);
  act(() => {
    showDialog('Leave the plan?', undefined, [button('Stay', 'cancel'), button('Leave', 'default')]);
    showDialog('Which unit?', undefined, [button('Kilograms', 'default'), button('Pounds', 'default')]);
    showDialog('Done', undefined, [button('OK', 'default')]);
  });

  expect(screen.getAllByRole('button')).toHaveLength(2);
  expect(screen.queryByText('Leave the plan?')).toBeNull();
  fireEvent.press(screen.getByText('Delete'));

  screen.getByText('Leave the plan?');
  pressEscape();

  // Neither answer is a way back, so the member has to choose.
  pressEscape();
  fireEvent.press(screen.getByText('Pounds'));

  pressEscape();
  expect(answers).toEqual(['Delete', 'Stay', 'Pounds', 'OK']);
  expect(screen.queryByRole('button')).toBeNull();
});

let toast: ReturnType<typeof useToast>;
const Page = () => {
  toast = useToast();
  return <DialogHost />;
};

test('what one member was asked or told never reaches the next', () => {
  render(
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <ToastProvider>
        <Page />
      </ToastProvider>
    </SafeAreaInsetsContext>,
  );
  const notices = () =>
    ['Delete the diary?', "Couldn't save"].map((text) => screen.queryByText(text) !== null);
  const tell = () =>
    act(() => {
      showDialog('Delete the diary?', undefined, [button('Delete', 'destructive')]);
      toast.show("Couldn't save");
    });
  tell();
  expect(notices()).toEqual([true, true]);
  const { show } = toast;
  act(dialogSession.end);
  // Their last requests fail only now.
  tell();
  act(dialogSession.begin);
  act(() => show("Couldn't save"));
  expect(notices()).toEqual([false, false]);
  tell();
  expect(notices()).toEqual([true, true]);
});
