import { useImperativeHandle, useRef } from 'react';
import type { VideoComponent } from './video';

// A pause that comes while a video is still starting breaks the start off; that is no failure.
const started = (play: Promise<void>) =>
  play.catch((error: unknown) => {
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
  });

export const Video: VideoComponent = ({ ref, url, fit, muted, looping, onPosition, onError }) => {
  const element = useRef<HTMLVideoElement>(null);

  useImperativeHandle(ref, () => {
    const shown = () => {
      if (!element.current) throw new Error('The video has gone');
      return element.current;
    };
    return {
      async playFrom(positionMs) {
        shown().currentTime = positionMs / 1000;
        await started(shown().play());
      },
      async pause() {
        shown().pause();
      },
      async resume() {
        await started(shown().play());
      },
      async seek(positionMs) {
        shown().currentTime = positionMs / 1000;
      },
    };
  }, []);

  const reportPosition = (ended: boolean) => {
    if (element.current) onPosition(element.current.currentTime * 1000, ended);
  };

  return (
    <video
      ref={element}
      src={url}
      muted={muted}
      loop={looping}
      playsInline
      preload="auto"
      onLoadedData={() => reportPosition(false)}
      onTimeUpdate={() => reportPosition(false)}
      onEnded={() => reportPosition(true)}
      onError={onError}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: fit }}
    />
  );
};
