import { type ReactNode, useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type Edge, SafeAreaInsetsContext } from 'react-native-safe-area-context';

type SafeAreaProps = { edges: readonly Edge[]; style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * Keeps its content clear of the status bar, the camera and the system's navigation. The library's own view
 * measures itself first, so that a screen would open in one place and then jump to another.
 */
export function SafeArea({ edges, style, children }: SafeAreaProps) {
  const insets = useContext(SafeAreaInsetsContext);
  const inset = (edge: Edge) => (edges.includes(edge) ? insets?.[edge] : undefined);
  const padding = {
    paddingTop: inset('top'),
    paddingBottom: inset('bottom'),
    paddingLeft: inset('left'),
    paddingRight: inset('right'),
  };
  return <View style={[style, padding]}>{children}</View>;
}
