import { useVideoPlayer, VideoView } from 'expo-video';
import { type ReactNode, type Ref, useEffect, useImperativeHandle } from 'react';
import { StyleSheet } from 'react-native';

/** Each may fail, also because the video has gone. */
export type VideoControls = {
  playFrom(positionMs: number): Promise<void>;
  pause(): Promise<void>;
  resume(): Promise<void>;
  seek(positionMs: number): Promise<void>;
};

export type VideoProps = {
  ref: Ref<VideoControls>;
  url: string;
  fit: 'cover' | 'contain';
  muted: boolean;
  looping: boolean;
  /**
   * Told where the video is once it is loaded, then some four times a second, and with `ended` when it has
   * come to its end. One that loops has none.
   */
  onPosition: (positionMs: number, ended: boolean) => void;
  onError: () => void;
};

/** A picture without any controls, which fills what it is placed in. It waits to be told to play. */
export type VideoComponent = (props: VideoProps) => ReactNode;

export const Video: VideoComponent = ({ ref, url, fit, muted, looping, onPosition, onError }) => {
  const player = useVideoPlayer(url, (created) => {
    created.muted = muted;
    created.loop = looping;
    created.timeUpdateEventInterval = 0.25;
  });

  useEffect(() => {
    player.muted = muted;
    player.loop = looping;
  }, [player, muted, looping]);

  useImperativeHandle(
    ref,
    () => ({
      async playFrom(positionMs) {
        player.currentTime = positionMs / 1000;
        player.play();
      },
      async pause() {
        player.pause();
      },
      async resume() {
        player.play();
      },
      async seek(positionMs) {
        player.currentTime = positionMs / 1000;
      },
    }),
    [player],
  );

  useEffect(() => {
    // Asked of the player and not taken from the event, which may be older than the last seek.
    const reportPosition = (ended: boolean) => onPosition(player.currentTime * 1000, ended);
    const report = () => {
      if (player.status === 'readyToPlay') reportPosition(false);
      if (player.status === 'error') onError();
    };
    const subscriptions = [
      player.addListener('statusChange', report),
      player.addListener('timeUpdate', report),
      player.addListener('playToEnd', () => {
        if (!player.loop) reportPosition(true);
      }),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [player, onPosition, onError]);

  return (
    <VideoView
      player={player}
      contentFit={fit}
      nativeControls={false}
      // The other kind of surface lies behind the app and isn't cut off by round corners.
      surfaceType="textureView"
      style={StyleSheet.absoluteFill}
    />
  );
};
