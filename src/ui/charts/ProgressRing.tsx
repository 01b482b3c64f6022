import type { ReactNode } from 'react';
import { useTheme } from '../theme/theme';
import { Ring } from './Ring';
import { progressArcs } from './ringArcs';

type ProgressRingProps = {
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
  color,
  trackColor,
  children,
}: ProgressRingProps) {
  const { colors } = useTheme();
  return (
    <Ring
      size={size}
      strokeWidth={strokeWidth}
      trackColor={trackColor ?? colors.border}
      arcs={progressArcs(progress, color ?? colors.accent)}
      roundEnds
    >
      {children}
    </Ring>
  );
}
