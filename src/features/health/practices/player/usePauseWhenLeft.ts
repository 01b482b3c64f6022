import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

type Player = { paused: boolean; togglePause: () => void };

/** A notification may lead the member away: minutes behind another page are none that they practised. */
export const usePauseWhenLeft = ({ paused, togglePause }: Player) => {
  const isInFront = useIsFocused();
  const pause = useEffectEvent(() => {
    if (!paused) togglePause();
  });
  useEffect(() => {
    if (!isInFront) pause();
  }, [isInFront]);
};
