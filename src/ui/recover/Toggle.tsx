import { StyleSheet, View } from 'react-native';
import { SwitchControl } from '../fields/SwitchControl';
import { useTheme } from '../theme/theme';

type ToggleProps = {
  value: boolean;
  onChange: (value: boolean) => void;
  label: string;
  disabled?: boolean;
};

export function Toggle(props: ToggleProps) {
  const { colors } = useTheme();
  return (
    <View style={props.disabled && styles.disabled}>
      <SwitchControl {...props} colors={{ on: colors.success, off: colors.surfaceHigh, thumb: '#ffffff' }} />
    </View>
  );
}

const styles = StyleSheet.create({ disabled: { opacity: 0.45 } });
