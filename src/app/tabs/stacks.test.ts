import { Children, type ReactElement, type ReactNode } from 'react';
import type { Section } from '../../navigation/addresses';
import { tabAddresses } from '../../navigation/tabAddresses';
import { FuelStack } from './FuelStack';
import { MoreStack } from './MoreStack';
import { ProgressStack } from './ProgressStack';
import { RecoverStack } from './RecoverStack';
import { TodayStack } from './TodayStack';
import { TrainStack } from './TrainStack';

const namesIn = (stack: ReactElement<{ children: ReactNode }>) =>
  Children.toArray(stack.props.children).map(
    (screen) => (screen as ReactElement<{ name: string }>).props.name,
  );

test.each([
  ['Today', TodayStack, tabAddresses.Today],
  ['Train', TrainStack, tabAddresses.Train],
  ['Fuel', FuelStack, tabAddresses.Fuel],
  ['Recover', RecoverStack, tabAddresses.Recover],
  ['More', MoreStack, tabAddresses.More],
  ['Progress', ProgressStack, tabAddresses.More.screens.ProgressSection as Section],
])('the %s stack has one screen for every route', (_, Stack, { screens }) => {
  expect(namesIn(Stack()).sort()).toEqual(Object.keys(screens).sort());
});
