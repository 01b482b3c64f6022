import { useTranslate } from '../../i18n/useTranslate';
import { HeaderIconButton } from './HeaderIconButton';

type BackButtonProps = { onPress: () => void; label?: string };

export function BackButton({ onPress, label }: BackButtonProps) {
  const translate = useTranslate();
  return (
    <HeaderIconButton
      icon="chevron-left"
      label={label ?? translate('ui.components.backButton.back')}
      onPress={onPress}
    />
  );
}
