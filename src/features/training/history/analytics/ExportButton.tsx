import { useNavigation } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { extractErrorMessage } from '../../../../api/http/errors';
import { fetchWorkoutHistory } from '../../../../api/training/workoutHistory';
import { useTranslate } from '../../../../i18n/useTranslate';
import { shareCsv } from '../../../../platform/share';
import { Button, wordsAtEnd } from '../../../../ui/buttons/Button';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import { sessionsToCsv } from './sessionsToCsv';

/** Hands over every workout as the server has it now, not as an older copy on the phone. */
export function ExportButton() {
  const translate = useTranslate();
  const toast = useToast();
  const { isFocused } = useNavigation();
  const { mutate, isPending } = useMutation({
    mutationFn: async () => {
      const sessions = await fetchWorkoutHistory();
      if (sessions.length === 0) toast.show(translate('ui.train.trainingAnalytics.exportEmpty'), 'info');
      // Whoever has turned to something else meanwhile isn't to find the share sheet over it.
      else if (isFocused()) await shareCsv('quvera-workouts.csv', sessionsToCsv(sessions));
    },
    onError: (failure) =>
      toast.show(extractErrorMessage(failure, translate('ui.train.trainingAnalytics.exportError')), 'error'),
  });
  return (
    <Button
      variant="text"
      size="compact"
      label={translate('ui.train.trainingAnalytics.exportButton')}
      accessibilityLabel={translate('ui.train.trainingAnalytics.exportA11y')}
      disabled={isPending}
      onPress={mutate}
      style={[wordsAtEnd, isPending && { opacity: 0.5 }]}
    />
  );
}
