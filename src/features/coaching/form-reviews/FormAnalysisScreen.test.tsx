import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type SentRequest, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import { MAX_CLIP_BYTES } from '../../../lib/coaching/maxClipBytes';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { setCameraPermission } from '../../../platform/camera.fake';
import { setPickedClip } from '../../../platform/videoClips.fake';
import { onPhone } from '../../../ui/onPhone';
import { FormAnalysisScreen } from './FormAnalysisScreen';

const Stack = createNativeStackNavigator<TrainRoutes>();

let statuses: string[] | 'refused';
let requests: SentRequest[];
let refuses: boolean;

beforeEach(() => {
  statuses = ['active'];
  refuses = false;
  requests = startFakeServer(({ line }) => {
    if (line.startsWith('POST')) {
      return refuses ? [409, { error: { message: 'Your coach is away.' } }] : [200, {}];
    }
    if (line === 'GET /form-analysis') return [200, { items: [] }];
    if (line === 'GET /exercises') {
      return [200, { items: [{ id: 'squat', name: 'Back Squat', muscleGroup: 'quads' }] }];
    }
    if (statuses === 'refused') return [500];
    return [200, { relationships: statuses.map((status) => ({ status })) }];
  });
  const cache = createTestCache();
  render(
    onPhone(
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="FormAnalysis" component={FormAnalysisScreen} />
        </Stack.Navigator>
      </NavigationContainer>,
      cache,
    ),
  );
});
afterEach(stopFakeServer);

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const record = async () => {
  press('Record');
  const [, ownButton] = await screen.findAllByRole('button', { name: 'Record' });
  fireEvent.press(ownButton!);
};
const consent = async () => fireEvent.press(await screen.findByRole('checkbox'));
const clipOf = (sizeBytes: number | null) => ({ uri: 'file:///clip.mp4', sizeBytes, durationMs: 9600 });

test('a clip is taken up to its largest size, and a refused one says why', async () => {
  expect(screen.queryByRole('button', { name: 'Record' })).toBeNull();
  await consent();
  setPickedClip(new Error('no access'));
  press('Choose video');
  await screen.findByText(/^Library access is off/);
  setPickedClip(clipOf(MAX_CLIP_BYTES));
  await record();
  await screen.findByText('No exercise selected · 10s · 6.0 MB');
  expect(screen.queryByText(/^Library access is off/)).toBeNull();
  press('Remove clip');
  setPickedClip(clipOf(MAX_CLIP_BYTES + 1));
  press('Choose video');
  await screen.findByText(/^That clip is 6\.0 MB\. Clips must be under 6\.0 MB/);
  setPickedClip(null);
  press('Choose video');
  setPickedClip(clipOf(null));
  press('Choose video');
  await screen.findByText('No exercise selected · 10s');
});

test('a camera that is allowed after all is no longer said to be off', async () => {
  await consent();
  act(() => setCameraPermission('refused'));
  press('Record');
  await screen.findByText(/^Camera access is off/);
  act(() => setCameraPermission('granted'));
  press('Record');
  fireEvent.press(await screen.findByRole('button', { name: 'Cancel' }));
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Cancel' })).not.toBeOnTheScreen());
  expect(screen.queryByText(/^Camera access is off/)).toBeNull();
});

test('a camera that is allowed and films nothing is not said to be off', async () => {
  await consent();
  setPickedClip(new Error('no valid data'));
  await record();
  await screen.findByText('Something went wrong');
});

test('a clip that could not be sent stays for another try, and consent outlives the one that was', async () => {
  await consent();
  setPickedClip(clipOf(1000));
  await record();
  await screen.findByText('Review your clip');
  press('Pick exercise');
  await screen.findByText('Back Squat');
  // So soon after it opens, a list takes no tap.
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
  press('Select Back Squat');
  refuses = true;
  await waitFor(() => expect(screen.getByRole('button', { name: 'Submit for coach review' })).toBeEnabled());
  press('Submit for coach review');
  await screen.findByText('Your coach is away.');
  press('Clear');
  refuses = false;
  press('Submit for coach review');
  await screen.findByText("Submitted. It's queued for coach review.");
  const videoUrl = `data:video/mp4;base64,${btoa('file:///clip.mp4')}`;
  expect(requests.filter(({ line }) => line.startsWith('POST')).map(({ body }) => body)).toEqual([
    { exerciseId: 'squat', videoUrl },
    { videoUrl },
  ]);
  expect(screen.getByRole('checkbox')).toBeChecked();
  expect(screen.queryByText('Review your clip')).toBeNull();
});

test.each([
  [['ended', 'requested'], 'See your coach request'],
  [['ended'], 'Find a coach'],
  [['requested', 'active'], 'Submit for coach review'],
  ['refused' as const, 'Submit for coach review'],
])('with %p the way on is "%s"', async (known, way) => {
  statuses = known;
  await consent();
  setPickedClip(clipOf(1000));
  await record();
  const ways = ['See your coach request', 'Find a coach', 'Submit for coach review'];
  const shown = () => ways.filter((name) => screen.queryByRole('button', { name, disabled: false }));
  await waitFor(() => expect(shown()).toEqual([way]));
});
