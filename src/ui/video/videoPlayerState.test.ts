import {
  newVideoPlayer,
  nextVideoPlayer,
  type Played,
  type VideoPlayer,
  type VideoPlayerEvent,
} from './videoPlayerState';

const CLIP = { startSec: 12, endSec: 40 };
const at = (positionMs: number, ended = false): VideoPlayerEvent => ({ type: 'reported', positionMs, ended });
const tap: VideoPlayerEvent = { type: 'tapped' };

/** What the player does and how it stands after each event: "playing playFrom 0". */
const run = (events: VideoPlayerEvent[], played: Partial<Played> = {}, autoPlay = false) => {
  let player: VideoPlayer = newVideoPlayer(autoPlay);
  return events.map((event) => {
    const step = nextVideoPlayer(player, event, { loop: false, ...played });
    player = step.player;
    const command = step.command && Object.values(step.command);
    return [player.state, ...(command ?? [])].join(' ');
  });
};

test.each<[string, VideoPlayerEvent[], Partial<Played>, string[]]>([
  [
    'taps load, pause and resume, and play again from the start',
    [tap, tap, at(0), at(250), tap, tap, at(9000, true), tap],
    {},
    [
      'loading',
      'loading',
      'playing playFrom 0',
      'playing',
      'paused pause',
      'playing resume',
      'ended',
      'playing playFrom 0',
    ],
  ],
  [
    'a clip plays once',
    [tap, at(0), at(39_900), at(40_100), at(40_100), tap],
    { clip: CLIP },
    ['loading', 'playing playFrom 12000', 'playing', 'ended pause', 'ended pause', 'playing playFrom 12000'],
  ],
  [
    'a looping clip starts over, also where the video ends before it',
    [tap, at(0), at(40_000), at(39_960, true)],
    { clip: CLIP, loop: true },
    ['loading', 'playing playFrom 12000', 'playing seek 12000', 'playing playFrom 12000'],
  ],
  [
    'a clip that outlasts the video ends with it',
    [tap, at(0), at(39_960, true)],
    { clip: CLIP },
    ['loading', 'playing playFrom 12000', 'ended'],
  ],
  [
    'a failure is not hidden by a late report, and a retry loads anew',
    [tap, at(0), { type: 'failed' }, at(500), { type: 'clipChanged' }, { type: 'retried' }, at(0)],
    { clip: CLIP },
    ['loading', 'playing playFrom 12000', 'error', 'error', 'error', 'loading', 'playing playFrom 12000'],
  ],
  [
    'leaving pauses, or gives up what has not loaded',
    [tap, { type: 'left' }, { type: 'failed' }, tap, at(0), { type: 'left' }, { type: 'left' }],
    {},
    ['loading', 'idle pause', 'idle', 'loading', 'playing playFrom 0', 'paused pause', 'paused'],
  ],
  [
    'another clip plays at once, but not before the first tap',
    [{ type: 'clipChanged' }, tap, { type: 'clipChanged' }, at(0), tap, { type: 'clipChanged' }],
    { clip: CLIP },
    ['idle', 'loading', 'loading', 'playing playFrom 12000', 'paused pause', 'playing playFrom 12000'],
  ],
])('%s', (_, events, played, course) => expect(run(events, played)).toEqual(course));

test('what plays by itself loads at once', () =>
  expect(run([at(0)], {}, true)).toEqual(['playing playFrom 0']));
