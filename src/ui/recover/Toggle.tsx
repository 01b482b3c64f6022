import { SwitchControl } from '../SwitchControl';
import { colors } from '../theme';

export type ToggleProps = { value: boolean; onChange: (value: boolean) => void; label: string };

export function Toggle(props: ToggleProps) {
  return (
    <SwitchControl {...props} colors={{ on: colors.success, off: colors.surfaceHigh, thumb: '#ffffff' }} />
  );
}
