import { fireEvent, render, screen } from '@testing-library/react-native';
import { ValueSlider } from './ValueSlider';

const setUp = (value = 60) => {
  const onChange = jest.fn();
  const onCommit = jest.fn();
  const slider = (given: number) => (
    <ValueSlider
      value={given}
      min={15}
      max={120}
      step={5}
      onChange={onChange}
      onCommit={onCommit}
      accessibilityLabel="Rest"
    />
  );
  const { rerender } = render(slider(value));
  const at = (x: number, locationX = x) => ({ nativeEvent: { touches: [{ pageX: x + 20, locationX }] } });
  const send = (event: string, data?: object) => fireEvent(screen.getByLabelText('Rest'), event, data);
  send('layout', { nativeEvent: { layout: { width: 300 } } });
  return { onChange, onCommit, send, at, give: (next: number) => rerender(slider(next)) };
};

test('dragging reports each new value once, also beside the slider, and letting go commits the last one', () => {
  const { onChange, onCommit, send, at } = setUp();
  send('responderGrant', at(150));
  send('responderMove', at(151));
  send('responderMove', at(291, 40));
  expect(onCommit).not.toHaveBeenCalled();
  send('responderRelease');

  expect(onChange.mock.calls).toEqual([[70], [120]]);
  expect(onCommit.mock.calls).toEqual([[120]]);
  expect(screen.getByRole('slider')).toHaveAccessibilityValue({ min: 15, max: 120, now: 120 });
});

test.each(['responderRelease', 'responderTerminate'])('%s commits an unchanged value too', (end) => {
  const { onChange, onCommit, send, at } = setUp(70);
  send('responderGrant', at(150));
  send(end);
  expect(onChange).not.toHaveBeenCalled();
  expect(onCommit.mock.calls).toEqual([[70]]);
});

test('a page that scrolls on from the slider leaves its value alone', () => {
  const { onChange, onCommit, send, at } = setUp();
  send('responderGrant', at(291));
  send('responderMove', at(275));
  send('responderTerminate');
  expect(onChange.mock.calls).toEqual([[120], [115], [60]]);
  expect(onCommit.mock.calls).toEqual([[60]]);
});

test('a new value from the caller replaces the one dragged to, and is what steps start from', () => {
  const { onChange, onCommit, send, at, give } = setUp();
  send('responderGrant', at(291));
  give(37);
  expect(screen.getByRole('slider')).toHaveAccessibilityValue({ min: 15, max: 120, now: 37 });
  onChange.mockClear();
  send('accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  expect(onCommit.mock.calls).toEqual([[42]]);
  expect(onChange).not.toHaveBeenCalled();
});
