import { Image, StyleSheet, View } from 'react-native';
import { Icon } from '../Icon';
import { useTheme } from '../theme/theme';

type AiMarkProps = {
  size?: number;
  /** Tints the mark, which otherwise has colours of its own. */
  color?: string;
  sparkColor?: string;
};

/** Marks what leads to the AI coach or comes from it; a decoration beside a text or a label. */
export function AiMark({ size = 20, color, sparkColor }: AiMarkProps) {
  const { colors } = useTheme();
  const spark = Math.max(8, Math.round(size * 0.45));
  return (
    <View aria-hidden style={{ width: size, height: size }}>
      <Image
        source={require('../../../assets/logo-mark.png')}
        accessible={false}
        style={{ width: size, height: size }}
        tintColor={color}
        resizeMode="contain"
      />
      <View style={[styles.spark, { bottom: -0.05 * spark, right: -0.25 * spark }]}>
        <Icon name="sparkles" size={spark} strokeWidth={2.4} color={sparkColor ?? colors.aiAccent} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ spark: { position: 'absolute' } });
