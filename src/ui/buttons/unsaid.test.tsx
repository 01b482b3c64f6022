import { View } from 'react-native';
import { Pill } from '../cards/Pill';
import { StatTile } from '../cards/StatTile';
import { WrappingRow } from '../layout/WrappingRow';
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

const night = (
  <WrappingRow end={<StatTile icon="moon" label="Bedtime" value="11:09 PM" />}>
    <Text>7h 10m</Text>
  </WrappingRow>
);

const meal = (
  <View>
    <Text>सो</Text>
    <Text>02</Text>
    <Text>1,373 kcal</Text>
  </View>
);

test.each([
  ['what the name leaves out', session, 'Session with Ravi Rao', 'Cancelled, 30 min · ₹500'],
  ['a figure together with what it tells', night, 'Slept 7h 10m', 'Bedtime, 11:09 PM'],
  ['nothing that the name has said', session, 'Ravi Rao, cancelled: 30 minutes, ₹500', undefined],
  ['nothing twice that is written shorter', meal, 'सोमवार, 2 मार्च: 1373 किलोकैलोरी', undefined],
  ['a single text is the name, shorter', <Text key="water">+250 ml</Text>, 'Add a glass', undefined],
])('%s', (_, content, name, rest) => {
  expect(unsaid(content, name)).toBe(rest);
});
