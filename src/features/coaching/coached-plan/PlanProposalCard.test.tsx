import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { later, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import { answerDialog, openDialogs, resetDialogs } from '../../../platform/dialogs.fake';
import { onPhone } from '../../../ui/onPhone';
import { LateCards } from '../../../ui/screen/LateCards';
import { PlanProposalCard } from './PlanProposalCard';

const PROPOSAL = { id: 'p1', coach: { fullName: 'Meera' }, program: { id: 'g1', name: 'Strength' } };

let pending: object | null;
let isReachable: boolean;
let answer: (path: string) => Promise<[number, object] | 'no answer'>;
let sent: ReturnType<typeof startFakeServer>;

beforeEach(async () => {
  pending = PROPOSAL;
  isReachable = true;
  answer = async () => {
    pending = null;
    return [200, {}];
  };
  sent = startFakeServer(({ line }) => {
    if (line.startsWith('POST')) return answer(line);
    if (!isReachable) return [500, {}];
    return pending ? [200, { proposal: pending }] : [404];
  });
  const cache = createTestCache();
  render(
    onPhone(
      <LateCards>
        <PlanProposalCard onViewProgramme={() => {}} />
      </LateCards>,
      cache,
    ),
  );
  await screen.findByText('Meera suggests switching to Strength');
  // This tap was meant for what lay there before the card came.
  press('Decline');
  await act(() => new Promise((resolve) => setTimeout(resolve, 550)));
  expect(answers()).toEqual([]);
});
afterEach(() => {
  stopFakeServer();
  resetDialogs();
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const answers = () =>
  sent.filter(({ line }) => line.startsWith('POST')).map(({ line }) => line.split('/').at(-1));
const isGone = () => waitFor(() => expect(screen.queryByText(/suggests/)).not.toBeOnTheScreen());

test('the plan changes only after a yes to the question, and an answer locks both buttons', async () => {
  press('Accept');
  expect(openDialogs()[0]?.title).toBe('Switch to Strength?');
  answerDialog('Cancel');
  expect(answers()).toEqual([]);

  const reply = later<[number, object]>();
  answer = () => reply.promise;
  press('Accept');
  answerDialog('Accept');
  await waitFor(() => expect(answers()).toEqual(['accept']));
  screen.getByRole('button', { name: 'Accept', busy: true, disabled: true });
  screen.getByRole('button', { name: 'Decline', busy: false, disabled: true });

  pending = null;
  await act(async () => reply.give([200, {}]));
  await screen.findByText("You're on Strength now");
  await isGone();
});

test('a no needs no question; one that fails can be said again', async () => {
  const works = answer;
  // On a bad network the card can't be refreshed either.
  answer = async () => [500, {}];
  isReachable = false;
  press('Decline');
  await screen.findByText('Your plan: check your connection and try again.');
  await waitFor(() => screen.getByRole('button', { name: 'Decline', disabled: false }));

  answer = works;
  isReachable = true;
  press('Decline');
  await screen.findByText('Your plan stays the same. Your coach will see your answer.');
  await isGone();
  expect(openDialogs()).toEqual([]);
  expect(answers()).toEqual(['decline', 'decline']);
});

test('an answer that may have been saved is asked for no more', async () => {
  answer = async () => {
    pending = null;
    return 'no answer';
  };
  press('Accept');
  answerDialog('Accept');
  await screen.findByText('Your plan: check your connection and try again.');
  await isGone();
});
