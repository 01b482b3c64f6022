import { useMutation, useQueryClient } from '@tanstack/react-query';
import { logWater, todayWaterLogsQuery } from '../../api/nutrition/waterLogs';
import { translate } from '../../i18n/translate';
import { showFailure } from '../../ui/dialogs/showFailure';

export const useAddGlass = () => {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: () => logWater({ glasses: 1 }),
    onError: (error) =>
      showFailure(
        error,
        translate('ui.fuel.fuel.waterErrorTitle'),
        translate('ui.fuel.fuel.connectionError'),
      ),
    // After a failure, too: the glass may be there with only the answer lost, and would be added again.
    onSettled: () => cache.invalidateQueries({ queryKey: todayWaterLogsQuery().queryKey }),
  });
};
