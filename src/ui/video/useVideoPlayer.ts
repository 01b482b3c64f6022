import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useRef, useState } from 'react';
import { appState } from '../../platform/appState';
import type { VideoControls } from '../../platform/video';
import {
  newVideoPlayer,
  nextVideoPlayer,
  type Played,
  type VideoCommand,
  type VideoPlayerEvent,
} from './videoPlayerState';

const carryOut = (video: VideoControls, command: VideoCommand) =>
  'positionMs' in command ? video[command.name](command.positionMs) : video[command.name]();

/** Ties the player's rules to the video on the screen, which hangs on `video`. */
export const useVideoPlayer = (played: Played, autoPlay: boolean) => {
  const [player, setPlayer] = useState(() => newVideoPlayer(autoPlay));
  const video = useRef<VideoControls>(null);
  const latest = useRef({ player, played });
  latest.current.played = played;

  const send = useCallback((event: VideoPlayerEvent) => {
    const { player: next, command } = nextVideoPlayer(latest.current.player, event, latest.current.played);
    latest.current.player = next;
    setPlayer(next);
    const told = video.current;
    if (!command || !told) return;
    carryOut(told, command).catch(() => {
      // A pause or a jump that fails costs nothing, and a video that has been replaced is not missed.
      const plays = command.name === 'playFrom' || command.name === 'resume';
      if (plays && video.current === told) send({ type: 'failed' });
    });
  }, []);

  const { startSec, endSec } = played.clip ?? {};
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same clip may come as a new object
  useEffect(() => send({ type: 'clipChanged' }), [startSec, endSec, send]);

  const navigation = useContext(NavigationContext);
  useEffect(() => navigation?.addListener('blur', () => send({ type: 'left' })), [navigation, send]);
  useEffect(
    () =>
      appState.subscribe((phase) => {
        // The phone has then paused the video by itself.
        if (phase === 'background') send({ type: 'left' });
      }),
    [send],
  );

  return { player, video, send };
};
