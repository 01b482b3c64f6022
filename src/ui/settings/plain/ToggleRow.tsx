import type { IconName } from '../../Icon';
import { AppSwitch } from './AppSwitch';
import { SettingRow } from './SettingRow';

export type ToggleRowProps = {
  icon?: IconName;
  title: string;
  subtitle?: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
};

/** Only the switch takes touches, not the row. */
export function ToggleRow({ value, onValueChange, ...row }: ToggleRowProps) {
  return (
    <SettingRow
      {...row}
      right={
        <AppSwitch value={value} onValueChange={onValueChange} disabled={row.disabled} label={row.title} />
      }
    />
  );
}
