import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Line } from 'react-native-svg';
import { useTheme } from '../../../../ui/theme/theme';
import { FigmaArt } from '../figure/FigmaArt';
import { LOG_MARKS } from '../figure/logMarks';
import { MEASURE_SVGS } from '../figure/measureSvgs';
import type { PartKey } from '../measurementParts';

const { bodyPlain } = MEASURE_SVGS;

/** The tape around one part, and the end at which it is read. Fills what it lies on, which has the figure's shape. */
export function TapeMark({ part, color }: { part: PartKey; color: string }) {
  const { y, x1, x2, point } = LOG_MARKS[part];
  return (
    <View aria-hidden style={styles.tape}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${bodyPlain.width} ${bodyPlain.height}`}>
        <Line x1={x1} x2={x2} y1={y} y2={y} stroke={color} strokeWidth={1.2} strokeDasharray={[2.55, 1.9]} />
        <Circle cx={point} cy={y} r={4.8} fill="none" stroke={color} strokeWidth={1.2} />
        <Circle cx={point} cy={y} r={2.4} fill={color} />
      </Svg>
    </View>
  );
}

/** Shows where to measure. */
export function TapedFigure({ part, height }: { part: PartKey; height: number }) {
  const { colors } = useTheme();
  return (
    <View>
      <FigmaArt drawing={bodyPlain} width={(bodyPlain.width * height) / bodyPlain.height} height={height} />
      <TapeMark part={part} color={colors.accent} />
    </View>
  );
}

const styles = StyleSheet.create({ tape: { position: 'absolute', inset: 0, pointerEvents: 'none' } });
