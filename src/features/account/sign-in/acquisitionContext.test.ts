import { resetSecureStore } from '../../../platform/secureStore.fake';
import {
  captureAcquisitionContext,
  describeAcquisitionContext,
  getStoredAcquisitionContext,
  gymCodeFromContext,
  parseAcquisitionContext,
} from './acquisitionContext';

test.each([
  ['quvera://join?source=gym&code=Ab1', 'gym:Ab1'],
  ['quvera://JOIN/now?code=a%20b&source=creator#x', 'creator:a b'],
  ['quvera://gym/Ab1', 'gym:Ab1'],
  ['quvera://r/two%20words/', 'creator:two words'],
  ['quvera://r/100%', 'creator:100%'],
  [`quvera://gym/${'x'.repeat(64)}`, `gym:${'x'.repeat(64)}`],
  ['exp://192.168.1.5:8081/--/gym/Ab1', 'gym:Ab1'],
  ['http://localhost:8081/--/gym/Ab1', 'gym:Ab1'],
  ['https://quvera.example/gym/Ab1', 'gym:Ab1'],
  ['HTTP://localhost:4000/r/Ab1?utm=x', 'creator:Ab1'],
  ['https://quvera.example/join?source=gym&code=Ab1', 'gym:Ab1'],

  ['quvera://join?source=Gym&code=Ab1', null],
  ['quvera://join#?source=gym&code=%20', null],
  ['quvera://gym/Ab1/extra', null],
  ['quvera://r', null],
  ['quvera://gym/%20', null],
  [`quvera://gym/${'x'.repeat(65)}`, null],
  ['https://gym/Ab1', null],
  ['https://quvera.example/', null],
  [undefined, null],
])('%s gives %s', (link, context) => expect(parseAcquisitionContext(link)).toBe(context));

test('the first invitation counts', async () => {
  await captureAcquisitionContext('quvera://today');
  expect(await getStoredAcquisitionContext()).toBeNull();
  await captureAcquisitionContext('quvera://gym/first');
  await captureAcquisitionContext('quvera://r/second');
  expect(await getStoredAcquisitionContext()).toBe('gym:first');
  resetSecureStore();
});

test.each([
  ['gym:a:b', 'Invited via gym code a:b', 'a:b'],
  ['creator:Ab1', 'Invited via creator code Ab1', null],
  ['gym:', null, null],
  ['friend:Ab1', null, null],
])('%s reads "%s"', (context, text, gymCode) => {
  expect(describeAcquisitionContext(context)).toBe(text);
  expect(gymCodeFromContext(context)).toBe(gymCode);
});
