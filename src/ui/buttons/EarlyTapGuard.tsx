import { type Ref, useEffect, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

const HOLD_MS = 500;
const READ_MS = 1000;

type EarlyTapGuardProps = ViewProps & {
  ref?: Ref<View>;
  /** What it is about: with another one it takes no taps for a moment again. */
  subject?: string | number;
  /** Looks like what was just pressed, and means something else, such as the next medicine. */
  mustBeRead?: boolean;
};

/**
 * Takes no taps for a moment after it appears. For what comes by itself or with a late answer, under a finger that is about to
 * press what lay there before.
 */
export function EarlyTapGuard({ style, subject = '', mustBeRead = false, ...props }: EarlyTapGuardProps) {
  const [released, setReleased] = useState<string | number>();
  useEffect(() => {
    const timer = setTimeout(() => setReleased(subject), mustBeRead ? READ_MS : HOLD_MS);
    return () => clearTimeout(timer);
  }, [subject, mustBeRead]);
  return (
    <View
      {...props}
      // Else a phone takes out all that lies in it and puts it back, and its screen reader loses its place.
      collapsable={false}
      style={[style, released !== subject && styles.held]}
    />
  );
}

const styles = StyleSheet.create({ held: { pointerEvents: 'none' } });
