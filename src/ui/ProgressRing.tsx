import type { ReactNode } from 'react';
import { Ring } from './Ring';
import { progressArcs } from './ringArcs';
import { colors } from './theme';

export type ProgressRingProps = {
  /** A fraction; beyond 0 and 1 the ring is empty or full. */
  progress: number;
  size?: number;
  strokeWidth?: number;
  color?: string;
  trackColor?: string;
  /** Drawn centred over the ring. It also has to say the progress: the ring itself is silent. */
  children?: ReactNode;
};

export function ProgressRing({
  progress,
  size = 120,
  strokeWidth = 12,
  color = colors.accent,
  trackColor = colors.border,
  children,
}: ProgressRingProps) {
  return (
    <Ring
      size={size}
      strokeWidth={strokeWidth}
      trackColor={trackColor}
      arcs={progressArcs(progress, color)}
      roundEnds
    >
      {children}
    </Ring>
  );
}
