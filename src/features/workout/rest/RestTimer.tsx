import { useWorkoutSettings } from '../../../api/training/workoutSettings';
import { DEFAULT_REST_SECONDS } from '../../../lib/training/defaultRest';
import { RestPill } from './RestPill';
import { RestRing } from './RestRing';
import { type OnRestChange, useRestTimer } from './useRestTimer';

export type RestTimerProps = {
  layout?: 'ring' | 'pill';
  /** Without it, the member's own default. Read when the timer appears: a new rest needs a new `key`. */
  defaultSeconds?: number;
  autoStart?: boolean;
  /** When a rest that starts by itself has begun, in epoch milliseconds; without it, as the timer appears. */
  since?: number;
  /** Names the pill while the rest isn't over. */
  caption?: string;
  onRestChange?: OnRestChange;
  onDismiss?: () => void;
};

export function RestTimer({
  layout = 'ring',
  defaultSeconds,
  autoStart = true,
  since,
  caption,
  onRestChange,
  onDismiss,
}: RestTimerProps) {
  const settings = useWorkoutSettings().data;
  const seconds = defaultSeconds ?? settings?.restTimerSeconds ?? DEFAULT_REST_SECONDS;
  const timer = useRestTimer({ seconds, autoStart, since, onRestChange });

  if (layout === 'ring') {
    const skip = () => {
      timer.stop();
      onDismiss?.();
    };
    return <RestRing rest={timer.rest} onStart={timer.start} onSkip={skip} />;
  }

  const close = () => {
    if (timer.rest.endsAt !== null) onRestChange?.(null, false);
    timer.stop();
    onDismiss?.();
  };
  return (
    <RestPill
      rest={timer.rest}
      caption={caption}
      onAddTime={timer.addTime}
      onStart={() => timer.start(timer.rest.secondsLeft || seconds)}
      onClose={close}
    />
  );
}
