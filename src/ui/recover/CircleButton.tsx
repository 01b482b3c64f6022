import { HeaderIconButton } from '../buttons/HeaderIconButton';
import type { IconName } from '../Icon';

type CircleButtonProps = { icon: IconName; label: string; onPress: () => void; tint?: string };

export function CircleButton({ tint, ...button }: CircleButtonProps) {
  return <HeaderIconButton {...button} iconColor={tint} />;
}
