import { useEffect, useState } from 'react';
import { clock } from '../../../../platform/clock';
import { onForeground } from '../../../../platform/onForeground';
import { Text, type TextProps } from '../../../../ui/text/Text';
import { elapsedSeconds, formatElapsed, type WorkoutClock } from '../../workoutClock';

const now = () => clock.now().getTime();

/** Redraws itself every second, and only itself. */
export function ElapsedTime({ workoutClock, ...text }: TextProps & { workoutClock: WorkoutClock }) {
  const [seconds, setSeconds] = useState(() => elapsedSeconds(workoutClock, now()));
  useEffect(() => {
    const { runningSince } = workoutClock;
    let timer: ReturnType<typeof setTimeout>;
    const beat = () => {
      clearTimeout(timer);
      setSeconds(elapsedSeconds(workoutClock, now()));
      if (runningSince !== null) timer = setTimeout(beat, 1000 - ((now() - runningSince) % 1000));
    };
    beat();
    const stopAppState = onForeground(beat);
    return () => {
      clearTimeout(timer);
      stopAppState();
    };
  }, [workoutClock]);
  return <Text {...text}>{formatElapsed(seconds)}</Text>;
}
