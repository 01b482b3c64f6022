import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G } from 'react-native-svg';
import type { RingArc } from './ringArcs';

type RingProps = {
  size: number;
  strokeWidth: number;
  trackColor: string;
  arcs: RingArc[];
  roundEnds?: boolean;
  /** Drawn centred over the ring. */
  children?: ReactNode;
};

export function Ring({ size, strokeWidth, trackColor, arcs, roundEnds = false, children }: RingProps) {
  const center = size / 2;
  const radius = (size - strokeWidth) / 2;
  const around = 2 * Math.PI * radius;
  const circle = { cx: center, cy: center, r: radius, strokeWidth, fill: 'none' };
  return (
    <View style={{ width: size, height: size }}>
      <Svg aria-hidden width={size} height={size}>
        <Circle {...circle} stroke={trackColor} />
        {/* A circle starts at three o'clock. */}
        <G transform={`rotate(-90 ${center} ${center})`}>
          {arcs.map(({ from, share, color }) => (
            <Circle
              key={from}
              {...circle}
              stroke={color}
              strokeDasharray={[share * around, around]}
              strokeDashoffset={-from * around}
              strokeLinecap={roundEnds ? 'round' : 'butt'}
            />
          ))}
        </G>
      </Svg>
      <View style={styles.middle}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
});
