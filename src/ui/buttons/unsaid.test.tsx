import { View } from 'react-native';
import { Pill } from '../cards/Pill';
import { Text } from '../text/Text';
import { unsaid } from './unsaid';

const session = (
  <View>
    <Text>Ravi Rao</Text>
    <Pill label="Cancelled" />
    <Text>
      {30} min · <Text>₹500</Text>
    </Text>
    <Text aria-hidden>›</Text>
    {false && <Text>Paused</Text>}
  </View>
);

test.each([
  ['what the name leaves out', session, 'Session with Ravi Rao', 'Cancelled, 30 min · ₹500'],
  ['nothing that the name has said', session, 'Ravi Rao, cancelled: 30 minutes, ₹500', undefined],
  ['a single text is the name, shorter', <Text key="water">+250 ml</Text>, 'Add a glass', undefined],
])('%s', (_, content, name, rest) => {
  expect(unsaid(content, name)).toBe(rest);
});
