import { Platform, Switch, View } from 'react-native';

export type SwitchColors = { on: string; off: string; thumb: string };

type SwitchFaceProps = { value: boolean; disabled?: boolean; colors: SwitchColors };

/**
 * The platform's switch as a picture. What lies around it takes the touch, which gives a target of full size,
 * one element for screen readers, and the same keys and focus ring as every other control.
 */
export function SwitchFace({ value, disabled, colors }: SwitchFaceProps) {
  return (
    <View aria-hidden pointerEvents="none">
      <Switch
        value={value}
        // In a browser only a disabled one stays out of the way of the Tab key; it looks the same.
        disabled={disabled || Platform.OS === 'web'}
        trackColor={{ true: colors.on, false: colors.off }}
        thumbColor={colors.thumb}
        {...(Platform.OS === 'web' && { activeThumbColor: colors.thumb })}
      />
    </View>
  );
}
