import { act, render, screen } from '@testing-library/react-native';
import { largerText } from '../../lib/largerText';
import { keyValueStore, resetKeyValueStore } from '../../platform/keyValueStore.fake';
import { TextInput } from '../fields/TextInput';
import { Text } from '../text/Text';
import { enlarged, TextScaleProvider } from './textScale';

const limits = () => [
  screen.getByText('Total').props.maxFontSizeMultiplier,
  screen.getByLabelText('Weight').props.maxFontSizeMultiplier,
];

beforeEach(resetKeyValueStore);

test('texts and inputs on the screen follow the stored setting and the switch', async () => {
  await keyValueStore.set('vantorel.setting.largerText', '0');
  render(
    <TextScaleProvider>
      <Text>Total</Text>
      <TextInput aria-label="Weight" />
    </TextScaleProvider>,
  );
  expect(limits()).toEqual([1.5, 1.5]);
  await act(async () => {});
  expect(limits()).toEqual([1, 1]);
  act(() => largerText.set(true));
  expect(limits()).toEqual([1.5, 1.5]);
});

test.each([
  [1, 1.5, { fontSize: 16, lineHeight: 24 }],
  [1.25, 1.5, { fontSize: 20, lineHeight: 30 }],
  [2, 1.5, { fontSize: 24, lineHeight: 36 }],
  [2, 1, { fontSize: 16, lineHeight: 24 }],
])('a browser text size of %p with a limit of %p', (scale, limit, style) => {
  expect(enlarged({ fontSize: 16, lineHeight: 24 }, limit, scale)).toEqual(style);
});
