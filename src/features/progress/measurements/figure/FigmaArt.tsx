import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { useTheme } from '../../../../ui/theme/theme';
import { type MeasureSvg, type SvgPalette, themedSvg } from './measureSvgs';

const GREYS = {
  light: { figure: '#cfd8de', outline: '#98a6ae' },
  dark: { figure: '#383840', outline: '#595966' },
};

const useSvgPalette = (): SvgPalette => {
  const { scheme, colors } = useTheme();
  return { ...GREYS[scheme], accent: colors.accent, card: colors.surface };
};

type FigmaArtProps = {
  drawing: MeasureSvg;
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
};

/** A drawing in the colours of the theme, for the eye only. */
export function FigmaArt({ drawing, width = drawing.width, height = drawing.height, style }: FigmaArtProps) {
  const palette = useSvgPalette();
  return (
    <View aria-hidden style={[styles.art, { width, height }, style]}>
      <SvgXml xml={themedSvg(drawing, palette)} width={width} height={height} />
    </View>
  );
}

const styles = StyleSheet.create({ art: { pointerEvents: 'none' } });
