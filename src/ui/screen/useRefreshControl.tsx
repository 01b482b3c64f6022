import { RefreshControl } from 'react-native';
import { useTheme } from '../theme/theme';
import type { ScreenContainerProps } from './ScreenContainer';

type PullToRefresh = { refreshing: boolean; onRefresh: () => void };

/** For a `ScreenContainer`, whose page the member pulls down to have it loaded anew. */
export const useRefreshControl = ({
  refreshing,
  onRefresh,
}: PullToRefresh): Pick<ScreenContainerProps, 'refreshControl' | 'right'> => {
  const { colors } = useTheme();
  return {
    refreshControl: (
      <RefreshControl
        refreshing={refreshing}
        onRefresh={onRefresh}
        colors={[colors.accent]}
        progressBackgroundColor={colors.surfaceRaised}
      />
    ),
  };
};
