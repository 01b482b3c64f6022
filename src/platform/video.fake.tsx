import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { VideoComponent, VideoProps } from './video';

type FakeVideo = {
  /** With them a test plays the phone's part. */
  props: VideoProps;
  /** What it was told, such as "playFrom 12000", the latest last. */
  commands: string[];
};

/** Those on the screen, the latest last. */
export const shownVideos: FakeVideo[] = [];

let failing = false;
export const failVideoCommands = (fail: boolean) => {
  failing = fail;
};

export const Video: VideoComponent = (props) => {
  const { current: video } = useRef<FakeVideo>({ props, commands: [] });
  video.props = props;

  useEffect(() => {
    shownVideos.push(video);
    return () => {
      shownVideos.splice(shownVideos.indexOf(video), 1);
    };
  }, [video]);

  useImperativeHandle(props.ref, () => {
    const take = async (command: string) => {
      video.commands.push(command);
      if (failing) throw new Error(`${command} was refused`);
    };
    return {
      playFrom: (positionMs) => take(`playFrom ${positionMs}`),
      pause: () => take('pause'),
      resume: () => take('resume'),
      seek: (positionMs) => take(`seek ${positionMs}`),
    };
  }, [video]);

  return <View />;
};
