import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { profilePhotoQuery } from '../../../api/account/profilePhoto';
import { queryClient } from '../../../api/cache/queryClient';
import { later, type SentRequest, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { clearTokens, storeTokens } from '../../../api/http/tokens';
import { AuthProvider, useAuth } from '../../../auth/AuthProvider';
import { answerDialog, openDialogs, resetDialogs } from '../../../platform/dialogs.fake';
import { keyValueStore } from '../../../platform/keyValueStore.fake';
import { setCameraAllowed, setKeptPicture, setPick } from '../../../platform/pictures.fake';
import { useProfilePhotoActions } from './useProfilePhotoActions';
import { PICK_STARTED, useRecoverProfilePhoto } from './useRecoverProfilePhoto';

const PICTURE = 'data:image/jpeg;base64,/9j/';
const MINUTE = 60_000;

let sent: SentRequest[];
let answerToSave: [number, object?];
/** The photos that the account was given. */
const saved = () => sent.filter(({ line }) => line.startsWith('PUT')).map(({ body }) => body);
const shown = () => queryClient.getQueryData(profilePhotoQuery().queryKey);
const marker = () => keyValueStore.get(PICK_STARTED);

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>
    <AuthProvider tasks={[]}>{children}</AuthProvider>
  </QueryClientProvider>
);

const openAsMember = async () => {
  const opened = renderHook(() => ({ ...useProfilePhotoActions(), ...useAuth() }), { wrapper });
  await waitFor(() => expect(opened.result.current.isAuthenticated).toBe(true));
  return opened;
};

beforeEach(async () => {
  answerToSave = [200, { photo: { imageData: PICTURE } }];
  sent = startFakeServer(({ line }) => {
    if (line.startsWith('GET')) return [200, { user: { id: 'asha' }, onboardingCompleted: true }];
    return line.startsWith('PUT') ? answerToSave : [204];
  });
  await storeTokens('access', 'refresh');
});
afterEach(async () => {
  stopFakeServer();
  queryClient.clear();
  resetDialogs();
  setCameraAllowed(true);
  await clearTokens();
});

test('a photo taken while the page has gone is saved all the same, and the mark of its pick goes', async () => {
  const camera = later<string>();
  setPick(() => camera.promise);
  const { result, unmount } = await openAsMember();
  const choosing = result.current.choose('camera');
  await waitFor(async () => expect(await marker()).toMatch(/^asha\|\d+$/));
  unmount();
  camera.give(PICTURE);
  await choosing;
  await waitFor(() => expect(shown()).toEqual({ imageData: PICTURE }));
  expect([saved(), await marker()]).toEqual([[{ imageData: PICTURE }], null]);
});

test('nothing picked for one member goes to the next', async () => {
  const camera = later<string>();
  setPick(() => camera.promise);
  const { result } = await openAsMember();
  const choosing = result.current.choose('camera');
  await waitFor(async () => expect(await marker()).not.toBeNull());
  await act(() => result.current.logout());
  await storeTokens('ravis', 'ravis');
  camera.give(PICTURE);
  await choosing;
  expect([saved(), openDialogs()]).toEqual([[], []]);
});

test.each([
  ['no access to the camera', 'camera', () => setCameraAllowed(false), 'Camera access needed'],
  ['a change of mind', 'camera', () => setPick(async () => null), undefined],
  ['a camera that fails', 'camera', () => setPick(() => Promise.reject()), "Couldn't open the camera"],
  [
    'a file that is no picture',
    'library',
    () => setPick(() => Promise.reject()),
    "Couldn't open your photos",
  ],
  [
    'a refusal of the server',
    'library',
    () => {
      setPick(async () => PICTURE);
      answerToSave = [413, {}];
    },
    "Couldn't save photo",
  ],
] as const)('%s leaves the photo as it was', async (_, source, happens, title) => {
  queryClient.setQueryData(profilePhotoQuery().queryKey, { imageData: 'before' });
  happens();
  const { result } = await openAsMember();
  await act(() => result.current.choose(source));
  await waitFor(() => expect(openDialogs()[0]?.title).toBe(title));
  expect([shown(), await marker()]).toEqual([{ imageData: 'before' }, null]);
});

test('a photo is removed once the member has confirmed it', async () => {
  queryClient.setQueryData(profilePhotoQuery().queryKey, { imageData: 'before' });
  const { result } = await openAsMember();
  act(() => result.current.remove());
  expect(shown()).toEqual({ imageData: 'before' });
  act(() => answerDialog('Remove'));
  await waitFor(() => expect(shown()).toBeNull());
});

test.each([
  ['the same member', 'asha', 14, [{ imageData: PICTURE }]],
  ['another member', 'ravi', 1, []],
  ['the same member a quarter of an hour later', 'asha', 15, []],
])('a photo whose pick outlived the app: %s', async (_, pickedBy, minutesAgo, expected) => {
  await keyValueStore.set(PICK_STARTED, `${pickedBy}|${Date.now() - minutesAgo * MINUTE}`);
  setKeptPicture(PICTURE);
  renderHook(useRecoverProfilePhoto, { wrapper });
  await waitFor(async () => expect(await marker()).toBeNull());
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  expect(saved()).toEqual(expected);
  expect(shown()).toEqual(expected[0]);
});
