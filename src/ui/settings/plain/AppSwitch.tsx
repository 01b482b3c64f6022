import { SwitchControl } from '../../fields/SwitchControl';
import { useTheme } from '../../theme/theme';

type AppSwitchProps = {
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  label?: string;
};

export function AppSwitch({ onValueChange, ...props }: AppSwitchProps) {
  const { colors } = useTheme();
  return (
    <SwitchControl
      {...props}
      onChange={onValueChange}
      colors={{ on: colors.accent, off: colors.surfaceHigh, thumb: '#FFFFFF' }}
    />
  );
}
