import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { failVideoCommands, shownVideos } from '../../platform/video.fake';
import { MediaVideo, type MediaVideoProps } from './MediaVideo';

const VIDEO = { url: ' https://videos.example/dal.mp4', durationSec: 90 };

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const shown = () => shownVideos.at(-1);
const load = () => act(async () => shown()?.props.onPosition(0, false));

afterEach(() => failVideoCommands(false));

test('nothing is fetched before the first tap, and another clip plays on', async () => {
  const draw = (props?: Partial<MediaVideoProps>) => (
    <MediaVideo video={VIDEO} clip={{ startSec: 12, endSec: 40 }} loop label="Dal" {...props} />
  );
  render(draw());
  expect(shown()).toBeUndefined();
  press('Play Dal, 0:28');
  await load();
  // The clip is repeated by the player, not by the video.
  expect(shown()?.props).toMatchObject({ url: VIDEO.url.trim(), muted: true, looping: false });
  press('Turn sound on');
  expect(shown()?.props.muted).toBe(false);

  screen.rerender(draw({ clip: { startSec: 12, endSec: 40 } }));
  screen.rerender(draw({ clip: { startSec: 40, endSec: 90 } }));
  expect(shown()?.commands).toEqual(['playFrom 12000', 'playFrom 40000']);

  screen.rerender(draw({ video: { ...VIDEO, url: 'https://videos.example/rice.mp4' } }));
  screen.getByRole('button', { name: 'Play Dal, 0:28' });
  expect(shown()).toBeUndefined();
});

test('a video that refuses to play can be tried again with a new one', async () => {
  render(<MediaVideo video={VIDEO} autoPlay hasSound={false} label="Dal" />);
  failVideoCommands(true);
  await load();
  screen.getByText('Video unavailable');

  failVideoCommands(false);
  const broken = shown();
  press('Retry Dal');
  expect(shown()).not.toBe(broken);
  await load();
  screen.getByRole('button', { name: 'Pause Dal' });
  expect(screen.queryByText('Sound off')).toBeNull();
});

test('it pauses when its screen is left', async () => {
  let leave = () => {};
  const navigation = {
    addListener: (_: string, listener: () => void) => {
      leave = listener;
      return () => {};
    },
  };
  render(
    <NavigationContext value={navigation as never}>
      <MediaVideo video={VIDEO} autoPlay label="Dal" />
    </NavigationContext>,
  );
  await load();
  await act(async () => leave());
  expect(shown()?.commands).toEqual(['playFrom 0', 'pause']);
  screen.getByRole('button', { name: 'Play Dal' });
});
