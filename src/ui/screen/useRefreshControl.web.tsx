import { ActivityIndicator } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { HeaderIconButton } from '../buttons/HeaderIconButton';
import { Icon } from '../Icon';
import { useTheme } from '../theme/theme';
import type { useRefreshControl as PhoneHook } from './useRefreshControl';

/** Nothing can be pulled down in a browser: a button in the header does the same. */
export const useRefreshControl: typeof PhoneHook = ({ refreshing, onRefresh }) => {
  const { colors } = useTheme();
  const translate = useTranslate();
  return {
    right: (
      <HeaderIconButton
        mark={
          refreshing ? (
            <ActivityIndicator aria-hidden color={colors.accent} />
          ) : (
            <Icon name="refresh-cw" size={22} color={colors.onSurfaceVariant} />
          )
        }
        label={translate('ui.components.screenContainer.refresh')}
        onPress={onRefresh}
      />
    ),
  };
};
