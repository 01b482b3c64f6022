import { StyleSheet } from 'react-native';
import { PressSurface } from '../buttons/PressSurface';
import { radius, touch } from '../theme/theme';
import { type SwitchColors, SwitchFace } from './SwitchFace';

type SwitchControlProps = {
  value: boolean;
  onChange: (value: boolean) => void;
  label?: string;
  disabled?: boolean;
  colors: SwitchColors;
};

/** A switch that stands by itself. Each family of rows has its own colours for it. */
export function SwitchControl({ value, onChange, label, disabled = false, colors }: SwitchControlProps) {
  return (
    <PressSurface
      role="switch"
      aria-label={label}
      aria-checked={value}
      disabled={disabled}
      onPress={() => onChange(!value)}
      hitSlop={{ left: 4, right: 4 }}
      radius={radius.sm}
      ringOffset={2}
      ripple={{ color: 'transparent', borderless: true }}
      pressedOpacity={1}
      style={styles.target}
      contentStyle={styles.content}
    >
      <SwitchFace value={value} disabled={disabled} colors={colors} />
    </PressSurface>
  );
}

const styles = StyleSheet.create({
  // A target of full size that makes its row no taller.
  target: { minHeight: touch.min, marginVertical: -10 },
  content: { alignItems: 'center', justifyContent: 'center' },
});
