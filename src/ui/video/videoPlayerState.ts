import { clipAction, type VideoClip } from './videoClip';

export type VideoPlayerState = 'idle' | 'loading' | 'playing' | 'paused' | 'ended' | 'error';

export type VideoPlayer = {
  state: VideoPlayerState;
  muted: boolean;
  /** How often the member has retried; each time the video itself is made anew. */
  reloads: number;
  /** The video has loaded and was told to play. */
  started: boolean;
};

export type VideoPlayerEvent =
  | { type: 'tapped' | 'retried' | 'soundToggled' | 'left' | 'clipChanged' | 'failed' }
  | { type: 'reported'; positionMs: number; ended: boolean };

/** What the video is to do. */
export type VideoCommand = { name: 'playFrom' | 'seek'; positionMs: number } | { name: 'pause' | 'resume' };

export type Played = { clip?: VideoClip; loop: boolean };

type VideoPlayerStep = { player: VideoPlayer; command?: VideoCommand };

export const newVideoPlayer = (autoPlay: boolean): VideoPlayer => ({
  state: autoPlay ? 'loading' : 'idle',
  muted: true,
  reloads: 0,
  started: false,
});

const startMs = ({ clip }: Played) => (clip?.startSec ?? 0) * 1000;

const tapped = (player: VideoPlayer, played: Played): VideoPlayerStep => {
  switch (player.state) {
    case 'idle':
      return { player: { ...player, state: 'loading', started: false } };
    case 'playing':
      return { player: { ...player, state: 'paused' }, command: { name: 'pause' } };
    case 'paused':
      return { player: { ...player, state: 'playing' }, command: { name: 'resume' } };
    case 'ended':
      return playFromStart(player, played);
    default:
      return { player };
  }
};

const playFromStart = (player: VideoPlayer, played: Played): VideoPlayerStep => ({
  player: { ...player, state: 'playing', started: true },
  command: { name: 'playFrom', positionMs: startMs(played) },
});

const reported = (
  player: VideoPlayer,
  { positionMs, ended }: { positionMs: number; ended: boolean },
  played: Played,
): VideoPlayerStep => {
  // What a broken video still says must not hide that it is broken.
  if (player.state === 'idle' || player.state === 'error') return { player };
  if (!player.started) return playFromStart(player, played);

  const { clip, loop } = played;
  // At its end a video stops by itself, and a clip can be given an end that lies a moment after it.
  if (ended && clip && loop) return playFromStart(player, played);
  if (ended && !loop) return { player: { ...player, state: 'ended' } };
  switch (clipAction(positionMs, clip, loop)) {
    case 'continue':
      return { player };
    case 'restart':
      return { player, command: { name: 'seek', positionMs: startMs(played) } };
    case 'pause':
      return { player: { ...player, state: 'ended' }, command: { name: 'pause' } };
  }
};

export const nextVideoPlayer = (
  player: VideoPlayer,
  event: VideoPlayerEvent,
  played: Played,
): VideoPlayerStep => {
  switch (event.type) {
    case 'tapped':
      return tapped(player, played);
    case 'reported':
      return reported(player, event, played);
    case 'failed':
      return { player: player.state === 'idle' ? player : { ...player, state: 'error' } };
    case 'retried':
      return { player: { ...player, state: 'loading', reloads: player.reloads + 1, started: false } };
    case 'soundToggled':
      return { player: { ...player, muted: !player.muted } };
    case 'left': {
      if (player.state !== 'playing' && player.state !== 'loading') return { player };
      const state = player.started ? 'paused' : 'idle';
      return { player: { ...player, state }, command: { name: 'pause' } };
    }
    case 'clipChanged':
      // After a failure only the start of the next try is another one.
      if (!player.started || !played.clip || player.state === 'error') return { player };
      return playFromStart(player, played);
  }
};
