import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Animated, Image, Platform } from 'react-native';
import { useReducedMotion } from '../../../../ui/motion/useReducedMotion';

export const FRAME_MS = 1200;
const FADE_MS = 250;

/** Turns between the start and the end of a movement, once the end is there to be shown. */
export const useFramePair = (endFrame?: string) => {
  const focused = useIsFocused();
  const [readyFrame, setReadyFrame] = useState<string>();
  const [playing, setPlaying] = useState(true);
  const [showingEnd, setShowingEnd] = useState(false);
  const [endOpacity] = useState(() => new Animated.Value(0));
  const ready = endFrame !== undefined && readyFrame === endFrame;

  const isStill = useReducedMotion();
  useEffect(() => {
    if (isStill) setPlaying(false);
  }, [isStill]);

  useEffect(() => {
    setShowingEnd(false);
    if (!endFrame) return;
    let outdated = false;
    const keep = () => {
      if (!outdated) setReadyFrame(endFrame);
    };
    // Without it the start stays a still picture.
    Image.prefetch(endFrame).then(keep, () => {});
    return () => {
      outdated = true;
    };
  }, [endFrame]);

  const running = ready && playing && focused;
  useEffect(() => {
    if (!running) return;
    const timer = setInterval(() => setShowingEnd((shown) => !shown), FRAME_MS);
    return () => clearInterval(timer);
  }, [running]);

  useEffect(() => {
    Animated.timing(endOpacity, {
      toValue: showingEnd ? 1 : 0,
      duration: FADE_MS,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [endOpacity, showingEnd]);

  return {
    ready,
    playing,
    showingEnd,
    endOpacity,
    togglePlaying: () => setPlaying(!playing),
    toggleEnd: () => setShowingEnd(!showingEnd),
  };
};
