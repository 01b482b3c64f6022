import { showDialog } from '../../platform/dialogs';
import { Button } from '../buttons/Button';
import { confirmAction } from '../dialogs/confirmAction';
import { useToast } from '../dialogs/ToastProvider';
import { Sample, useSampleText } from './Sample';

export function MessagesSection() {
  const say = useSampleText();
  const toast = useToast();
  return (
    <>
      <Sample name="Toasts">
        <Button
          variant="secondary"
          label="Information"
          onPress={() => toast.show(say('Your plan starts on Monday'))}
        />
        <Button variant="secondary" label="Success" onPress={() => toast.show(say('Saved'), 'success')} />
        <Button
          variant="secondary"
          label="Error"
          onPress={() =>
            toast.show(say('Could not save your meal. It stays here until you are online.'), 'error')
          }
        />
      </Sample>
      <Sample name="Dialogs">
        <Button
          variant="secondary"
          label="Confirm a deletion"
          onPress={() =>
            confirmAction(
              say('Delete this routine?'),
              say('Your past workouts are kept.'),
              say('Delete'),
              () => toast.show(say('Routine deleted')),
            )
          }
        />
        <Button
          variant="secondary"
          label="Three answers"
          onPress={() =>
            showDialog(say('Finish this workout?'), say('Two sets are not done yet.'), [
              { label: say('Keep going'), style: 'cancel' },
              { label: say('Discard'), style: 'destructive' },
              { label: say('Finish'), style: 'default' },
            ])
          }
        />
      </Sample>
    </>
  );
}
