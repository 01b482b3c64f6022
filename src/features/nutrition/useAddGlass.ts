import { useMutation, useQueryClient } from '@tanstack/react-query';
import { sendAndConfirm } from '../../api/http/errors';
import { fetchTodayWaterLogs, logWater, todayWaterLogsQuery } from '../../api/nutrition/waterLogs';
import { translate } from '../../i18n/translate';
import { showFailure } from '../../ui/dialogs/showFailure';

export const useAddGlass = () => {
  const cache = useQueryClient();
  const { queryKey } = todayWaterLogsQuery();
  return useMutation({
    mutationFn: () =>
      sendAndConfirm(
        () => logWater({ glasses: 1 }),
        async (key) => (await fetchTodayWaterLogs()).some(({ id }) => id === key),
      ),
    onError: (error) =>
      showFailure(
        error,
        translate('ui.fuel.fuel.waterErrorTitle'),
        translate('ui.fuel.fuel.connectionError'),
      ),
    // After a failure, too: the glass may be there with only the answer lost, and would be added again.
    onSettled: () => cache.invalidateQueries({ queryKey }),
  });
};
